/*
 * Draws the buttons for the next step of a task, chosen by its status. A new task can be refused
 * or allotted, which also needs isShowAllotBtn and the matching permission; a waiting one can be
 * signed in to, and a running one opened for work. Refusal runs through useRejection, while the
 * other buttons navigate with the task's id.
 */
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { Permission } from '@/shell/roles/Permission';
import { TaskPermissionEnum } from '@/shell/routes/permissions/disinfectionPermission';
import type { ServiceId } from '@/task/types';
import { cn } from '@/ui/cn';
import { Button } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';
import { useRejection } from '../emergency/useRejection';
import type { DisinfectionTask } from '../types';

interface StatusButtonProps {
  /** Whether a new task may be refused or given to a company here. */
  isShowAllotBtn?: boolean;
  dataSource: DisinfectionTask;
}

interface SmallButtonProps {
  title: string;
  isQuiet?: boolean;
  isBusy?: boolean;
  onPress: () => void;
}

/**
 * isQuiet changes only the colours of border and text. isBusy disables the button, so a press
 * cannot start the same work again while it runs.
 */
const SmallButton = ({ title, isQuiet = false, isBusy = false, onPress }: SmallButtonProps) => (
  <Button
    size="sm"
    variant="outline"
    disabled={isBusy}
    hitSlop={4}
    className={cn('bg-white', isQuiet ? 'border-quiet' : 'border-primary')}
    onPress={onPress}
  >
    <Text className={cn('text-sm', isQuiet ? 'text-foreground' : 'text-primary')}>{title}</Text>
  </Button>
);

/**
 * A component of its own, because a hook cannot be called inside a condition: useRejection runs
 * where this button is drawn, not for each task.
 */
const RejectButton = ({ taskId }: { taskId: ServiceId }) => {
  const { isBusy, reject } = useRejection(taskId);
  return <SmallButton title="驳回" isQuiet isBusy={isBusy} onPress={reject} />;
};

/** What the user can do next about a task. */
export function StatusButton({ isShowAllotBtn = true, dataSource }: StatusButtonProps) {
  const navigation = useNavigation();
  const { id = '', taskStatus, disinfectionType, disinfectionUserSign } = dataSource;
  // Decides both whether refusal is offered and where allotment leads: a new EXIGENCY task gets
  // two buttons and EmergencySituation, a new DAILY one gets only allotment and
  // OnSiteAllotDisinfectionFirm.
  const isEmergency = disinfectionType === 'EXIGENCY';
  return (
    <View className="flex-row gap-2">
      {isShowAllotBtn && taskStatus === 'NEW' && isEmergency && (
        <Permission permission={TaskPermissionEnum.驳回}>
          <RejectButton taskId={id} />
        </Permission>
      )}
      {isShowAllotBtn && taskStatus === 'NEW' && (
        <Permission permission={TaskPermissionEnum.分配}>
          <SmallButton
            title="去分配"
            isQuiet
            onPress={() =>
              navigation.navigate(isEmergency ? 'EmergencySituation' : 'OnSiteAllotDisinfectionFirm', { id })
            }
          />
        </Permission>
      )}
      {taskStatus === 'WAIT' && !disinfectionUserSign && (
        <SmallButton
          title="签到"
          onPress={() => navigation.navigate('DisinfectionSignIn', { taskId: id, isGoTaskDetail: true })}
        />
      )}
      {taskStatus === 'RUNNING' && (
        <SmallButton
          title="去处理"
          onPress={() => navigation.navigate('OnSiteDisinfectionTaskDetail', { id })}
        />
      )}
    </View>
  );
}
