import { useContext } from 'react';
import { Circle, Defs, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { getTextColor, isColorLight, ThemeContext } from '@/theme';
import { drawings } from './drawings.generated';

/** Width and height of the SVG view box in which illustrations are drawn. */
export const VIEW_BOX_SIZE = 256;

const CENTER = VIEW_BOX_SIZE / 2;

type DrawingName = keyof typeof drawings;

/** Returns colors for lines and areas that are visible on the background of the surrounding block. */
function useDrawingColors() {
  const { baseIsCloseToWhite, action, primary, fontBase } = useContext(ThemeContext).theme.colors;
  return baseIsCloseToWhite ? { lines: action, areas: primary } : { lines: fontBase, areas: fontBase };
}

const placeAt = (offset: number, scale: number) => `translate(${offset} ${offset}) scale(${scale})`;

interface SpotProps {
  drawing: DrawingName;
  /** A second, smaller drawing in the lower right corner. */
  remark?: DrawingName;
}

/** A drawing on a pale disc. */
export function Spot({ drawing, remark }: SpotProps) {
  const { lines, areas } = useDrawingColors();
  return (
    <>
      <Circle cx={CENTER} cy={CENTER} r={124} fill={areas} fillOpacity={0.1} />
      <G transform={placeAt(44, 0.66)}>
        <Path d={drawings[drawing].inside} fill={areas} fillOpacity={0.35} />
        <Path d={drawings[drawing].lines} fill={lines} />
      </G>
      {remark ? (
        <G transform={placeAt(156, 0.36)}>
          <Circle cx={CENTER} cy={CENTER} r={CENTER} fill="#FFFFFF" />
          <Path d={drawings[remark].lines} fill="#1A2026" />
        </G>
      ) : null}
    </>
  );
}

/** Placeholder for a missing photo. The background is larger than the view box, so that it fills any aspect ratio. */
export function MissingPhoto({ drawing }: { drawing: DrawingName }) {
  const { lines, areas } = useDrawingColors();
  const shape = isColorLight(areas) ? lines : areas;
  return (
    <>
      <Rect
        x={-VIEW_BOX_SIZE * 2}
        y={-VIEW_BOX_SIZE * 2}
        width={VIEW_BOX_SIZE * 5}
        height={VIEW_BOX_SIZE * 5}
        fill={areas}
        fillOpacity={0.12}
      />
      <G transform={placeAt(51, 0.6)}>
        <Path d={drawings[drawing].inside} fill={shape} fillOpacity={0.3} />
        <Path d={drawings[drawing].lines} fill={shape} fillOpacity={0.45} />
      </G>
    </>
  );
}

/** Placeholder for an event without a picture of its own. */
export function MissingEventPicture({ isOnDark = false }: { isOnDark?: boolean }) {
  const { theme } = useContext(ThemeContext);
  const background = isOnDark ? '#FFFFFF' : theme.colors.primary;
  return (
    <>
      <Rect width={VIEW_BOX_SIZE} height={VIEW_BOX_SIZE} fill={background} />
      <G transform={placeAt(51, 0.6)}>
        <Path d={drawings['calendar-star'].lines} fill={getTextColor(theme, background)} />
      </G>
    </>
  );
}

/**
 * The badge of a rank in the game. The rim has the color of the medal, and the face is dark enough for the white rank
 * on it.
 */
export const RankBadge = ({ rim, face }: { rim: string; face: string }) => (
  <>
    <G transform={placeAt(-10, 1.08)}>
      <Path d={drawings.seal.inside} fill={rim} stroke={rim} strokeWidth={16} strokeLinejoin="round" />
    </G>
    <Circle cx={CENTER} cy={CENTER} r={74} fill={face} />
  </>
);

const RAYS = Array.from({ length: 12 }, (_, index) => index * 30);

export function WinnersTrophy() {
  const { areas } = useDrawingColors();
  return (
    <>
      {RAYS.map((angle) => (
        <Path
          key={angle}
          d="M128 128L114 2H142Z"
          fill={areas}
          fillOpacity={0.14}
          transform={`rotate(${angle} ${CENTER} ${CENTER})`}
        />
      ))}
      <Circle cx={CENTER} cy={CENTER} r={84} fill={areas} fillOpacity={0.12} />
      <G transform={placeAt(51, 0.6)}>
        <Path d={drawings.trophy.inside} fill="#F2B01E" />
        <Path d={drawings.trophy.lines} fill="#8A5A00" />
      </G>
    </>
  );
}

const CONFETTI = [
  { x: 8, y: 12, angle: 24 },
  { x: 70, y: 40, angle: -18 },
  { x: 150, y: 14, angle: 40 },
  { x: 214, y: 56, angle: -32 },
  { x: 30, y: 96, angle: -50 },
  { x: 118, y: 92, angle: 14 },
  { x: 190, y: 128, angle: 62 },
  { x: 56, y: 160, angle: 30 },
  { x: 140, y: 176, angle: -24 },
  { x: 226, y: 196, angle: 18 },
  { x: 18, y: 222, angle: -12 },
  { x: 96, y: 232, angle: 48 },
  { x: 176, y: 236, angle: -40 },
];

export function Confetti() {
  const { areas } = useDrawingColors();
  return CONFETTI.map(({ x, y, angle }, index) => (
    <Rect
      key={angle}
      x={x}
      y={y}
      width={12}
      height={7}
      rx={2}
      fill={areas}
      fillOpacity={index % 2 ? 0.16 : 0.32}
      transform={`rotate(${angle} ${x} ${y})`}
    />
  ));
}

interface FadeProps {
  /** Id of the SVG gradient, which must be unique on the screen. */
  id: string;
  /** By default the color of the illustrations' areas. */
  color?: string;
  from: number;
  to: number;
}

/** A vertical gradient of one color, from the opacity `from` at the top to the opacity `to` at the bottom. */
export function Fade({ id, color, from, to }: FadeProps) {
  const { areas } = useDrawingColors();
  return (
    <>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={color ?? areas} stopOpacity={from} />
          <Stop offset="1" stopColor={color ?? areas} stopOpacity={to} />
        </LinearGradient>
      </Defs>
      <Rect width={VIEW_BOX_SIZE} height={VIEW_BOX_SIZE} fill={`url(#${id})`} />
    </>
  );
}

const STRIPES = Array.from({ length: 120 }, (_, index) => `M${index * 24 - 1440} 1440l1440 -1440`).join('');

/** Diagonal stripes that fill an area of any size, in the `tintColor` of the `PlaceholderImage`. */
export const Stripes = () => <Path d={STRIPES} stroke="currentColor" strokeWidth={8} />;

export const LOGO_HEIGHT = 64;

const LOGO_LETTERS =
  'M15 12H55L15 52H55M86 24a14 14 0 1 0 .1 0M117 24H143L117 52H143M162 24V52M162 10V11M181 52V24M181 36q4-13 18-11M241 24V52M241 38a14 14 0 1 0 0 .1';

export const MakerLogo = ({ color }: { color: string }) => (
  <Path
    d={LOGO_LETTERS}
    stroke={color}
    strokeWidth={7}
    strokeLinecap="round"
    strokeLinejoin="round"
    fill="none"
  />
);
