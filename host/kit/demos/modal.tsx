import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { showModal } from '@/ui/components/modal/showModal';
import { Popup } from '@/ui/components/modalPopup/Popup';
import { Text } from '@/ui/components/text/Text';
import { showLoading, showToast } from '@/ui/components/toastOverlay/toastOverlay';
import type { Demo } from '..';

function PopupExample() {
  const [show, setShow] = useState(false);
  return (
    <>
      <Button onPress={() => setShow(true)}>
        <Text>底部弹窗</Text>
      </Button>
      <Popup show={show} onClose={() => setShow(false)} className="justify-end">
        <View className="gap-4 rounded-t-2xl bg-white p-6">
          <Text>弹窗内容</Text>
          <Button onPress={() => showModal({ title: '提示', content: '从弹窗里打开的确认框' })}>
            <Text>再问一次</Text>
          </Button>
        </View>
      </Popup>
    </>
  );
}

const examples: [string, () => unknown][] = [
  ['确认框', () => showModal({ title: '温馨提示', content: '您的内容尚未保存，是否确认离开？' })],
  [
    '单个按钮',
    () =>
      showModal({
        title: '提示',
        content: ['第一条说明', '第二条说明'],
        showCancel: false,
        confirmText: '我知道了',
      }),
  ],
  ['成功提示', () => showToast({ title: '提交成功' })],
  ['失败提示', () => showToast({ title: '无网络连接', icon: 'error' })],
  ['底部文字', () => showToast({ title: '用户名或密码错误，请重新输入', icon: 'none', position: 'bottom' })],
  ['加载', () => showLoading({ title: '切换角色中', mask: true, durations: 2000 })],
];

export const demo: Demo = {
  title: '弹窗与提示 showModal, Popup, showToast',
  draw: () => (
    <View className="gap-3 p-6">
      {examples.map(([label, open]) => (
        <Button key={label} variant="outline" onPress={open}>
          <Text>{label}</Text>
        </Button>
      ))}
      <PopupExample />
    </View>
  ),
};
