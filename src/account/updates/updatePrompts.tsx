import { once } from 'es-toolkit';
import { type Callbacks, errorHandler, successHandler } from '@/ui/callbacks';
import { openOverlay } from '@/ui/components/overlay/openOverlay';
import { type ModalResult, overlayFailure } from '@/ui/components/overlay/openRootOverlay';
import { rootLayer } from '@/ui/components/overlay/rootLayer';
import { AppUpdateDialog } from './AppUpdateDialog';
import { AppUpdateSheet } from './AppUpdateSheet';

type Prompt = 'showUpdateDialog' | 'showUpdateSheet';

const confirmed = (name: Prompt) => ({ errMsg: `${name}:ok`, confirm: true, cancel: false });
const closed = (name: Prompt) => ({ errMsg: `${name}:cancel`, confirm: false, cancel: true });

/** A version is for the phone, not for one user: its prompts stay when a login ends. */
const stays = (callbacks: Callbacks<ModalResult>) => ({
  outlivesLogin: true,
  asFailure: (error: unknown) => overlayFailure('showModal', callbacks, error),
});

interface UpdateDialogOptions extends Callbacks<ModalResult> {
  version?: string;
  description: string;
  /** The user cannot decline. */
  force?: boolean;
}

/** Offers a new version. Declining it calls `fail`, and resolves all the same. */
export const showUpdateDialog = ({ version, description, force, ...callbacks }: UpdateDialogOptions) =>
  openOverlay<ModalResult>(rootLayer, {
    ...stays(callbacks),
    draw: ({ resolve, remove }) => {
      const answer = once((result: ModalResult) => {
        remove();
        resolve(result);
        if (result.confirm) successHandler(callbacks)(result);
        else errorHandler(callbacks)(result);
      });
      return (
        <AppUpdateDialog
          version={version}
          description={description}
          force={force}
          onConfirm={() => answer(confirmed('showUpdateDialog'))}
          onClose={() => answer(closed('showUpdateDialog'))}
        />
      );
    },
  });

interface UpdateSheetOptions extends Callbacks<ModalResult> {
  /** A package is loaded, not only a new script. */
  isFullUpdate?: boolean;
  onRetry?: () => void;
}

/**
 * Shows the download that `useAppUpdateStore` tells of. The sheet stays after a confirmation and calls `success` for
 * each further one; `remove` takes it away from outside.
 */
export const openUpdateSheet = ({ isFullUpdate, onRetry, ...callbacks }: UpdateSheetOptions = {}) => {
  let remove = () => {};
  const answer = openOverlay<ModalResult>(rootLayer, {
    ...stays(callbacks),
    draw: (overlay) => {
      remove = overlay.remove;
      const tell = (result: ModalResult) => {
        overlay.resolve(result);
        successHandler(callbacks)(result);
      };
      return (
        <AppUpdateSheet
          isFullUpdate={isFullUpdate}
          onRetry={onRetry}
          onConfirm={() => tell(confirmed('showUpdateSheet'))}
          onClose={() => tell(closed('showUpdateSheet'))}
          remove={overlay.remove}
        />
      );
    },
    onDismiss: ({ resolve }) => resolve(closed('showUpdateSheet')),
  });
  return { answer, remove: () => remove() };
};

export const showUpdateSheet = (options?: UpdateSheetOptions) => openUpdateSheet(options).answer;
