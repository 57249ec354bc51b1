/*
 * Opens the library action sheet with different options and reports how each one ended.
 */
import { delay } from 'es-toolkit';
import { ActionSheet, type ActionSheetOptions } from '@/ui/components/sheet/ActionSheet';
import type { Demo } from '..';
import { Examples } from '../Examples';

const sources = ['相册选择', '文件选择', '相机拍摄', '视频拍摄'];

/**
 * Each key names a case and its value goes to ActionSheet.Instance as it is. An action may be a
 * plain string or an object, which is needed to disable one.
 */
const cases: Record<string, ActionSheetOptions> = {
  上传方式: { actions: sources, cancelText: '取消' },
  标题和说明: {
    title: '不合格原因',
    description: '请选择最主要的一项',
    actions: ['过期', { name: '破损', disabled: true }, '其他'],
    cancelText: '取消',
  },
  很长的列表: {
    actions: Array.from({ length: 14 }, (_, index) => `原因 ${index + 1}`),
    // Returns a promise that settles after half a second, to try closing with a wait.
    beforeClose: () => delay(500),
  },
};

export const demo: Demo = {
  title: '组件库动作面板 ActionSheet',
  // Both outcomes end in tell: a choice gives its index and name, a rejection gives the error's
  // message.
  draw: () => (
    <Examples
      cases={cases}
      open={(options, tell) =>
        ActionSheet.Instance(options).then(
          ({ item, index }) => tell(`${index} ${item.name}`),
          (error: Error) => tell(error.message),
        )
      }
    />
  ),
};
