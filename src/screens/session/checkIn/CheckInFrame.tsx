import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CloseScreenButton } from '@/components/buttons/CloseScreenButton';
import { ThemedStatusBar } from '@/components/headers/ThemedStatusBar';
import { useDialogRole } from '@/components/overlays/useDialogRole';
import { useLocale } from '@/localization/LocaleContext';
import { getTextColor, STYLE_OVERRIDE_CONTEXT_TYPE, ThemeContext, useStylesContext } from '@/theme';

/** Returns the styles of the check-in, its background colour, and a text colour that is readable on it. */
export function useCheckInStyles() {
  const { theme } = useContext(ThemeContext);
  const { checkIn } = useStylesContext(STYLE_OVERRIDE_CONTEXT_TYPE.SESSION_DETAIL).styles.screens;
  const background = String(checkIn.container.backgroundColor);
  return { ...checkIn, background, readableText: { color: getTextColor(theme, background) } };
}

/** The frame of the check-in's screens, which covers the session's page. */
export function CheckInFrame({ onClose, children }: { onClose?: () => void; children: ReactNode }) {
  const { translate } = useLocale();
  const { container, headerContainer, background, readableText } = useCheckInStyles();
  const { screen } = useStylesContext().styles.detailScreens.sessionDetail;
  const { top, bottom } = useSafeAreaInsets();
  const dialog = useDialogRole({ 'aria-label': translate('SessionCheckIn-CheckIn-Modal-Header') });
  return (
    <View
      {...dialog}
      // The check-in's background is translucent. Without the opaque one of `screen`, the page's text would show
      // through.
      style={[screen, layout.fill]}
    >
      <ThemedStatusBar backgroundColor={background} />
      <View style={[container, { paddingTop: top, paddingBottom: bottom }]}>
        <View style={[headerContainer, layout.header]}>
          {onClose && <CloseScreenButton color={readableText.color} onPress={onClose} />}
        </View>
        {children}
      </View>
    </View>
  );
}

const layout = StyleSheet.create({
  fill: { flex: 1 },
  header: { height: 64, paddingHorizontal: 16, justifyContent: 'center' },
});
