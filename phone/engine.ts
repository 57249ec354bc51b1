/*
 * Runs an app's script in a JavaScript context of its own, with the timers, logging and hooks that
 * React Native expects. The script has to run first: it registers its callable modules, and the
 * host later reaches them by name. Values that the host passes in are rebuilt as objects of that
 * context, and what the app throws on the way ends in `report` instead of stopping the host.
 */
import { readFileSync } from 'node:fs';
import { createContext, runInContext } from 'node:vm';

type Run = (...args: unknown[]) => unknown;

/**
 * True only for object literals of the host; class instances and objects born in the app's context
 * have another prototype.
 */
const isPlain = (value: object) => Object.getPrototypeOf(value) === Object.prototype;

/** The bare JavaScript engine of a phone: the globals that the apps find there, and none of a browser or of Node. */
export function createEngine(report: (problem: string) => void) {
  const context = createContext();
  const globals: Record<string, unknown> = runInContext('globalThis', context);
  // The context has its own constructors. An array made by Node would fail the app's `instanceof
  // Array`.
  const { Array: AppArray, Object: AppObject, Promise: AppPromise } = globals as unknown as typeof globalThis;

  // Node's engine has them, the phone's doesn't.
  for (const name of ['WebAssembly', 'SharedArrayBuffer', 'Atomics', 'FinalizationRegistry', 'Iterator']) {
    delete globals[name];
  }
  runInContext('delete Promise.try; delete Intl.Segmenter; delete Array.fromAsync; delete console', context);

  // An error from the context is no instance of Node's `Error`, so its stack is read without
  // asking for the class. A thrown string is reported as it is.
  const fail = (error: unknown) => report(`Uncaught: ${(error as Error)?.stack ?? error}`);
  // Catches only what is thrown at once; a promise that `run` returns is dropped.
  const guarded = (run: Run, args: unknown[]) => {
    try {
      run(...args);
    } catch (error) {
      fail(error);
    }
  };

  /** Gives what the host made to the apps, as the objects of their own engine. */
  const toApp = (value: unknown): unknown => {
    if (value instanceof Promise) return AppPromise.resolve(value.then(toApp));
    if (Array.isArray(value)) return AppArray.from(value, toApp);
    // Functions pass unchanged too, so a host function has to convert its own result.
    if (typeof value !== 'object' || value === null || !isPlain(value)) return value;
    // Goes down through every level, so the value must not contain itself.
    return AppObject.fromEntries(Object.entries(value).map(([name, each]) => [name, toApp(each)]));
  };

  // Node gives a timer object where the apps expect a number. The plus sign takes its numeric id,
  // which `clearTimeout` accepts as well.
  const setTimer = (run: Run, delay?: number, ...args: unknown[]) => +setTimeout(guarded, delay, run, args);
  const modules = new Map<string, () => Record<string, Run>>();

  Object.assign(globals, {
    global: globals,
    HermesInternal: toApp({
      getRuntimeProperties: () => toApp({}),
      hasPromise: () => true,
      hasES6Class: () => true,
      useEngineQueue: () => true,
    }),
    TextEncoder: class {
      encode = (text = '') => (globals.Uint8Array as typeof Uint8Array).from(Buffer.from(text));
    },
    atob,
    btoa,
    setTimeout: setTimer,
    clearTimeout: (timer: number) => clearTimeout(timer),
    setInterval: (run: Run, delay?: number, ...args: unknown[]) => +setInterval(guarded, delay, run, args),
    clearInterval: (timer: number) => clearInterval(timer),
    setImmediate: (run: Run, ...args: unknown[]) => setTimer(run, 0, ...args),
    clearImmediate: (timer: number) => clearTimeout(timer),
    // About one frame at 60 per second. The time is read when the frame comes, not when it is
    // asked for.
    requestAnimationFrame: (run: Run) => setTimer(() => run(performance.now()), 16),
    cancelAnimationFrame: (timer: number) => clearTimeout(timer),
    queueMicrotask: (run: Run) => queueMicrotask(() => guarded(run, [])),
    nativePerformanceNow: () => performance.now(),
    nativeLoggingHook: (text: string, level: number) => level > 1 && console.warn(text),
    RN$Bridgeless: true,
    RN$enableMicrotasksInReact: true,
    RN$useAlwaysAvailableJSErrorHandling: true,
    RN$handleException: (error: unknown) => {
      fail(error);
      return true;
    },
    RN$hasHandledFatalException: () => false,
    RN$notifyOfFatalException: () => undefined,
    RN$inExceptionHandler: () => false,
    // Keeps the getter and runs it only at a call.
    RN$registerCallableModule: (name: string, module: () => Record<string, Run>) => modules.set(name, module),
  });

  return {
    globals,
    toApp,
    run: (file: string) =>
      guarded(() => runInContext(readFileSync(file, 'utf8'), context, { filename: file }), []),
    /** Calls a function that the app has registered for the host. */
    call: (module: string, name: string, ...args: unknown[]) =>
      guarded(() => {
        // An unknown module or function is passed over in silence.
        const functions = modules.get(module)?.();
        functions?.[name]?.(...args.map(toApp));
      }, []),
  };
}

export type Engine = ReturnType<typeof createEngine>;
