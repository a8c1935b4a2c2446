import { escapeHtml } from '../../sandbox/markup';
import type { PhoneSystem } from '../support/generatedProjects';
import { toColor, toLength, toStyle } from './markup';
import { renderSvg } from './svg';
import { FONTS, type Run } from './textLayoutEngine';
import {
  getScrollOffset,
  isDrawnNatively,
  isHidden,
  isModal,
  isScrollView,
  isSvg,
  isTextInput,
  listModals,
  listVisibleChildren,
  type PlacedText,
  type PlacedView,
  type Screen,
} from './view';

const HATCHING = 'repeating-linear-gradient(45deg,#9ab8 0 6px,#abc8 6px 12px)';

function toTransform(steps: unknown): string | undefined {
  if (!Array.isArray(steps)) return undefined;
  return steps
    .flatMap((step) => Object.entries(step))
    .map(([name, value]) => {
      if (name !== 'matrix') return `${name}(${name.startsWith('translate') ? toLength(value) : value})`;
      return Array.isArray(value) && value.length === 16 ? `matrix3d(${value})` : '';
    })
    .join(' ');
}

function getRadius({ props }: PlacedView): string {
  return ['TopLeft', 'TopRight', 'BottomRight', 'BottomLeft']
    .map((corner) => toLength(props[`border${corner}Radius`] ?? props.borderRadius ?? 0))
    .join(' ');
}

/** Draws the border as an element of its own, since phones draw borders above the content. */
function drawBorder(view: PlacedView): string {
  const { props } = view;
  const sides = ['Top', 'Right', 'Bottom', 'Left'].map((side) => {
    const width = props[`border${side}Width`] ?? props.borderWidth;
    const color = toColor(props[`border${side}Color`] ?? props.borderColor) ?? '#000';
    return width ? `border-${side.toLowerCase()}:${width}px ${props.borderStyle ?? 'solid'} ${color};` : '';
  });
  const border = sides.join('');
  return border && `<i style="inset:0;box-sizing:border-box;border-radius:${getRadius(view)};${border}"></i>`;
}

const hasProps = (props: PlacedView['props'], names: string[]) => names.some((name) => props[name]);

/** Whether the view forms a stacking context, by the rules in React Native's `ViewShadowNode.cpp`. */
const isLayer = ({ view, props }: PlacedView): boolean =>
  view !== 'RCTView' ||
  props.collapsable === false ||
  props.pointerEvents === 'box-only' ||
  props.pointerEvents === 'none' ||
  (props.importantForAccessibility ?? 'auto') !== 'auto' ||
  props.overflow === 'hidden' ||
  hasProps(props, ['elevation', 'nativeID', 'accessible', 'shadowColor', 'removeClippedSubviews']);

/** Renders laid-out views as HTML. */
export class HtmlRenderer {
  constructor(private readonly system: PhoneSystem) {}

  drawScreen({ roots }: Screen): string {
    const windows = listModals(roots).map((view) => this.drawBox(view));
    return `${this.drawAll(roots)}<div style="inset:0;isolation:isolate;z-index:1000000">${windows.join('')}</div>`;
  }

  drawAll = (views: PlacedView[]): string =>
    views
      .filter((view) => !isHidden(view) && !isModal(view))
      .map((view) => this.drawBox(view))
      .join('');

  private drawBox(view: PlacedView): string {
    const { props, frame } = view;
    const isClipped =
      /hidden|scroll/.test(String(props.overflow)) ||
      isScrollView(view) ||
      isTextInput(view) ||
      view.view === 'RNSScreen';
    const styles = {
      left: toLength(frame.x),
      top: toLength(frame.y),
      width: toLength(frame.width),
      height: toLength(frame.height),
      background: isDrawnNatively(view) ? HATCHING : toColor(props.backgroundColor),
      'border-radius': getRadius(view),
      opacity: props.opacity,
      overflow: isClipped ? 'hidden' : undefined,
      transform: toTransform(props.transform),
      'z-index': this.getDepth(props),
      isolation: isLayer(view) ? 'isolate' : undefined,
      'box-shadow': this.getShadow(props),
    };
    return `<div style="${toStyle(styles)}">${this.drawContent(view)}${drawBorder(view)}</div>`;
  }

  private drawContent(view: PlacedView): string {
    if (isSvg(view)) return renderSvg(view);
    if (view.text) return this.drawText(view, view.text);
    const name = view.view.replace(/ViewManagerAdapter_|RCT/g, '');
    const label = isDrawnNatively(view) && !name.includes('Image') ? `<b>${name}</b>` : '';
    const content = this.drawAll(listVisibleChildren(view));
    const offset = getScrollOffset(view);
    return (
      label + (offset ? `<div style="inset:0;transform:translateY(${-offset}px)">${content}</div>` : content)
    );
  }

  private drawText(view: PlacedView, text: PlacedText): string {
    const { props, frame } = view;
    const { padding } = text;
    const rest = frame.height - padding.top - padding.bottom - text.height;
    const isCentered = props.textAlignVertical === 'center' || (isTextInput(view) && !props.multiline);
    const align = ['center', 'right'].includes(String(props.textAlign)) ? props.textAlign : 'left';
    let top = padding.top + text.top + (isCentered ? Math.max(0, rest / 2) : 0);
    return text.lines
      .map(({ runs, height }) => {
        const place = { top, left: padding.left, right: padding.right, height, 'line-height': height };
        top += height;
        const style = Object.entries(place).map(([name, value]) => `${name}:${value}px;`);
        const spans = runs.map((run) => this.drawRun(run));
        return `<p style="${style.join('')}justify-content:${align}">${spans.join('')}</p>`;
      })
      .join('');
  }

  private drawRun({ text, style }: Run): string {
    const styles = {
      'font-size': toLength(style.size * FONTS[this.system].stretch),
      'font-weight': style.weight,
      'font-style': style.isItalic ? 'italic' : undefined,
      'letter-spacing': style.letterSpacing ? toLength(style.letterSpacing) : undefined,
      color: toColor(style.color),
      background: toColor(style.backgroundColor),
      'text-decoration': style.decoration,
    };
    return `<span style="${toStyle(styles)}">${escapeHtml(text)}</span>`;
  }

  /**
   * Returns the `z-index`. Android draws views with a higher `elevation` above their siblings, whatever their
   * `zIndex`.
   */
  private getDepth({ elevation, zIndex }: PlacedView['props']): unknown {
    return elevation && this.system === 'android' ? 1000 * Number(elevation) + Number(zIndex ?? 0) : zIndex;
  }

  private getShadow(props: PlacedView['props']): string | undefined {
    const { elevation, shadowColor, shadowOpacity, shadowRadius = 3 } = props;
    if (this.system === 'android') return elevation ? `0 1px ${2 * Number(elevation)}px #0004` : undefined;
    if (!shadowOpacity) return undefined;
    const { width, height } = (props.shadowOffset as { width: number; height: number } | undefined) ?? {
      width: 0,
      height: -3,
    };
    const color = `color-mix(in srgb, ${toColor(shadowColor) ?? '#000'} ${100 * Number(shadowOpacity)}%, transparent)`;
    return `${width}px ${height}px ${2 * Number(shadowRadius)}px ${color}`;
  }
}
