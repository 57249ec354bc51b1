import type { Asset } from '@/platform/mediaDatabase/types';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { useFiles } from '../useFiles';
import { previewAsset } from './previewAsset';

/** Shows a capture at full size, where the user may have it deleted. */
export const useShowAsset = (onDeleted: (asset: Asset) => void) => {
  const { deleteFile } = useFiles();
  const { run } = useRunOnce();
  return usePersistFn((asset: Asset) =>
    run(async () => {
      if (await previewAsset(asset)) await deleteFile(asset, () => onDeleted(asset));
    }),
  );
};
