import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useCheckCompanyMember } from '@/shell/roles/permissionHooks';
import { supervisorPermission } from '@/shell/routes/permissions/permissionEnums';
import { useAuth } from '@/shell/stores/useAuth';
import { Cell } from '@/ui/components/cell/Cell';

const codes = supervisorPermission.SchedulePermissionEnum;

/** The kinds of tasks with the web pages that create them; the last one has a screen of its own. */
const kinds: { title: string; code: string; url?: string }[] = [
  { title: '常规任务', code: codes.创建任务_常规任务, url: '/tasks/create' },
  { title: '到店巡检计划外任务', code: codes.创建任务_到店巡检计划外任务, url: '/tasks/patrol/unplanned' },
  {
    title: '稽核任务',
    code: codes.创建任务_稽核任务,
    url: '/tasks/patrol/unplanned?subType=FOOD_SAFETY_NORMAL',
  },
  { title: '紧急消杀任务', code: codes.创建任务_紧急消杀任务 },
];

/** Lets brand staff choose what kind of task to create. */
export function CreateTask() {
  const navigation = useNavigation();
  const isBrandStaff = useCheckCompanyMember();
  const held = useAuth((state) => state.currentPrivilege);
  const offered = kinds.filter(({ code }) => isBrandStaff && held.includes(code));
  return (
    <View className="flex-1 gap-2 bg-page p-3">
      {offered.map(({ title, code, url }) => (
        <Cell
          key={code}
          isLink
          title={title}
          titleClassName="font-bold text-foreground"
          onClick={() =>
            url ? navigation.navigate('WebView', { url }) : navigation.navigate('CreateDisinfection')
          }
        />
      ))}
    </View>
  );
}
