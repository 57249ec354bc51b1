import { type PropsWithChildren, useRef, useState } from 'react';
import { ActivityIndicator, type GestureResponderEvent, type RefreshControlProps, View } from 'react-native';

/** How far a list is pulled until it loads again, and how far it stays down meanwhile. */
const depth = 56;

/** Stands in for the browser build's empty `RefreshControl`, so that lists can be pulled down there too. */
export default function RefreshControl({
  refreshing,
  onRefresh,
  enabled = true,
  style,
  children,
}: PropsWithChildren<RefreshControlProps>) {
  const frame = useRef<View>(null);
  const start = useRef({ pageX: 0, pageY: 0 });
  const [pulled, setPulled] = useState(0);

  const down = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.pageY - start.current.pageY;
  const isPull = (event: GestureResponderEvent) => {
    const list = (frame.current as unknown as HTMLElement).lastElementChild;
    const aside = Math.abs(event.nativeEvent.pageX - start.current.pageX);
    return enabled && !refreshing && list?.scrollTop === 0 && down(event) > Math.max(8, aside);
  };

  return (
    <View
      ref={frame}
      style={style}
      onStartShouldSetResponderCapture={({ nativeEvent: { pageX, pageY } }) => {
        start.current = { pageX, pageY };
        return false;
      }}
      onMoveShouldSetResponderCapture={isPull}
      onResponderTerminationRequest={() => false}
      onResponderMove={(event) => setPulled(Math.min(depth, Math.max(0, down(event) / 2)))}
      onResponderRelease={() => {
        setPulled(0);
        if (pulled === depth) onRefresh?.();
      }}
      onResponderTerminate={() => setPulled(0)}
    >
      <View style={{ height: refreshing ? depth : pulled, justifyContent: 'center', overflow: 'hidden' }}>
        <ActivityIndicator animating={refreshing || pulled > 0} />
      </View>
      {children}
    </View>
  );
}
