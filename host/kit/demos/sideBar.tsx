/*
 * Opens the side bar from different edges and with different contents, and reports how it ended.
 * The cases hold plain option objects; the opener adds the two callbacks, awaits SideBar, and
 * passes either the callback's text or the resolved value to tell.
 */
import { useState } from 'react';
import { TextInput, View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { SideBar, type SideBarOptions } from '@/ui/components/sideBarSheet/SideBar';
import type { SheetContentProps } from '@/ui/components/sideBarSheet/SideBarSheet';
import { Text } from '@/ui/components/text/Text';
import { TypeSelected } from '@/ui/components/typeSelected/TypeSelected';
import type { Demo } from '..';
import { Examples } from '../Examples';

/**
 * The text is local state and leaves through onConfirm on submit, even when empty. The element in
 * cases is created without props, so the optional call does nothing unless the sheet supplies a
 * handler.
 */
function OtherReason({ onConfirm }: SheetContentProps<string>) {
  const [text, setText] = useState('');
  return (
    <View className="gap-4 p-4">
      <TextInput
        className="h-28 rounded-lg bg-muted p-3 text-base"
        placeholder="请输入其他原因"
        placeholderTextColor="#b8b8b8"
        multiline
        value={text}
        onChangeText={setText}
      />
      <Button onPress={() => onConfirm?.(text)}>
        <Text>提交</Text>
      </Button>
    </View>
  );
}

const Filters = () => (
  <View className="items-start gap-4 p-4">
    <Text className="font-medium">阳性报告</Text>
    <TypeSelected
      title="全部"
      initValue="ALL"
      menuItems={[
        { name: '全部', value: 'ALL' },
        { name: '是', value: '1' },
        { name: '否', value: '0' },
      ]}
    />
  </View>
);

/**
 * Name and value are the same string, which is why selectedValue '设备故障' in the cases below can
 * point at the first entry.
 */
const reasons = ['设备故障', '原料未到货', '当日未营业', '其他'].map((name) => ({ name, value: name }));
/**
 * Base for the three filter cases. Sharing one Filters element among them is fine, since an
 * element is just a description and each mount gets its own state.
 */
const filter = {
  title: '筛选',
  children: <Filters />,
  cancelText: '重置',
  submitText: '确定',
  showConfirm: true,
};

/**
 * The filter base is spread first, so keys written after it add to it or win over it. In 很长 the
 * items have a name but no value, unlike the reasons.
 */
const cases: Record<string, SideBarOptions<string>> = {
  异常原因: { title: '请选择', menuItems: reasons, selectedValue: '设备故障' },
  必须选择: { title: '请选择', menuItems: reasons, showCancel: false, modalClose: false },
  其他原因: { title: '其他原因', children: <OtherReason />, buttonStyle: 'text' },
  底部筛选: { ...filter, operationMode: 'foot' },
  右侧筛选: { ...filter, operationMode: 'all', position: 'right' },
  左侧: { ...filter, position: 'left', showCancel: false },
  顶部: { title: '顶部', menuItems: reasons, position: 'top' },
  整页: { title: '整页', menuItems: reasons, position: 'full', operationMode: 'all', showConfirm: true },
  很长: {
    title: '很长的列表',
    menuItems: Array.from({ length: 30 }, (_, index) => ({ name: `原因 ${index + 1}` })),
    operationMode: 'all',
  },
};

export const demo: Demo = {
  title: '侧边栏和面板 SideBar',
  draw: () => (
    <Examples
      cases={cases}
      open={async (options, tell) => {
        const { value, instance } = await SideBar<string>({
          ...options,
          // Confirm and cancel are reported from these callbacks, independently of the awaited
          // result.
          onModalConfirm: (text) => tell(`确认 ${text}`),
          omModalCancel: () => tell('取消'),
        });
        // The resolved value is told just when no instance came back. With an instance, the
        // callbacks above do the reporting, and telling here as well would overwrite or precede
        // their text.
        if (!instance) tell(String(value));
      }}
    />
  ),
};
