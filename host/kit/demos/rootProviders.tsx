/*
 * Mounts a page under ComposeProviders with ErrorHandler and sample user data, then lets a button
 * make that page fail while rendering.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { ComposeProviders } from '@/ui/components/composeProviders/ComposeProviders';
import { ErrorHandler } from '@/ui/components/errorHandler/ErrorHandler';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

function Screen() {
  const [broken, setBroken] = useState(false);
  // The press merely sets a flag and the throw happens in the next render, because React error
  // boundaries catch render errors but not those thrown in event handlers.
  if (broken) throw new Error('门店数据不完整');
  return (
    <View className="flex-1 gap-4 p-4">
      <Text>水印盖住整个页面，点击不受影响。</Text>
      <Button variant="outline" onPress={() => setBroken(true)}>
        <Text>让页面出错</Text>
      </Button>
    </View>
  );
}

export const demo: Demo = {
  title: '根组件 ComposeProviders, ErrorHandler',
  draw: () => (
    <ComposeProviders components={[ErrorHandler]} user={{ nickName: '王小明', mobile: '13812345678' }}>
      <Screen />
    </ComposeProviders>
  ),
};
