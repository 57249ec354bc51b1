/*
 * Lists the selected worksheet as plain text, category by category: first the check items, then
 * the products of `validityDtos`. It keeps no state and offers nothing to press.
 */
import { ScrollView, View } from 'react-native';
import { Text } from '@/ui/components/text/Text';
import type { WorksheetType } from '../../vocabulary/taskConfigEnums';
import type { SelfWorksheet } from '../types';

interface TaskReviewCollectionProps {
  /**
   * Category names serve as React keys, so they have to differ within a worksheet.
   */
  worksheets: SelfWorksheet[];
  /**
   * A position outside the list gives an empty scroll view and no error.
   */
  worksheetIndex: number;
  worksheetType: WorksheetType;
  enable: boolean;
  unFinishMode: boolean;
  setContinueIdentify: (on: boolean) => void;
  isLocked?: boolean;
}

/** The content of a worksheet. */
export const TaskReviewCollection = ({ worksheets, worksheetIndex }: TaskReviewCollectionProps) => (
  <ScrollView className="flex-1">
    {worksheets[worksheetIndex]?.categories?.map(({ name, items, validityDtos }) => (
      <View key={name} className="gap-3 p-3">
        <Text className="font-medium">{name}</Text>
        {items?.map((item) => (
          <Text key={item.taskWorksheetItemId}>{item.content}</Text>
        ))}
        {validityDtos?.map((product) => (
          <Text key={product.taskItemId}>{product.content}</Text>
        ))}
      </View>
    ))}
  </ScrollView>
);
