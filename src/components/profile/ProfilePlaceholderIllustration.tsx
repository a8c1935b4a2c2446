import { useContext } from 'react';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { ThemeContext } from '@/theme';

const HEIGHT = 331;

/** Centre (x, y) and radius of each head. */
const HEADS = [
  [88, 50.6842, 33.6842],
  [367, 113.684, 33.6842],
  [156, 243.684, 33.6842],
  [12, 195.105, 22.1053],
  [316, 45.1053, 22.1053],
  [232, 280.105, 22.1053],
  [172, 106.105, 22.1053],
  [375, 293.105, 22.1053],
  [424, -35.8936, 22.1053],
  [63.0508, 208.185, 13.1847],
  [252.051, 177.185, 13.1847],
  [240.051, 4.18472, 13.1847],
  [406.051, 251.185, 13.1847],
] as const;

function shoulders(x: number, y: number, head: number): string {
  const radius = 1.9 * head;
  return `M${x - radius} ${y + 3.1 * head}a${radius} ${radius} 0 0 1 ${2 * radius} 0Z`;
}

/** A crowd of silhouettes, which replaces a missing photo on a card. A wider image shows more of them. */
export function ProfilePlaceholderIllustration({
  maxContainerWidth: width,
  testID,
}: {
  maxContainerWidth: number;
  testID?: string;
}) {
  const { colors } = useContext(ThemeContext).theme;
  return (
    <Svg aria-hidden width={width} height={HEIGHT} viewBox={`0 0 ${width} ${HEIGHT}`} testID={testID}>
      <Rect width={width} height={HEIGHT} fill={colors.baseIsCloseToWhite ? colors.base : colors.container} />
      {HEADS.map(([x, y, radius]) => (
        <G key={x} fill={colors.accent} opacity={0.5}>
          <Circle cx={x} cy={y} r={radius} />
          <Path d={shoulders(x, y, radius)} />
        </G>
      ))}
    </Svg>
  );
}
