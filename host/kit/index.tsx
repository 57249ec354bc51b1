/*
 * Draws a list of the demo pages, or the one that is open, inside the providers the components
 * need. `startKit` reads the address, prepares the kit and the played phone, and only then runs
 * `Kit`, which from there on keeps the open page in its own state.
 */
import '../../global.css';
import '@/ui/language';
import { type ReactNode, useLayoutEffect, useState } from 'react';
import { AppRegistry, Pressable, ScrollView, Text, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { hardwareBack } from '@/platform/hardwareBack';
import { ApiProvider } from '@/shell/ApiProvider';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { Portal } from '@/ui/components/portal/Portal';
import { setKitApp } from '@/ui/kitApp';
import { layer } from '../layer';
import { playPhone } from '../phone';

/** One page of examples: each file under `demos/` exports one as `demo`. */
export interface Demo {
  title: string;
  draw: () => ReactNode;
}

/**
 * The bundler resolves this call, so its arguments must stay literals. A new file in the folder
 * joins the list by itself; `false` leaves out subfolders.
 */
const files = require.context('./demos', false, /\.tsx$/);
/**
 * `./uploader.tsx` becomes `uploader`, the name that `&demo=` takes. The order goes by file name,
 * not by title.
 */
const demos = files
  .keys()
  .sort()
  .map((key) => ({ name: key.replace(/^\.\/|\.tsx$/g, ''), demo: files(key).demo as Demo }));

function Kit({ name }: { name: string | null }) {
  const [open, setOpen] = useState(name);
  // A name that no file has finds nothing, and the list is shown as for null.
  const chosen = demos.find((entry) => entry.name === open);
  const close = () => setOpen(null);
  // Before the page's own handlers, which are asked first.
  useLayoutEffect(
    () =>
      hardwareBack.add(() => {
        setOpen(null);
        // True takes the press, as a page was open; on the list it is false. `open` is the value
        // of the draw that added the handler, hence the effect's dependency.
        return open !== null;
      }),
    [open],
  );
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <SafeAreaProvider>
        <ApiProvider>
          <OverlayHost>
            <View className="flex-1 bg-white">
              {chosen ? (
                <>
                  <Pressable role="button" className="border-b border-border px-4 py-2" onPress={close}>
                    <Text className="text-primary">‹ 全部组件</Text>
                  </Pressable>
                  {chosen.demo.draw()}
                </>
              ) : (
                <ScrollView>
                  {demos.map((entry) => (
                    <Pressable
                      key={entry.name}
                      className="border-b border-border p-4"
                      onPress={() => setOpen(entry.name)}
                    >
                      <Text>{entry.demo.title}</Text>
                    </Pressable>
                  ))}
                </ScrollView>
              )}
              <Portal.Host />
            </View>
          </OverlayHost>
        </ApiProvider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

/** Shows the UI kit: `&demo=NAME` opens one page of it, `&kit=vorta` draws it as the repair app does. */
export function startKit() {
  const query = new URLSearchParams(location.search);
  if (query.get('kit') === 'vorta') setKitApp('vorta');
  playPhone();
  AppRegistry.registerComponent('kit', () => Kit);
  // Without `&demo=` the name is null, which opens the list.
  AppRegistry.runApplication('kit', { rootTag: layer('div'), initialProps: { name: query.get('demo') } });
}
