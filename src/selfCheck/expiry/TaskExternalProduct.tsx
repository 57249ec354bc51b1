import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { delay, noop } from 'es-toolkit';
import { useCallback, useState } from 'react';
import { FlatList, View } from 'react-native';
import { ScreenFooter } from '@/components/ScreenFooter';
import { inLogin } from '@/shell/loginEnd';
import { useScanValidImage } from '@/shell/media/useScanValidImage';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { Button } from '@/ui/components/button/Button';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Empty } from '@/ui/components/empty/Empty';
import { showModal } from '@/ui/components/modal/showModal';
import { Text } from '@/ui/components/text/Text';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import useDebounce from '@/ui/hooks/useDebounce';
import { useIsGone } from '@/ui/hooks/useIsGone';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { findWorksheet, isTaskShown, shownTask, useSelfStore } from '../useSelfStore';
import { useTaskChanges } from '../useTaskChanges';
import { useTaskDetail } from '../useTaskDetail';
import { useTaskRender } from '../useTaskRender';
import { ExternalItem } from './ExternalItem';
import { listExpiringToday } from './externalProducts';
import { useExternalProducts } from './useExternalProducts';
import { useRecognizeResult } from './useRecognizeResult';

/** Where the user says of each product without a usable expiry time why it has none. */
export function TaskExternalProduct() {
  const navigation = useNavigation();
  const { leave } = useOwnStack();
  const { id = '', sheetCount, worksheetIndex = -1 } = useScreenParams<'TaskExternal'>();
  const [worksheetId] = useState(() => shownTask().worksheets?.[worksheetIndex]?.worksheetId);
  const { products, statuses, settled, updateExternalValue, showStatuses } = useExternalProducts(worksheetId);
  const { takePhotoPermission } = useScanValidImage();
  // A second tap comes before a slow phone shows its scan view.
  const scan = useDebounce(takePhotoPermission, 1000, { leading: true, trailing: false });
  const { handleUpdateValidTaskData, updateQueryTaskDetail } = useTaskDetail();
  const { handleUpdateExtendValid } = useTaskRender();
  const { answersTaken, send } = useTaskChanges(id, 1);
  const { isBusy, run } = useRunOnce();
  const isLeft = useIsGone();
  const isWholeTask = sheetCount === 1;

  const takesStatuses = () => {
    const worksheet = findWorksheet(worksheetId);
    return isTaskShown(id) && !!worksheet && !worksheet.submitted;
  };
  const isOpen = useSelfStore(takesStatuses);
  // A notification may have opened another task above: this one has to be loaded again. Or a colleague has submitted the
  // worksheet.
  useFocusEffect(
    useCallback(() => {
      if (!isOpen && !isBusy) leave();
    }, [isOpen, isBusy, leave]),
  );

  const showTask = () => {
    showStatuses();
    // The user hears of failures from the HTTP client.
    updateQueryTaskDetail().catch(noop);
  };

  const taskExtendSubmitWorkSheet = usePersistFn(async () => {
    if (products.some((_, index) => !statuses[index])) {
      showToast({ title: '请填写选择项', icon: 'none' });
      return;
    }
    // The task and its scans are forgotten when it is left.
    const { productMap } = useRecognizeResult.getState();
    const expiring = listExpiringToday(findWorksheet(worksheetId), productMap);
    await send(
      handleUpdateExtendValid(
        settled,
        settled.map(({ status }) => status),
      ),
    );
    if (isLeft.current) {
      // Turning back has called the rest off.
      showTask();
      return;
    }

    if (isWholeTask) {
      if (navigation.isFocused()) navigation.navigate('Main', { screen: 'Task' }, { pop: true });
      // With the task beneath.
      else leave(2);
      // What follows is not for who logs in meanwhile.
      await inLogin(handleUpdateValidTaskData(id));
    } else {
      useRecognizeResult.getState().setIsReorganize(true);
    }
    if (expiring.length) {
      // How the submit of the task went is read first: the dialog would cover it.
      if (isWholeTask) await inLogin(delay(1500));
      await showModal({
        title: '提示',
        content: `以下物料今日内快过期请尽快使用: ${expiring.join('')}`,
        confirmText: '确定',
        showCancel: false,
      });
    }
    if (isWholeTask) return;
    showTask();
    if (!expiring.length) leave();
  });

  const submit = async () => {
    // Scans on their way may date products of the list, or bring others.
    await answersTaken(worksheetId);
    if (!isLeft.current && takesStatuses()) await taskExtendSubmitWorkSheet();
  };

  return (
    <View className="flex-1 bg-page">
      <FlatList
        className="flex-1"
        contentContainerClassName="grow gap-2 p-3"
        pointerEvents={isBusy ? 'none' : 'auto'}
        data={products}
        keyExtractor={({ productName }) => productName}
        renderItem={({ item, index }) => (
          <ExternalItem
            item={item}
            index={index}
            value={statuses[index] ?? ''}
            updateExternalValue={updateExternalValue}
          />
        )}
        ListEmptyComponent={<Empty text="没有需要处理的物料" />}
      />
      <ScreenFooter>
        <Button variant="outline" className="flex-1" disabled={isBusy} onPress={scan}>
          <Text>继续识别</Text>
        </Button>
        <SubmitButton
          className="flex-1"
          title={isWholeTask ? '提交' : '确定'}
          isBusy={isBusy}
          onPress={() => run(submit)}
        />
      </ScreenFooter>
    </View>
  );
}
