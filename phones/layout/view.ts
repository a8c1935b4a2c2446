import type { TextLayout } from './textLayoutEngine';

/** A native view as React Native asks for it. */
export interface View {
  /** The native component's name. */
  view: string;
  props: Record<string, unknown>;
  children: View[];
}

/** Within the view around it. */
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

/** A view in its place. */
export interface PlacedView extends View {
  frame: Frame;
  children: PlacedView[];
  text?: PlacedText;
}

export interface Screen {
  width: number;
  height: number;
  /** From back to front. */
  roots: PlacedView[];
}

export const isText = ({ view }: View): boolean => view === 'RCTText';
export const isTextInput = ({ view }: View): boolean => /TextInput/.test(view);
export const isSvg = ({ view }: View): boolean => view.startsWith('RNSVGSvg');
/** What the systems or libraries draw themselves. */
export const isDrawnNatively = ({ view }: View): boolean =>
  /Image|WebView|Video|Lottie|ProgressBar|Camera|Switch|Pdf|Picker/.test(view);
/** One that isn't switched off. */
export const isButton = ({ props }: View): boolean =>
  Boolean(props.onClick) &&
  (props.accessibilityRole ?? props.role) === 'button' &&
  !(props.accessibilityState as { disabled?: boolean } | undefined)?.disabled;
/** A dialog in a window of its own, wherever it stands in the tree. */
export const isModal = ({ view }: View): boolean => view === 'RCTModalHostView';
export const isScrollView = ({ view }: View): boolean => /ScrollView$/.test(view);

export const isHidden = ({ view, props }: View): boolean =>
  props.display === 'none' ||
  props.opacity === 0 ||
  props.activityState === 0 ||
  view === 'RNSScreenStackHeaderConfig';

/** Of any kind of view. */
type Parent<Child> = Omit<View, 'children'> & { children: Child[] };

/** What a view scrolls. On iOS the spinner for a refresh comes first. */
export const getScrollContent = <Child>({ view, children }: Parent<Child>): Child | undefined =>
  view === 'RCTScrollView' ? children.at(-1) : undefined;

/** How far down it has been scrolled. */
export const getScrollOffset = ({ props }: View): number =>
  (props.contentOffset as { y: number } | undefined)?.y ?? 0;

const isTransparent = ({ props }: View) => /transparent/i.test(String(props.stackPresentation));

/** Of a stack's screens only the last is seen, and what it lets through. */
function findFront<Screen extends View>(screens: Screen[]): Screen[] {
  const last = screens.at(-1);
  if (!last || !isTransparent(last)) return screens.slice(-1);
  return [...findFront(screens.slice(0, -1)), last];
}

/** The children that aren't covered by others. */
export function listVisibleChildren<Child extends View>({ view, props, children }: Parent<Child>): Child[] {
  if (view === 'RNSScreenStack') return findFront(children);
  if (view === 'RNCViewPager') {
    const page = Number(props.initialPage ?? 0);
    return children.slice(page, page + 1);
  }
  return children;
}

/** The dialogs that stand above everything else, whatever is around them in the tree. */
export const listModals = (views: PlacedView[]): PlacedView[] =>
  views
    .filter((view) => !isHidden(view))
    .flatMap((view) => [
      ...(isModal(view) ? [{ ...view, frame: { ...view.frame, x: 0, y: 0 } }] : []),
      ...listModals(listVisibleChildren(view)),
    ]);
