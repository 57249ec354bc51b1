/*
 * Draws the bar above the items: a switch that narrows the list to what is not filled in, and a
 * button to the task's photos. The switch keeps no state; its caller owns the flag and is handed
 * the opposite value on a press. The photo button depends on the selected worksheet, found by
 * combining the index in one store with the task in the other.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { WorksheetType } from '@/task/vocabulary/taskConfigEnums';
import { TickBox } from '@/ui/components/checkbox/TickBox';
import { Text } from '@/ui/components/text/Text';
import { Image } from '@/ui/icons/signs';
import { useRecognizeResult } from '../expiry/useRecognizeResult';
import { shownTask, useSelfStore } from '../useSelfStore';

/** Opens the photos of the task. */
function CameraTool() {
  const navigation = useNavigation();
  const index = useRecognizeResult((state) => state.worksheetIndex);
  // Without a worksheet at the index the type is undefined and the button is left out.
  const isSelf = useSelfStore(
    ({ selfTaskDetail }) => selfTaskDetail.worksheets?.[index]?.worksheetType === WorksheetType.Self,
  );
  if (!isSelf) return null;
  const open = () => {
    // Read at the press, so the gallery gets the task that is shown by then.
    const { id, shopId } = shownTask();
    navigation.navigate('TaskGallery', { taskId: id, taskType: 'SELF', shopId, isUpload: true });
  };
  return (
    <Pressable
      role="button"
      aria-label="任务图库"
      className="size-11 items-center justify-center rounded-full active:bg-accent"
      onPress={open}
    >
      <Image width={22} height={22} />
    </Pressable>
  );
}

interface ContentToolsProps {
  /** Nothing in the worksheet takes touches. */
  isLocked: boolean;
  isUnfinishedOnly: boolean;
  setUnfinishedOnly: (on: boolean) => void;
}

/** The bar above a worksheet's items: what is listed, and the photos. */
export const ContentTools = ({ isLocked, isUnfinishedOnly, setUnfinishedOnly }: ContentToolsProps) => (
  <View className="h-12 flex-row items-center border-b border-line bg-white px-1">
    <Pressable
      role="checkbox"
      aria-checked={isUnfinishedOnly}
      disabled={isLocked}
      className="h-12 flex-1 flex-row items-center gap-2 px-2"
      onPress={() => setUnfinishedOnly(!isUnfinishedOnly)}
    >
      <TickBox checked={isUnfinishedOnly} className="border-disabled" />
      <Text className="text-sm text-body">只查看未填项</Text>
    </Pressable>
    <CameraTool />
  </View>
);
