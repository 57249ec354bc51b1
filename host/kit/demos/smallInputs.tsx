/*
 * Shows input fields, code entry, dropdowns, an empty refresh area and a bottom sheet on one
 * screen. That screen is mounted as the single route of a native stack, inside the navigation
 * container and the bottom sheet layer. The sheet is driven through a ref, whereas the typed code
 * is ordinary state.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useRef, useState } from 'react';
import { RefreshControl, View } from 'react-native';
import { BottomSheet } from '@/ui/components/bottomSheet/BottomSheet';
import { BottomSheetLayer } from '@/ui/components/bottomSheet/BottomSheetLayer';
import { Button } from '@/ui/components/button/Button';
import { EmptyRefresh } from '@/ui/components/empty/EmptyRefresh';
import { Input } from '@/ui/components/input/Input';
import { VerificationCode } from '@/ui/components/input/VerificationCode';
import RnSelect from '@/ui/components/select/RnSelect';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

/**
 * Label and value are the same text, and 特急 comes out disabled so that the list has one entry that
 * can't be picked.
 */
const levels = ['一般', '紧急', '特急'].map((label) => ({ value: label, label, disabled: label === '特急' }));

function Inputs() {
  // Filled by the first VerificationCode and echoed beneath it; the second one runs with its
  // defaults and reports nowhere.
  const [code, setCode] = useState('');
  // The ref is null until the sheet has mounted, hence the optional calls to present and dismiss.
  const sheet = useRef<BottomSheetModal>(null);
  return (
    <View className="flex-1 gap-4 bg-white p-4">
      <Input allowClear placeholder="搜索消杀公司" />
      <Input errorText="请输入11位手机号" defaultValue="1380000" renderChildren={<Text>获取验证码</Text>} />
      <VerificationCode codeLength={5} onChangeText={setCode} />
      <Text>验证码：{code}</Text>
      <VerificationCode />
      <RnSelect options={levels} />
      <RnSelect options={[]} />
      <Button onPress={() => sheet.current?.present()}>
        <Text>底部面板</Text>
      </Button>
      <EmptyRefresh refreshControl={<RefreshControl refreshing={false} onRefresh={() => undefined} />} />
      <BottomSheet ref={sheet}>
        <Text className="p-6">点击背景不会关闭</Text>
        <Button className="mb-4" onPress={() => sheet.current?.dismiss()}>
          <Text>关闭面板</Text>
        </Button>
      </BottomSheet>
    </View>
  );
}

/**
 * Created once at module level. Calling this during render would produce new component types each
 * time, and React would remount the screen and drop its state.
 */
const Stack = createNativeStackNavigator();

export const demo: Demo = {
  title:
    '输入框、验证码、下拉选择、空列表、底部面板 Input, VerificationCode, RnSelect, EmptyRefresh, BottomSheet',
  // The nesting order matters: a navigator needs NavigationContainer above it, and
  // BottomSheetLayer wraps the navigator so that the sheet rendered within Inputs has the layer as
  // an ancestor.
  draw: () => (
    <NavigationContainer>
      <BottomSheetLayer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="inputs" component={Inputs} />
        </Stack.Navigator>
      </BottomSheetLayer>
    </NavigationContainer>
  ),
};
