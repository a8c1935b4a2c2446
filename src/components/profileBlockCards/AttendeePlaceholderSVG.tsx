import { useContext } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { ThemeContext } from '@/theme';

const GROUND = 'M0 10A10 10 0 0 1 10 0H206A10 10 0 0 1 216 10V166.448H0Z';
const SHOULDERS =
  'M44 167.001C44 131.442 72.6538 102.615 108 102.615C143.346 102.615 172 131.442 172 167.001Z';

/** Placeholder for the photo of an attendee who has none. */
export function AttendeePlaceholderSVG({ style, testID }: { style?: StyleProp<ViewStyle>; testID?: string }) {
  const { colors } = useContext(ThemeContext).theme;
  const figure = colors.baseIsCloseToWhite ? colors.container : colors.base;
  return (
    <View style={style}>
      <Svg aria-hidden role="img" width="100%" height="100%" viewBox="0 0 216 167" testID={testID}>
        <Path d={GROUND} fill={colors.accent} />
        <Circle cx={108} cy={62.3743} r={32} fill={figure} />
        <Path d={SHOULDERS} fill={figure} />
      </Svg>
    </View>
  );
}
