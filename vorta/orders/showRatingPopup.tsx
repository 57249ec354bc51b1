import { useEffect, useState } from 'react';
import { Pressable, View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { Icon } from '@/ui/components/icon/Icon';
import { openOverlay } from '@/ui/components/overlay/openOverlay';
import { useShowing } from '@/ui/components/overlay/showOverlay';
import { dismissedBy } from '@/ui/components/popup/dismissedBy';
import { Popup } from '@/ui/components/popup/Popup';
import { portalLayer } from '@/ui/components/portal/portalLayer';
import { Text } from '@/ui/components/text/Text';
import { Textarea } from '@/ui/components/textarea/Textarea';
import { endWarning, warn } from '../forms/warnings';

export interface RatingResult {
  /** 1 to 5. */
  rating: number;
  text: string;
}

interface RatingSheetProps {
  draft: RatingResult;
  onAnswer: (result: RatingResult | null) => void;
}

const stars = [1, 2, 3, 4, 5];

/** The answer comes when the sheet is out of sight. */
const leaving = 500;

function RatingSheet({ draft, onAnswer }: RatingSheetProps) {
  const { visible, end } = useShowing();
  const [rating, setRating] = useState(draft.rating);
  const [text, setText] = useState(draft.text);
  const [answer, setAnswer] = useState<RatingResult | null>();

  useEffect(() => {
    if (answer === undefined) return;
    const timer = setTimeout(() => onAnswer(answer), leaving);
    return () => clearTimeout(timer);
  }, [answer, onAnswer]);

  const close = () => end(() => setAnswer(null));
  const submit = () => {
    if (!rating) return warn('星级评分不能小于 1');
    endWarning();
    end(() => setAnswer({ rating, text }));
  };
  return (
    <>
      <Popup.PopupComponent
        visible={visible}
        position="bottom"
        round
        safeAreaInsetBottom
        {...dismissedBy(close)}
      >
        <Popup.Header title="请对我们的服务进行评价" onClose={close} />
        <View className="gap-4 px-4 pb-4">
          <View className="flex-row justify-center gap-3">
            {stars.map((star) => (
              <Pressable
                key={star}
                role="button"
                aria-label={`${star}星`}
                hitSlop={6}
                onPress={() => setRating(star)}
              >
                <Icon
                  name="vorta-rate"
                  className={star <= rating ? 'size-8 fill-star' : 'size-8 fill-border'}
                />
              </Pressable>
            ))}
          </View>
          <Textarea
            className="h-32"
            placeholder="您的肯定是我们服务越来越好的动力～"
            maxLength={200}
            value={text}
            onChangeText={setText}
          />
          <Button size="lg" className="rounded-full" onPress={submit}>
            <Text>提交评价</Text>
          </Button>
        </View>
        <Popup.KeyboardShim />
      </Popup.PopupComponent>
      {/* Turning back now would lose a rating that is about to be sent. */}
      <Popup.PopupComponent
        visible={!!answer}
        overlayClassName="bg-transparent"
        onRequestClose={() => true}
      />
    </>
  );
}

/** Asks for stars and a few words; null when the user closes the sheet, which begins with `draft`. */
export const showRatingPopup = (draft: RatingResult = { rating: 0, text: '' }) =>
  openOverlay<RatingResult | null>(portalLayer, {
    onDismiss: ({ resolve }) => resolve(null),
    draw: ({ resolve, remove }) => (
      <RatingSheet
        draft={draft}
        onAnswer={(result) => {
          resolve(result);
          remove();
        }}
      />
    ),
  });
