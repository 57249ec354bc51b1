/*
 * Shows a row for each product whose expiry time a scan could not read or that is overdue, and
 * submits the reasons that the user picks. The rows and their statuses live in one state object
 * and are matched by index, so they are replaced together. Submitting first checks that no status
 * is open, then sends the statuses and after them the recognised times. What follows depends on
 * whether the task has a single worksheet: the task list opens, or the task behind this screen is
 * told to reorganise and loaded again.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { FlatList, View } from 'react-native';
import { useScanValidImage } from '@/shell/media/useScanValidImage';
import type { RootParams } from '@/shell/routes/params';
import { Button } from '@/ui/components/button/Button';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Empty } from '@/ui/components/empty/Empty';
import { showModal } from '@/ui/components/modal/showModal';
import { Text } from '@/ui/components/text/Text';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useInsets } from '@/ui/hooks/useInsets';
import { useRunOnce } from '../selfCheck/execution/useRunOnce';
import { useTaskDetail } from '../selfCheck/useTaskDetail';
import { useTaskRender } from '../selfCheck/useTaskRender';
import { ExternalItem, type ExternalStatus } from './ExternalItem';
import { listExpiringToday, listExternalProducts } from './externalProducts';
import { useRecognizeResult } from './useRecognizeResult';
import { useTaskExtend } from './useTaskExtend';

/** The products to settle, with a choice for each; both begin anew when a scan or the task brings others. */
const useExternalProducts = (worksheetIndex: number) => {
  const { getOverdueTaskDetail } = useTaskExtend();
  const external = useRecognizeResult((state) => state.externalProductMap);
  // The overdue products are read only while a list is being built; what starts a new build later
  // is another `externalProductMap`, compared by identity.
  const build = () => ({
    external,
    products: listExternalProducts(external, getOverdueTaskDetail(worksheetIndex)),
    statuses: [] as ExternalStatus[],
  });
  const [list, setList] = useState(build);
  // Setting state while rendering makes React render again before it draws the rows, so old
  // statuses are never shown beside new products. The next pass finds the same map and stops
  // there.
  if (list.external !== external) setList(build());
  // The array is built from the products, which fills the gaps: with three products and no status
  // yet, a choice at index 1 gives `['', status, '']`. As the update works on the current state,
  // the callback needs no dependencies.
  const updateExternalValue = useCallback(
    (status: ExternalStatus, index: number) =>
      setList((current) => ({
        ...current,
        statuses: current.products.map((_, at) => (at === index ? status : (current.statuses[at] ?? ''))),
      })),
    [],
  );
  return { ...list, updateExternalValue };
};

/** Where the user says of each product without a usable expiry time why it has none. */
export function TaskExternalProduct() {
  const navigation = useNavigation();
  const { id, sheetCount, worksheetIndex } = useRoute<RouteProp<RootParams, 'TaskExternal'>>().params;
  const { products, statuses, updateExternalValue } = useExternalProducts(worksheetIndex);
  const { takePhotoPermission } = useScanValidImage();
  const { handleSubmitValidRecognize, handleUpdateValidTaskData, updateQueryTaskDetail } = useTaskDetail();
  const { handleUpdateExtendValid } = useTaskRender();
  const { isBusy, run } = useRunOnce();
  const isLeft = useRef(false);
  const { bottom } = useInsets();
  const isWholeTask = sheetCount === 1;

  useEffect(() => {
    // React's Strict Mode runs the cleanup and then the effect again on a screen that stays;
    // without this line the ref would remain true.
    isLeft.current = false;
    return () => {
      isLeft.current = true;
    };
  }, []);

  // The user hears of failures from the HTTP client.
  const refresh = () => updateQueryTaskDetail().catch(() => {});

  const taskExtendSubmitWorkSheet = async () => {
    // The products are walked, not the statuses: these begin as an empty array, in which nothing
    // would be found open.
    if (products.some((_, index) => !statuses[index])) {
      showToast({ title: '请填写选择项', icon: 'none' });
      return;
    }
    // The scans are forgotten when the task is loaded again or left.
    const expiring = listExpiringToday(useRecognizeResult.getState().productMap);
    // The order matters: the submission starts only once the statuses have been taken, and a
    // rejection of either call ends the function before any navigation.
    await handleUpdateExtendValid(products, statuses);
    await handleSubmitValidRecognize();
    if (isLeft.current) {
      // Turning back has called the rest off.
      refresh();
      return;
    }

    if (isWholeTask) {
      handleUpdateValidTaskData(id);
      // With `pop`, the navigator returns to the `Main` that is already in the stack instead of
      // putting a second one on top.
      navigation.navigate('Main', { screen: 'Task' }, { pop: true });
    } else {
      useRecognizeResult.getState().setIsReorganize(true);
    }
    if (expiring.length) {
      await showModal({
        title: '提示',
        content: `以下物料今日内快过期请尽快使用: ${expiring.join('')}`,
        confirmText: '确定',
        showCancel: false,
      });
    }
    if (isWholeTask) return;
    // This is not awaited, so going back does not wait for the answer.
    refresh();
    if (!expiring.length && navigation.canGoBack()) navigation.goBack();
  };

  // The product name can be the key because `listExternalProducts` gives one row a name. While a
  // submission runs, the list takes no touches, so the choices on screen stay those that were
  // sent.
  return (
    <View className="flex-1 bg-[#F5F6F7]">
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
      <View className="flex-row gap-3 bg-white px-4 pt-2" style={{ paddingBottom: bottom + 8 }}>
        <Button variant="outline" className="flex-1" disabled={isBusy} onPress={takePhotoPermission}>
          <Text>继续识别</Text>
        </Button>
        <SubmitButton
          size="default"
          className="flex-1"
          title={isWholeTask ? '提交' : '确定'}
          isBusy={isBusy}
          disabled={isBusy}
          onPress={() => run(taskExtendSubmitWorkSheet)}
        />
      </View>
    </View>
  );
}
