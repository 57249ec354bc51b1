import { useState } from 'react';
import { TextInput, View } from 'react-native';
import { Text } from '../text/Text';

interface VerificationCodeProps {
  codeLength?: number;
  onChangeText?: (code: string) => void;
  onBlur?: () => void;
}

/** A row of boxes, one a digit, over which an unseen field takes the typing. */
export function VerificationCode({ codeLength = 4, onChangeText, onBlur }: VerificationCodeProps) {
  const [code, setCode] = useState('');
  const change = (text: string) => {
    if (/\D/.test(text)) return;
    setCode(text);
    onChangeText?.(text);
  };
  return (
    <View>
      <View className="flex-row justify-between gap-1">
        {Array.from({ length: codeLength }, (_, position) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a box is its position.
            key={position}
            className="h-[60px] w-[60px] shrink items-center justify-center rounded-lg bg-muted"
          >
            {code[position] ? (
              <Text className="text-[32px] font-bold leading-10 text-charcoal">{code[position]}</Text>
            ) : (
              <View className="absolute top-[30px] h-px w-3/5 bg-foreground" />
            )}
          </View>
        ))}
      </View>
      <TextInput
        aria-label="验证码"
        // A field of no opacity would take no touches on iOS.
        className="absolute inset-0 text-transparent outline-none"
        autoFocus
        caretHidden
        keyboardType="number-pad"
        textContentType="oneTimeCode"
        maxLength={codeLength}
        value={code}
        onChangeText={change}
        onBlur={onBlur}
      />
    </View>
  );
}
