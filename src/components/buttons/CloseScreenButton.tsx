import { useLocale } from '@/localization/LocaleContext';
import { IconButton } from './IconButton';

/** The close button in the corner of a full-screen page without a header. */
export function CloseScreenButton({ color, onPress }: { color: string; onPress: () => void }) {
  const { translate } = useLocale();
  return (
    <IconButton
      iconName="close_medium"
      accessibilityLabel={translate('SessionEnrolment-CloseButton-Accessibility')}
      textColor={color}
      hitSlop={20}
      onPress={onPress}
      testID="close-button"
    />
  );
}
