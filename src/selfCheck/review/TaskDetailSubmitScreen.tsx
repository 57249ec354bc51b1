/*
 * Shows the items whose ids came with the route, lets the user answer them and hands the submit to
 * useCompletion. The worksheet is read from the store by its id, so answers and reloads of the
 * task reach the list. When the worksheet is gone and no submit is busy, the screen closes itself.
 */
import { useFocusEffect } from '@react-navigation/native';
import { memo, useCallback, useMemo, useState } from 'react';
import { FlatList, type ListRenderItem, View } from 'react-native';
import { ScreenFooter } from '@/components/ScreenFooter';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { SubmitCover } from '@/task/answering/SubmitCover';
import type { SelfCheckItem } from '@/task/types';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { findWorksheet, shownTask, useSelfStore } from '../useSelfStore';
import { CheckItem } from './CheckItem';
import { useCompletion } from './useCompletion';

const MissingItem = memo(function MissingItem({ item }: { item: SelfCheckItem }) {
  return <CheckItem item={item} enable hasCancel />;
});

const keyOf = ({ taskWorksheetItemId }: SelfCheckItem) => String(taskWorksheetItemId);
const drawItem: ListRenderItem<SelfCheckItem> = ({ item }) => <MissingItem item={item} />;
const Line = () => <View className="h-2" />;

/** The required items that a worksheet lacked, to be answered before it is submitted. */
export function TaskDetailSubmitScreen() {
  const { leave } = useOwnStack();
  const { id = '', worksheetIndex = -1, taskWorksheetItemIds } = useScreenParams<'TaskDetailSubmit'>();
  // Kept from the first render, because an index can come to mean another worksheet: when the
  // first of two is left out after a reload, index 0 is the second.
  const [worksheetId] = useState(() => shownTask().worksheets?.[worksheetIndex]?.worksheetId);
  const { key, isBusy, handleSubmitWorkSheet } = useCompletion(id, worksheetId);
  const worksheet = useSelfStore(() => findWorksheet(worksheetId));
  const hasWorksheet = !!worksheet;

  // Filters by the ids passed in, not by missing answers, so an item does not vanish while the
  // user is answering it. Without a list of ids nothing is shown.
  const items = useMemo(
    () =>
      (worksheet?.categories ?? [])
        .flatMap((category) => category.items ?? [])
        .filter(
          ({ taskWorksheetItemId }) =>
            Array.isArray(taskWorksheetItemIds) && taskWorksheetItemIds.includes(taskWorksheetItemId),
        ),
    [worksheet, taskWorksheetItemIds],
  );

  // A colleague may have submitted it, or another task have taken the place of this one while the user was elsewhere. A
  // submit leaves by itself.
  useFocusEffect(
    useCallback(() => {
      // isBusy is also a dependency, so a submit that ends without leaving has this checked again.
      if (!hasWorksheet && !isBusy) leave();
    }, [hasWorksheet, isBusy, leave]),
  );

  return (
    <View className="flex-1 bg-accent">
      <FlatList
        className="flex-1"
        contentContainerClassName="py-2"
        data={items}
        keyExtractor={keyOf}
        renderItem={drawItem}
        ItemSeparatorComponent={Line}
        initialNumToRender={8}
        windowSize={5}
      />
      <ScreenFooter>
        <SubmitButton className="flex-1" title="确认" isBusy={isBusy} onPress={handleSubmitWorkSheet} />
      </ScreenFooter>
      <SubmitCover submit={key} />
    </View>
  );
}
