import { HeaderTextButton } from '@/components/headers/HeaderButton';
import { usePressAfterAutocorrection } from '@/components/textInputs/usePressAfterAutocorrection';
import { isAccidentalRepeatPress } from '@/components/touches/repeatPress';
import { useLocale } from '@/localization/LocaleContext';
import { profileTestIds } from './testIds';

interface Props {
  onPress: () => void;
  /** The key of the header around the button. */
  styleOverrideKey?: string;
}

export function CancelButton({ onPress, styleOverrideKey }: Props) {
  const { translate } = useLocale();
  return (
    <HeaderTextButton
      label={translate('ProfileScreen-CancelButton')}
      styleOverrideKey={styleOverrideKey}
      onPress={onPress}
      testID={profileTestIds.CANCEL}
    />
  );
}

export function SaveButton({ disabled, onPress, styleOverrideKey }: Props & { disabled?: boolean }) {
  const { translate } = useLocale();
  const save = usePressAfterAutocorrection(onPress);
  return (
    <HeaderTextButton
      label={translate('ProfileScreen-SaveButton')}
      styleOverrideKey={styleOverrideKey}
      disabled={disabled}
      // The button lies where the pencil was that opens the editor, so a double press on the pencil would also hit this
      // button.
      onPress={() => {
        if (!isAccidentalRepeatPress()) save();
      }}
      testID={profileTestIds.SAVE}
    />
  );
}
