import { phone } from '@/platform/phone';

const registerForegroundNotification = async () => {
  if (phone.os !== 'ios') console.log('registerForegroundNotification');
};

const stopForegroundNotification = async () => {};

/** Where long camera work would announce itself to Android; nothing needs it yet. */
export const useAndroidBackground = () => ({ registerForegroundNotification, stopForegroundNotification });
