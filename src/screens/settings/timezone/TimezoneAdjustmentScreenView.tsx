/*
 * Lays out the heading, the explanation and the radio buttons of the time zone setting. It keeps
 * no choice of its own: a press goes to `onAdjustPreference`, and the selection moves only when
 * the parent passes another `currentPreference`.
 */
import { ScrollView, Text } from 'react-native';
import { RadioButtonGroup } from '@/components/buttons/RadioButtonGroup';
import { type TimezonePreference, useTimezoneOptions } from '@/components/modals/AdjustTimeZoneModal';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import type { AppTheme } from '@/theme';

interface Props {
  currentPreference: TimezonePreference;
  onAdjustPreference: (preference: TimezonePreference) => void;
}

/**
 * `options` differs from the other entries: it is not a style itself, but a set of named styles
 * for the parts of RadioButtonGroup, here the gap between the buttons.
 */
const themedStyles = ({ colors, text }: AppTheme) => ({
  page: { paddingVertical: 32, paddingHorizontal: 24 },
  title: { ...text.h4, color: colors.fontBase, marginBottom: 8 },
  body: { ...text.body2, color: colors.fontSoft, marginBottom: 18 },
  options: { separator: { paddingTop: 16 } },
});

export function TimezoneAdjustmentScreenView({ currentPreference, onAdjustPreference }: Props) {
  const { translate } = useLocale();
  const styles = useThemedStyles(themedStyles);
  const timezoneOptions = useTimezoneOptions();
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text style={styles.title}>{translate('Time-Zone')}</Text>
      <Text style={styles.body}>{translate('Time-Zone-Adjust-Modal-Body')}</Text>
      <RadioButtonGroup
        column
        options={timezoneOptions}
        selectedValue={currentPreference}
        onSelect={onAdjustPreference}
        style={styles.options}
      />
    </ScrollView>
  );
}
