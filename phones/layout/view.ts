import type { TextLayout } from './textLayoutEngine';

/** A native view with the properties that React Native passes to it. */
export interface View {
  /** The native component's name. */
  view: string;
  props: Record<string, unknown>;
  children: View[];
}

/** Position and size in points, relative to the parent view. */
export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}

export const ZERO_FRAME: Frame = { x: 0, y: 0, width: 0, height: 0 };

export interface Edges {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

export interface PlacedText extends TextLayout {
  /** Between the view's edges and its text. */
  padding: Edges;
}

export const joinLines = ({ lines }: PlacedText): string =>
  lines.map(({ runs }) => runs.map((run) => run.text).join('')).join(' / ');

/** A view after layout. */
export interface PlacedView extends View {
  frame: Frame;
  children: PlacedView[];
  text?: PlacedText;
}

export interface Screen {
  width: number;
  height: number;
  /** Root views from back to front. */
  roots: PlacedView[];
}

export const isText = ({ view }: View): boolean => view === 'RCTText';
export const isTextInput = ({ view }: View): boolean => /TextInput/.test(view);
export const isSvg = ({ view }: View): boolean => view.startsWith('RNSVGSvg');
/** Whether the system or a library draws the content of the view. */
export const isDrawnNatively = ({ view }: View): boolean =>
  /Image|WebView|Video|Lottie|ProgressBar|Camera|Switch|Pdf|Picker/.test(view);
/** Whether the view is a button that isn't disabled. */
export const isButton = ({ props }: View): boolean =>
  Boolean(props.onClick) &&
  (props.accessibilityRole ?? props.role) === 'button' &&
  !(props.accessibilityState as { disabled?: boolean } | undefined)?.disabled;
/** Whether the view is a `Modal`, which has its own window, wherever it is in the tree. */
export const isModal = ({ view }: View): boolean => view === 'RCTModalHostView';
export const isScrollView = ({ view }: View): boolean => /ScrollView$/.test(view);

export const isHidden = ({ view, props }: View): boolean =>
  props.display === 'none' ||
  props.opacity === 0 ||
  props.activityState === 0 ||
  view === 'RNSScreenStackHeaderConfig';

/** A view whose children can be of any view type. */
type Parent<Child> = Omit<View, 'children'> & { children: Child[] };

/** Returns the content of a scroll view. It is the last child: on iOS, the refresh control comes first. */
export const getScrollContent = <Child>({ view, children }: Parent<Child>): Child | undefined =>
  view === 'RCTScrollView' ? children.at(-1) : undefined;

/** Returns how many points the view has been scrolled down. */
export const getScrollOffset = ({ props }: View): number =>
  (props.contentOffset as { y: number } | undefined)?.y ?? 0;

const isTransparent = ({ props }: View) => /transparent/i.test(String(props.stackPresentation));

/**
 * Returns the visible screens of a stack: the last one, and those behind it as long as the upper one is transparent.
 */
function findFront<Screen extends View>(screens: Screen[]): Screen[] {
  const last = screens.at(-1);
  if (!last || !isTransparent(last)) return screens.slice(-1);
  return [...findFront(screens.slice(0, -1)), last];
}

/** Lists the children, without covered screens of a stack and hidden pages of a pager. */
export function listVisibleChildren<Child extends View>({ view, props, children }: Parent<Child>): Child[] {
  if (view === 'RNSScreenStack') return findFront(children);
  if (view === 'RNCViewPager') {
    const page = Number(props.initialPage ?? 0);
    return children.slice(page, page + 1);
  }
  return children;
}

/** Lists the modals at any depth of the tree, with frames relative to the window. */
export const listModals = (views: PlacedView[]): PlacedView[] =>
  views
    .filter((view) => !isHidden(view))
    .flatMap((view) => [
      ...(isModal(view) ? [{ ...view, frame: { ...view.frame, x: 0, y: 0 } }] : []),
      ...listModals(listVisibleChildren(view)),
    ]);
