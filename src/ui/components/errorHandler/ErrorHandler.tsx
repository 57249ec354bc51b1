import { type PropsWithChildren, useEffect } from 'react';
import { ErrorBoundary } from 'react-error-boundary';
import { View } from 'react-native';
import { splash } from '@/platform/splash';
import { errorText } from '@/ui/errorText';
import { Button } from '../button/Button';
import { Text } from '../text/Text';

const log = (error: unknown) => {
  if (__DEV__) console.error(error);
};

interface FallbackProps {
  /** Ends the login, for a failure that comes with it and so with every retry. */
  onLogout?: () => void;
}

interface ErrorHandlerProps extends FallbackProps {
  /** Told before the children are drawn again: what they cannot draw must be gone. */
  onReset?: () => void;
}

/** Shows a page with a retry instead of the children when drawing them fails. */
export function ErrorHandler({ onLogout, onReset, children }: PropsWithChildren<ErrorHandlerProps>) {
  return (
    <ErrorBoundary
      onError={log}
      onReset={onReset}
      fallbackRender={({ error, resetErrorBoundary }) => (
        <ErrorFallback error={error} resetError={resetErrorBoundary} onLogout={onLogout} />
      )}
    >
      {children}
    </ErrorBoundary>
  );
}

interface ErrorFallbackProps extends FallbackProps {
  error: unknown;
  resetError: () => void;
}

export function ErrorFallback({ error, resetError, onLogout }: ErrorFallbackProps) {
  // What fails at the start of an app is seen, too.
  useEffect(splash.hide, []);
  const logOut = () => {
    onLogout?.();
    resetError();
  };
  return (
    <View className="flex-1 items-center justify-center gap-4 bg-white p-4">
      <Text className="text-center">出了问题：{errorText(error)}</Text>
      <Button className="min-h-10 min-w-40 rounded-lg" onPress={resetError}>
        <Text className="text-lg text-white">重试</Text>
      </Button>
      {onLogout && (
        <Button variant="outline" className="min-h-10 min-w-40 rounded-lg" onPress={logOut}>
          <Text className="text-lg">退出登录</Text>
        </Button>
      )}
    </View>
  );
}
