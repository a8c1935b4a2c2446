import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { IconButton } from '../buttons/IconButton';
import { ThemedStatusBar } from '../headers/ThemedStatusBar';
import { resolveTestId } from '../testIds';
import { WavesBackdrop } from './backdrops';
import { useEntryColors } from './useEntryColors';

interface Props {
  isDefault?: boolean;
  /** The background picture of the default app. Branded apps have a plain color instead. */
  backdrop?: ReactNode;
  testID: string;
  onClosePress: () => void;
  children: ReactNode;
}

const TOUCH_SLOP = 17;

/** The space for the close button below the status bar, in points. */
const CLOSE_BUTTON_ROOM = 48;

/** The layout of screens that are shown while an event is not open yet, or if it can't be opened. */
export function LaunchScreen({
  isDefault = true,
  backdrop = <WavesBackdrop />,
  testID,
  onClosePress,
  children,
}: Props) {
  const { closeButton } = useStylesContext().styles.screens.login.magicLink;
  const colors = useEntryColors(isDefault);
  const { translate } = useLocale();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { backgroundColor: colors.background }]}>
      <ThemedStatusBar backgroundColor={colors.statusBar} />
      {isDefault ? backdrop : null}
      <ScrollView
        alwaysBounceVertical={false}
        contentContainerStyle={[styles.content, { paddingVertical: top + CLOSE_BUTTON_ROOM }]}
      >
        {children}
      </ScrollView>
      <IconButton
        iconName="close_medium"
        textColor={colors.text}
        hitSlop={TOUCH_SLOP}
        aria-label={translate('LoginScreens-CloseButton-Accessibility')}
        style={[closeButton, { marginTop: Math.max(closeButton.marginTop, top + TOUCH_SLOP) }]}
        onPress={onClosePress}
        {...resolveTestId({ testID }, '-close-button')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
