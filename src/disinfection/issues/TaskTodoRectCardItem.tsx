/*
 * Draws one issue as a card, for the list of a report as well as for the lists across reports. The
 * `data` object goes down whole to the parts that show the finding, the history and the buttons,
 * so they all speak of the same state of the issue. The card itself keeps no state.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { IssueFinding } from '@/task/issues/IssueFinding';
import { IssueTags } from '@/task/issues/IssueTags';
import { Text } from '@/ui/components/text/Text';
import { ShopAddrAndPhone } from '../card/ShopAddrAndPhone';
import { disinfectionTypeMap } from '../disinfectionDisplayTables';
import { formatTime } from '../processes';
import { asFiles } from '../resourceFiles';
import type { DisinfectionIssue } from '../types';
import { DisinfectionIssueButtons } from './DisinfectionIssueButtons';
import { IssueLog } from './IssueLog';
import { statusClasses, statusEnum } from './issueTables';

/**
 * Type, deadline and status are each optional, and a missing one leaves its place empty. `ml-auto`
 * pushes the status to the right edge, whether or not a deadline stands before it.
 */
const Head = ({ disinfectionType, deadlineTime, status }: DisinfectionIssue) => (
  <View className="flex-row flex-wrap items-center gap-2">
    <Text className="rounded-sm bg-azure px-1.5 text-xs leading-5 text-white">
      {disinfectionType && disinfectionTypeMap[disinfectionType]}
    </Text>
    {deadlineTime && (
      <Text className="text-xs text-hint">{`截止时间：${formatTime(deadlineTime, 'YYYY-MM-DD HH:mm')}`}</Text>
    )}
    {status && <Text className={`ml-auto text-sm ${statusClasses[status]}`}>{statusEnum[status]}</Text>}
  </View>
);

/** An issue of a disinfection, with what the user may do about it. */
export const TaskTodoRectCardItem = memo(function TaskTodoRectCardItem({
  data,
}: {
  /**
   * memo compares this by identity: a changed issue has to arrive as a new object, since one
   * altered in place would leave the old card on screen.
   */
  data: DisinfectionIssue;
}) {
  // Missing names become empty text, so that no "undefined" is shown; the slash between worksheet
  // and category stays even when both are missing. The `!!` tests below keep an empty string or a
  // 0 from being rendered outside a Text.
  const { shopId, shopName, taskPlanName, worksheetName, worksheetCategoryName } = data;
  return (
    <View className="mx-3 mb-3 gap-2 rounded-xl bg-white p-3">
      <Head {...data} />
      <Text className="font-medium">{`${shopId ?? ''} ${shopName ?? ''}`}</Text>
      {!!taskPlanName && <Text className="text-sm text-caption">{taskPlanName}</Text>}
      <Text className="text-sm text-caption">{`${worksheetName ?? ''}/${worksheetCategoryName ?? ''}`}</Text>
      <ShopAddrAndPhone noPhone shopInfo={data} />
      <View className="h-px bg-rule" />
      <IssueTags codes={data.accentedTermTags} />
      <Text className="text-sm">{data.worksheetItemName}</Text>
      {data.disinfectionType === 'DAILY' && <Text className="text-sm text-orange">需工程封堵</Text>}
      <IssueFinding
        issue={data}
        files={asFiles(data.itemImagesInfo)}
        hasMore={!!data.issueResources?.length}
      />
      <IssueLog issue={data} />
      {!!data.copyRecipientNames?.length && (
        <Text className="text-xs text-hint">{`抄送人：${data.copyRecipientNames.join(',')}`}</Text>
      )}
      <DisinfectionIssueButtons issue={data} />
    </View>
  );
});
