import type { ReactNode } from 'react';
import type { FieldError, FieldErrorsImpl, Merge } from 'react-hook-form';
import { View } from 'react-native';
import Animated, { Easing, FadeIn } from 'react-native-reanimated';
import { Cell } from '@/ui/components/cell/Cell';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { type FieldProps, useField } from './useField';

const isRequired = (rules: FieldProps['rules']) => {
  const required = rules?.required;
  return typeof required === 'object' ? required.value : required === true;
};

/** The field's name, behind an asterisk when the form asks for a value. */
export const LabelRow = ({ label, rules }: Pick<FieldProps, 'label' | 'rules'>) =>
  label || isRequired(rules) ? (
    <View className="flex-row items-center">
      {isRequired(rules) && <Text className="text-lg font-medium leading-5 text-danger">*</Text>}
      <Text className="shrink text-sm font-medium">{label}</Text>
    </View>
  ) : null;

const appearing = FadeIn.duration(500).easing(Easing.ease);

interface ErrorTextProps {
  error?: FieldError | Merge<FieldError, FieldErrorsImpl>;
}

/** What is wrong with the field, where the form has words for it. */
export const ErrorText = ({ error }: ErrorTextProps) =>
  typeof error?.message === 'string' && error.message ? (
    <Animated.View entering={appearing}>
      <Text className="text-sm text-danger">{error.message}</Text>
    </Animated.View>
  ) : null;

export interface UnitProps {
  /** Stands before the value. */
  lefUnit?: ReactNode;
  rightUnit?: ReactNode;
}

type Field = ReturnType<typeof useField>;

interface ChoiceFieldProps extends FieldProps, UnitProps {
  /** Stands in place of the label row. */
  title?: ReactNode;
  /** The chosen value in words. */
  children: (value: Field['value']) => ReactNode;
  /** Lets the user choose; rejects when they turn away. */
  choose: (field: Pick<Field, 'value' | 'onChange'>) => Promise<unknown>;
}

/** A row that shows a chosen value and opens its choice. */
export function ChoiceField({
  label,
  title,
  lefUnit,
  rightUnit,
  children,
  choose,
  ...controller
}: ChoiceFieldProps) {
  const { value, onChange, error } = useField(controller);
  const { run } = useRunOnce();
  const press = () => {
    run(() => choose({ value, onChange }).catch(() => {}));
  };
  return (
    <View>
      <Cell
        size="small"
        isLink
        title={title ?? <LabelRow label={label} rules={controller.rules} />}
        titleWrapperClassName="justify-center"
        desc={
          <Text className="flex-1 text-right text-sm text-label">
            {lefUnit}
            {children(value)}
            {rightUnit}
          </Text>
        }
        onClick={press}
      />
      <ErrorText error={error} />
    </View>
  );
}
