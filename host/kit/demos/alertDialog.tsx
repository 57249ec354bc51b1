/*
 * Opens alert dialogs with a title, a description or both, one of them long enough to test a text
 * of many lines. Each button passes its options to the dialog, and whatever its promise yields is
 * shown as the answer.
 */
import { AlertDialog, type AlertDialogOptions } from '@/ui/components/alertDialog/AlertDialog';
import type { Demo } from '..';
import { Examples } from '../Examples';

const cases: Record<string, AlertDialogOptions> = {
  标题和说明: { title: '警告', description: '解绑后，该设备将从门店\n设备库中移除' },
  只有标题: { title: '确定撤回该任务吗？' },
  只有说明: { description: '该物料已经过期', showCancel: false, confirmBtnTitle: '我知道了' },
  很长的说明: {
    title: '评分标准',
    description: '操作台面无油污、无积水，抹布分色存放并每四小时更换。'.repeat(16),
    showCancel: false,
  },
};

export const demo: Demo = {
  title: '警示对话框 AlertDialog',
  draw: () => <Examples cases={cases} open={(options, tell) => AlertDialog.Dialog(options).then(tell)} />,
};
