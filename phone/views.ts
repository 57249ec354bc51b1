/*
 * Plays the native view manager with a tree held in memory. The renderer builds nodes through the
 * global nativeFabricUIManager and hands a finished set to completeRoot, which makes it the tree
 * that lookups, sizes and shown read. Walking that set links each view to its parent, reports
 * stray text and schedules layout events for tags not met before. Events go back through the
 * handler given to registerEventHandler; until then, fire reaches nothing.
 */
import type { Engine } from './engine';
import { strict } from './strict';

type Props = Record<string, unknown>;
type Tell = (...sizes: number[]) => void;

/** A view of the native tree. A change makes a new one with the same tag. */
export interface View {
  tag: number;
  name: string;
  props: Props;
  /** What the app's events need to find the view's component. */
  instance: unknown;
  children: View[];
  parent?: View;
  /** Worklets know an object of the host, which they leave as it is, by any name being in it. */
  REANIMATED_MAGIC_KEY: true;
}

const rawText = 'RCTRawText';
const texts = new Set(['RCTText', 'RCTVirtualText', 'AndroidTextInput', 'RNSVGTSpan']);
/**
 * The renderer gets this number as its default priority, not as its idle one, which is 268435456
 * below.
 */
const idle = 32;
const atOnce = 2;
const insets = { top: 24, bottom: 24, left: 0, right: 0 };
const frame = { x: 0, y: 0, width: 360, height: 780 };

const withoutEvents = { bubblingEventTypes: {}, directEventTypes: {} };

/** Older views, which describe themselves to the apps. */
const legacyViews: Record<string, object> = {
  AMapMarker: { uiViewClassName: 'AMapMarker', NativeProps: {}, ...withoutEvents },
  AMapView: {
    uiViewClassName: 'AMapView',
    NativeProps: {},
    Commands: { moveCamera: 'moveCamera' },
    ...withoutEvents,
    directEventTypes: { topLoad: { registrationName: 'onLoad' } },
  },
  VideoSurfaceView: {
    uiViewClassName: 'VideoSurfaceView',
    NativeProps: {},
    ...withoutEvents,
    directEventTypes: { topSurfaceViewCreated: { registrationName: 'onSurfaceViewCreated' } },
  },
  DatePicker: {
    uiViewClassName: 'DatePicker',
    NativeProps: { date: 'String', minDate: 'String', maxDate: 'String', mode: 'String' },
    ...withoutEvents,
    bubblingEventTypes: {
      topChange: { phasedRegistrationNames: { bubbled: 'onChange', captured: 'onChangeCapture' } },
    },
  },
};

/**
 * Only raw text holds words, in its text prop; other views join their children's in order, so raw
 * texts "1" and "/2" give "1/2".
 */
export const textOf = (view: View): string =>
  view.name === rawText ? String(view.props.text) : view.children.map(textOf).join('');

/**
 * Climbs the parent links that show sets, so a view within a hidden one counts as hidden too.
 */
const isHidden = ({ props, parent }: View): boolean =>
  props.display === 'none' || (parent !== undefined && isHidden(parent));

/** Plays the native side of the view tree: keeps what the app draws, and tells it sizes and touches. */
export function playViews({ globals, toApp }: Engine, os: string, report: (problem: string) => void) {
  let roots: View[] = [];
  let priority = idle;
  let handle: (instance: unknown, type: string, event: unknown) => void = () => undefined;
  // Kept by tag, because clones share it: a view that is redrawn gets no second layout event.
  const measured = new Set<number>();

  // The renderer can ask for the current priority while it handles the event, so the priority is
  // set just around the call: 2 for touches, 32 for layouts.
  const fire = ({ instance, tag }: View, type: string, event: object, eventPriority = atOnce) => {
    priority = eventPriority;
    handle(instance, type, toApp({ target: tag, ...event }));
    priority = idle;
  };

  const measure = (view: View) => {
    measured.add(view.tag);
    const isLarge = /Scroll|Pager|Screen|SafeArea/.test(view.name);
    const layout = { x: 0, y: 0, width: frame.width, height: isLarge ? 700 : 60 };
    // Waits for a later turn, so that layout events don't reach the app in the midst of
    // completeRoot.
    setTimeout(() => {
      if (view.props.onLayout) fire(view, 'topLayout', { layout }, idle);
      if (view.name === 'RNCSafeAreaProvider') fire(view, 'topInsetsChange', { insets, frame }, idle);
    });
  };

  const listed = (view: View): View[] => [view, ...view.children.flatMap(listed)];
  const findByTag = (tag: number) => roots.flatMap(listed).find((view) => view.tag === tag);
  /** A view that is gone has no size. */
  const sizesOf = ({ tag }: View) => (findByTag(tag) ? [0, 0, frame.width, 100] : [0, 0, 0, 0]);

  const show = (view: View, parent?: View) => {
    // Set anew with each completed tree, since an unchanged child may now hang under a clone of
    // its former parent.
    view.parent = parent;
    // Raw text at the root has no parent name and is reported as well.
    if (view.name === rawText && !texts.has(parent?.name ?? '')) {
      report(`Text outside Text, in ${parent?.name}: ${view.props.text}`);
    }
    if (!measured.has(view.tag)) measure(view);
    for (const child of view.children) show(child, view);
  };

  globals.nativeFabricUIManager = strict('nativeFabricUIManager', report, {
    createNode: (tag: number, name: string, _root: number, props: Props, instance: unknown): View => ({
      tag,
      name,
      props: { ...props },
      instance,
      children: [],
      REANIMATED_MAGIC_KEY: true,
    }),
    // The clone needs a children array of its own: appendChild pushes into it, and the tree now
    // shown must not change.
    cloneNodeWithNewChildren: (view: View): View => ({ ...view, children: [] }),
    cloneNodeWithNewProps: (view: View, props: Props): View => ({
      ...view,
      props: { ...view.props, ...props },
    }),
    cloneNodeWithNewChildrenAndProps: (view: View, props: Props): View => ({
      ...view,
      props: { ...view.props, ...props },
      children: [],
    }),
    createChildSet: () => [],
    appendChild: (parent: View, child: View) => parent.children.push(child),
    appendChildToSet: (set: View[], child: View) => set.push(child),
    completeRoot: (_root: number, set: View[]) => {
      // Replaces the whole tree, so views absent from the set are no longer found and measure as
      // zero.
      roots = set;
      for (const view of roots) show(view);
    },
    registerEventHandler: (handler: typeof handle) => {
      handle = handler;
    },
    // The sizes are taken now and told later: a view in the tree gives 0, 0, 360, 100, 0, 0, where
    // the last two are its place on the page.
    measure: (view: View, tell: Tell) => setTimeout(tell, 0, ...sizesOf(view), 0, 0),
    measureInWindow: (view: View, tell: Tell) => setTimeout(tell, 0, ...sizesOf(view)),
    findShadowNodeByTag_DEPRECATED: findByTag,
    dispatchCommand: ({ name }: View, command: string) => {
      // The package looks for its map where the new architecture has none, and ends the app.
      if (os === 'ios' && name === 'AMapView') report(`An iPhone's map cannot take ${command}`);
    },
    setIsJSResponder: () => undefined,
    unstable_DefaultEventPriority: idle,
    unstable_DiscreteEventPriority: atOnce,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => priority,
  });

  const interop = 'RN$LegacyInterop_UIManager_';
  Object.assign(globals, {
    __nativeComponentRegistry__hasComponent: () => true,
    [`${interop}getConstants`]: () => toApp(legacyViews),
    [`${interop}getConstantsForViewManager`]: (name: string) => toApp(legacyViews[name]),
    [`${interop}getDefaultEventTypes`]: () => toApp(withoutEvents),
  });

  return {
    fire,
    shown: () => roots.flatMap(listed).filter((view) => !isHidden(view)),
  };
}
