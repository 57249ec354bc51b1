/*
 * Draws an outcome page from top to bottom: mark, title, subtitle, then the caller's extra
 * content. The mark comes from the caller's own drawing function if there is one, otherwise from a
 * table keyed by status. The ready-made drawings hang on the exported component as properties.
 */
import type { ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { cn } from '@/ui/cn';
import { attachPropertiesToComponent, renderTextLikeJSX } from '@/ui/kitUtils';
import { Icon } from '../icon/Icon';
import { ResultIconBox, ResultIconEmpty, ResultIconError, ResultIconWarning } from './drawings';

export interface ResultProps extends ViewProps {
  /**
   * The last member accepts further strings while editors still suggest the four names.
   */
  status?: 'success' | 'warning' | 'info' | 'error' | (string & {});
  /** Draws the mark in place of the status; receives the classes of the usual mark box. */
  renderIcon?: (boxClassName: string) => ReactNode;
  title?: ReactNode;
  subtitle?: ReactNode;
  extra?: ReactNode;
  titleTextClassName?: string;
  subtitleTextClassName?: string;
}

/**
 * Warning and info share one glyph and differ only in fill.
 */
const marks: Record<string, [name: string, fill: string]> = {
  success: ['complete', 'fill-green'],
  warning: ['dqp-warn', 'fill-amber'],
  info: ['dqp-warn', 'fill-primary'],
  error: ['dqp-error', 'fill-alert'],
};

/**
 * Also handed to `renderIcon`, so a caller's mark can sit in the same 72-pixel circle.
 */
const markBox = 'size-[72px] self-center items-center justify-center rounded-full bg-white';

/**
 * No status, or one without an entry such as "pending", gives null; the white circle around it is
 * still drawn and keeps its space.
 */
const renderStatusIcon = (status: string | undefined) => {
  const mark = status === undefined ? undefined : marks[status];
  return mark ? <Icon name={mark[0]} className={cn('size-[54px]', mark[1])} /> : null;
};

function ResultRoot({
  status,
  renderIcon,
  title,
  subtitle,
  extra,
  titleTextClassName,
  subtitleTextClassName,
  className,
  ...props
}: ResultProps) {
  // `className` is taken out of the props and merged here, so the spread after it cannot replace
  // the padding.
  return (
    <View className={cn('py-3', className)} {...props}>
      {renderIcon ? renderIcon(markBox) : <View className={markBox}>{renderStatusIcon(status)}</View>}
      {renderTextLikeJSX(title, cn('text-center text-lg leading-6 text-ink', titleTextClassName))}
      {renderTextLikeJSX(
        subtitle,
        cn('mt-2 text-center text-sm leading-5 text-slate', subtitleTextClassName),
      )}
      {extra}
    </View>
  );
}

/** The page for an outcome: a mark, a title, a subtitle and what the caller adds. */
export const Result = attachPropertiesToComponent(ResultRoot, {
  IconBox: ResultIconBox,
  IconEmpty: ResultIconEmpty,
  IconError: ResultIconError,
  IconWarning: ResultIconWarning,
});
