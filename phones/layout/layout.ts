import type { Config, Node, Yoga } from 'yoga-layout/load';
import type { PhoneSystem } from '../support/generatedProjects';
import { yoga } from './esmPackages';
import { applyStyles } from './styles';
import { type TextLayout, TextLayoutEngine, type TextProps } from './textLayoutEngine';
import {
  type Edges,
  type Frame,
  isModal,
  isSvg,
  isText,
  isTextInput,
  type PlacedView,
  type View,
  ZERO_FRAME,
} from './view';

const { Direction, Edge, Errata, MeasureMode } = yoga;

export interface PhoneWindow {
  width: number;
  height: number;
  /** Factor for the size of texts, which users choose in their phone's settings. */
  fontScale: number;
}

const PIXELS_PER_POINT = 3;
/** Rounds up to whole pixels. Ignores the tiny remainders of floating-point divisions. */
const roundUp = (length: number): number => Math.ceil(length * PIXELS_PER_POINT - 0.01) / PIXELS_PER_POINT;

/** Safe area insets, since the app is drawn behind the system's bars. */
const INSETS: Record<PhoneSystem, Edges> = {
  ios: { top: 47, bottom: 34, left: 0, right: 0 },
  android: { top: 36, bottom: 24, left: 0, right: 0 },
};

/** Sizes of the native components that have a fixed size, by component name. */
const SIZES: Record<string, { width: number; height: number }> = {
  AndroidSwitch: { width: 47, height: 27 },
  RCTSwitch: { width: 65, height: 28 },
  RNDateTimePicker: { width: 245, height: 35 },
};

/** Padding that Android's theme gives to text inputs without a padding of their own. */
const FIELD_PADDING: Edges = { left: 4, right: 4, top: 10, bottom: 11 };

/** Returns the adjusted padding of each side. A style can set it by side, by axis or for all sides. */
function adjustPadding(
  { padding, paddingHorizontal = padding, paddingVertical = padding, ...props }: View['props'],
  adjust: (own: unknown, edge: keyof Edges) => unknown,
) {
  const { paddingLeft, paddingRight, paddingTop, paddingBottom } = props;
  return {
    paddingLeft: adjust(paddingLeft ?? paddingHorizontal, 'left'),
    paddingRight: adjust(paddingRight ?? paddingHorizontal, 'right'),
    paddingTop: adjust(paddingTop ?? paddingVertical, 'top'),
    paddingBottom: adjust(paddingBottom ?? paddingVertical, 'bottom'),
  };
}

/** Whether the view draws its children itself, so that they need no layout. */
const isLeaf = (view: View) => isText(view) || isTextInput(view) || isSvg(view);

/**
 * Lays out views with Yoga, like React Native. React Native replaces a view that changes with a new object, so a
 * known object keeps its Yoga node.
 */
export class Layout {
  readonly insets: Edges;
  private readonly config: Config;
  private readonly root: Node;
  private readonly textLayoutEngine: TextLayoutEngine;
  private readonly frames = new WeakMap<Node, Frame>();
  private nodes = new Map<View, Node>();

  private constructor(
    private readonly engine: Yoga,
    private readonly system: PhoneSystem,
    readonly window: PhoneWindow,
  ) {
    this.insets = INSETS[system];
    this.textLayoutEngine = new TextLayoutEngine(system, window.fontScale);
    this.config = engine.Config.create();
    this.config.setErrata(Errata.All);
    this.config.setUseWebDefaults(false);
    this.config.setPointScaleFactor(PIXELS_PER_POINT);
    this.root = this.create();
    applyStyles(this.root, { width: window.width, height: window.height });
  }

  static async create(system: PhoneSystem, window: PhoneWindow): Promise<Layout> {
    return new Layout(await yoga.loadYoga(), system, window);
  }

  update(roots: View[]): void {
    const next = new Map<View, Node>();
    while (this.root.getChildCount()) this.root.removeChild(this.root.getChild(0));
    for (const view of roots) this.adopt(view, this.root, next);
    this.root.calculateLayout(this.window.width, this.window.height, Direction.LTR);
    for (const [view, node] of this.nodes) if (!next.has(view)) this.free(node);
    this.nodes = next;
    for (const node of next.values()) this.readFrame(node);
  }

  getFrame(view: View): Frame {
    const node = this.nodes.get(view);
    return (node && this.frames.get(node)) ?? ZERO_FRAME;
  }

  /** Applies styles to a view that was changed in place, by `setNativeProps`. */
  restyle(view: View, changes: View['props']): void {
    const node = this.nodes.get(view);
    if (node) applyStyles(node, changes);
  }

  /** Returns the view and its descendants with their frames and lines of text. */
  getPlacedView(view: View): PlacedView {
    const node = this.nodes.get(view);
    const frame = this.getFrame(view);
    if (!node || !(isText(view) || isTextInput(view))) {
      return { ...view, frame, children: view.children.map((child) => this.getPlacedView(child)) };
    }
    const getPadding = (edge: Parameters<Node['getComputedPadding']>[0]) =>
      node.getComputedPadding(edge) + node.getComputedBorder(edge);
    const padding = {
      left: getPadding(Edge.Left),
      top: getPadding(Edge.Top),
      right: getPadding(Edge.Right),
      bottom: getPadding(Edge.Bottom),
    };
    const width = frame.width - padding.left - padding.right;
    const height = frame.height - padding.top - padding.bottom;
    // The frame was rounded to whole pixels, so the text may need up to one pixel more.
    const text = this.layOutText(view, width + 1 / PIXELS_PER_POINT, height + 0.01);
    return { ...view, frame, children: [], text: { ...text, padding } };
  }

  private create = (): Node => this.engine.Node.create(this.config);

  private make(view: View): Node {
    const node = this.create();
    applyStyles(node, {
      ...SIZES[view.view],
      ...view.props,
      ...(isModal(view) && { width: this.window.width, height: this.window.height }),
      ...this.getOwnPadding(view),
    });
    if (isText(view) || isTextInput(view)) this.measureText(view, node);
    return node;
  }

  /**
   * Returns the padding of views whose native side adds to their style: Android's text inputs have a default padding,
   * and safe area views include the insets. Returns undefined for all other views.
   */
  private getOwnPadding(view: View) {
    const { props } = view;
    if (isTextInput(view) && this.system === 'android')
      return adjustPadding(props, (own, edge) => own ?? FIELD_PADDING[edge]);
    if (view.view !== 'RNCSafeAreaView') return undefined;
    const edges = props.edges as Record<keyof Edges, 'off' | 'additive'>;
    return adjustPadding(props, (own, edge) =>
      edges[edge] === 'off' ? own : Number(own ?? 0) + this.insets[edge],
    );
  }

  private measureText(view: View, node: Node): void {
    node.setMeasureFunc((width, widthMode, height, heightMode) => {
      const widest = widthMode === MeasureMode.Undefined ? Infinity : width;
      const highest = heightMode === MeasureMode.Undefined ? Infinity : height;
      const text = this.layOutText(view, widest, highest);
      return {
        width: widthMode === MeasureMode.Exactly ? width : Math.min(widest, roundUp(text.width)),
        height: heightMode === MeasureMode.Exactly ? height : Math.min(highest, roundUp(text.height)),
      };
    });
  }

  private layOutText(view: View, width: number, height: number): TextLayout {
    const props = view.props as TextProps;
    if (!isTextInput(view))
      return this.textLayoutEngine.layOutText(this.textLayoutEngine.listRuns(view), props, width, height);
    const { text, value, defaultValue, placeholder, placeholderTextColor, multiline } = view.props;
    const typed = text || value || defaultValue;
    const shown = typed
      ? { ...props, text: String(typed) }
      : { ...props, text: String(placeholder || ' '), color: placeholderTextColor };
    const runs = this.textLayoutEngine.listRuns({ props: shown, children: [] });
    return this.textLayoutEngine.layOutText(
      runs,
      { ...props, numberOfLines: 0 },
      multiline ? width : Infinity,
      height,
    );
  }

  /** Adds the view's node to its parent. Unchanged views keep their nodes, and with them the measured sizes. */
  private adopt(view: View, parent: Node, next: Map<View, Node>): void {
    const known = this.nodes.get(view);
    const node = known ?? this.make(view);
    next.set(view, node);
    node.getParent()?.removeChild(node);
    parent.insertChild(node, parent.getChildCount());
    if (isLeaf(view)) return;
    for (const child of view.children) {
      if (known) this.keep(child, next);
      else this.adopt(child, node, next);
    }
  }

  private keep(view: View, next: Map<View, Node>): void {
    const node = this.nodes.get(view);
    if (node) next.set(view, node);
    if (!isLeaf(view)) for (const child of view.children) this.keep(child, next);
  }

  private free(node: Node): void {
    while (node.getChildCount()) node.removeChild(node.getChild(0));
    node.getParent()?.removeChild(node);
    node.free();
  }

  /**
   * Reads the frame only after a new layout: Yoga may round an old one again, which can make it a pixel too small.
   */
  private readFrame(node: Node): void {
    if (!node.hasNewLayout()) return;
    this.frames.set(node, {
      x: node.getComputedLeft(),
      y: node.getComputedTop(),
      width: node.getComputedWidth(),
      height: node.getComputedHeight(),
    });
    node.markLayoutSeen();
  }
}
