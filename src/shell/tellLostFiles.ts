import { showModal } from '@/ui/components/modal/showModal';

/** Tells who comes back of files that were still on their way when the login or the app ended. */
export const tellLostFiles = () => {
  const content = '正在添加的照片或文件没有保存，请重新添加';
  showModal({ title: '提示', content, showCancel: false, outlivesScreen: true });
};
