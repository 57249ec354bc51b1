import { phone } from '@/platform/phone';

export const registerForegroundNotification = async () => {
  if (phone.os !== 'ios') console.log('registerForegroundNotification');
};

export const stopForegroundNotification = async () => {};

const background = { registerForegroundNotification, stopForegroundNotification };

/** Where long camera work would announce itself to Android; nothing needs it yet. */
export const useAndroidBackground = () => background;
