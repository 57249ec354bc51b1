import { useIsFocused } from '@react-navigation/native';
import { notifyManager, type Query, useQueryClient } from '@tanstack/react-query';
import { useCallback, useState, useSyncExternalStore } from 'react';
import { Pressable, View } from 'react-native';
import { Text } from '@/ui/components/text/Text';

/** Whether a query ended without all that it was to load. */
const hasFailed = ({ state }: Query) => {
  // A list has an offer of its own in the place of a next page.
  if (state.status === 'error') return !state.fetchMeta?.fetchMore;
  const data = state.data as { isIncomplete?: boolean } | null | undefined;
  return !!data?.isIncomplete;
};

/** Lies over a screen that could not load all it shows, and loads that again. */
export function ReloadOffer() {
  const client = useQueryClient();
  const isFocused = useIsFocused();
  const cache = client.getQueryCache();
  // The screens beneath make an offer of their own, once the user is back there.
  const [beneath] = useState(() => new Set(cache.getAll().flatMap(({ observers }) => observers)));
  const isMissing = (query: Query) =>
    query.isActive() &&
    query.state.fetchStatus === 'idle' &&
    hasFailed(query) &&
    query.observers.some((observer) => !beneath.has(observer));
  const subscribe = useCallback(
    (onChange: () => void) => cache.subscribe(notifyManager.batchCalls(onChange)),
    [cache],
  );
  const isOffered = useSyncExternalStore(subscribe, () => cache.getAll().some(isMissing));

  if (!isFocused || !isOffered) return null;
  return (
    <View pointerEvents="box-none" className="absolute inset-x-0 bottom-24 items-center">
      <Pressable
        role="button"
        className="h-11 flex-row items-center gap-3 rounded-full border border-border bg-white px-5 shadow-lg active:opacity-80"
        onPress={() => client.refetchQueries({ predicate: isMissing })}
      >
        <Text className="text-sm text-caption">部分内容未能加载</Text>
        <Text className="text-sm text-primary">重新加载</Text>
      </Pressable>
    </View>
  );
}
