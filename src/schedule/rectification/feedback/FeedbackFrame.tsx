import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { ScreenFooter } from '@/components/ScreenFooter';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { KeyboardShim } from '@/ui/components/popup/KeyboardShim';
import { Text } from '@/ui/components/text/Text';

interface FeedbackFrameProps {
  /** Stands above the form, also while it scrolls. */
  tips?: string;
  isBusy: boolean;
  onSubmit: () => void;
  children: ReactNode;
}

/** A form over the whole screen, with its button at the foot. */
export const FeedbackFrame = ({ tips, isBusy, onSubmit, children }: FeedbackFrameProps) => (
  <View className="flex-1 bg-page">
    {!!tips && <Text className="bg-azure-wash px-4 py-2 text-sm text-azure">{tips}</Text>}
    <ScrollView className="flex-1" contentContainerClassName="gap-2 pb-4" keyboardShouldPersistTaps="handled">
      {children}
    </ScrollView>
    <ScreenFooter>
      <SubmitButton className="flex-1" title="提交" isBusy={isBusy} onPress={onSubmit} />
    </ScreenFooter>
    <KeyboardShim />
  </View>
);
