import { showModal } from '@/ui/components/modal/showModal';

/** Tells who logs in again of files that were still on their way when the login ended. */
export const tellLostFiles = () => {
  const content = '登录失效时，正在添加的照片或文件没有保存，请重新添加';
  showModal({ title: '提示', content, showCancel: false, outlivesScreen: true });
};
