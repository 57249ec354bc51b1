/*
 * Draws the title and search field of the picker and decides which list is asked for. A new map
 * centre, read from the location store, asks for the places around it and for its city; typing
 * asks by name, after a pause. The results go elsewhere: this component only calls listAround and
 * listNamed, which must keep their identity between renders, or the effect would run each time.
 */
import { useEffect, useState } from 'react';
import { Pressable, TextInput, View } from 'react-native';
import type { Position } from '@/platform/location/types';
import { useLocation } from '@/shell/location/useLocation';
import { Text } from '@/ui/components/text/Text';
import useDebounce, { lastOfBurst } from '@/ui/hooks/useDebounce';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { Close, Search } from './mapIcons';
import { useGetLocation } from './placeApi';
import { roundedPoint } from './points';

interface SearchAddressProps {
  listAround: (point: Position) => void;
  listNamed: (keywords: string) => void;
}

/** Lists the places around the map's centre, or those that the user names. */
export function SearchAddress({ listAround, listNamed }: SearchAddressProps) {
  const { leave } = useOwnStack();
  // Rounding keeps the effect below quiet when the map settles a hair away: 31.2304161 and
  // 31.2304163 both give 31.230416. A missing coordinate becomes 0.
  const { latitude, longitude } = roundedPoint(useLocation(({ mapLocation }) => mapLocation));
  const { mutateAsync: getLocation } = useGetLocation();
  const [text, setText] = useState('');

  useEffect(() => {
    listAround({ latitude, longitude });
    let isLeft = false;
    // The search by name reads this city code from the store. Here the longitude comes first. A
    // failure is only logged, and the former code stays.
    getLocation({ location: `${longitude},${latitude}` }).then(
      (answer) => {
        const citycode = answer?.addressComponent?.citycode;
        if (!isLeft && citycode) useLocation.getState().setCityCode(citycode);
      },
      (error) => console.log('获取城市失败', error),
    );
    // Runs when the centre changes as well as on closing, so a late answer for a former centre
    // can't overwrite the city of the present one.
    return () => {
      isLeft = true;
    };
  }, [latitude, longitude, listAround, getLocation]);

  const search = useDebounce(
    (keywords: string) => {
      // An emptied field goes back to the places around the centre.
      if (keywords) listNamed(keywords);
      else listAround({ latitude, longitude });
    },
    500,
    lastOfBurst,
  );

  return (
    <View className="gap-1 px-4 pb-2">
      <View className="h-11 flex-row items-center justify-between">
        <Text className="text-base font-semibold">标记位置</Text>
        <Pressable
          role="button"
          aria-label="关闭"
          hitSlop={12}
          className="active:opacity-60"
          onPress={() => leave()}
        >
          <Close />
        </Pressable>
      </View>
      <View className="h-10 flex-row items-center gap-2 rounded-lg bg-muted px-3">
        <Search width={18} height={18} />
        <TextInput
          className="h-full min-w-0 flex-1 py-0 text-base text-foreground outline-none"
          placeholder="搜索"
          placeholderTextColor="#86909C"
          returnKeyType="search"
          value={text}
          onChangeText={(typed) => {
            setText(typed);
            // The field keeps the spaces as typed, but the search gets the trimmed text, so blanks
            // alone count as empty.
            search(typed.trim());
          }}
        />
      </View>
    </View>
  );
}
