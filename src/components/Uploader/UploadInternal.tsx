import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { Toast, type ToastHandle } from '@/ui/components/toast/Toast';
import { useIsGone } from '@/ui/hooks/useIsGone';
import { useLatest } from '@/ui/hooks/useLatest';
import { kitApp } from '@/ui/kitApp';
import { isPromise } from '@/ui/kitUtils';
import { composedPicker, type PickFiles } from './files/composedPicker';
import { _Preview, type PreviewHandle } from './preview/Preview';
import type {
  ComposedPickerOptions,
  CropMediaType,
  UploadItem,
  UploadList,
  UploadSource,
  WatermarkEntry,
  WatermarkRule,
} from './types';
import { type SlotDescriptor, Upload } from './Upload';
import { useUploadList } from './useUploadList';
import { type ProgressAction, type UploadAction, useUploadResume } from './useUploadResume';
import type { CustomAction, OpenOptions, UploadInstance } from './useUploadTypeSelect';

export interface UploadInternalProps {
  ref?: Ref<UploadInstance>;
  /** Held by the caller when given. */
  list?: UploadList;
  defaultList?: UploadList;
  onChange?: (list: UploadList) => void;
  uploadAction?: UploadAction;
  /** Tells how much of a file the server holds. */
  progressAction?: ProgressAction;
  /** Whether partial uploads go on; a number: those of files above that many bytes. */
  allowResume?: boolean | number;
  /** The caller sends the files itself. */
  backUpload?: boolean;
  onUploadError?: (message: string) => void;
  maxCount?: number;
  /** Draws the list as fixed slots: how many, or how each looks while it is empty. */
  count?: number | readonly SlotDescriptor[];
  /** A press on a stored file shows it at full size. */
  preview?: boolean;
  tipText?: string;
  imagesPerRow?: number;
  className?: string;
  showUi?: boolean;
  multiple?: boolean;
  cropping?: boolean;
  width?: number;
  height?: number;
  compress?: boolean;
  watermark?: WatermarkEntry[];
  shouldPrintWatermark?: WatermarkRule;
  /** Lets the app's camera refuse shots of one flat colour. */
  checkSolidColor?: boolean;
  customPicker?: Record<string, PickFiles>;
  /** Refuses a deletion with false, or answers the list that is to stand in its place; at once or later. */
  beforeDelete?: (item: UploadItem, index: number, list: UploadList) => unknown;
  /** Whether a file joins the list. */
  onBeforeUpload?: (item: UploadItem) => boolean;
  /** The tile that adds files was pressed: in slot mode with its place. */
  onPressAdd?: (index?: number) => void;
}

/** Of every uploader that lets the user choose where files come from. */
export interface UploaderProps extends Omit<UploadInternalProps, 'ref' | 'onPressAdd'> {
  /** Where files may come from. */
  pickerType?: UploadSource | readonly UploadSource[];
  /** What the album offers. */
  cropPickerMediaType?: CropMediaType;
  customActions?: readonly CustomAction[];
}

const failed = '文件上传失败';
/** In milliseconds: taps this close together are one double tap. */
const doubleTap = 250;
const pickerWasLeft = ['DOCUMENT_PICKER_CANCELED', 'E_PICKER_CANCELLED'];

const read = (error: unknown, field: 'code' | 'message') =>
  typeof error === 'object' && error && field in error
    ? String((error as Record<string, unknown>)[field])
    : '';

/** Holds, prepares, sends and draws files; where they come from and go to is the caller's choice. */
function UploadInternal(props: UploadInternalProps) {
  const { ref, maxCount = 10, count, preview = false, showUi = true, backUpload = false } = props;
  const latest = useLatest(props);
  const files = useUploadList(props);
  const { getFileBeforeUpload, uploadFile } = useUploadResume(
    props.uploadAction,
    props.progressAction,
    props.allowResume,
  );
  const viewer = useRef<PreviewHandle>(null);
  const retried = useRef(new Set<string>());
  const lastDeletion = useRef({ index: -1, time: 0 });
  /** One for each pick whose files the phone works on. */
  const toasts = useRef(new Set<ToastHandle>());
  const isGone = useIsGone();

  // Who has left the form need not wait for its files.
  useEffect(
    () => () => {
      for (const toast of toasts.current) toast.close();
    },
    [],
  );

  const tellFailure = (error: unknown) => {
    if (pickerWasLeft.includes(read(error, 'code'))) return;
    Toast(read(error, 'message') || `${failed}！`);
  };

  const send = async (item: UploadItem) => {
    const sent = await uploadFile(item, backUpload);
    if (sent.status === 'error') latest.current.onUploadError?.(failed);
    files.replace(item.key, sent);
  };

  const pick = async ({ pickerType, cropMediaType = 'any', multiple }: OpenOptions) => {
    const now = latest.current;
    const choose = composedPicker[pickerType] ?? now.customPicker?.[pickerType];
    if (!choose) throw new Error();
    const held = files.getShown().length;
    let processing: ToastHandle | undefined;
    const options: ComposedPickerOptions = {
      multiple: multiple ?? now.multiple ?? true,
      maxCount,
      allowCount: maxCount - held,
      currentCount: held,
      width: now.width ?? 300,
      height: now.height ?? 300,
      cropping: now.cropping ?? false,
      cropMediaType,
      compress: now.compress ?? true,
      watermark: now.watermark ?? [],
      shouldPrintWatermark: now.shouldPrintWatermark ?? true,
      ...(kitApp() === 'main' && { checkSolidColor: now.checkSolidColor }),
      onStartCompress: () => {
        if (isGone.current) return;
        // A form that is sent now would lack the file.
        processing ??= Toast.loading({ message: '处理中...', duration: 0, forbidPress: true });
        toasts.current.add(processing);
      },
    };
    try {
      return await choose(options);
    } finally {
      if (processing) {
        processing.close();
        toasts.current.delete(processing);
      }
    }
  };

  const chooseResourceAndUpload = async (options: OpenOptions) => {
    const prepared: UploadItem[] = [];
    // One after another: together, ten photos would fill a cheap phone's memory.
    for (const file of await pick(options)) prepared.push(await getFileBeforeUpload(file));
    const { onBeforeUpload } = latest.current;
    const added = onBeforeUpload ? prepared.filter((item) => onBeforeUpload(item)) : prepared;
    const [first, ...others] = added;
    if (!first) return;
    const list = [...files.getShown()];
    if (!others.length && options.index !== undefined) list[options.index] = first;
    else list.push(...added);
    files.setWorking(Array.from(list));
    if (!backUpload) files.publish();
    for (const item of added.filter(({ status }) => status === 'loading')) {
      await send(item);
      if (!backUpload) files.publish();
    }
    if (backUpload) files.publish();
  };

  useImperativeHandle(ref, () => ({
    open: (options) => {
      if (options) chooseResourceAndUpload(options).catch(tellFailure);
    },
  }));

  const reupload = async ({ key }: UploadItem) => {
    const entry = files.find(key);
    // A second press while the file is being prepared would send it twice.
    if (!entry || retried.current.has(key)) return;
    retried.current.add(key);
    try {
      const item = await getFileBeforeUpload(entry);
      if (!files.find(key)) return;
      files.replace(key, item);
      if (!backUpload || item.status === 'done') files.publish();
      if (item.status === 'done') return;
      await send(item);
      files.publish();
    } finally {
      retried.current.delete(key);
    }
  };

  const handleDelete = async (item: UploadItem, index: number, list: UploadList) => {
    // The second tap of a double tap meets the file that has moved up, which nobody meant to delete.
    const now = Date.now();
    if (lastDeletion.current.index === index && now - lastDeletion.current.time < doubleTap) return;
    lastDeletion.current = { index, time: now };
    const question = latest.current.beforeDelete?.(item, index, list);
    // An answer given at once takes the tile away at once.
    const answer = isPromise(question) ? await question.catch(() => false) : question;
    if (answer === false) return;
    if (Array.isArray(answer)) {
      files.setWorking(answer);
      files.publish();
    } else {
      files.remove(item.key, count !== undefined);
    }
  };

  const handlePress = (item: UploadItem) => {
    if (item.status === 'done' && preview) viewer.current?.preview(item);
  };

  const handlePressAdd = (index?: number) => {
    if (files.getShown().length >= maxCount) Toast('已达到最大上传数量！');
    else props.onPressAdd?.(index);
  };

  if (!showUi) return null;
  const shared = {
    list: files.shown,
    className: props.className,
    onPressImage: handlePress,
    onPressError: (item: UploadItem) => {
      reupload(item).catch(tellFailure);
    },
    onPressDelete: handleDelete,
  };
  return (
    <>
      {count === undefined ? (
        <Upload
          {...shared}
          maxCount={maxCount}
          uploadText={props.tipText}
          colCount={props.imagesPerRow}
          onPressUpload={() => handlePressAdd()}
        />
      ) : (
        <Upload.Regular {...shared} count={count} onPressUpload={handlePressAdd} />
      )}
      {preview && <_Preview ref={viewer} list={files.shown} />}
    </>
  );
}

export { UploadInternal as _UploadInternal };
