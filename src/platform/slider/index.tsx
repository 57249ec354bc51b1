import NativeSlider from '@react-native-community/slider';

interface SliderProps {
  value: number;
  minimumValue: number;
  maximumValue: number;
  step: number;
  /** The thumb stops here, though the track begins lower. */
  lowerLimit: number;
  onValueChange: (value: number) => void;
  /** Of the thumb and the track up to it. */
  color: string;
  /** Of the rest of the track. */
  trackColor: string;
  'aria-label'?: string;
}

/** A track with a thumb that a finger moves in steps. */
export function Slider({ lowerLimit, color, trackColor, 'aria-label': label, ...props }: SliderProps) {
  const isFixed = lowerLimit >= props.maximumValue;
  return (
    <NativeSlider
      {...props}
      accessibilityLabel={label}
      // The native view takes no limit that leaves nothing to choose.
      lowerLimit={isFixed ? props.minimumValue : lowerLimit}
      disabled={isFixed}
      minimumTrackTintColor={color}
      maximumTrackTintColor={trackColor}
      thumbTintColor={color}
      // High enough for a thumb that is not looked at.
      style={{ height: 44 }}
    />
  );
}
