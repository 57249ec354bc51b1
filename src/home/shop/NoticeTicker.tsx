/*
 * Shows the shop's announcements in a strip one line high, with the titles moving slowly up and
 * down behind it. NoticeTicker loads the list and draws all titles in one column; useSwing moves
 * that column by a single animated value. The movement runs while the screen has focus and depends
 * on the number of titles, not on their text.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Animated, Easing, Pressable, View } from 'react-native';
import { hasAnimationDriver } from '@/platform/animation';
import { useShopId } from '@/shell/stores/useShopId';
import { LinearGradient } from '@/ui/components/linearGradient/LinearGradient';
import { Text } from '@/ui/components/text/Text';
import { useNotice } from '../api/announcements';

/**
 * Height of the clipped strip and also the step of the movement: two steps are 2 * 16 = 32 up.
 */
const windowHeight = 16;
const lineHeight = 17;

/** Moves the titles up to the third and back while the home is in front, anew when there are more or fewer. */
const useSwing = (count: number) => {
  // Created once through the initialiser and kept for the life of the component, so that renders
  // do not replace the value that the running animation moves.
  const [place] = useState(() => new Animated.Value(0));
  useFocusEffect(
    useCallback(() => {
      // Before the titles have arrived there is nothing to move; the effect runs again once the
      // count changes.
      if (!count) return;
      const moveTo = (toValue: number) =>
        Animated.timing(place, {
          toValue,
          duration: 3000,
          easing: Easing.out(Easing.cubic),
          useNativeDriver: hasAnimationDriver,
        });
      // One round takes six seconds, three up and three back, and the loop repeats it until it is
      // stopped.
      const swing = Animated.loop(Animated.sequence([moveTo(-2 * windowHeight), moveTo(0)]));
      swing.start();
      // Runs when the screen loses focus and before a restart for a new count, so two loops never
      // move the same value.
      return () => swing.stop();
    }, [place, count]),
  );
  return { transform: [{ translateY: place }] };
};

/** The shop's newest announcements by their titles. */
export function NoticeTicker() {
  const navigation = useNavigation();
  const shopId = useShopId();
  // The default array is a new one on each render, which is why useSwing gets the length: the
  // array itself would restart the animation every time.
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
              role="button"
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
