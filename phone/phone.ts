import { setTimeout as sleep } from 'node:timers/promises';
import nitro from 'react-native-nitro-modules/package.json' with { type: 'json' };
import { createEngine } from './engine';
import { expoClasses, expoModules } from './expoModules';
import { playKeyValueStore } from './keyValueStore';
import { playMedia } from './media';
import { isOptional, nativeModules } from './nativeModules';
import { playNetwork } from './network';
import { strict } from './strict';
import { untilFound } from './untilFound';
import { playViews, textOf, type View } from './views';
import { playWorklets } from './worklets';

interface Start {
  os: string;
  /** The app's script, and the name under which it is registered. */
  bundle: string;
  name: string;
  /** The address of the local services. */
  services: string;
  /** What the phone's key-value store holds. */
  stored: Record<string, string>;
  /** Whether the host has the brand's own modules. */
  hasBrand?: boolean;
}

/** Starts an app on a played phone, and gives what a finger and an eye can do there. */
export function startPhone({ os, bundle, name, services, stored, hasBrand = true }: Start) {
  const problems = new Set<string>();
  const report = (problem: string) => problems.add(problem);
  process.on('unhandledRejection', (error: Error) => report(`Unhandled rejection: ${error?.stack ?? error}`));
  process.on('uncaughtException', (error) => report(`Uncaught: ${error?.stack ?? error}`));

  const engine = createEngine(report);
  const { globals, toApp } = engine;
  const views = playViews(engine, os, report);

  /** Gives a module the form in which the apps meet it: functions, and constants both on it and read at once. */
  const play = (moduleName: string, module: object) => {
    const constants = Object.entries(module).filter(([, value]) => typeof value !== 'function');
    const functions = Object.entries(module)
      .filter(([, value]) => typeof value === 'function')
      .map(([key, run]) => [key, (...args: unknown[]) => toApp(run(...args))]);
    return strict(moduleName, report, {
      ...Object.fromEntries(constants.map(([key, value]) => [key, toApp(value)])),
      ...Object.fromEntries(functions),
      getConstants: () => toApp(Object.fromEntries(constants)),
    });
  };
  const tell = (event: string, detail?: object) =>
    engine.call('RCTDeviceEventEmitter', 'emit', event, ...(detail ? [detail] : []));
  let isCovered = true;
  /** What the user sees: nothing while the splash screen lies over the app. */
  const shown = () => (isCovered ? [] : views.shown());
  const media = playMedia(services, report);
  const network = playNetwork(engine, os, services, report);
  const modules = new Map(
    Object.entries({
      ...nativeModules({ os, hasBrand, media, tell }),
      ...playWorklets(engine, report),
      Networking: network.module,
    }).map(([moduleName, module]) => [moduleName, play(moduleName, module)]),
  );
  // No flag is set: the apps take the defaults.
  modules.set('NativeReactNativeFeatureFlagsCxx', new Proxy({}, { get: () => () => undefined }));
  const findModule = (moduleName: string) => {
    if (!modules.has(moduleName) && !isOptional(moduleName)) report(`The host lacks ${moduleName}`);
    return modules.get(moduleName) ?? null;
  };
  const hybridObjects = strict('Nitro', report, { ...playKeyValueStore(stored), Compressor: {} });
  Object.assign(globals, {
    __turboModuleProxy: findModule,
    nativeModuleProxy: new Proxy({}, { get: (_, key) => findModule(String(key)) }),
    expo: {
      ...expoClasses,
      getViewConfig: () => toApp({ validAttributes: {}, directEventTypes: {} }),
      modules: strict(
        'Expo',
        report,
        expoModules(media, () => {
          isCovered = false;
        }),
      ),
    },
    NitroModulesProxy: {
      version: nitro.version,
      createHybridObject: (objectName: string) => Reflect.get(hybridObjects, objectName),
    },
  });

  engine.run(bundle);
  engine.call('AppRegistry', 'runApplication', name, { rootTag: 1, initialProps: {}, fabric: true });

  const texts = () =>
    shown()
      .filter((view) => view.name === 'RCTText')
      .map(textOf);

  /** Waits until the app shows it. */
  const find = async (what: string, fits: (view: View) => boolean) => {
    const found = await untilFound(() => shown().find(fits));
    if (!found) throw new Error(`The app does not show ${what}, but: ${texts().join(' | ')}`);
    return found;
  };
  const press = async (view: View) => {
    // Between two touches the app takes in the first.
    await sleep(100);
    let pressed: View | undefined = view;
    while (pressed && !pressed.props.onClick) pressed = pressed.parent;
    if (!pressed) throw new Error(`Nothing takes a press on ${textOf(view)}`);
    views.fire(pressed, 'topClick', {});
  };

  return {
    problems,
    notify: (extras: object) => tell('aliyunPushReceived', { actionIdentifier: 'opened', extras }),
    /** The button of the one system, the swipe of the other. */
    goBack: () => {
      if (os === 'android') return tell('hardwareBackPress');
      const screen = shown().findLast(({ name }) => name === 'RNSScreen');
      if (screen) views.fire(screen, 'topDismissed', { dismissCount: 1 });
    },
    texts,
    /** Waits until the app has all that it asked for. */
    rest: async () => {
      for (let still = 0; still < 3; still += 1) {
        await sleep(50);
        if (network.isBusy()) still = 0;
      }
    },
    /** Waits for a view with exactly this text, which may consist of several. */
    see: (text: string) => find(text, (view) => textOf(view) === text),
    press: async (text: string) =>
      press(await find(text, (view) => view.name === 'RCTText' && textOf(view) === text)),
    pressLabel: async (label: string) =>
      press(await find(label, ({ props }) => props.accessibilityLabel === label)),
    type: async (placeholder: string, text: string) => {
      const input = await find(placeholder, ({ props }) => props.placeholder === placeholder);
      views.fire(input, 'topChange', { text, eventCount: 1 });
    },
  };
}

export type Phone = ReturnType<typeof startPhone>;
