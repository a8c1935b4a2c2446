/*
 * Draws a pressable logo and exports it as a memoized section with a transparent background. The
 * settings from the context decide whether it appears, and the press is handed to the caller.
 */
import { memo, useContext } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { SettingsContext } from '@/theme';
import { PlaceholderImage } from './images/PlaceholderImage';
import { injectTestId } from './testIds';

interface Props {
  onPress?: () => void;
  backgroundColor: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The logo of the app's maker at the bottom of a screen. Events can hide it. */
function ZoziraLogo({ onPress, backgroundColor, style, testID = 'ZoziraLogo' }: Props) {
  const { translate } = useLocale();
  const { settings } = useContext(SettingsContext);
  // While there are no settings, the logo is shown. The return comes after the hooks, which must
  // run in the same order on each render.
  if (settings?.hideMobileAppZoziraFooter) return null;
  return (
    <View style={[styles.footer, { backgroundColor }, style]}>
      <Pressable
        {...injectTestId(testID)}
        role="button"
        aria-label={translate('Zozira-Logo-Msg-Accessibility')}
        hitSlop={17}
        onPress={onPress}
        style={styles.button}
      >
        <PlaceholderImage name="zozira_logo_gray" resizeMode="contain" style={styles.logo} />
      </Pressable>
    </View>
  );
}

/**
 * `memo` only helps if the caller keeps passing the same function; a new inline function on each
 * render defeats it.
 */
export const ZoziraLogoSection = memo(({ onZoziraLogoPress }: { onZoziraLogoPress: () => void }) => (
  <ZoziraLogo backgroundColor="transparent" onPress={onZoziraLogoPress} style={styles.section} />
));

/**
 * `section` is applied after `footer`, so its `flexGrow` of 0 wins over 1 and the logo doesn't
 * fill the remaining space. The button is 32 points high, 16 for the image and 8 of padding above
 * and below, and `hitSlop` extends the touch area beyond that.
 */
const styles = StyleSheet.create({
  footer: { flexGrow: 1, width: '100%', justifyContent: 'flex-end' },
  section: { flexGrow: 0, alignSelf: 'center' },
  button: { alignSelf: 'center', paddingVertical: 8 },
  logo: { width: 64, height: 16 },
});
