import NetInfo from '@react-native-community/netinfo';
import type { Network } from './types';

// Its search for the internet asks a foreign server, and tells the state before the last one when the network returns.
NetInfo.configure({ useNativeReachability: false, reachabilityShouldRun: () => false });

export const network: Network = { onChange: (listener) => NetInfo.addEventListener(listener) };
