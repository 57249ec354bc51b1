/*
 * Answers the calls of worklets and animations with fixed values and runs no function handed to
 * it. Both sets of answers are wrapped in strict, which reports a member that is asked for but not
 * listed here. They become globals only when the app calls installTurboModule on the module
 * concerned.
 */
import type { Engine } from './engine';
import { strict } from './strict';

const nothing = () => undefined;
const kinds = [
  'Array',
  'Boolean',
  'HostObject',
  'Initializer',
  'NonWorkletFunction',
  'Null',
  'Number',
  'Object',
  'RegExp',
  'Set',
  'String',
  'Undefined',
  'Worklet',
];
/**
 * Drops the value and gives a fresh object that carries only the mark of a serializable reference.
 */
const create = () => ({ __serializableRef: true });

/** The native halves of worklets and animations. They take what the apps hand over, and nothing moves. */
export function playWorklets({ globals }: Engine, report: (problem: string) => void) {
  const worklets = {
    ...Object.fromEntries(kinds.map((kind) => [`createSerializable${kind}`, create])),
    createShareable: create,
    getStaticFeatureFlag: () => false,
    getUIRuntimeHolder: () => ({}),
    getUISchedulerHolder: () => ({}),
    loadUnpackers: nothing,
    runOnRuntimeSyncWithId: nothing,
    runOnUISync: nothing,
    scheduleOnUI: nothing,
    setDynamicFeatureFlag: nothing,
  };
  const animations = {
    configureLayoutAnimationBatch: nothing,
    getStaticFeatureFlag: () => false,
    getSettledUpdates: () => [],
    markNodeAsRemovable: nothing,
    // Registrations share the id 1, which does no harm as unregistering ignores it.
    registerEventHandler: () => 1,
    unmarkNodeAsRemovable: nothing,
    unregisterEventHandler: nothing,
    setDynamicFeatureFlag: nothing,
  };
  const install = (name: string, module: object) => ({
    installTurboModule: () => {
      // Until this runs, the global of that name is not set by this code.
      globals[name] = strict(name, report, module);
      return true;
    },
    start: nothing,
  });
  globals._WORKLET = false;
  globals.__RUNTIME_KIND = 1;
  return {
    WorkletsModule: install('__workletsModuleProxy', worklets),
    ReanimatedModule: install('__reanimatedModuleProxy', animations),
  };
}
