import { Toast } from '@/ui/components/toast/Toast';

/** Tells that a form is not complete; the fields that say what they lack may be out of sight. */
export const tellIncomplete = () => Toast({ type: 'text', message: '还有必填项未填写' });
