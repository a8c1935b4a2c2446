/*
 * Draws one comma shape twice, side by side, in the theme's accent color and hides it from screen
 * readers.
 */
import { useContext } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { ThemeContext } from '@/theme';

const SIZE = 80;
/**
 * Spans x from 6 to 37. The copy moved by 37 spans 43 to 74, which leaves 6 of the 80 units free
 * at either side.
 */
const COMMA = 'M34 14C17 20 6 34 6 50a15 15 0 1 0 15-15c3-6 8-11 16-15z';

/** The quotation mark before the headline of an attendee's profile. */
export function HeadlineQuote({ style, testID }: { style?: StyleProp<ViewStyle>; testID?: string }) {
  const { accent } = useContext(ThemeContext).theme.colors;
  return (
    <View style={[style, { opacity: 0.6 }]}>
      <Svg testID={testID} role="img" aria-hidden width={SIZE} height={SIZE} viewBox={`0 0 ${SIZE} ${SIZE}`}>
        <Path d={COMMA} fill={accent} />
        <Path d={COMMA} fill={accent} transform="translate(37 0)" />
      </Svg>
    </View>
  );
}
