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

/** An action color that just reads on white falls short on the guide's gray. */
const getButtonStyles = ({ colors }: AppTheme) => ({
  color: colors.baseIsCloseToWhite ? colord(colors.action).darken(0.02).toHex() : undefined,
});

/** The title of a section of the guide, with the way to all that the section shows a few of. */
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
