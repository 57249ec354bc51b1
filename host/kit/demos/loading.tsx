/*
 * Shows the loading indicators side by side, with and without text, in both layouts and in several
 * sizes and colours.
 */
import { View } from 'react-native';
import { Circular } from '@/ui/components/loading/Circular';
import { Loading } from '@/ui/components/loading/Loading';
import { Spinner } from '@/ui/components/loading/Spinner';
import { LoadingView } from '@/ui/components/toastOverlay/LoadingView';
import type { Demo } from '..';

export const demo: Demo = {
  title: '加载 Loading',
  // The white indicators stand on a dark strip because they would vanish on a light page; sizes 6
  // and 48 show how the drawing holds up when very small and large.
  draw: () => (
    <View className="items-start gap-6 p-6">
      <Loading />
      <Loading type="spinner">加载中...</Loading>
      <Loading vertical>加载中...</Loading>
      <Loading textSize={12} textClassName="text-muted-foreground">
        小字
      </Loading>
      <View className="flex-row items-center gap-4 bg-black/80 p-4">
        <Circular colorClassName="stroke-white" />
        <Spinner colorClassName="bg-white" />
        <Circular size={48} />
        <Spinner size={48} />
        <Circular size={6} />
      </View>
      <LoadingView />
    </View>
  ),
};
