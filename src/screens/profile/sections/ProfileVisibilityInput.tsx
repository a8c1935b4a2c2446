/*
 * Binds the form's numeric visibility value to a choice between public and private, and restyles
 * the whole section to match. A single comparison with PUBLIC drives the background, the text
 * styles and the mood colour given to the nested theme, so a new choice updates them together.
 */
import { useContext } from 'react';
import { useField } from 'react-final-form';
import { StyleSheet, Text, View } from 'react-native';
import { MoodThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { ATTENDEE_PROFILE_VISIBILITY } from '@/database/people/attendeeConstants';
import { useLocale } from '@/localization/LocaleContext';
import { applyColorManipulations, ThemeContext, useStylesContext } from '@/theme';
import { VisibilityChoice } from './VisibilityChoice';

const { PUBLIC, PRIVATE } = ATTENDEE_PROFILE_VISIBILITY;

/**
 * Lets the attendee choose whether the profile is visible. The section is light for a visible profile, and dark for a
 * hidden one.
 */
export function ProfileVisibilityInput() {
  const { translate } = useLocale();
  const { background1, onLight } = useContext(ThemeContext).theme.colors.platform;
  const styles = useStylesContext().styles.profiles.profileVisibilityStyles;
  const { input } = useField<number>('visibility');
  // Any value other than PUBLIC, even one that isn't set yet, gets the hidden look.
  const isVisible = input.value === PUBLIC;
  // The hidden background is a manipulated onLight, while the mood below passes on the plain
  // colour. Both must switch on the same condition, or the radio buttons would be themed for the
  // wrong background.
  const backgroundColor = isVisible ? background1 : applyColorManipulations(onLight, { opacity: 75 });
  const mood = isVisible ? background1 : onLight;
  return (
    <View style={[layout.section, { backgroundColor }]} testID="profile-visibility-container">
      <Text
        role="heading"
        style={isVisible ? styles.visibilityTitle : styles.visibilityHiddenTitle}
        testID="profile-visibility-title"
      >
        {translate('ProfileScreen-ProfileVisibility-Header')}
      </Text>
      <Text
        style={isVisible ? styles.visibilityBody : styles.visibilityHiddenBody}
        testID="profile-visibility-body"
      >
        {translate('ProfileScreen-ProfileVisibility-HelperText')}
      </Text>
      <MoodThemeProvider paletteOverride={{ mood }}>
        <VisibilityChoice<number>
          input={input}
          visible={PUBLIC}
          hidden={PRIVATE}
          style={styles.radioContainer}
          testID="profile-visibility-radio-buttons"
        />
      </MoodThemeProvider>
    </View>
  );
}

const layout = StyleSheet.create({ section: { padding: 24, paddingBottom: 12, gap: 8 } });
