import type { ComponentType, PropsWithChildren, ReactNode } from 'react';
import { kitApp } from '@/ui/kitApp';
import { WaterMark } from '../waterMark/WaterMark';

interface WatermarkUser {
  nickName?: string | null;
  mobile?: string | null;
}

export interface ComposeProvidersProps {
  /** The first one becomes the outermost; each receives its children only. */
  components: readonly ComponentType<PropsWithChildren>[];
  /** Whom the main app's watermark names. */
  user?: WatermarkUser;
  children?: ReactNode;
}

export const watermarkText = (user?: WatermarkUser) =>
  `${user?.nickName ?? ''} ${user?.mobile?.slice(-4) ?? ''}`;

/** Nests the root providers; in the main app all of it lies under a watermark that names the user. */
export function ComposeProviders({ components, user, children }: ComposeProvidersProps) {
  let content = children;
  for (const Provider of [...components].reverse()) content = <Provider>{content}</Provider>;
  if (kitApp() === 'vorta') return content;
  return (
    <WaterMark text={watermarkText(user)} foreground opacity={0.1} fontSize={18} textWidth={130}>
      {content}
    </WaterMark>
  );
}
