import { escapeHtml } from '../../sandbox/markup';
import { toColor } from './markup';
import type { View } from './view';

type Props = View['props'];

const SHAPES: Record<string, string> = {
  RNSVGGroup: 'g',
  RNSVGPath: 'path',
  RNSVGRect: 'rect',
  RNSVGCircle: 'circle',
  RNSVGEllipse: 'ellipse',
  RNSVGLine: 'line',
  RNSVGDefs: 'defs',
  RNSVGClipPath: 'clipPath',
  RNSVGMask: 'mask',
  RNSVGLinearGradient: 'linearGradient',
  RNSVGRadialGradient: 'radialGradient',
};

/** Properties of react-native-svg that are SVG attributes with the same name. */
const GEOMETRY = [
  'd',
  'x',
  'y',
  'width',
  'height',
  'cx',
  'cy',
  'r',
  'rx',
  'ry',
  'fx',
  'fy',
  'x1',
  'y1',
  'x2',
  'y2',
];
const CAPS = ['butt', 'round', 'square'];
const JOINS = ['miter', 'round', 'bevel'];

/** Numbers by which react-native-svg passes these options to native code. */
const GRADIENT = 1;
const EVEN_ODD = 0;
const USER_SPACE = 1;
const SLICE = 1;

function toPaint(paint: unknown): string | undefined {
  if (paint === null || paint === undefined) return 'none';
  if (typeof paint === 'number') return toColor(paint);
  const { type, brushRef, payload } = paint as { type: number; brushRef: string; payload: unknown };
  return type === GRADIENT ? `url(#${brushRef})` : (toColor(payload) ?? 'currentColor');
}

function drawStops(gradient: unknown): string {
  if (!Array.isArray(gradient)) return '';
  const offsets = gradient.filter((_, i) => i % 2 === 0);
  return offsets
    .map((offset, i) => `<stop offset="${offset}" stop-color="${toColor(gradient[2 * i + 1])}"/>`)
    .join('');
}

/** Whether the shape sets the property itself, rather than inheriting it from a parent. */
const hasOwn = ({ propList }: Props, name: string) => Array.isArray(propList) && propList.includes(name);

function describe(props: Props): Record<string, unknown> {
  return {
    ...Object.fromEntries(GEOMETRY.map((name) => [name, props[name]])),
    id: props.name,
    opacity: props.opacity,
    transform: props.matrix && `matrix(${props.matrix})`,
    fill: hasOwn(props, 'fill') ? toPaint(props.fill) : undefined,
    'fill-opacity': props.fillOpacity,
    'fill-rule': props.fillRule === EVEN_ODD ? 'evenodd' : undefined,
    stroke: hasOwn(props, 'stroke') ? toPaint(props.stroke) : undefined,
    'stroke-width': props.strokeWidth,
    'stroke-opacity': props.strokeOpacity,
    'stroke-linecap': CAPS[Number(props.strokeLinecap)],
    'stroke-linejoin': JOINS[Number(props.strokeLinejoin)],
    'clip-path': props.clipPath && `url(#${props.clipPath})`,
    mask: props.mask && `url(#${props.mask})`,
    gradientUnits: props.gradientUnits === USER_SPACE ? 'userSpaceOnUse' : undefined,
  };
}

function drawShape({ view, props, children }: View): string {
  const shape = SHAPES[view];
  if (!shape) return '';
  const attributes = Object.entries(describe(props)).map(([name, value]) =>
    value == null ? '' : ` ${name}="${escapeHtml(String(value))}"`,
  );
  return `<${shape}${attributes.join('')}>${drawStops(props.gradient)}${children.map(drawShape).join('')}</${shape}>`;
}

export function renderSvg({ props, children }: View): string {
  const { align = 'xMidYMid', meetOrSlice, minX = 0, minY = 0, vbWidth, vbHeight } = props;
  const ratio = align === 'none' ? align : `${align} ${meetOrSlice === SLICE ? 'slice' : 'meet'}`;
  const box = vbWidth
    ? ` viewBox="${minX} ${minY} ${vbWidth} ${vbHeight}" preserveAspectRatio="${ratio}"`
    : '';
  const color = toColor(props.color ?? props.tintColor) ?? '#000';
  return `<svg width="100%" height="100%"${box} style="color:${color}">${children.map(drawShape).join('')}</svg>`;
}

/** Lists the fill colors of all shapes, except for gradients. */
export function listSvgFills({ props, children }: View): unknown[] {
  const { payload } = (hasOwn(props, 'fill') && (props.fill as { payload?: unknown } | null)) || {};
  return [...(payload === undefined ? [] : [payload]), ...children.flatMap(listSvgFills)];
}
