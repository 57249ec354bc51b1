import picture from '@/assets/images/college.png';
import type { UploadOrigin } from '@/components/Uploader/types';
import { addressOfPicture } from '@/platform/builtInPicture';
import type { OperationRecordEntry } from './OperationRecord';

/** Stands on every card for as long as no service tells of appeals. */

const file = (fileId: string, type: 'image' | 'video'): UploadOrigin => {
  const address = addressOfPicture(picture);
  return { fileId, type, fileUrl: address, previewPath: address, filename: '' };
};

export const sampleAppeal = {
  deadline: '截止时间 01-31',
  status: '待处理',
  taskName: '示例：到店巡检任务',
  shop: '0000:示例门店',
  worksheet: '示例检查表/示例分类',
  item: '示例：检查项是否符合要求？',
  description: { text: '示例：申诉说明', fileList: [file('1', 'video'), file('2', 'image')] },
  records: [
    { id: '1', content: '示例：提交问题', attachmentDescProps: { text: '示例：问题说明' } },
    {
      id: '2',
      content: '示例：提交申诉',
      attachmentDescProps: { text: '示例：申诉理由', fileList: [file('3', 'image')] },
    },
    { id: '3', content: '示例：转交处理', attachmentDescProps: { text: '示例：转交说明' } },
  ] satisfies OperationRecordEntry[],
};
