import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { Pressable, View } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSpring,
} from 'react-native-reanimated';
import { useAuth } from '@/shell/stores/useAuth';
import { LinearGradient } from '@/ui/components/linearGradient/LinearGradient';
import { Text } from '@/ui/components/text/Text';
import { useNotice } from '../api/announcements';

const windowHeight = 16;
const lineHeight = 17;

/** Where the titles go next: to the third and back, from wherever they stand. */
export const nextPlace = (place: number) => {
  if (place <= -2 * windowHeight) return 0;
  return place <= -windowHeight ? -windowHeight : -2 * windowHeight;
};

/** Moves the titles up and down while the home is in front, anew when there are more or fewer. */
const useSwing = (count: number) => {
  const place = useSharedValue(0);
  useFocusEffect(
    useCallback(() => {
      if (count) place.value = withRepeat(withSpring(nextPlace(place.value), { duration: 3000 }), -1, true);
      return () => cancelAnimation(place);
    }, [place, count]),
  );
  return useAnimatedStyle(() => ({ transform: [{ translateY: place.value }] }));
};

/** The shop's newest announcements by their titles. */
export function NoticeTicker() {
  const navigation = useNavigation();
  const shopId = useAuth(({ currentShopInfo }) => currentShopInfo?.shopId);
  const { data: notices = [] } = useNotice({ params: { shopId }, enabled: !!shopId });
  const swing = useSwing(notices.length);
  return (
    <LinearGradient
      colors={['#CFE2FF', '#EAF2FF']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      className="-mb-4 flex-row items-center gap-2 rounded-t-2xl px-4 pt-3 pb-7"
    >
      <Text className="text-xs font-semibold text-primary">公告</Text>
      <View className="flex-1 overflow-hidden" style={{ height: windowHeight }}>
        <Animated.View style={swing}>
          {notices.map(({ id, title }) => (
            <Pressable
              key={id}
              accessibilityRole="button"
              className="justify-center active:opacity-60"
              style={{ height: lineHeight }}
              onPress={() => navigation.navigate('NoticeDetail', { id })}
            >
              <Text className="text-xs leading-4" numberOfLines={1}>
                {title}
              </Text>
            </Pressable>
          ))}
        </Animated.View>
      </View>
    </LinearGradient>
  );
}
