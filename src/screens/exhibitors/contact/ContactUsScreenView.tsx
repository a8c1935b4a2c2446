import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { useBackHandler } from '@/components/device/useBackHandler';
import { HeaderTextButton, NavigationBackButton } from '@/components/headers/HeaderButton';
import { ConfirmationModal } from '@/components/modals/ConfirmationModal';
import { useNavigation } from '@/components/navigationHooks';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { KeyboardAwareScrollView } from '@/components/scrolling/KeyboardAwareScrollView';
import { cardColumn } from '@/components/tabletLayout';
import { injectTestId } from '@/components/testIds';
import { TextBox } from '@/components/textInputs/textInputPresets';
import { useLocale } from '@/localization/LocaleContext';
import { STYLE_OVERRIDE_CONTEXT_TYPE, useStylesContext } from '@/theme';

const CHARACTER_LIMIT = 250;

interface Props {
  message: string;
  onChange: (message: string) => void;
  disabled: boolean;
  onSend: () => void;
  onCancel: () => void;
}

export function ContactUsScreenView({ message, onChange, disabled, onSend, onCancel }: Props) {
  const styles = useStylesContext().styles.screens.contactUsScreen;
  const { translate } = useLocale();
  const navigation = useNavigation();
  const [isWarning, setIsWarning] = useState(false);
  const isValid = message.trim() !== '';
  const styleOverrideKey = STYLE_OVERRIDE_CONTEXT_TYPE.EXHIBITOR_LIST;

  function askToLeave() {
    if (!isValid) return onCancel();
    Keyboard.dismiss();
    setIsWarning(true);
  }
  useBackHandler(() => {
    askToLeave();
    return true;
  });
  // On iOS, swiping back would close the screen without a warning.
  useEffect(() => navigation.setOptions({ gestureEnabled: !isValid }), [navigation, isValid]);

  const sendButton = (
    <HeaderTextButton
      label={translate('ContactUs-Button-Send')}
      disabled={disabled || !isValid}
      onPress={onSend}
      styleOverrideKey={styleOverrideKey}
      testID="contact-us-send-button"
    />
  );
  return (
    <>
      <AnimatedScreen
        title={translate('ContactUs-Navigation-Title')}
        styleOverrideKey={styleOverrideKey}
        headerLeft={<NavigationBackButton onPress={askToLeave} styleOverrideKey={styleOverrideKey} />}
        headerRight={sendButton}
      >
        {({ headerHeight }) => (
          <BelowHeader headerHeight={headerHeight}>
            <KeyboardAwareScrollView style={styles.mainContainer} contentContainerStyle={styles.content}>
              <View style={[styles.form.container, layout.form]}>
                <Text style={styles.instructions}>{translate('ContactUs-Instructions')}</Text>
                <TextBox
                  mode="outlined"
                  backgroundColor={styles.mainContainer.backgroundColor}
                  characterLimit={CHARACTER_LIMIT}
                  textInput={{ value: message, accessibilityLabel: translate('ContactUs-Navigation-Title') }}
                  textInputOverrideStyles={styles.form.textInput}
                  helperText={translate('TextInput-CharacterCountRemaining', {
                    characterCount: CHARACTER_LIMIT - (isValid ? message.length : 0),
                  })}
                  onChangeText={onChange}
                  testID="contact-us-message-input"
                />
              </View>
            </KeyboardAwareScrollView>
          </BelowHeader>
        )}
      </AnimatedScreen>
      {isWarning && (
        <View {...injectTestId('ContactUs-LeaveWarning-modal')} style={StyleSheet.absoluteFill}>
          <ConfirmationModal
            headerText={translate('ContactUs-LeaveWarning-Header')}
            bodyText={translate('ContactUs-LeaveWarning-Message')}
            options={[
              { label: translate('ContactUs-LeaveWarning-CancelButton') },
              { label: translate('ContactUs-LeaveWarning-LeaveButton') },
            ]}
            onOptionSelected={(position) => {
              setIsWarning(false);
              if (position === 1) onCancel();
            }}
            onDismiss={() => setIsWarning(false)}
          />
        </View>
      )}
    </>
  );
}

const layout = StyleSheet.create({ form: { ...cardColumn, gap: 32 } });
