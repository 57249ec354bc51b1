/*
 * Wraps FormInput for passwords: the text is hidden, and a control inside the field can show it if
 * isRevealable is set. Value, rules and messages remain with the form.
 */
import { useState } from 'react';
import type { FieldValues } from 'react-hook-form';
import { Pressable } from 'react-native';
import { Text } from '@/ui/components/text/Text';
import { Password } from '@/ui/icons/icons';
import { FormInput, type FormInputProps } from './FormInput';

/**
 * Picks just these props, so a caller cannot pass its own icon or secureTextEntry.
 */
interface PasswordFieldProps<Form extends FieldValues>
  extends Pick<FormInputProps<Form>, 'control' | 'name' | 'placeholder' | 'rules' | 'maxLength'> {
  /** Lets the user see what they have typed. */
  isRevealable?: boolean;
}

/** A field of a form that sets a password. */
export function PasswordField<Form extends FieldValues>({
  isRevealable,
  ...input
}: PasswordFieldProps<Form>) {
  // Each field has its own state; without isRevealable nothing changes it, and the text stays
  // hidden.
  const [isVisible, setVisible] = useState(false);
  // Capitals are turned off because the keyboard would otherwise alter a password's first letter.
  return (
    <FormInput {...input} icon={<Password />} secureTextEntry={!isVisible} autoCapitalize="none">
      {isRevealable && (
        <Pressable
          role="button"
          aria-label={`${isVisible ? '隐藏' : '显示'}密码`}
          className="h-full justify-center px-2 active:opacity-60"
          onPress={() => setVisible(!isVisible)}
        >
          <Text className="text-sm text-muted-foreground">{isVisible ? '隐藏' : '显示'}</Text>
        </Pressable>
      )}
    </FormInput>
  );
}
