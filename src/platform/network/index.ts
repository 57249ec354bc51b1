import NetInfo from '@react-native-community/netinfo';
import type { Network, NetworkState } from './types';

// Its search for the internet asks a foreign server, and tells the state before the last one when the network returns.
NetInfo.configure({ useNativeReachability: false, reachabilityShouldRun: () => false });

let last: NetworkState = { isConnected: null };
NetInfo.addEventListener((state) => {
  last = state;
});

export const network: Network = {
  onChange: (listener) => NetInfo.addEventListener(listener),
  isOffline: () => last.isConnected === false,
};
