import { type ReactNode, useContext } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ThemeContext } from '@/theme';
import { IconButton } from '../buttons/IconButton';
import { ThemedStatusBar } from '../headers/ThemedStatusBar';
import { useDialogRole } from '../overlays/useDialogRole';
import { useFocusTrap } from '../overlays/useFocusTrap';

interface Props {
  header: string;
  closeAccessibilityLabel: string;
  onClose: () => void;
  testID: string;
  children: ReactNode;
}

/** A full-screen dialog for selecting something, with a title and a close button. */
export function ChooserModal({ header, closeAccessibilityLabel, onClose, testID, children }: Props) {
  const { text, colors } = useContext(ThemeContext).theme;
  const { top, bottom } = useSafeAreaInsets();
  const keys = useFocusTrap(onClose);
  const dialog = useDialogRole({ 'aria-label': header });
  return (
    <View
      {...dialog}
      {...keys}
      style={{ flex: 1, paddingTop: top, paddingBottom: bottom, backgroundColor: colors.base }}
    >
      <ThemedStatusBar backgroundColor={colors.base} />
      <View style={styles.header}>
        <Text
          role="heading"
          maxFontSizeMultiplier={1.5}
          style={[text.h4, styles.title, { color: colors.fontBase }]}
          testID={`${testID}-header`}
        >
          {header}
        </Text>
        <IconButton
          iconName="close_medium"
          tintColor={colors.fontBase}
          accessibilityLabel={closeAccessibilityLabel}
          onPress={onClose}
          testID={`${testID}-close`}
        />
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 4,
    paddingLeft: 56,
    paddingRight: 8,
  },
  title: { flex: 1, textAlign: 'center' },
});
