import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useTrackerStore } from '../stores/useTrackerStore';

/** Has the agreement to watch shops' videos asked for again whenever the user comes to the calling screen. */
export const useResetTrackerWhenScreenFocused = () =>
  useFocusEffect(useCallback(() => useTrackerStore.getState().destroy(), []));
