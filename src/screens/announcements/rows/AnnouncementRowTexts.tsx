import { StyleSheet, Text, View } from 'react-native';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import type { AppTheme } from '@/theme';

export interface AnnouncementRowProps {
  text: string;
  timeStamp: string;
  isUnread: boolean;
  actionDisabled: boolean;
  onPress: () => void;
  testID: string;
}

export const rowStyles = ({ colors, text }: AppTheme) =>
  StyleSheet.create({
    row: { paddingVertical: 16, paddingLeft: 32, paddingRight: 24, gap: 8 },
    shaded: { backgroundColor: colors.container },
    dot: {
      position: 'absolute',
      left: -18,
      width: 8,
      height: 8,
      borderRadius: 4,
      backgroundColor: colors.notificationBackground,
    },
    heading: { justifyContent: 'center' },
    timeStamp: { ...text.caption1, color: colors.fontSoft },
    text: { ...text.body2, color: colors.fontBase },
    line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    lineText: { ...text.body2, color: colors.fontBase, flexShrink: 1 },
    strong: { ...text.body2, color: colors.fontBase, fontWeight: 'bold' },
    note: {
      ...text.caption1,
      alignSelf: 'flex-start',
      paddingHorizontal: 8,
      paddingVertical: 2,
      borderRadius: 4,
      color: colors.fontBase,
      backgroundColor: colors.accent,
    },
  });

/** The time and the text of an announcement. All rows begin with them. */
export function AnnouncementRowTexts({
  text,
  timeStamp,
  isUnread,
  testID,
}: Pick<AnnouncementRowProps, 'text' | 'timeStamp' | 'isUnread' | 'testID'>) {
  const { translate } = useLocale();
  const styles = useThemedStyles(rowStyles);
  return (
    <>
      <View {...injectTestId(`${testID}-row`)} style={styles.heading}>
        {isUnread && <View {...injectTestId(`${testID}-unread`)} style={styles.dot} />}
        <Text
          {...injectTestId(`${testID}-timeStamp`)}
          aria-label={
            isUnread
              ? translate('Announcements-AccessibilityLabel', {
                  isAnnouncementUnread: 1,
                  timeStamp,
                  message: '',
                })
              : undefined
          }
          style={styles.timeStamp}
        >
          {timeStamp}
        </Text>
      </View>
      <Text {...injectTestId(`${testID}-text`)} style={styles.text}>
        {text}
      </Text>
    </>
  );
}
