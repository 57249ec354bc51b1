import { noop } from 'es-toolkit';
import { memo } from 'react';
import { View } from 'react-native';
import { UnsavedMark } from '@/task/answering/UnsavedMark';
import type { ServiceId } from '@/task/types';
import { TagChips } from '@/task/worksheet/TagChips';
import { useHandleCheckSop } from '@/task/worksheet/useHandleCheckSop';
import { showModal } from '@/ui/components/modal/showModal';
import { Text } from '@/ui/components/text/Text';
import { TextLink } from '@/ui/components/textLink/TextLink';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { scores, useDisinfection } from '../stores/useDisinfection';
import type { DisinfectionCheckItem } from '../types';
import { BtnScoreDetail } from './BtnScoreDetail';
import { ButtonGroup, type ScoringProps } from './ButtonGroup';

interface CheckItemCardProps extends ScoringProps {
  itemValue: DisinfectionCheckItem;
  /** Of the worksheet's template. */
  worksheetId: ServiceId;
  /** Of a report: it shows the result. */
  isDetail?: boolean;
  /** Whether the user may score it. */
  hasOperatePermission?: boolean;
}

/** A check item with what it asks for, and its score or the buttons for it. */
export const CheckItemCard = memo(function CheckItemCard({
  itemValue: item,
  worksheetId,
  isDetail = false,
  hasOperatePermission = false,
  ...task
}: CheckItemCardProps) {
  // Counted by the benchmark; phones are built without it.
  if (process.env.EXPO_OS === 'web') performance.mark('check item drawn');
  const { handleQuerySopImage } = useHandleCheckSop();
  const { isBusy, run } = useRunOnce();
  const { id, taskId = '', accentedTermTags, sopId, scoringStandard, worksheetItemContent } = item;
  return (
    <View className="gap-2 border-t border-accent bg-white px-3 py-3">
      {(!!accentedTermTags?.length || !!sopId || !!scoringStandard) && (
        <View className="flex-row flex-wrap items-center gap-1.5">
          <TagChips codes={accentedTermTags} />
          <View className="ml-auto flex-row gap-3">
            {!!sopId && (
              <TextLink
                title="参考标准"
                isBusy={isBusy}
                onPress={() => run(() => handleQuerySopImage(sopId))}
              />
            )}
            {!!scoringStandard && (
              <TextLink
                title="评分标准"
                onPress={() => showModal({ title: '提示', content: scoringStandard })}
              />
            )}
          </View>
        </View>
      )}
      <Text className="text-sm font-medium leading-[22px] text-dark">{worksheetItemContent}</Text>
      {isDetail && <BtnScoreDetail itemData={item} />}
      {!isDetail && hasOperatePermission && (
        <>
          <ButtonGroup
            {...task}
            itemData={item}
            updateItem={(change) =>
              useDisinfection
                .getState()
                .upDataSheet({ ...change, taskId, worksheetId, taskWorksheetItemId: id })
                .catch(noop)
            }
          />
          <UnsavedMark answers={scores} id={id} />
        </>
      )}
    </View>
  );
});
