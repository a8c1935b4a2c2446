import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CloseScreenButton } from '@/components/buttons/CloseScreenButton';
import { ThemedStatusBar } from '@/components/headers/ThemedStatusBar';
import { useDialogRole } from '@/components/overlays/useDialogRole';
import { useLocale } from '@/localization/LocaleContext';
import { getTextColor, STYLE_OVERRIDE_CONTEXT_TYPE, ThemeContext, useStylesContext } from '@/theme';

/** The style table of the check-in, its ground, and the color that reads on that. */
export function useCheckInStyles() {
  const { theme } = useContext(ThemeContext);
  const { checkIn } = useStylesContext(STYLE_OVERRIDE_CONTEXT_TYPE.SESSION_DETAIL).styles.screens;
  const background = String(checkIn.container.backgroundColor);
  return { ...checkIn, background, readableText: { color: getTextColor(theme, background) } };
}

/** Covers the page of the session. */
export function CheckInFrame({ onClose, children }: { onClose?: () => void; children: ReactNode }) {
  const { translate } = useLocale();
  const { container, headerContainer, background, readableText } = useCheckInStyles();
  const { screen } = useStylesContext().styles.detailScreens.sessionDetail;
  const { top, bottom } = useSafeAreaInsets();
  const dialog = useDialogRole({ 'aria-label': translate('SessionCheckIn-CheckIn-Modal-Header') });
  return (
    <View
      {...dialog}
      // The ground is translucent, and the page's texts would show through those of the form.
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
