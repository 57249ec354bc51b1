/*
 * Shows two popups that are opened and closed through refs instead of a visible flag. The first is
 * opened with a value, has a title and its own row of buttons; the second has neither and is
 * filled with long text to show how overflow is handled. Both stay mounted beside the buttons, so
 * the refs are set by the time a button is pressed.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { Popup, type PopupHandle } from '@/ui/components/formSheet/Popup';
import { Text } from '@/ui/components/text/Text';
import { Textarea } from '@/ui/components/textarea/Textarea';
import type { Demo } from '..';

function Sheets() {
  const reason = useRef<PopupHandle>(null);
  const filter = useRef<PopupHandle>(null);
  // Receives what the first popup reports through onInitValueChange. It is unknown because the
  // popup does not fix its type, so the text below passes it through String; until a value is
  // reported it is undefined.
  const [id, setId] = useState<unknown>();
  return (
    <View className="flex-1">
      <View className="gap-3 p-4">
        <Button variant="outline" onPress={() => reason.current?.onOpen(1024)}>
          <Text>中止理由</Text>
        </Button>
        <Button variant="outline" onPress={() => filter.current?.onOpen()}>
          <Text>没有标题，内容很长</Text>
        </Button>
      </View>
      <Popup
        ref={reason}
        title="中止理由"
        isSoftView
        onInitValueChange={setId}
        extraBottom={
          <View className="flex-row gap-3 px-4 pt-4">
            <Button variant="outline" className="flex-1" onPress={() => reason.current?.onClose()}>
              <Text>取消</Text>
            </Button>
            <Button className="flex-1" onPress={() => reason.current?.onClose()}>
              <Text>确认中止</Text>
            </Button>
          </View>
        }
      >
        <View className="gap-2 pt-4">
          <Text>任务 {String(id)}</Text>
          <Textarea placeholder="请输入中止理由" />
        </View>
      </Popup>
      <Popup ref={filter}>
        <Text>{'操作台面无油污、无积水，抹布分色存放并每四小时更换。'.repeat(30)}</Text>
      </Popup>
    </View>
  );
}

export const demo: Demo = { title: '表单弹窗 Popup', draw: () => <Sheets /> };
