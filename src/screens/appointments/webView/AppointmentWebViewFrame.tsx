/*
 * Supplies the header and the full-page messages that the web view screens share. The frame wraps
 * whatever its caller passes as children, so a screen can exchange its web page for the error or
 * the success message without rebuilding the header. The messages hold no state; the caller
 * decides when to show them and what their buttons do.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { MoodThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { EmptyStateFull } from '@/components/states/EmptyStateFull';
import { useLocale } from '@/localization/LocaleContext';
import { useBackToHomeScreen } from '@/shared/event/useBackToHomeScreen';
import { STYLE_OVERRIDE_CONTEXT_TYPE } from '@/theme';
import { appointmentTestIds } from '../testIds';

/** The header of a web page about appointments, which stays when an error or a success message replaces the page. */
export function AppointmentWebViewFrame({ title, children }: { title?: string; children: ReactNode }) {
  // The header and its back button get the same key, so their style overrides match.
  const styleOverrideKey = STYLE_OVERRIDE_CONTEXT_TYPE.ALL_SESSIONS;
  const backToHomeScreen = useBackToHomeScreen(styleOverrideKey);
  return (
    <AnimatedScreen title={title} headerLeft={backToHomeScreen} styleOverrideKey={styleOverrideKey}>
      {(bindings) => (
        <BelowHeader {...bindings}>
          <MoodThemeProvider>{children}</MoodThemeProvider>
        </BelowHeader>
      )}
    </AnimatedScreen>
  );
}

/**
 * Without `onRetry` there is no action and thus no button. That suits callers for which another
 * attempt is pointless, such as a screen that has no URL to load.
 */
export function AppointmentWebViewErrorScreen({ onRetry }: { onRetry?: () => void }) {
  const { translate } = useLocale();
  return (
    <EmptyStateFull
      illustrationKey="calender_background"
      title={translate('Appointments-WebView-Error-Header')}
      subtitle={translate('Appointments-WebView-Error-Body')}
      action={onRetry && { label: translate('Universal-Error-Retry'), onPress: onRetry }}
      testID={appointmentTestIds.PAGE_ERROR}
    />
  );
}

/**
 * The message and its button scroll together, so the button stays within reach on small screens or
 * with large fonts.
 */
export function AppointmentWebViewSuccessScreen({
  subtitle,
  onContinue,
}: {
  subtitle: string;
  onContinue: () => void;
}) {
  const { translate } = useLocale();
  // Used twice, as the visible title and as the button's accessibility label, which screen readers
  // announce in place of the button's text.
  const title = translate('AppointmentWebView-Success-Label');
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <EmptyStateFull
        illustrationKey="spot_checkmark"
        title={title}
        subtitle={subtitle}
        testID={appointmentTestIds.SUCCESS}
      />
      <ContainedButton
        label={translate('AppointmentWebView-Continue-Button')}
        accessibilityLabel={title}
        onPress={onContinue}
        style={styles.button}
        testID={appointmentTestIds.CONTINUE}
      />
    </ScrollView>
  );
}

/**
 * `flexGrow` stretches short content to the height of the scroll view, while longer content can
 * still exceed it and scroll.
 */
const styles = StyleSheet.create({ page: { flexGrow: 1 }, button: { margin: 24 } });
