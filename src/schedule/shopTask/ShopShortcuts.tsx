/*
 * Draws a wrapping grid of shortcuts, four to a row, from a list that is built anew on each
 * render. Permissions of the user and the `isGrayShop` flag decide which entries remain. A press
 * on any of them goes through one function, which notes it in the usage log and then opens the
 * target. Old and new versions of a centre are separate entries, so a shop may see both.
 */
import { useNavigation } from '@react-navigation/native';
import { Image, type ImageSourcePropType, Pressable, View } from 'react-native';
import { useAppUpdateStore } from '@/account/updates/useAppUpdateStore';
import afterSales from '@/assets/images/shopTask/after-sales.png';
import reports from '@/assets/images/shopTask/report.png';
import tasks from '@/assets/images/shopTask/task.png';
import taskData from '@/assets/images/shopTask/task-data.png';
import { openRepairApp } from '@/shell/openRepairApp';
import { report } from '@/shell/report';
import { usePermission } from '@/shell/roles/permissionHooks';
import { shopPermission } from '@/shell/routes/permissions/permissionEnums';
import { Text } from '@/ui/components/text/Text';

interface Shortcut {
  /**
   * Also the React key and the default name in the log, so it has to be unique in the list.
   */
  title: string;
  icon: ImageSourcePropType;
  isShown: boolean;
  /** Under what the usage log notes a press, where that is not the shop's tasks and the title. */
  page?: string;
  /**
   * Falls back to the title.
   */
  button?: string;
  open: () => void;
}

/** Opens the repair app where the shop approves repairs. */
const openOrders = () => openRepairApp({ routerName: 'audit-list', fromPath: 'Task' });

const { TaskPermissionEnum, DataViewBoardPermissionEnum } = shopPermission;

/** Leads to the task and report centres and what belongs to them. */
export function ShopShortcuts({ isGrayShop }: { isGrayShop: boolean }) {
  const navigation = useNavigation();
  const { checkPartPermission } = usePermission();
  // The check takes a list of codes; here one code is asked for at a time.
  const holds = (code: string) => checkPartPermission([code]);

  const shortcuts: Shortcut[] = [
    {
      title: '任务中心',
      icon: tasks,
      isShown: holds(TaskPermissionEnum.任务中心),
      open: () => navigation.navigate('ShopTaskCenter'),
    },
    {
      title: '任务中心 (新)',
      icon: tasks,
      isShown: isGrayShop,
      open: () => navigation.navigate('TaskCenterScreen'),
    },
    {
      title: '报告中心',
      icon: reports,
      isShown: holds(TaskPermissionEnum.报告中心),
      open: () => navigation.navigate('WebView', { url: '/mission?roletype=manager' }),
    },
    {
      title: '报告中心 (新)',
      icon: reports,
      isShown: isGrayShop,
      button: '报告中心',
      // `button` drops the suffix, so presses on the old and the new report centre are logged
      // under the same name. The new task centre sets none and is logged as '任务中心 (新)'.
      open: () => navigation.navigate('ReportCenter'),
    },
    {
      title: '任务数据',
      icon: taskData,
      isShown: holds(DataViewBoardPermissionEnum.智慧运营看板),
      open: () => navigation.navigate('WebView', { url: '/smartOperationBoard' }),
    },
    {
      title: '售后工单',
      icon: afterSales,
      isShown: holds(TaskPermissionEnum.售后工单),
      page: '售后工单',
      open: openOrders,
    },
  ];

  // The defaults fill in what an entry leaves out: '任务数据' is logged under page '店长任务' with button
  // '任务数据', while '售后工单' names its own page.
  const press = ({ title, page = '店长任务', button = title, open }: Shortcut) => {
    // The entry is recognised by the identity of its function, so wrapping `openOrders` in another
    // arrow function would switch this check off. While `infoDownloading` is set, the press is
    // neither logged nor followed. The store is read at the press, which needs no subscription.
    if (open === openOrders && useAppUpdateStore.getState().infoDownloading) return;
    report({ type: 'ability', page, abilityButton: button });
    open();
  };

  return (
    <View className="flex-row flex-wrap px-2">
      {shortcuts
        .filter(({ isShown }) => isShown)
        .map((shortcut) => (
          <Pressable
            key={shortcut.title}
            role="button"
            className="w-1/4 items-center gap-1 py-1.5 active:opacity-60"
            onPress={() => press(shortcut)}
          >
            <Image source={shortcut.icon} style={{ width: 32, height: 32 }} />
            <Text className="text-center text-xs text-label">{shortcut.title}</Text>
          </Pressable>
        ))}
    </View>
  );
}
