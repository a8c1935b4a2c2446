import { colord } from 'colord';
import { StyleSheet, type ViewStyle } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import type { AppTheme } from '@/theme';
import { SectionTitle } from '../headerParts/SectionTitle';
import { useThemedStyles } from '../useThemedStyles';

interface Props {
  title: string;
  showViewAllButton?: boolean;
  onViewAllPressed?: () => void;
  style?: ViewStyle;
  testID?: string;
}

/**
 * Darkens the action color on light themes. A color that is just readable on white is not readable on the guide's
 * grey.
 */
const getButtonStyles = ({ colors }: AppTheme) => ({
  color: colors.baseIsCloseToWhite ? colord(colors.action).darken(0.02).toHex() : undefined,
});

/** The title of a section in the event guide, with a button to view all of the section's items. */
export function GuideSectionTitle({ title, showViewAllButton, onViewAllPressed, style, testID }: Props) {
  const { translate } = useLocale();
  const { color } = useThemedStyles(getButtonStyles);
  return (
    <SectionTitle
      titleText={title}
      showButton={showViewAllButton}
      buttonText={translate('Home-ViewAll')}
      buttonAccessibilityLabel={translate('Home-ViewAll-Accessibility-Label', { groupName: title })}
      buttonColor={color}
      onButtonPress={onViewAllPressed}
      style={{ ...styles.row, ...style }}
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', marginHorizontal: 16, marginTop: 8, marginBottom: 12, gap: 8 },
});
