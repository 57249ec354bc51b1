/*
 * Collects a handwritten signature and passes it on as a picture file. Touches on the white area
 * become path text through `touchDown` and `moveTo`, and the same text is both what is drawn and
 * what `isDrawn` tests. On submit the drawing is exported, written to the cache directory under a
 * new name, and the name goes to the check-out screen with the params this screen was opened with.
 * The area must have been laid out first, as the drawing takes its size from it.
 */
import { useNavigation } from '@react-navigation/native';
import { withTimeout } from 'es-toolkit';
import { useRef, useState } from 'react';
import { type GestureResponderEvent, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { ScreenFooter } from '@/components/ScreenFooter';
import { files } from '@/platform/files';
import { randomUuid } from '@/platform/random';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { Button } from '@/ui/components/button/Button';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Text } from '@/ui/components/text/Text';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { isDrawn, moveTo, touchDown } from './strokes';

/** A phone that cannot draw the picture may never say so. */
const patience = 10_000;

/** Where a company's staff signs the report of a task by hand. */
export function SignatureScreen() {
  const navigation = useNavigation();
  const { taskId = '', ...report } = useScreenParams<'Signature'>();
  const [path, setPath] = useState('');
  // Zero until the first layout. The drawing is mounted only from a width above 0 on, so the ref
  // stays empty before that.
  const [area, setArea] = useState({ width: 0, height: 0 });
  const drawing = useRef<Svg>(null);
  const { isBusy, run } = useRunOnce();

  // Works on the latest path through the updater, so several moves between two renders all add to
  // the line.
  const draw =
    (step: typeof touchDown) =>
    ({ nativeEvent: { locationX, locationY } }: GestureResponderEvent) =>
      setPath((drawn) => step(drawn, locationX, locationY));

  // The timeout rejects when the callback does not come, so `submit` reports the failure and does
  // not stay busy forever.
  const takePicture = () =>
    withTimeout(() => new Promise<string>((resolve) => drawing.current?.toDataURL(resolve, area)), patience);

  const submit = async () => {
    // A touch alone leaves a path such as "M1 5", which has no line and is refused.
    if (!isDrawn(path)) {
      showToast({ title: '请签名后提交', icon: 'error' });
      return;
    }
    const signature = `${files.cacheDirectory()}/${randomUuid()}.png`;
    try {
      await files.write(signature, await takePicture());
    } catch (error) {
      showToast({ title: '签名保存失败，请重试', icon: 'error' });
      throw error;
    }
    // Export and writing take time. A user who has left meanwhile must not be pulled on to the
    // check-out.
    if (navigation.isFocused()) navigation.navigate('DisinfectionCheckOut', { signature, taskId, ...report });
  };

  return (
    <View className="flex-1 bg-page">
      <View
        aria-label="签名区域"
        className="m-4 flex-1 overflow-hidden rounded-xl bg-white"
        onLayout={({ nativeEvent: { layout } }) =>
          setArea({ width: Math.round(layout.width), height: Math.round(layout.height) })
        }
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={draw(touchDown)}
        onResponderMove={draw(moveTo)}
      >
        {area.width > 0 && (
          <View pointerEvents="none">
            <Svg ref={drawing} {...area} viewBox={`0 0 ${area.width} ${area.height}`}>
              {/* Viewers lay the picture over black. */}
              <Rect {...area} fill="#FFF" />
              <Path
                d={path}
                fill="none"
                stroke="#000"
                strokeWidth={2}
                strokeLinecap="round"
                strokeLinejoin="round"
              />
            </Svg>
          </View>
        )}
      </View>
      <ScreenFooter>
        <Button variant="outline" className="flex-1" disabled={isBusy} onPress={() => setPath('')}>
          <Text>重写</Text>
        </Button>
        <SubmitButton className="flex-1" title="提交" isBusy={isBusy} onPress={() => run(submit)} />
      </ScreenFooter>
    </View>
  );
}
