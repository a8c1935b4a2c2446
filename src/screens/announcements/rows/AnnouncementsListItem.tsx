import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { type AnnouncementRowProps, AnnouncementRowTexts, rowStyles } from './AnnouncementRowTexts';

interface Props extends AnnouncementRowProps {
  /** Name or URL of the web page that the row opens. */
  linkedContentText?: string | null;
}

export function AnnouncementsListItem({ linkedContentText, actionDisabled, onPress, ...texts }: Props) {
  const { text, timeStamp, isUnread, testID } = texts;
  const { translate } = useLocale();
  const styles = useThemedStyles(rowStyles);
  const label = translate('Announcements-AccessibilityLabel', {
    isAnnouncementUnread: isUnread ? 1 : null,
    timeStamp,
    message: text,
  });
  return (
    <Pressable
      testID="announcementListItem"
      accessible={!actionDisabled || operatingSystem !== 'android'}
      accessibilityRole={actionDisabled ? 'text' : 'button'}
      accessibilityLabel={actionDisabled && operatingSystem === 'web' ? undefined : label}
      onPress={actionDisabled ? undefined : onPress}
      style={({ pressed }) => [styles.row, (pressed || actionDisabled) && styles.shaded]}
    >
      <AnnouncementRowTexts {...texts} />
      {!!linkedContentText && (
        <View {...injectTestId(`${testID}-linkedText-container`)} style={styles.line}>
          <Icon {...injectTestId(`${testID}-linkedText-icon`)} name="link_small" color={styles.text.color} />
          <Text {...injectTestId(`${testID}-linkedText-text`)} numberOfLines={1} style={styles.lineText}>
            {linkedContentText}
          </Text>
        </View>
      )}
    </Pressable>
  );
}
