// Keeps the tree of views that React Native hands to the phone's renderer, without drawing it.
import { setImmediate } from 'node:timers';
import { callApp } from './app';

export interface Node {
  tag: number;
  /** The native view's name. */
  view: string;
  props: Record<string, unknown>;
  children: Node[];
  /** Stands for the node in events. */
  handle: unknown;
  /** By this, worklets tell native objects, which claim to have a property of any name. */
  REANIMATED_MAGIC_KEY: true;
}

type Props = Node['props'];
type EventHandler = (handle: unknown, type: string, event: object) => void;

export const WINDOW = { width: 390, height: 844 };
const ROW_HEIGHT = 60;

const roots = new Map<number, Node[]>();
const parents = new WeakMap<Node, Node>();
const laidOut = new Set<number>();
let handleEvent: EventHandler;

/** From back to front. */
export const getRoots = (): Node[] => [...roots.values()].flat();

/** What the system tells the app about a view, such as "topClick". */
export const tell = (node: Node, type: string, event: object = {}): void =>
  callApp(() => handleEvent(node.handle, type, { target: node.tag, ...event }));

const isScroller = (node: Node | undefined) => /ScrollView$/.test(node?.view ?? '');

/** Whether it stands in what a view scrolls. */
function isScrolled(node: Node): boolean {
  const parent = parents.get(node);
  return Boolean(parent) && (isScroller(parents.get(parent as Node)) || isScrolled(parent as Node));
}

/** Enough for lists to draw their first rows: everything is as large as the window, or a row of what is scrolled. */
const getFrame = (node: Node) => ({
  x: 0,
  y: 0,
  width: WINDOW.width,
  height: isScrolled(node) ? ROW_HEIGHT : WINDOW.height,
});

/** What certain views report by themselves once they are there. */
const FIRST_REPORTS: Record<string, (node: Node) => [type: string, event: object]> = {
  // A page that never begins to arrive is given up.
  RNCWebView: () => ['topLoadingProgress', { progress: 0.5 }],
  RNCSafeAreaProvider: () => [
    'topInsetsChange',
    { insets: { top: 47, bottom: 34, left: 0, right: 0 }, frame: { x: 0, y: 0, ...WINDOW } },
  ],
};

function layOut(node: Node): void {
  if (!laidOut.has(node.tag)) {
    laidOut.add(node.tag);
    const report = FIRST_REPORTS[node.view]?.(node);
    if (report) setImmediate(() => tell(node, ...report));
    if (node.props.onLayout) setImmediate(() => tell(node, 'topLayout', { layout: getFrame(node) }));
  }
  for (const child of node.children) {
    parents.set(child, node);
    layOut(child);
  }
}

function change(props: Props, changes: Props): Props {
  return Object.fromEntries(Object.entries({ ...props, ...changes }).filter(([, value]) => value !== null));
}

const measure = (node: Node, report: (...frame: number[]) => void) => {
  const { x, y, width, height } = getFrame(node);
  report(x, y, width, height, x, y);
};

const measureLayout = (
  node: Node,
  _relative: Node,
  _fail: () => void,
  report: (...frame: number[]) => void,
) => measure(node, report);

const getBoundingClientRect = (node: Node) => Object.values(getFrame(node));

Object.assign(globalThis, {
  // Libraries that still know the older architecture find nothing of it.
  RN$LegacyInterop_UIManager_getConstants: () => ({}),
  RN$LegacyInterop_UIManager_getConstantsForViewManager: () => undefined,
  RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
  nativeFabricUIManager: {
    createNode: (tag: number, view: string, _root: number, props: Props, handle: unknown): Node => ({
      tag,
      view,
      props: change({}, props),
      children: [],
      handle,
      REANIMATED_MAGIC_KEY: true,
    }),
    // The children are appended afterwards.
    cloneNodeWithNewChildren: (node: Node) => ({ ...node, children: [] }),
    cloneNodeWithNewProps: (node: Node, props: Props) => ({ ...node, props: change(node.props, props) }),
    cloneNodeWithNewChildrenAndProps: (node: Node, props: Props) => ({
      ...node,
      children: [],
      props: change(node.props, props),
    }),
    createChildSet: () => [],
    appendChild(parent: Node, child: Node) {
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (children: Node[], child: Node) => void children.push(child),
    completeRoot(root: number, children: Node[]) {
      roots.set(root, children);
      children.forEach(layOut);
    },
    registerEventHandler(handler: EventHandler) {
      handleEvent = handler;
    },
    configureNextLayoutAnimation: () => undefined,
    dispatchCommand: () => undefined,
    findShadowNodeByTag_DEPRECATED: () => null,
    sendAccessibilityEvent: () => undefined,
    setIsJSResponder: () => undefined,
    setNativeProps: () => undefined,
    unstable_DefaultEventPriority: 16,
    unstable_DiscreteEventPriority: 1,
    unstable_ContinuousEventPriority: 4,
    unstable_IdleEventPriority: 5,
    unstable_getCurrentEventPriority: () => 16,
  },
});

/** How the app reads the same tree when it asks by a reference to a view. */
export const tree = { measure, measureInWindow: measure, measureLayout, getBoundingClientRect };
