import { useContext, useEffect, useState } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';
import { ThemeContext } from '@/theme';
import { useAnimatedNumber } from '../useAnimatedNumber';

const WAIT = 650;
const DURATION = 900;

/** The ring closes over these frames. In those after them it fills, and shows its check mark. */
const RING_FRAMES = 30;
const ALL_FRAMES = 40;

const RADIUS = 10.5;
const CIRCUMFERENCE = 2 * Math.PI * RADIUS;
const ring = { cx: 12, cy: 12, r: RADIUS, strokeWidth: 3, fill: 'none' };

const getLastFrame = (fraction: number) =>
  fraction === 1 ? ALL_FRAMES : RING_FRAMES * Math.min(Math.max(fraction, 0), 1);

/** A ring that runs up to how much is done, once its screen has come to rest. */
export function CompletionIcon({ fractionComplete = 0 }: { fractionComplete?: number }) {
  const { gameStats, onLight, onDark } = useContext(ThemeContext).theme.colors.platform;
  const [lastFrame, setLastFrame] = useState(0);
  useEffect(() => {
    const timer = setTimeout(() => setLastFrame(getLastFrame(fractionComplete)), WAIT);
    return () => clearTimeout(timer);
  }, [fractionComplete]);

  const frame = useAnimatedNumber(lastFrame, DURATION);
  const filling = Math.max(frame - RING_FRAMES, 0) / (ALL_FRAMES - RING_FRAMES);
  return (
    <Svg width={24} height={24} viewBox="0 0 24 24">
      <Circle {...ring} stroke={onLight} strokeOpacity={0.15} />
      <Circle
        {...ring}
        stroke={gameStats}
        strokeDasharray={[(CIRCUMFERENCE * frame) / RING_FRAMES, CIRCUMFERENCE]}
        transform="rotate(-90 12 12)"
      />
      <Circle cx={12} cy={12} r={RADIUS} fill={gameStats} opacity={filling} />
      <Path
        d="M7 12.5l3.3 3.3L17 9"
        fill="none"
        stroke={onDark}
        strokeWidth={2.2}
        strokeLinecap="round"
        opacity={filling}
      />
    </Svg>
  );
}
