import { listLowContrast } from './contrast';
import {
  type Edges,
  isHidden,
  isModal,
  isScrollView,
  isTextInput,
  joinLines,
  listModals,
  listVisibleChildren,
  type PlacedText,
  type PlacedView,
} from './view';
import {
  getTextEdges,
  getWindowFrame,
  toEdges,
  UNBOUNDED,
  UNBOUNDED_EDGES,
  type WindowPosition,
} from './windowFrames';

/** Ignored excess in points, since the edges of letters are soft. */
const TOLERANCE = 2;

interface Surroundings extends WindowPosition {
  /** The area that is visible at the current scroll position. */
  visibleEdges: Edges;
  /** The area that can be scrolled into view. */
  reachableEdges: Edges;
  /** Edges of the nearest ancestor that has a background color or a border, or scrolls. */
  card: Edges;
  /** The nearest screen, modal or absolutely positioned ancestor. Texts may cover those of another layer. */
  layer: PlacedView | undefined;
}

interface PlacedTextBlock extends Surroundings {
  view: PlacedView;
  text: PlacedText;
  words: string;
  /** Edges of the text without its padding. */
  textEdges: Edges;
}

const intersect = (one: Edges, other: Edges): Edges => ({
  left: Math.max(one.left, other.left),
  top: Math.max(one.top, other.top),
  right: Math.min(one.right, other.right),
  bottom: Math.min(one.bottom, other.bottom),
});

const isEmpty = ({ left, top, right, bottom }: Edges) =>
  right - left <= TOLERANCE || bottom - top <= TOLERANCE;

/**
 * Says on which sides, and by how many points, the inner edges exceed the outer ones. Returns an empty text if none
 * does.
 */
function describeExcess(inner: Edges, outer: Edges): string {
  const excess = {
    left: outer.left - inner.left,
    top: outer.top - inner.top,
    right: inner.right - outer.right,
    bottom: inner.bottom - outer.bottom,
  };
  return Object.entries(excess)
    .filter(([, length]) => length > TOLERANCE)
    .map(([side, length]) => `${side} by ${Math.round(length)}`)
    .join(', ');
}

/** Removes the limits in the directions in which the content is larger than its scroll view. */
function freeScrolledEdges({ frame, children }: PlacedView, box: Edges): Edges {
  const isLonger = children.some((child) => child.frame.height > frame.height + TOLERANCE);
  const isWider = children.some((child) => child.frame.width > frame.width + TOLERANCE);
  return {
    left: isWider ? -UNBOUNDED : box.left,
    right: isWider ? UNBOUNDED : box.right,
    top: isLonger ? -UNBOUNDED : box.top,
    bottom: isLonger ? UNBOUNDED : box.bottom,
  };
}

function listTextBlocks(view: PlacedView, around: Surroundings): PlacedTextBlock[] {
  if (isHidden(view)) return [];
  const { props, text } = view;
  const windowFrame = getWindowFrame(view, around);
  if (text) {
    const words = joinLines(text);
    return words.trim()
      ? [{ ...around, view, text, words, textEdges: getTextEdges(view, text, windowFrame) }]
      : [];
  }
  const box = toEdges(windowFrame);
  const free = (edges: Edges) => (isScrollView(view) ? freeScrolledEdges(view, edges) : edges);
  const isClipped = props.overflow === 'hidden' || isScrollView(view);
  const isCard = Number(props.backgroundColor) >>> 24 > 0 || Number(props.borderWidth) > 0;
  const inside: Surroundings = {
    ...windowFrame,
    visibleEdges: isClipped ? intersect(around.visibleEdges, box) : around.visibleEdges,
    reachableEdges: isClipped ? free(intersect(around.reachableEdges, box)) : around.reachableEdges,
    card: isCard || isScrollView(view) ? free(box) : around.card,
    layer: view.view === 'RNSScreen' || isModal(view) || props.position === 'absolute' ? view : around.layer,
  };
  return listVisibleChildren(view)
    .filter((child) => !isModal(child))
    .flatMap((child) => listTextBlocks(child, inside));
}

function findFault({ view, text, textEdges, reachableEdges, card }: PlacedTextBlock): string | undefined {
  const { frame } = view;
  if (frame.width < 1 || frame.height < 1) return 'has no size';
  if (text.isIllegible) return 'is shrunk to a speck';
  // A text input scrolls a text that is too long.
  if (isTextInput(view)) return undefined;
  const excessHeight = text.padding.top + text.height - frame.height;
  if (excessHeight > TOLERANCE) return `is ${Math.round(excessHeight)} higher than its box`;
  const cut = describeExcess(textEdges, reachableEdges);
  if (cut) return `is cut: ${cut}`;
  const excess = describeExcess(textEdges, card);
  return excess ? `leaves its card: ${excess}` : undefined;
}

/** Lists the texts that users couldn't read on a screen, each with the reason. */
export function listLayoutFaults({ width, roots }: { width: number; roots: PlacedView[] }): string[] {
  const sides = { ...UNBOUNDED_EDGES, left: 0, right: width };
  const around = {
    x: 0,
    y: 0,
    scale: 1,
    visibleEdges: UNBOUNDED_EDGES,
    reachableEdges: UNBOUNDED_EDGES,
    card: sides,
    layer: undefined,
  };
  const textBlocks = [...roots, ...listModals(roots)].flatMap((view) => listTextBlocks(view, around));
  const misplaced = textBlocks.flatMap((block, i) => {
    const { words, textEdges, visibleEdges } = block;
    const covered = textBlocks
      .slice(0, i)
      .filter(({ layer }) => layer === block.layer)
      .filter(
        (other) =>
          !isEmpty(
            intersect(intersect(textEdges, visibleEdges), intersect(other.textEdges, other.visibleEdges)),
          ),
      )
      .map((other) => `stands on "${other.words}"`);
    return [findFault(block) ?? [], covered].flat().map((fault) => `"${words}" ${fault}`);
  });
  const faint = listLowContrast(roots).map((part) => `${part} has too little contrast with its background`);
  return [...misplaced, ...faint];
}
