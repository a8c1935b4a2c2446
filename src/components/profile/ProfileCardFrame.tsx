import { type ReactNode, useContext } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTextColor, ThemeContext, useStylesContext } from '@/theme';
import { MoodThemeProvider } from '../blocks/BlockThemeProvider';
import { Photo } from '../images/Photo';

interface Props {
  eventIconUrl?: string | null;
  footerLabel?: string;
  testID: string;
  children: ReactNode;
}

/** A profile card is light in every theme. */
export const useProfileCardColor = () => useContext(ThemeContext).theme.colors.platform.background1;

/** The bands in the event's color above and below a profile card. */
export function ProfileCardFrame({ eventIconUrl, footerLabel, testID, children }: Props) {
  const { theme } = useContext(ThemeContext);
  const look = useStylesContext().styles.profiles.profileCard;
  const backgroundColor = useProfileCardColor();
  const color = getTextColor(theme, look.frameBottom.backgroundColor);
  return (
    <View style={[look.shadow, { backgroundColor, borderRadius: RADIUS }]} testID={testID}>
      <View style={[look.frameTop, styles.top]}>
        {eventIconUrl ? (
          <Photo
            uri={eventIconUrl}
            placeholderName="event_icon_on_light"
            style={[styles.icon, { borderColor: backgroundColor }]}
            testID={`${testID}-event-icon-image`}
          />
        ) : null}
      </View>
      <MoodThemeProvider paletteOverride={{ mood: backgroundColor }}>{children}</MoodThemeProvider>
      <View style={[look.frameBottom, styles.bottom]}>
        {footerLabel ? (
          <Text style={[look.footerLabel, { color }]} testID={`${testID}-footer-label`}>
            {footerLabel.toUpperCase()}
          </Text>
        ) : null}
      </View>
    </View>
  );
}

const RADIUS = 12;

const styles = StyleSheet.create({
  top: {
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: RADIUS,
    borderTopRightRadius: RADIUS,
  },
  icon: { width: 44, height: 44, borderRadius: 22, borderWidth: 2 },
  bottom: {
    minHeight: 40,
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingHorizontal: 24,
    borderBottomLeftRadius: RADIUS,
    borderBottomRightRadius: RADIUS,
  },
});
