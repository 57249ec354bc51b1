import { useInsets } from '@/ui/hooks/useInsets';
import { PopupComponent, type PopupComponentProps } from './PopupComponent';

export interface PopupPageProps extends Omit<PopupComponentProps, 'safeAreaInsetTop'> {
  /** Where the page's top edge stands; below the status bar when absent. */
  safeAreaInsetTop?: number;
}

/** A panel that fills the screen from below the status bar down. */
export function PopupPage({ safeAreaInsetTop, style, ...props }: PopupPageProps) {
  const insets = useInsets();
  return (
    <PopupComponent {...props} position="bottom" style={[{ top: safeAreaInsetTop ?? insets.top }, style]} />
  );
}
