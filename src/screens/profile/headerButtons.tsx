import { HeaderTextButton } from '@/components/headers/HeaderButton';
import { useLocale } from '@/localization/localeContext';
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
      onPress={() => onPress()}
      testID={profileTestIds.SAVE}
    />
  );
}
