// Maps the layout styles of React Native to the setters of Yoga's nodes.
import type { Node } from 'yoga-layout/load';
import { yoga } from './esmPackages';

const { Align, Display, Edge, FlexDirection, Gutter, Justify, Overflow, PositionType, Wrap } = yoga;

type Length = number | `${number}%`;
type Apply = (node: Node, value: never) => void;

const isLength = (value: unknown): value is Length =>
  typeof value === 'number' || /^-?[\d.]+%$/.test(String(value));

const length = (apply: (node: Node, value: Length) => void) => (node: Node, value: unknown) => {
  if (isLength(value)) apply(node, value);
};

const lengthOrAuto =
  (apply: (node: Node, value: Length | 'auto') => void) => (node: Node, value: unknown) => {
    if (value === 'auto' || isLength(value)) apply(node, value);
  };

const choice =
  <Value>(values: Record<string, Value>, apply: (node: Node, value: Value) => void) =>
  (node: Node, name: string) => {
    const value = values[name];
    if (value !== undefined) apply(node, value);
  };

const ALIGNMENTS = {
  auto: Align.Auto,
  'flex-start': Align.FlexStart,
  'flex-end': Align.FlexEnd,
  center: Align.Center,
  stretch: Align.Stretch,
  baseline: Align.Baseline,
  'space-between': Align.SpaceBetween,
  'space-around': Align.SpaceAround,
  'space-evenly': Align.SpaceEvenly,
};

const DIRECTIONS = {
  row: FlexDirection.Row,
  column: FlexDirection.Column,
  'row-reverse': FlexDirection.RowReverse,
  'column-reverse': FlexDirection.ColumnReverse,
};

const JUSTIFICATIONS = {
  'flex-start': Justify.FlexStart,
  'flex-end': Justify.FlexEnd,
  center: Justify.Center,
  'space-between': Justify.SpaceBetween,
  'space-around': Justify.SpaceAround,
  'space-evenly': Justify.SpaceEvenly,
};

const WRAPS = { wrap: Wrap.Wrap, nowrap: Wrap.NoWrap, 'wrap-reverse': Wrap.WrapReverse };
const OVERFLOWS = { visible: Overflow.Visible, hidden: Overflow.Hidden, scroll: Overflow.Scroll };
const POSITIONS = {
  absolute: PositionType.Absolute,
  relative: PositionType.Relative,
  static: PositionType.Static,
};
const DISPLAYS = { none: Display.None, flex: Display.Flex, contents: Display.Contents };

const toRatio = (value: number | string): number =>
  String(value)
    .split('/')
    .map(Number)
    .reduce((width, height) => width / height);

const SIDES = {
  Top: Edge.Top,
  Bottom: Edge.Bottom,
  Left: Edge.Left,
  Right: Edge.Right,
  Start: Edge.Start,
  End: Edge.End,
};
const EDGES = { '': Edge.All, Horizontal: Edge.Horizontal, Vertical: Edge.Vertical, ...SIDES };

const edgeStyles = Object.entries(EDGES).flatMap(([name, edge]): [string, Apply][] => [
  [`margin${name}`, lengthOrAuto((node, value) => node.setMargin(edge, value))],
  [`padding${name}`, length((node, value) => node.setPadding(edge, value))],
  [`border${name}Width`, (node, value) => node.setBorder(edge, value)],
]);

const positions = Object.entries({ inset: Edge.All, ...SIDES }).map(([name, edge]): [string, Apply] => [
  name.toLowerCase(),
  length((node, value) => node.setPosition(edge, value)),
]);

const STYLES: Record<string, Apply> = {
  alignContent: choice(ALIGNMENTS, (node, value) => node.setAlignContent(value)),
  alignItems: choice(ALIGNMENTS, (node, value) => node.setAlignItems(value)),
  alignSelf: choice(ALIGNMENTS, (node, value) => node.setAlignSelf(value)),
  aspectRatio: (node, value) => node.setAspectRatio(toRatio(value)),
  display: choice(DISPLAYS, (node, value) => node.setDisplay(value)),
  flex: (node, value) => node.setFlex(value),
  flexBasis: lengthOrAuto((node, value) => node.setFlexBasis(value)),
  flexDirection: choice(DIRECTIONS, (node, value) => node.setFlexDirection(value)),
  flexGrow: (node, value) => node.setFlexGrow(value),
  flexShrink: (node, value) => node.setFlexShrink(value),
  flexWrap: choice(WRAPS, (node, value) => node.setFlexWrap(value)),
  justifyContent: choice(JUSTIFICATIONS, (node, value) => node.setJustifyContent(value)),
  overflow: choice(OVERFLOWS, (node, value) => node.setOverflow(value)),
  position: choice(POSITIONS, (node, value) => node.setPositionType(value)),
  gap: length((node, value) => node.setGap(Gutter.All, value)),
  rowGap: length((node, value) => node.setGap(Gutter.Row, value)),
  columnGap: length((node, value) => node.setGap(Gutter.Column, value)),
  width: lengthOrAuto((node, value) => node.setWidth(value)),
  height: lengthOrAuto((node, value) => node.setHeight(value)),
  minWidth: length((node, value) => node.setMinWidth(value)),
  minHeight: length((node, value) => node.setMinHeight(value)),
  maxWidth: length((node, value) => node.setMaxWidth(value)),
  maxHeight: length((node, value) => node.setMaxHeight(value)),
  ...Object.fromEntries([...edgeStyles, ...positions]),
};

/** Applies the properties that are layout styles, and ignores all others. */
export function applyStyles(node: Node, props: Record<string, unknown>): void {
  for (const [name, value] of Object.entries(props)) if (value != null) STYLES[name]?.(node, value as never);
}
