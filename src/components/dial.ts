import { links } from '@/platform/links';
import { Toast } from '@/ui/components/toast/Toast';

/** Has the phone call a number. */
export const dial = (number: string) =>
  links.open(`tel:${number}`).catch((error) => {
    console.log('拨打电话失败', error);
    Toast('无法拨打电话');
  });
