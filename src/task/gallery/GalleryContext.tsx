import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import { View } from 'react-native';
import type { UploadedFile } from '@/shell/media/types';
import { useInsets } from '@/ui/hooks/useInsets';

/** A photo or video of a task, as a gallery shows it. */
export interface GalleryFile extends UploadedFile {
  checked?: boolean;
}

interface GalleryContextValue {
  /** Changes the list of the screen that shows the gallery. */
  changeFileChecked: (change: (files: GalleryFile[]) => GalleryFile[]) => void;
}

const GalleryContext = createContext<GalleryContextValue>({ changeFileChecked: () => {} });

export const useGalleryContext = () => useContext(GalleryContext);

/** The page of a gallery: its files above its button. */
export function Provider({ changeFileChecked, children }: PropsWithChildren<GalleryContextValue>) {
  const { bottom } = useInsets();
  const value = useMemo(() => ({ changeFileChecked }), [changeFileChecked]);
  return (
    <GalleryContext value={value}>
      <View className="flex-1 bg-white" style={{ paddingBottom: bottom }}>
        {children}
      </View>
    </GalleryContext>
  );
}
