import Svg, { Circle, Path } from 'react-native-svg';
import { drawings } from '../images/drawings.generated';
import { VIEW_BOX_SIZE } from '../images/illustrations';

export interface IllustrationProps {
  color: string;
}

function Drawing({
  name,
  color,
  width,
  height,
}: IllustrationProps & { name: keyof typeof drawings; width: number; height: number }) {
  return (
    <Svg aria-hidden width={width} height={height} viewBox={`0 0 ${VIEW_BOX_SIZE} ${VIEW_BOX_SIZE}`}>
      <Circle cx={VIEW_BOX_SIZE / 2} cy={VIEW_BOX_SIZE / 2} r={VIEW_BOX_SIZE / 2} fill="white" />
      <Circle
        cx={VIEW_BOX_SIZE / 2}
        cy={VIEW_BOX_SIZE / 2}
        r={VIEW_BOX_SIZE / 2}
        fill={color}
        fillOpacity={0.15}
      />
      <Path
        d={drawings[name].inside}
        fill={color}
        fillOpacity={0.4}
        transform="translate(38 38) scale(0.7)"
      />
      <Path d={drawings[name].lines} fill="black" fillOpacity={0.8} transform="translate(38 38) scale(0.7)" />
    </Svg>
  );
}

export const SessionStreamClockSVG = ({ color }: IllustrationProps) => (
  <Drawing name="clock" color={color} width={86} height={80} />
);

export const UnexpectedErrorIllustration = ({ color }: IllustrationProps) => (
  <Drawing name="warning" color={color} width={101} height={100} />
);
