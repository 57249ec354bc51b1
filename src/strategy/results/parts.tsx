/*
 * Holds two pieces with which results are drawn: a chip coloured by the judgement, and a box with
 * the remark and the reasons of an answer. The box takes its reasons from reasonsIn and hands the
 * same list to the popup, so both show them in the same order.
 */
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { type Reasoned, reasonsIn, showDisqualificationReasonPopup } from './reasonPopups';

/**
 * `none` adds no fill, which is why Chip turns its text white for the other two looks alone.
 */
const looks = { pass: 'border-primary bg-primary', fail: 'border-failed bg-failed', none: '' };

/** How an item was judged. */
export const Chip = ({ look, children }: { look: keyof typeof looks; children: string }) => (
  <View
    className={cn(
      'min-h-8 items-center justify-center self-start rounded-md border border-border px-3 py-1',
      looks[look],
    )}
  >
    <Text className={cn('text-xs text-body', look !== 'none' && 'text-white')}>{children}</Text>
  </View>
);

/** The remark and the reasons of a judgement; a press lists the reasons in full. */
export const RemarkBox = ({ answer }: { answer: Reasoned & { itemRemark?: string } }) => {
  const reasons = reasonsIn(answer);
  // An empty remark counts as none, so an answer with neither remark nor reasons leaves no empty
  // box behind.
  if (!answer.itemRemark && !reasons.length) return null;
  return (
    <View className="gap-1 rounded-md bg-panel px-3 py-2">
      {answer.itemRemark ? <Text className="text-sm text-body">{answer.itemRemark}</Text> : null}
      {reasons.length > 0 && (
        <Pressable
          role="button"
          className="min-h-8 flex-row flex-wrap content-center items-center gap-x-2 active:opacity-60"
          onPress={() => showDisqualificationReasonPopup({ reasons })}
        >
          {reasons.map((reason, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two reasons may be the same.
            <Text key={index} className="text-sm text-azure">
              #{reason}
            </Text>
          ))}
        </Pressable>
      )}
    </View>
  );
};
