import { hostBridge } from '@/platform/hostBridge';

const quiteApp = () => hostBridge.emit('template', 'route', {});

/** Leaves the repair app: the host closes it and shows the main app again. */
export const useQuitApp = () => ({ quiteApp });
