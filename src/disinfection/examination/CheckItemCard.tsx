import { noop } from 'es-toolkit';
import { memo } from 'react';
import { View } from 'react-native';
import { UnsavedMark } from '@/task/answering/UnsavedMark';
import type { ServiceId } from '@/task/types';
import { ItemHead } from '@/task/worksheet/ItemHead';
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
  const { id, taskId = '' } = item;
  return (
    <View className="gap-2 border-t border-accent bg-white px-3 py-3">
      <ItemHead
        tags={item.accentedTermTags}
        sopId={item.sopId}
        scoring={item.scoringStandard}
        hasCancel
        text={item.worksheetItemContent}
      />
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
