import { BrkLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { useIsSubmitting } from './hooks';

interface SubmitCoverProps {
  /** The submit's key. */
  submit: string;
  /** Whether it has been pressed, but not begun. */
  isPressed?: boolean;
}

/**
 * Covers a screen, as its last child, while a submit is under way. Dialogs stand above it, and the user can still
 * leave.
 */
export const SubmitCover = ({ submit, isPressed }: SubmitCoverProps) =>
  useIsSubmitting(submit) || isPressed ? <BrkLoading title="提交中" mask /> : null;
