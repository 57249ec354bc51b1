/*
 * Lists places so that looking at one and choosing it are two steps. Pressing a row hands it to
 * `changeMapLocation`; the row whose id stands in the shared location store then offers a button
 * that hands it to `onChoose`. The list keeps no selection of its own, so it also follows a place
 * that is set elsewhere.
 */
import { FlatList, Pressable, View } from 'react-native';
import { type PlaceInfo, useLocation } from '@/shell/location/useLocation';
import { cn } from '@/ui/cn';
import { Button } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';
import { LoadingView } from '@/ui/components/toastOverlay/LoadingView';
import { useListStart } from '@/ui/hooks/useListStart';
import { Location } from './mapIcons';

interface AddressInfoListProps {
  places: PlaceInfo[];
  /**
   * Matters while `places` is empty; rows that are already there stay visible during a search.
   */
  isLoading: boolean;
  /** Given while a failed search can be repeated. */
  onReload?: () => void;
  /**
   * `MapScreen` debounces this by 200 ms, so the highlight follows shortly after the press.
   */
  changeMapLocation: (place: PlaceInfo) => void;
  onChoose: (place: PlaceInfo) => void;
}

/** The places that were found. The highlighted one can be chosen. */
export function AddressInfoList({
  places,
  isLoading,
  onReload,
  changeMapLocation,
  onChoose,
}: AddressInfoListProps) {
  // Also passed as `extraData`: without it the list would not redraw its rows when the id changes
  // but `places` does not.
  const highlighted = useLocation(({ locationInfo }) => locationInfo.id);
  const list = useListStart(places);
  return (
    <FlatList
      ref={list}
      className="flex-1"
      data={places}
      extraData={highlighted}
      keyExtractor={({ id }, index) => `${index}-${id}`}
      keyboardShouldPersistTaps="handled"
      contentContainerClassName="grow"
      ListEmptyComponent={
        <View className="flex-1 items-center justify-center gap-3 p-4">
          {isLoading ? <LoadingView /> : <Text className="text-muted-foreground">暂无数据...</Text>}
          {!isLoading && onReload && (
            <Button variant="outline" size="sm" onPress={onReload}>
              <Text>重新加载</Text>
            </Button>
          )}
        </View>
      }
      renderItem={({ item: place }) => {
        // Compared by id, so rows that share one light up together; the index in `keyExtractor`
        // keeps their keys apart.
        const isHighlighted = place.id === highlighted;
        // The highlighted row can still be pressed, which brings the map back to it after the user
        // has dragged it away.
        return (
          <Pressable
            // The button inside could not be reached by a screen reader.
            accessible={!isHighlighted}
            role={isHighlighted ? undefined : 'button'}
            className={cn(
              'min-h-16 flex-row items-center gap-3 px-4 py-2 active:opacity-60',
              isHighlighted && 'bg-place',
            )}
            onPress={() => changeMapLocation(place)}
          >
            <Location />
            <View className="flex-1 gap-0.5">
              <Text numberOfLines={1}>{place.name}</Text>
              <Text numberOfLines={1} className="text-xs text-muted-foreground">
                {place.address}
              </Text>
            </View>
            {isHighlighted && (
              <Button size="sm" hitSlop={8} onPress={() => onChoose(place)}>
                <Text>选择</Text>
              </Button>
            )}
          </Pressable>
        );
      }}
    />
  );
}
