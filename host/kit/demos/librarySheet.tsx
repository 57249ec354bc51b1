import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { ActionSheet, type ActionSheetOptions } from '@/ui/components/sheet/ActionSheet';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

const sources = ['相册选择', '文件选择', '相机拍摄', '视频拍摄'];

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
    beforeClose: () => new Promise((resolve) => setTimeout(resolve, 500)),
  },
};

function Sheets() {
  const [answer, setAnswer] = useState('');
  const open = (options: ActionSheetOptions) =>
    ActionSheet.Instance(options).then(
      ({ item, index }) => setAnswer(`${index} ${item.name}`),
      (error: Error) => setAnswer(error.message),
    );
  return (
    <View className="gap-3 p-4">
      {Object.entries(cases).map(([name, options]) => (
        <Button key={name} variant="outline" onPress={() => open(options)}>
          <Text>{name}</Text>
        </Button>
      ))}
      <Text>回答：{answer}</Text>
    </View>
  );
}

export const demo: Demo = { title: '组件库动作面板 ActionSheet', draw: () => <Sheets /> };
