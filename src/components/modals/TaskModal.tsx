import type { ReactNode } from 'react';
import {
  KeyboardAvoidingView,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useStylesContext } from '@/theme';
import { LightSurfaceThemeProvider } from '../blocks/BlockThemeProvider';
import { Button, type ButtonProps } from '../buttons/Button';
import { ButtonSize } from '../buttons/buttonStyles';
import { scaleWithFontSize } from '../device/scaleWithFontSize';
import { ThemedStatusBar } from '../headers/ThemedStatusBar';
import { useDialogRole } from '../overlays/useDialogRole';
import { useFocusTrap } from '../overlays/useFocusTrap';
import { centeredColumn } from '../tabletLayout';
import { injectTestId } from '../testIds';

const MAX_SHORT_WINDOW_HEIGHT = 670;

interface TaskOption
  extends Pick<ButtonProps, 'mode' | 'size' | 'onPress' | 'disabled' | 'textColor' | 'loading' | 'style'> {
  label: string;
}

interface Props {
  options?: readonly TaskOption[];
  children?: ReactNode;
  /** Content above the options that stays visible while the children scroll. */
  notice?: ReactNode;
  /** Style of the dimmed area around the dialog. */
  style?: StyleProp<ViewStyle>;
  modalStyleOverrides?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A dialog for entering text, which stays above the keyboard. */
export function TaskModal({
  options = [],
  children,
  notice,
  style,
  modalStyleOverrides,
  testID = 'TaskModal',
}: Props) {
  const styles = useStylesContext().styles.modals.task;
  const keys = useFocusTrap();
  const dialog = useDialogRole({ 'aria-label': options.at(-1)?.label });
  const isShort = useWindowDimensions().height <= scaleWithFontSize(MAX_SHORT_WINDOW_HEIGHT);
  return (
    <KeyboardAvoidingView behavior="height" style={styles.keyboardAvoidingViewContainer}>
      <ThemedStatusBar backgroundColor={styles.scrim.backgroundColor} />
      <View
        {...injectTestId(testID)}
        {...keys}
        {...dialog}
        importantForAccessibility="yes"
        style={[styles.scrim, isShort && [styles.scrimOnSmall, layout.squeezedScrim], style]}
      >
        <View
          style={[
            styles.modal,
            { maxHeight: scaleWithFontSize(styles.modal.maxHeight) },
            isShort && layout.squeezed,
            centeredColumn,
            modalStyleOverrides,
          ]}
        >
          <LightSurfaceThemeProvider>
            <ScrollView contentContainerStyle={layout.content} keyboardShouldPersistTaps="handled">
              {children}
            </ScrollView>
            {notice}
            <View style={[styles.optionsContainer, layout.options, isShort && layout.squeezedOptions]}>
              {options.map(({ size = ButtonSize.LARGE, ...option }) => (
                <View key={option.label} style={[styles.optionContent, { flexShrink: 1 }]}>
                  <Button {...option} size={size} testID={`${testID}-Option-${option.label}`} />
                </View>
              ))}
            </View>
          </LightSurfaceThemeProvider>
        </View>
      </View>
    </KeyboardAvoidingView>
  );
}

const layout = StyleSheet.create({
  content: { flexGrow: 1 },
  options: { flexWrap: 'wrap', rowGap: 16 },
  // Lets the dialog shrink to the height above the keyboard, so that its options stay visible.
  squeezed: { minHeight: 0 },
  squeezedScrim: { padding: 8 },
  squeezedOptions: { padding: 8, rowGap: 8 },
});
