import { useState } from 'react';
import { View } from 'react-native';
import { AlertDialog, type AlertDialogOptions } from '@/ui/components/alertDialog/AlertDialog';
import { Button } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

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

function Dialogs() {
  const [answer, setAnswer] = useState('');
  return (
    <View className="gap-3 p-4">
      {Object.entries(cases).map(([name, options]) => (
        <Button
          key={name}
          variant="outline"
          onPress={async () => setAnswer(await AlertDialog.Dialog(options))}
        >
          <Text>{name}</Text>
        </Button>
      ))}
      <Text>回答：{answer}</Text>
    </View>
  );
}

export const demo: Demo = { title: '警示对话框 AlertDialog', draw: () => <Dialogs /> };
