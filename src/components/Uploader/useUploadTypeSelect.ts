/*
 * Turns a list of source names into a sheet of choices and starts the uploader on the picked one.
 * The hook returns a ref, which the caller has to attach to the uploader, and a press handler. A
 * press builds the entries, awaits the sheet and hands the picked entry's `onPress` on to run; for
 * a built-in source that calls `open` through the ref, and does nothing while the ref is empty.
 */
import { useRef } from 'react';
import { ActionSheet } from '@/ui/components/sheet/ActionSheet';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { kitApp } from '@/ui/kitApp';
import { exec } from './exec';
import type { CropMediaType, UploadSource } from './types';

/** What a pick differs in from the uploader's own properties. */
export interface OpenOptions {
  pickerType: string;
  cropMediaType?: CropMediaType;
  multiple?: boolean;
  /** The slot to fill. */
  index?: number;
}

export interface UploadInstance {
  open: (options?: OpenOptions) => void;
}

/** A further entry of the source sheet. */
export interface CustomAction {
  name: string;
  onPress: (index?: number) => void;
}

interface Source {
  name: string;
  options?: Partial<OpenOptions>;
}

const photo = { cropMediaType: 'photo', multiple: false } as const;

const sources = new Map<string, Source>([
  ['cropPicker', { name: '相册选择' }],
  ['documentPicker', { name: '文件选择' }],
  ['cropCameraPhoto', { name: '相机拍摄', options: photo }],
  ['cropCameraVideo', { name: '视频拍摄', options: { cropMediaType: 'video', multiple: false } }],
  ['cameraPhoto', { name: '相机拍摄', options: photo }],
]);

/**
 * In `vorta` the name `cameraPhoto` counts as unknown and, like a name that the map lacks, gets no
 * entry.
 */
const findSource = (name: string) =>
  name === 'cameraPhoto' && kitApp() === 'vorta' ? undefined : sources.get(name);

/** Lets the user choose where files come from, and has the uploader open that source. */
export function useUploadTypeSelect(
  names: UploadSource | readonly UploadSource[] = 'cropPicker',
  albumMediaType: CropMediaType = 'any',
  customActions: readonly CustomAction[] = [],
) {
  const uploadInstance = useRef<UploadInstance>(null);
  const { run } = useRunOnce();
  const choose = async (index?: number) => {
    const builtIn = [names].flat().flatMap((pickerType): CustomAction[] => {
      const source = findSource(pickerType);
      if (!source) return [];
      const ofAlbum = pickerType === 'cropPicker' ? { cropMediaType: albumMediaType } : {};
      // Later spreads win, so a camera source keeps its own media type: `cropCameraVideo` gives
      // `video` and `multiple: false` whatever `albumMediaType` says.
      const options = { pickerType, ...ofAlbum, ...source.options };
      const onPress = (slot?: number) => uploadInstance.current?.open({ ...options, index: slot });
      return [{ name: source.name, onPress }];
    });
    const actions = kitApp() === 'vorta' ? builtIn : [...builtIn, ...customActions];
    const chosen = await ActionSheet.Instance({ actions, cancelText: '取消' }).catch(() => undefined);
    // The index counts in the very array given to the sheet, custom entries included; a rejected
    // sheet leaves no action.
    const action = chosen && actions[chosen.index];
    // A value that is not a number, such as a press event, is dropped and not taken for a slot.
    exec(action?.onPress, ...(typeof index === 'number' ? [index] : []));
  };
  return { uploadInstance, handlePressAdd: (index?: number) => run(() => choose(index)) };
}
