import { useContext } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

const none = { top: 0, right: 0, bottom: 0, left: 0 };

/** The parts of the screen that the phone's own bars and notch take. */
export const useInsets = () => useContext(SafeAreaInsetsContext) ?? none;
