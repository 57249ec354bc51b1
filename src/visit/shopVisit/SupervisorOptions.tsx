import { delay } from 'es-toolkit';
import { useState } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { ScreenFooter } from '@/components/ScreenFooter';
import { earlierTaken, submitSafely } from '@/task/answering/submits';
import { continueVisit, firstTask, useShopVisit, useVisitNavigation } from '@/task/visit/shopVisit';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { TickBox } from '@/ui/components/checkbox/TickBox';
import { Loading } from '@/ui/components/loading/Loading';
import { Text } from '@/ui/components/text/Text';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { toggleValue } from '@/ui/toggleValue';
import { useStepsOnce } from '../checkoutKit/useStepsOnce';
import {
  areSheetsChosen,
  splitSheets,
  useChooseWorkSheets,
  useSelectorSheetList,
} from './worksheetChoiceApi';

interface SheetRowProps {
  name?: string;
  isChosen: boolean;
  disabled: boolean;
  onPress: () => void;
}

const SheetRow = ({ name, isChosen, disabled, onPress }: SheetRowProps) => (
  <Pressable
    role="checkbox"
    aria-checked={isChosen}
    disabled={disabled}
    className="min-h-14 flex-row items-center gap-3 border-b border-track py-3 active:opacity-60"
    onPress={onPress}
  >
    <TickBox checked={isChosen} className="border-note" />
    <Text className="flex-1">{name}</Text>
  </Pressable>
);

/** Where the user chooses, as many as the task says, which of its worksheets to run. */
export function SupervisorOptions() {
  const navigation = useVisitNavigation();
  const { leave } = useOwnStack();
  const { visit } = useShopVisit();
  const { isGrayUser, selectorNumber } = visit;
  const taskId = firstTask(visit);
  const { data, isLoading, isLoadingError, isEnabled, refetch } = useSelectorSheetList({
    params: { taskId },
    isGrayUser,
    enabled: taskId !== undefined,
  });
  const { mutateAsync: choose } = useChooseWorkSheets();
  const [worksheetIds, setWorksheetIds] = useState<number[]>([]);
  const { isBusy, run } = useRunOnce();
  const once = useStepsOnce();
  const { choosable, fixed } = splitSheets(data);

  const choice = `worksheets ${taskId}`;
  const sendChoice = async () => {
    const isSent = await submitSafely(
      choice,
      () => choose({ taskId, worksheetIds, isGrayUser }),
      () => areSheetsChosen({ params: { taskId }, isGrayUser }),
    );
    if (!isSent) showToast({ title: earlierTaken, icon: 'none', duration: 2000 });
  };

  const submit = () =>
    run(async () => {
      await delay(1500);
      if (!navigation.isFocused()) return;
      await once(choice, sendChoice);
      if (!continueVisit(navigation, { ...visit, taskId })) leave();
    });

  if (isLoading) return <Loading className="flex-1 justify-center bg-white" />;
  if (isLoadingError || !isEnabled) {
    return <LoadFailure reason="检查表加载失败" onReload={isEnabled ? refetch : undefined} />;
  }
  return (
    <View className="flex-1 bg-white">
      <ScrollView className="flex-1" contentContainerClassName="px-4 py-3">
        <Text className="py-2 font-semibold">请从以下表中选择 {selectorNumber} 个表</Text>
        {choosable.map(({ id, name }) => (
          <SheetRow
            key={id}
            name={name}
            isChosen={worksheetIds.includes(id)}
            disabled={isBusy}
            onPress={() => setWorksheetIds((chosen) => toggleValue(chosen, id))}
          />
        ))}
        {fixed.length > 0 && (
          <View className="gap-2 pt-6">
            <Text className="font-semibold">以下为必须执行的表</Text>
            {fixed.map(({ id, name }) => (
              <Text key={id} className="text-muted-foreground">
                {name}
              </Text>
            ))}
          </View>
        )}
      </ScrollView>
      <ScreenFooter>
        <SubmitButton
          className="flex-1"
          title="去巡店"
          isBusy={isBusy}
          disabled={!worksheetIds.length || worksheetIds.length !== Number(selectorNumber)}
          onPress={submit}
        />
      </ScreenFooter>
    </View>
  );
}
