/*
 * Collects the confirm dialogs, toasts and the bottom popup on one page. The dialogs and toasts
 * are plain calls, so each is a function in a record that Examples runs by name. The popup is a
 * component with its own open state, and is therefore passed as a child.
 */
import { delay } from 'es-toolkit';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import logo from '@/assets/images/college.png';
import { Button } from '@/ui/components/button/Button';
import { showModal } from '@/ui/components/modal/showModal';
import { Popup } from '@/ui/components/modalPopup/Popup';
import { Text } from '@/ui/components/text/Text';
import { showToast, withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import type { Demo } from '..';
import { Examples } from '../Examples';

/**
 * The popup shows only while the state here is true, so onClose has to set it back. The button
 * inside opens a confirm dialog while the popup is still up, to try one layer over another.
 */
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

/**
 * Each value is a function, so nothing opens until its case is run.
 */
const cases: Record<string, () => unknown> = {
  确认框: () => showModal({ title: '温馨提示', content: '您的内容尚未保存，是否确认离开？' }),
  单个按钮: () =>
    showModal({
      title: '提示',
      content: ['第一条说明', '第二条说明'],
      showCancel: false,
      confirmText: '我知道了',
    }),
  // Twenty-four numbered lines, to see a body that is taller than the dialog.
  很长的说明: () =>
    showModal({
      title: '评分标准',
      content: Array.from({ length: 24 }, (_, i) => `${i + 1}. 操作台面无油污、无积水，抹布分色存放。`),
      bodyTextClassName: 'text-left text-sm',
      cancelText: '驳回',
      confirmText: '审核通过',
    }),
  成功提示: () => showToast({ title: '提交成功' }),
  失败提示: () => showToast({ title: '无网络连接', icon: 'error' }),
  自定图片: () =>
    showToast({ title: '该门店今天已经提交过自检任务，请明天再来提交新的自检任务', image: logo }),
  顶部文字: () => showToast({ title: '已复制', icon: 'none', position: 'top' }),
  底部文字: () => showToast({ title: '用户名或密码错误，请重新输入', icon: 'none', position: 'bottom' }),
  // The work is passed as a function that starts the two-second delay when called, not as a
  // promise already under way.
  加载: () => withLoading('切换角色中', () => delay(2000), { mask: true }),
};

export const demo: Demo = {
  title: '弹窗与提示 showModal, Popup, showToast',
  draw: () => (
    <ScrollView>
      <Examples cases={cases} open={(open) => open()}>
        <PopupExample />
      </Examples>
    </ScrollView>
  ),
};
