import { HeaderTextButton } from '@/components/headers/HeaderButton';
import { isAccidentalRepeatPress } from '@/components/touches/repeatPress';
import { useLocale } from '@/localization/LocaleContext';
import { profileTestIds } from './testIds';

const STYLE_KEY = 'AttendeeDetail';

export function CancelButton({ onPress }: { onPress: () => void }) {
  const { translate } = useLocale();
  return (
    <HeaderTextButton
      label={translate('ProfileScreen-CancelButton')}
      styleOverrideKey={STYLE_KEY}
      onPress={onPress}
      testID={profileTestIds.CANCEL}
    />
  );
}

export function SaveButton({ disabled, onPress }: { disabled?: boolean; onPress: () => void }) {
  const { translate } = useLocale();
  return (
    <HeaderTextButton
      label={translate('ProfileScreen-SaveButton')}
      styleOverrideKey={STYLE_KEY}
      disabled={disabled}
      // The button lies where the pencil was that opens the editor, so a double press on the pencil would also hit this
      // button.
      onPress={() => {
        if (!isAccidentalRepeatPress()) onPress();
      }}
      testID={profileTestIds.SAVE}
    />
  );
}
