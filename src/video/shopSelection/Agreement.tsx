/*
 * Shows a confidentiality notice under a picture and calls `onConfirm` once the user has ticked
 * the box and pressed the button. The tick lives in this component's own state and begins
 * unticked, so a fresh mount asks for it again.
 */
import { useState } from 'react';
import { Image, Pressable, ScrollView, useWindowDimensions, View } from 'react-native';
import agreementTop from '@/assets/images/agreement-top.png';
import { ScreenFooter } from '@/components/ScreenFooter';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { TickBox } from '@/ui/components/checkbox/TickBox';
import { Text } from '@/ui/components/text/Text';

const text =
  '本操作所展示的一切内容，均为Brennick品牌公司及Brennick品牌餐饮门店的保密信息（包括但不限于视频画面、经营数据、门店资料等）。操作人员负有保密义务，应当时刻警惕信息泄露，并确保使用时周边环境安全。操作人员如违反保密义务，将被依法追究法律责任。';

/** What the user must agree to before watching a shop. */
export function Agreement({ onConfirm }: { onConfirm: () => void }) {
  // The picture is as wide as the window and half as high: a window 390 wide gives 390 by 195. The
  // hook follows rotation, so both sizes stay in step.
  const { width } = useWindowDimensions();
  // The button stays disabled until this is true, and a second press on the row takes the tick
  // back.
  const [isTicked, setTicked] = useState(false);
  return (
    <View className="flex-1 bg-white">
      <ScrollView contentContainerClassName="pb-6">
        <Image source={agreementTop} style={{ width, height: width / 2 }} />
        <Text className="px-5 pt-4 leading-8">{text}</Text>
        <Pressable
          role="checkbox"
          aria-checked={isTicked}
          className="min-h-12 flex-row items-center gap-2 px-5 active:opacity-60"
          onPress={() => setTicked(!isTicked)}
        >
          <TickBox checked={isTicked} className="size-[18px] rounded border-disabled" />
          <Text className="shrink text-sm">本人阅读并同意以上内容</Text>
        </Pressable>
      </ScrollView>
      <ScreenFooter>
        <SubmitButton className="flex-1" title="确定" disabled={!isTicked} onPress={onConfirm} />
      </ScreenFooter>
    </View>
  );
}
