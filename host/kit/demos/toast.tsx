/*
 * Lists toast variants, each as a function that runs when its example is opened. Most make a
 * single call; two use timers to show a toast being updated and a toast appearing while a dialog
 * is up.
 */
import { ScrollView } from 'react-native';
import { Icon } from '@/ui/components/icon/Icon';
import { showModal } from '@/ui/components/modal/showModal';
import { Toast } from '@/ui/components/toast/Toast';
import type { Demo } from '..';
import { Examples } from '../Examples';

const cases: Record<string, () => unknown> = {
  文字: () => Toast('密码长度为6-20位，须包含数字、字母、符号至少2种或以上元素'),
  顶部: () => Toast({ message: '已复制', position: 'top' }),
  底部: () => Toast({ message: '请输入手机号', position: 'bottom' }),
  加载: () => Toast.loading({ message: '登录中', forbidPress: true }),
  '加载（圆环）': () => Toast.loading({ loadingType: 'circular', overlay: true }),
  成功: () => Toast.success('提交成功'),
  失败: () => Toast.fail('提交失败'),
  警告: () => Toast.warn('暂无权限'),
  自定图标: () =>
    Toast({ type: 'icon', icon: <Icon name="signal" className="fill-white" />, message: '信号弱' }),
  点击关闭: () => Toast({ message: '点我关闭', duration: 0, closeOnPress: true }),
  // The returned handle is used from timers: the text changes after 600 ms and the toast closes at
  // 1200 ms, both measured from opening.
  先上传再完成: () => {
    const toast = Toast.loading({ message: '已上传 1 张', duration: 0 });
    setTimeout(() => toast.setMessage('已上传 2 张'), 600);
    setTimeout(() => toast.close(), 1200);
  },
  // The dialog's result is not awaited, so the toast fires 300 ms later whether or not the dialog
  // has been answered.
  确认框之上: () => {
    showModal({ title: '提示', content: '提示会出现在确认框之上' });
    setTimeout(() => Toast.success('已保存'), 300);
  },
};

export const demo: Demo = {
  title: '轻提示 Toast',
  draw: () => (
    <ScrollView>
      <Examples cases={cases} open={(open) => open()} />
    </ScrollView>
  ),
};
