/*
 * Stacks overlays on top of one another to show how they layer and who receives the back press.
 * Layer offers a button per overlay kind, and the panel, window and side bar contain another Layer
 * one level deeper. Screen holds the first Layer and counts the back presses that reach its own
 * handler.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { hardwareBack } from '@/platform/hardwareBack';
import { actionSheet } from '@/ui/components/actionSheet/actionSheet';
import { AlertDialog } from '@/ui/components/alertDialog/AlertDialog';
import { Button } from '@/ui/components/button/Button';
import { showModal } from '@/ui/components/modal/showModal';
import { Popup as ModalPopup } from '@/ui/components/modalPopup/Popup';
import { Picker } from '@/ui/components/picker/Picker';
import { Popup } from '@/ui/components/popup/Popup';
import { SideBar } from '@/ui/components/sideBarSheet/SideBar';
import { Text } from '@/ui/components/text/Text';
import { Toast } from '@/ui/components/toast/Toast';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import type { Demo } from '..';

/** Opens each kind of overlay above itself, also from inside one of them. */
function Layer({ depth }: { depth: number }) {
  const [isPanel, setPanel] = useState(false);
  const [isWindow, setWindow] = useState(false);
  const [answer, setAnswer] = useState('');
  // This makes an element and does not render it yet. Popup and ModalPopup are handed it even
  // while hidden, so the nesting ends only because hidden content stays unmounted; rendering it
  // early would recurse without end.
  const next = <Layer depth={depth + 1} />;
  // Answers are serialised to text, so whatever type an overlay resolves with can be shown in the
  // heading of the layer that opened it.
  const tell = (result: unknown) => setAnswer(JSON.stringify(result));
  // The panel and window are opened through state because they are rendered below, while the rest
  // are opened by function calls. Four of those calls pass their result to tell; the side bar and
  // the toasts are opened without reading one.
  const openers: Record<string, () => unknown> = {
    面板: () => setPanel(true),
    弹窗: () => setWindow(true),
    侧栏: () => SideBar({ title: '侧栏', children: next }),
    菜单: () => actionSheet({ title: '菜单', menuItems: [{ name: '选项甲' }] }).then(tell),
    选择器: () => Picker({ title: '选择器', columns: [{ label: '选项乙', value: 1 }] }).then(tell),
    确认框: () => showModal({ title: '确认框', isHighest: true }).then(tell),
    对话框: () => AlertDialog.Dialog({ title: '对话框' }).then(tell),
    轻提示: () => Toast({ message: '轻提示内容', closeOnPress: true, duration: 0 }),
    提示: () => showToast({ title: '提示内容' }),
  };
  return (
    <View className="gap-2 bg-white p-3">
      <Text>{`第 ${depth} 层 ${answer}`}</Text>
      <View className="flex-row flex-wrap gap-2">
        {Object.entries(openers).map(([name, open]) => (
          <Button key={name} size="sm" variant="outline" onPress={open}>
            <Text>{`${name}${depth}`}</Text>
          </Button>
        ))}
      </View>
      <Popup
        visible={isPanel}
        position="bottom"
        round
        onPressOverlay={() => setPanel(false)}
        onRequestClose={() => {
          // Closing goes through this layer's own state, so one request removes one level.
          // Returning true marks the press as handled, as in React Native's BackHandler.
          setPanel(false);
          return true;
        }}
      >
        <Popup.Header title="面板" onClose={() => setPanel(false)} />
        {next}
      </Popup>
      <ModalPopup show={isWindow} onClose={() => setWindow(false)} className="justify-end">
        {next}
      </ModalPopup>
    </View>
  );
}

function Screen() {
  const [presses, setPresses] = useState(0);
  // The value returned by add serves as the effect's cleanup, which ties the handler to this
  // page's lifetime.
  useEffect(
    () =>
      hardwareBack.add(() => {
        // The updater form is needed because the handler is registered once and would otherwise
        // keep counting from the first render's 0.
        setPresses((count) => count + 1);
        return true;
      }),
    [],
  );
  return (
    <View>
      <Layer depth={1} />
      <Text className="p-3">{`页面收到返回 ${presses} 次`}</Text>
    </View>
  );
}

export const demo: Demo = { title: '叠放：从任何一层打开下一层', draw: () => <Screen /> };
