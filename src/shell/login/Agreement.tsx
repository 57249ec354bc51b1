/*
 * Draws the round tick and the two links beside it. The parent owns the accepted state and is told
 * of a press through onToggle; the links open the WebView route, so this has to be rendered inside
 * a navigator that has one.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { Pressable, View } from 'react-native';
import { settings } from '@/platform/settings';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { TextLink } from '@/ui/components/textLink/TextLink';
import type { AuthParams } from './routes';

interface AgreementProps {
  accepted: boolean;
  onToggle: () => void;
}

/** The tick that a login needs, with the two texts it stands for. */
export function Agreement({ accepted, onToggle }: AgreementProps) {
  const { navigate } = useNavigation<NativeStackNavigationProp<AuthParams>>();
  // The address goes to the WebView screen as customUrl. The second one is joined without a slash,
  // so API_BASE_URL has to end in one.
  const link = (title: string, customUrl: string) => (
    <TextLink
      title={title}
      textClassName="text-xs"
      hitSlop={0}
      onPress={() => navigate('WebView', { customUrl })}
    />
  );
  // The links stand outside the Pressable, so opening a text does not change the tick. The
  // negative left margin cancels the padding that widens the touch area.
  return (
    <View className="flex-row flex-wrap items-center">
      <Pressable
        role="checkbox"
        aria-checked={accepted}
        aria-label="同意协议"
        className="-ml-2 flex-row items-center p-2"
        onPress={onToggle}
      >
        <View className="h-4 w-4 items-center justify-center rounded-full border border-disabled">
          <View className={cn('h-2.5 w-2.5 rounded-full', accepted && 'bg-primary')} />
        </View>
        <Text className="ml-1.5 text-xs text-muted-foreground">我已阅读并同意</Text>
      </Pressable>
      {link('《隐私协议》', settings.APP_PRIVACY_URL)}
      {link('《用户协议》', `${settings.API_BASE_URL}promise.html`)}
    </View>
  );
}
