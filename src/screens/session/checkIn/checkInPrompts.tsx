import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EmptyStateInline } from '@/components/states/EmptyStateInline';
import { TIME_WITH_ZONE } from '@/localization/dates/timeFormats';
import { useLocale } from '@/localization/LocaleContext';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { useStylesContext } from '@/theme';
import { sessionTestIds } from '../testIds';
import type { CheckInWindow } from './checkInWindow';

/** Explains that the attendee has to check in. Shown above the menu items that the check-in unlocks. */
export function SessionCheckInCard() {
  const { translate } = useLocale();
  return (
    <EmptyStateInline
      iconName="lock_medium"
      title={translate('SessionCheckIn-Banner-Header')}
      subtitle={translate('SessionCheckIn-Banner-Instructional')}
      testID={sessionTestIds.CHECK_IN_CARD}
    />
  );
}

/** The check-in bar at the bottom of the session's page. */
export function SessionCheckInToast({
  isOpen,
  opensAt,
  hasTabsBelow,
  onCheckInPressAction,
}: CheckInWindow & { hasTabsBelow: boolean; onCheckInPressAction: () => void }) {
  const { translate, formatTime } = useLocale();
  const styles = useStylesContext().styles.detailScreens.sessionDetail;
  // The bar's colour is translucent. It is drawn on an opaque background, so that the page's text doesn't show through.
  const { backgroundColor: tint, ...bar } = styles.checkInContainer;
  // Without the tab bar below it, the phone's navigation buttons would cover the bottom of this bar.
  const inset = useSafeAreaInsets().bottom;
  const link = translate('SessionCheckIn-Toast-Link-Checkin');
  const text = isOpen
    ? translate('SessionCheckIn-Toast-Header')
    : `${translate('SessionCheckIn-Toast-Header-Sec')} ${formatTime(opensAt, TIME_WITH_ZONE)}`;
  const spoken = {
    accessible: true,
    accessibilityLabel: text,
    accessibilityHint: translate('SessionCheckIn-Toast-Instructional'),
  };

  return (
    <View
      {...(operatingSystem === 'android' && spoken)}
      style={[
        bar,
        { backgroundColor: styles.screen.backgroundColor },
        !hasTabsBelow && { paddingBottom: bar.paddingVertical + inset },
      ]}
    >
      <View style={[StyleSheet.absoluteFill, { backgroundColor: tint }]} />
      <View style={styles.checkInHeaderContainer}>
        <Text
          {...(operatingSystem === 'ios' && spoken)}
          maxFontSizeMultiplier={1.5}
          style={styles.checkInHeaderTitle}
        >
          {text}
        </Text>
        <Pressable
          role="button"
          aria-label={link}
          disabled={!isOpen}
          hitSlop={20}
          onPress={onCheckInPressAction}
          style={[layout.link, !isOpen && layout.waiting]}
        >
          <Text maxFontSizeMultiplier={1.5} style={styles.checkInHeaderButton}>
            {link}
          </Text>
        </Pressable>
      </View>
    </View>
  );
}

const layout = StyleSheet.create({
  link: { marginLeft: 16 },
  waiting: { opacity: 0.5 },
});
