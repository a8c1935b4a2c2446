/*
 * Holds the prompts that ask the attendee to act: allow notifications, check in, fill in a survey
 * or answer appointment requests. They keep no state and do not decide whether they are due; they
 * draw translated texts and hand presses to the callbacks they receive. Check-in and survey share
 * the standard card, whereas the appointment prompt builds its own layout from the same card
 * styles to make room for a badge.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { type AppTheme, applyColorManipulations } from '@/theme';
import { NotificationBadge } from '../../badges/NotificationBadge';
import { OutlinedButton } from '../../buttons/OutlinedButton';
import { Card1 } from '../../cards/Card1';
import { getCardContainerStyles, getCardTextColor } from '../../cards/cardStyles';
import { Icon } from '../../icons/Icon';
import { PushNotificationsBanner } from '../../states/PushNotificationsBanner';
import { injectTestId } from '../../testIds';
import { useThemedStyles } from '../../useThemedStyles';
import { GuideSectionTitle } from '../GuideSectionTitle';
import { guideLayout } from '../guideLayout';
import { guideTestIds } from '../testIds';

export interface PushNotifications {
  /**
   * Not read by NotificationsSection, which draws the banner whenever it is rendered, so this must
   * be checked before rendering it.
   */
  isVisible: boolean;
  checkAndRequestForDeviceNotificationPermissions: () => Promise<void>;
  dismissNotificationsBanner: () => void;
  /** Whether the banner was dismissed, so that the content below it slides up. */
  slideReady: boolean;
}

/**
 * The banner reports its height through setBannerHeight, which comes from the parent and not from
 * the notification state, because the parent lays out what surrounds the banner.
 */
export function NotificationsSection({
  checkAndRequestForDeviceNotificationPermissions,
  dismissNotificationsBanner,
  setBannerHeight,
}: PushNotifications & { setBannerHeight: (height: number) => void }) {
  const { translate } = useLocale();
  return (
    <PushNotificationsBanner
      headerText={translate('Push-Notifications-Banner-Header')}
      bodyText={translate('Push-Notifications-Banner-Text')}
      okButtonText={translate('Push-Notifications-Banner-Get-Button')}
      onOkClickAction={checkAndRequestForDeviceNotificationPermissions}
      cancelButtonText={translate('Push-Notifications-Banner-Not-Now-Button')}
      onCancelClickAction={dismissNotificationsBanner}
      setBannerHeight={setBannerHeight}
    />
  );
}

/**
 * The memo helps as long as the parent passes the same onPress function; a new one on each render
 * makes the card render again.
 */
export const CheckInSection = memo(function CheckInSection({ onPress }: { onPress: () => void }) {
  const { translate } = useLocale();
  return (
    <Card1
      title={translate('Check-Into-Event-Banner-Header')}
      subtitle={translate('Check-Into-Event-Banner-Text')}
      buttonType="contained"
      buttonText={translate('Check-Into-Event-Banner-Button')}
      onPress={onPress}
      backgroundImageKey="scan_badge"
      style={guideLayout.card}
      testID={guideTestIds.CHECK_IN}
    />
  );
});

export interface SurveySectionProps {
  onCompleteSurveyPressed: () => void;
  testID?: string;
}

/**
 * The test identifier is a prefix: with "survey" the title becomes "survey-section-title" and the
 * card "survey-card", so two surveys on one screen need different prefixes.
 */
export const SurveySection = memo(function SurveySection({
  onCompleteSurveyPressed,
  testID = guideTestIds.SURVEY,
}: SurveySectionProps) {
  const { translate } = useLocale();
  return (
    <View {...injectTestId(testID)}>
      <GuideSectionTitle
        title={translate('Home-SurveyAvailable-Header')}
        testID={`${testID}-section-title`}
      />
      <Card1
        title={translate('Home-SurveyAvailable-Title')}
        subtitle={translate('Home-SurveyAvailable-Subtitle')}
        buttonType="contained"
        buttonText={translate('Home-SurveyAvailable-Button')}
        onPress={onCompleteSurveyPressed}
        backgroundImageKey="survey"
        style={guideLayout.card}
        testID={`${testID}-card`}
      />
    </View>
  );
});

export interface AppointmentBannerProps {
  /**
   * Goes to the badge alone. The section does not compare it with zero, so it renders its title,
   * text and button for any count.
   */
  pendingAppointmentsCount: number;
  onPress?: () => void;
  testID?: string;
}

/**
 * Builds on the shared card styles so that this prompt matches the other cards in any theme. In
 * the card, the guide's layout is spread after the container styles and wins where they overlap,
 * and the centring wins over both. The disc is a circle because its radius of 28 is half its size
 * of 56; a new size needs a new radius.
 */
function requestStyles(theme: AppTheme) {
  // One colour serves the title at full strength and the body at an opacity of 70, so the two stay
  // related when the theme changes.
  const color = getCardTextColor(theme);
  return StyleSheet.create({
    card: { ...getCardContainerStyles(theme), ...guideLayout.card, alignItems: 'center', gap: 8 },
    disc: {
      width: 56,
      height: 56,
      borderRadius: 28,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: applyColorManipulations(theme.colors.action, { opacity: 8 }),
    },
    badge: { left: 38 },
    title: { ...theme.text.h5, color, textAlign: 'center' },
    body: {
      ...theme.text.body2,
      color: applyColorManipulations(color, { opacity: 70 }),
      textAlign: 'center',
    },
    button: { marginTop: 8 },
  });
}

/** Tells the attendee about appointment requests that wait for an answer. */
export const AppointmentBannerSection = memo(function AppointmentBannerSection({
  pendingAppointmentsCount,
  onPress,
  testID = guideTestIds.APPOINTMENTS,
}: AppointmentBannerProps) {
  const { translate } = useLocale();
  // The icon takes its colour from the title's style below, so a change to the title's colour
  // reaches the icon too.
  const styles = useThemedStyles(requestStyles);
  return (
    <View {...injectTestId(testID)} style={styles.card}>
      <View style={styles.disc}>
        <Icon {...injectTestId(`${testID}-icon`)} name="schedule_medium" color={styles.title.color} />
        <NotificationBadge
          notificationCount={pendingAppointmentsCount}
          customStyles={{ badge: styles.badge }}
          testId={testID}
        />
      </View>
      <Text {...injectTestId(`${testID}-title`)} role="heading" style={styles.title}>
        {translate('Home-AppointmentSection-Title')}
      </Text>
      <Text {...injectTestId(`${testID}-body`)} style={styles.body}>
        {translate('Home-AppointmentSection-Body')}
      </Text>
      <OutlinedButton
        label={translate('Home-AppointmentSection-Button')}
        onPress={onPress}
        style={styles.button}
        testID={`${testID}-button`}
      />
    </View>
  );
});
