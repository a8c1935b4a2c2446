import { useEffect, useRef, useState } from 'react';
import { type FormInput, FormInputTaskModal } from '@/components/modals/FormInputTaskModal';
import { type ScreenNavigation, useNavigation } from '@/components/navigationAccessors';
import { useLocale } from '@/localization/localeContext';
import type { AskPreferences } from './useAskQuestion';

interface Props {
  /** The modal stays, busy, until `close` is called. That does nothing once it has gone by itself. */
  onSubmit: (input: FormInput, close: () => void) => void;
  /** The modal has closed, with this in it. */
  onCancel: (input: FormInput) => void;
  preferences: AskPreferences;
  profile?: { firstName?: string | null; lastName?: string | null } | null;
  /** What could not be sent before. */
  draft?: FormInput;
}

function AskQuestionModal({ onSubmit, onCancel, preferences, profile, draft }: Props) {
  const { translate } = useLocale();
  const navigation = useNavigation();
  const [isBusy, setIsBusy] = useState(false);
  const wasPressed = useRef(false);
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  function close() {
    if (isOpen.current) navigation.goBack();
    isOpen.current = false;
  }

  function ifFirstPress(act: () => void) {
    if (wasPressed.current) return;
    wasPressed.current = true;
    act();
  }

  const submit = (input: FormInput) =>
    ifFirstPress(() => {
      setIsBusy(true);
      onSubmit(input, close);
    });
  const cancel = (input: FormInput) =>
    ifFirstPress(() => {
      close();
      onCancel(input);
    });

  const name = { firstName: profile?.firstName ?? '', lastName: profile?.lastName ?? '' };
  return (
    <FormInputTaskModal
      textInput={{
        value: draft?.textInputValue,
        label: translate('AskQuestionModal-Placeholder'),
        editable: !isBusy,
        autoFocus: true,
      }}
      // At least two lines: more would hide the check box above a small phone's keyboard.
      textInputOverrideStyles={{ flex: 1, height: '100%', minHeight: 50 }}
      readTextInputHelperMessage
      checkBox={{
        label: translate('AskQuestionModal-Anonymously'),
        value: draft?.checkBoxValue ?? preferences.anonymousDefaultValue,
        disabled: isBusy,
        instructional: preferences.shouldShowInstructional
          ? translate('SessionQAScreen-Asked-Anonymously-Instructional', name)
          : undefined,
        accessibilityLabelSelected: translate('AskQuestionModal-Anonymously-Checked-Accessibility'),
        accessibilityLabelUnselected: translate('AskQuestionModal-Anonymously-NotChecked-Accessibility'),
      }}
      submitButton={{ label: translate('AskQuestionModal-Submit'), onPress: submit, loading: isBusy }}
      cancelButton={{ label: translate('AskQuestionModal-Cancel'), onPress: cancel, disabled: isBusy }}
      testID="NewQuestion"
    />
  );
}

export function showAskQuestionModal(navigation: ScreenNavigation, props: Props): void {
  navigation.navigate('ModalContent', { modalContent: <AskQuestionModal {...props} /> });
}
