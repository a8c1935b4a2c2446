import type { SetText } from './typesetter';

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

export interface Edges {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** A view in its place. */
export interface PlacedView extends View {
  frame: Frame;
  children: PlacedView[];
  text?: SetText;
  /** Between its edges and its text. */
  padding?: Edges;
}

export interface Screen {
  width: number;
  height: number;
  /** From back to front. */
  roots: PlacedView[];
}

export const isText = ({ view }: View): boolean => view === 'RCTText';
export const isField = ({ view }: View): boolean => /TextInput/.test(view);
/** A dialog in a window of its own, wherever it stands in the tree. */
export const isWindow = ({ view }: View): boolean => view === 'RCTModalHostView';
export const isScroller = ({ view }: View): boolean => /ScrollView$/.test(view);

export const isHidden = ({ view, props }: View): boolean =>
  props.display === 'none' ||
  props.opacity === 0 ||
  props.activityState === 0 ||
  view === 'RNSScreenStackHeaderConfig';

const isTransparent = ({ props }: View) => /transparent/i.test(String(props.stackPresentation));

/** Of a stack's screens only the last is seen, and what it lets through. */
function findFront<Node extends View>(screens: Node[]): Node[] {
  const last = screens.at(-1);
  if (!last || !isTransparent(last)) return screens.slice(-1);
  return [...findFront(screens.slice(0, -1)), last];
}

/** The children that aren't covered by others. */
export function listUncovered<Node extends View>({ view, props, children }: Node): Node[] {
  const inside = children as Node[];
  if (view === 'RNSScreenStack') return findFront(inside);
  if (view === 'RNCViewPager') {
    const page = Number(props.initialPage ?? 0);
    return inside.slice(page, page + 1);
  }
  return inside;
}

/** The dialogs that stand above everything else, whatever is around them in the tree. */
export const listWindows = (views: PlacedView[]): PlacedView[] =>
  views
    .filter((view) => !isHidden(view))
    .flatMap((view) => [
      ...(isWindow(view) ? [{ ...view, frame: { ...view.frame, x: 0, y: 0 } }] : []),
      ...listWindows(listUncovered(view)),
    ]);
