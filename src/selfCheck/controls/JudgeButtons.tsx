import { memo } from 'react';
import { Pressable, View } from 'react-native';
import type { SelfCheckItem } from '@/task/types';
import { cn } from '@/ui/cn';
import { CheckboxGroup } from '@/ui/components/checkbox/CheckboxGroup';
import type { CheckboxIconProps } from '@/ui/components/checkbox/CheckboxIcon';
import { Text } from '@/ui/components/text/Text';
import type { Choice } from '../answerRules';
import { initRadioSelectionGroup } from '../useTaskDetail';

const looks = {
  Y: { button: 'border-primary bg-primary/10', mark: 'border-primary bg-primary', label: 'text-primary' },
  N: { button: 'border-danger bg-danger/10', mark: 'border-danger bg-danger', label: 'text-danger' },
};

interface JudgeButtonProps extends CheckboxIconProps {
  look: (typeof looks)['Y'];
  label?: string;
}

/** As large as a thumb; the whole of it takes the press. */
const JudgeButton = ({ active, disabled, onPress, look, label }: JudgeButtonProps) => (
  <Pressable
    role="checkbox"
    aria-checked={active}
    aria-label={label}
    disabled={!onPress}
    className={cn(
      'min-h-11 flex-1 flex-row items-center justify-center gap-1.5 rounded-md border border-line bg-white px-2 py-1 active:opacity-80',
      active && look.button,
      // The answer of a finished check is still to be read.
      disabled && !active && 'opacity-50',
    )}
    onPress={onPress}
  >
    <View className={cn('size-3.5 rounded-full border border-note', active && look.mark)} />
    <Text className={cn('shrink text-sm', active && look.label)}>{label}</Text>
  </Pressable>
);

interface JudgeButtonsProps extends Pick<SelfCheckItem, 'normalButtonName' | 'abnormalButtonName'> {
  enable: boolean;
  value: Choice;
  /** Told of nothing when the chosen button is pressed again. */
  onChange: (judgement: Choice) => void;
}

/** Pass or fail. Not drawn again when the judgement that it shows is saved. */
export const JudgeButtons = memo(function JudgeButtons({
  enable,
  value,
  onChange,
  ...names
}: JudgeButtonsProps) {
  return (
    <CheckboxGroup
      direction="horizontal"
      value={value}
      onChange={(chosen) => onChange(chosen === 'Y' || chosen === 'N' ? chosen : '')}
      options={initRadioSelectionGroup(names, enable).map(({ id, label, ...option }) => ({
        ...option,
        className: 'flex-1',
        renderIcon: (icon) => (
          <JudgeButton {...icon} look={option.value === 'Y' ? looks.Y : looks.N} label={label} />
        ),
      }))}
    />
  );
});
