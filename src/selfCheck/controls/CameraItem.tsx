import { memo } from 'react';
import type { SelfCheckItem } from '@/task/types';
import { ItemPhotos } from './ItemPhotos';

interface CameraItemProps {
  schema: SelfCheckItem;
  enable: boolean;
}

/** The answer to a check item that asks for photos. */
export const CameraItem = memo(function CameraItem({ schema, enable }: CameraItemProps) {
  return (
    <ItemPhotos
      item={schema}
      images={schema.shopCheckContent?.images}
      cameraMask={schema.cameraMask}
      enable={enable}
    />
  );
});
