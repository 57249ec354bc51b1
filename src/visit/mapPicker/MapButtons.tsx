/*
 * Draws two buttons that float over the map. Both are absolutely positioned, so their offsets
 * count from the parent that holds them, and what a press does is left to the caller.
 */
import type { DimensionValue } from 'react-native';
import { Pressable } from 'react-native';
import { Back, Position } from './mapIcons';

export const BackButton = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    role="button"
    aria-label="返回"
    className="absolute top-3 left-3 size-11 items-center justify-center rounded-full bg-white shadow active:opacity-80"
    onPress={onPress}
  >
    <Back />
  </Pressable>
);

interface PositionButtonProps {
  onPress: () => void;
  /** How far it is from the bottom. */
  bottom?: DimensionValue;
}

/**
 * The offset goes through style because it is a runtime value. A percentage counts from the
 * parent's height: 22% of 600 is 132.
 */
export const PositionButton = ({ onPress, bottom = '22%' }: PositionButtonProps) => (
  <Pressable
    role="button"
    aria-label="我的位置"
    className="absolute right-3 size-11 items-center justify-center rounded-lg bg-white shadow active:opacity-80"
    style={{ bottom }}
    onPress={onPress}
  >
    <Position width={28} height={28} />
  </Pressable>
);
