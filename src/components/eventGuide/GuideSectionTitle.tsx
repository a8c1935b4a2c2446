import { StyleSheet, type ViewStyle } from 'react-native';
import { useLocale } from '@/localization/localeContext';
import { SectionTitle } from '../headerParts/SectionTitle';

interface Props {
  title: string;
  showViewAllButton?: boolean;
  onViewAllPressed?: () => void;
  style?: ViewStyle;
  testID?: string;
}

/** The title of a section of the guide, with the way to all that the section shows a few of. */
export function GuideSectionTitle({ title, showViewAllButton, onViewAllPressed, style, testID }: Props) {
  const { translate } = useLocale();
  return (
    <SectionTitle
      titleText={title}
      showButton={showViewAllButton}
      buttonText={translate('Home-ViewAll')}
      buttonAccessibilityLabel={translate('Home-ViewAll-Accessibility-Label', { groupName: title })}
      onButtonPress={onViewAllPressed}
      style={{ ...styles.row, ...style }}
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', marginHorizontal: 16, marginTop: 8, marginBottom: 12, gap: 8 },
});
