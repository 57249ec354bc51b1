import { hardwareBack } from './index.web';

/** Stands in for the browser build's empty `BackHandler`, so that libraries hear the played back button. */
export default {
  exitApp: () => {},
  addEventListener: (_event: 'hardwareBackPress', handler: () => boolean) => ({
    remove: hardwareBack.add(handler),
  }),
};
