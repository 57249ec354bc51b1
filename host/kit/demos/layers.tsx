/*
 * Places masks, an overlay and a watermark in framed boxes on one page. The three masks and the
 * overlay share a single press counter, shown at the top, so one can see which presses reach them.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Mask } from '@/ui/components/mask/Mask';
import { Overlay } from '@/ui/components/popup/Overlay';
import { Switch } from '@/ui/components/switch/Switch';
import { Text } from '@/ui/components/text/Text';
import { WaterMark } from '@/ui/components/waterMark/WaterMark';
import type { Demo } from '..';

/**
 * The fixed height gives each layer an area to fill, and the clipping cuts off what it draws past
 * the frame.
 */
const box = 'h-32 w-full overflow-hidden border border-border';

function Layers() {
  // Starts true so that the overlay is seen at once; the switch below it shows and hides it.
  const [isDimmed, setDimmed] = useState(true);
  const [presses, setPresses] = useState(0);
  const count = () => setPresses(presses + 1);
  // The same element is reused inside all three masks. Its text says that a press on it should not
  // count, which the counter lets one check.
  const content = <Text className="self-center bg-white p-3">点这里不算</Text>;
  return (
    <ScrollView contentContainerClassName="gap-4 p-4">
      <Text>{`点到遮罩 ${presses} 次`}</Text>
      <View className={box}>
        <Mask className="justify-center" onPress={count}>
          {content}
        </Mask>
      </View>
      <View className={box}>
        <Mask transparent className="justify-center" onPress={count}>
          {content}
        </Mask>
      </View>
      <View className={box}>
        <Mask isViewMask className="justify-center" onPress={count}>
          {content}
        </Mask>
      </View>
      <View className={box}>
        <Text>遮罩层下的内容</Text>
        <Overlay visible={isDimmed} onPress={count} overlayClassName="bg-primary/40" />
      </View>
      <Switch checked={isDimmed} onCheckedChange={setDimmed} />
      <View className={box}>
        <WaterMark text="王小明 5678" opacity={0.2}>
          <Text>水印在内容之下</Text>
        </WaterMark>
      </View>
    </ScrollView>
  );
}

export const demo: Demo = { title: '遮罩与水印 Mask, Overlay, WaterMark', draw: () => <Layers /> };
