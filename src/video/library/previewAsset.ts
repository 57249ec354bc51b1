/*
 * Opens the preview that suits the type of a capture, with a button for removal and the user's
 * watermark. It deletes nothing itself: `useShowAsset` acts on the answer.
 */
import { files } from '@/platform/files';
import type { Asset } from '@/platform/mediaDatabase/types';
import { useAuth } from '@/shell/stores/useAuth';
import { watermarkText } from '@/ui/components/composeProviders/ComposeProviders';
import { previewImage, previewVideo } from '@/ui/components/preview/previews';

/** Shows a capture at full size; tells whether the user wants it deleted. */
export const previewAsset = async ({ type, path }: Asset) => {
  const preview = type === 'video' ? previewVideo : previewImage;
  // A preview that fails counts as a refusal, so an error can't lead to a deletion.
  const { confirm } = await preview({
    url: files.addressOf(path),
    showRemove: true,
    watermarkText: watermarkText(useAuth.getState().user),
  }).catch(() => ({ confirm: false }));
  return confirm;
};
