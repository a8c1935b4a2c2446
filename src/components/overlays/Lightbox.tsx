import { type ReactNode, useContext, useId } from 'react';
import { View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { ThemeContext, useStylesContext } from '@/theme';
import { SystemTextButton } from '../buttons/SystemTextButton';
import { ThemedStatusBar } from '../headers/ThemedStatusBar';
import { KeyboardAwareScrollView } from '../scrolling/KeyboardAwareScrollView';
import { Blur, type BlurredView } from './Blur';
import { useDialogRole } from './useDialogRole';
import { useFocusTrap } from './useFocusTrap';

interface Props extends BlurredView {
  children: ReactNode;
  onDismiss: () => void;
  dismissButtonAccessibilityLabel?: string;
  testID?: string;
}

/** Shows its children over the dimmed screen, below a close button. */
export function Lightbox({
  children,
  onDismiss,
  dismissButtonAccessibilityLabel,
  testID = 'lightbox',
  ...blurredView
}: Props) {
  const { translate } = useLocale();
  const { surface2 } = useContext(ThemeContext).theme.colors.platform;
  const styles = useStylesContext().styles.modals.lightbox;
  const keys = useFocusTrap(onDismiss);
  const contentId = useId();
  const dialog = useDialogRole({ 'aria-labelledby': contentId });
  return (
    <View {...dialog} {...keys} style={styles.wrapper}>
      <ThemedStatusBar backgroundColor={surface2} />
      <Blur {...blurredView} style={styles.blur} />
      <View onAccessibilityEscape={onDismiss} style={styles.scrim}>
        <View style={styles.dismissContainer}>
          <SystemTextButton
            iconName="close_medium"
            backgroundColor={surface2}
            aria-label={dismissButtonAccessibilityLabel || translate('Modal-Close-Button-Accessibility')}
            onPress={onDismiss}
            testID={`${testID}-dismiss-button`}
          />
        </View>
        <KeyboardAwareScrollView
          style={styles.contentContainer}
          contentContainerStyle={styles.contentContainerWrapper}
          id={contentId}
          testID={`${testID}-content`}
        >
          {children}
        </KeyboardAwareScrollView>
      </View>
    </View>
  );
}
