import type { PropsWithChildren } from 'react';
import { Image, type ImageSourcePropType, View } from 'react-native';
import { useQuitApp } from '../navigation/useQuitApp';
import { PageHeader } from './PageHeader';
import { usePageHeaderHeight } from './usePageHeaderHeight';

interface HeadlessScreenProps extends PropsWithChildren {
  title?: string;
  /** The back arrow leaves the app. */
  quits?: boolean;
  /** Lies under the whole screen. */
  background?: ImageSourcePropType;
}

/** A screen with a header of its own. */
export function HeadlessScreen({ title, quits, background, children }: HeadlessScreenProps) {
  const { headerHeight } = usePageHeaderHeight();
  const { quiteApp } = useQuitApp();
  return (
    <View className="flex-1 bg-panel" style={{ paddingTop: headerHeight }}>
      {background && <Image source={background} className="absolute inset-0 size-full" />}
      <PageHeader title={title} onBackPress={quits ? quiteApp : undefined} />
      {children}
    </View>
  );
}
