import Svg, { Circle, Path } from 'react-native-svg';
import { drawings } from '../images/drawings.generated';
import { FIELD } from '../images/illustrations';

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
    <Svg aria-hidden width={width} height={height} viewBox={`0 0 ${FIELD} ${FIELD}`}>
      <Circle cx={FIELD / 2} cy={FIELD / 2} r={FIELD / 2} fill="white" />
      <Circle cx={FIELD / 2} cy={FIELD / 2} r={FIELD / 2} fill={color} fillOpacity={0.15} />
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
