/*
 * Shows the popup from each side and in the centre, the full-page variant, and the header and bar
 * on their own. Every popup is controlled: it shows while its visible prop is true, and each way
 * of closing it must set the state here. Example also opens a second popup and a toast from within
 * the first, to try the order of the layers.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { VortaInput } from '@/ui/components/input/VortaInput';
import { NavBar } from '@/ui/components/popup/NavBar';
import { Popup } from '@/ui/components/popup/Popup';
import type { PopupComponentProps } from '@/ui/components/popup/PopupComponent';
import { Text } from '@/ui/components/text/Text';
import { Toast } from '@/ui/components/toast/Toast';
import type { Demo } from '..';

/**
 * The label is for the button; the rest goes to the popup. The spread comes first, so the visible
 * flag and close handlers set here win over any that a caller passes.
 */
function Example({ label, ...props }: PopupComponentProps & { label: string }) {
  const [visible, setVisible] = useState(false);
  // The second popup has its own flag and is a sibling of the first, not its child. Closing the
  // first therefore does not reset this flag.
  const [inner, setInner] = useState(false);
  // Lives outside the popup, so the typed text is still there when it is opened again.
  const [reason, setReason] = useState('');
  const close = () => setVisible(false);
  return (
    <>
      <Button variant="outline" onPress={() => setVisible(true)}>
        <Text>{label}</Text>
      </Button>
      <Popup
        {...props}
        visible={visible}
        onPressOverlay={close}
        onRequestClose={() => {
          // Asking to close changes nothing by itself; the state has to be cleared here. The true
          // that follows is what React Native's back handlers return for a press that has been
          // dealt with.
          close();
          return true;
        }}
      >
        <View className={props.position === 'center' ? 'w-72 rounded-2xl bg-white' : undefined}>
          <Popup.Header title="选择原因" leftExtra={<Text size="sm">清空</Text>} onClose={close} />
          <View className="gap-3 p-4">
            <VortaInput placeholder="请输入原因" value={reason} onChangeText={setReason} />
            <Button size="sm" onPress={() => setInner(true)}>
              <Text>再开一层</Text>
            </Button>
            <Button size="sm" variant="secondary" onPress={() => Toast('在弹层之上')}>
              <Text>提示</Text>
            </Button>
          </View>
        </View>
      </Popup>
      <Popup
        visible={inner}
        position="bottom"
        round
        safeAreaInsetBottom
        onPressOverlay={() => setInner(false)}
      >
        <Popup.Header title="第二层" onClose={() => setInner(false)} />
      </Popup>
    </>
  );
}

/**
 * Kept apart from Example because Popup.Page is given no position.
 */
function PageExample() {
  const [visible, setVisible] = useState(false);
  return (
    <>
      <Button variant="outline" onPress={() => setVisible(true)}>
        <Text>整页</Text>
      </Button>
      <Popup.Page round visible={visible} onPressOverlay={() => setVisible(false)}>
        <Popup.Header title="修改记录" onClose={() => setVisible(false)} />
      </Popup.Page>
    </>
  );
}

export const demo: Demo = {
  title: '弹层 Popup, PopupHeader, NavBar',
  // The bars and the header come first and stand in the page itself, without a popup around them.
  // The safe area insets are asked for only where a popup touches the top or bottom edge.
  draw: () => (
    <ScrollView contentContainerClassName="gap-3 p-4">
      <NavBar title="标题" rightExtra={<Text size="sm">保存</Text>} />
      <NavBar title={<Text className="text-center text-primary">自定标题</Text>} divider={false} />
      <Popup.Header title="弹层标题" rightExtra={<Text size="sm">筛选</Text>} />
      <Example label="居中" position="center" />
      <Example label="底部" position="bottom" round safeAreaInsetBottom />
      <Example label="顶部" position="top" round safeAreaInsetTop />
      <Example label="左侧" position="left" round />
      <Example label="右侧" position="right" round />
      <PageExample />
    </ScrollView>
  ),
};
