import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { WorksheetType } from '@/task/vocabulary/taskConfigEnums';
import { TickBox } from '@/ui/components/checkbox/TickBox';
import { Text } from '@/ui/components/text/Text';
import { Image, List } from '@/ui/icons/signs';
import { useRecognizeResult } from '../expiry/useRecognizeResult';
import { shownTask, useSelfStore } from '../useSelfStore';

interface ToolProps {
  label: string;
  onPress: () => void;
  children: ReactNode;
}

const Tool = ({ label, onPress, children }: ToolProps) => (
  <Pressable
    role="button"
    aria-label={label}
    className="size-11 items-center justify-center rounded-full active:bg-accent"
    onPress={onPress}
  >
    {children}
  </Pressable>
);

/** Opens the photos of the task. */
function CameraTool() {
  const navigation = useNavigation();
  const index = useRecognizeResult((state) => state.worksheetIndex);
  const isSelf = useSelfStore(
    ({ selfTaskDetail }) => selfTaskDetail.worksheets?.[index]?.worksheetType === WorksheetType.Self,
  );
  if (!isSelf) return null;
  const open = () => {
    const { id, shopId } = shownTask();
    navigation.navigate('TaskGallery', { taskId: id, taskType: 'SELF', shopId, isUpload: true });
  };
  return (
    <Tool label="任务图库" onPress={open}>
      <Image width={22} height={22} />
    </Tool>
  );
}

interface ContentToolsProps {
  /** Nothing in the worksheet takes touches. */
  isLocked: boolean;
  isUnfinishedOnly: boolean;
  setUnfinishedOnly: (on: boolean) => void;
  /** Whether the other worksheets are shown beside this one; undefined when there are none. */
  isRailShown?: boolean;
  toggleRail: () => void;
}

/** The bar above a worksheet's items: its neighbours, what is listed, and the photos. */
export const ContentTools = ({
  isLocked,
  isUnfinishedOnly,
  setUnfinishedOnly,
  isRailShown,
  toggleRail,
}: ContentToolsProps) => (
  <View className="h-12 flex-row items-center border-b border-line bg-white px-1">
    {isRailShown !== undefined && (
      <Tool label={isRailShown ? '收起检查表' : '展开检查表'} onPress={toggleRail}>
        <List width={22} height={22} />
      </Tool>
    )}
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
