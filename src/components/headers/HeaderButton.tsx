import { useLocale } from '@/localization/localeContext';
import { isColorLight, useStylesContext } from '@/theme';
import { Button, type ButtonProps } from '../buttons/Button';
import { ButtonMode } from '../buttons/buttonLook';

interface Props extends ButtonProps {
  styleOverrideKey?: string;
}

/** An icon that can be pressed in the header of a screen, black or white as its color wants it. */
export function HeaderButton({ styleOverrideKey, ...buttonProps }: Props) {
  const { backgroundColor } = useStylesContext(styleOverrideKey).styles.navigation.animatedHeader.container;
  const shade = isColorLight(backgroundColor) ? 0 : 255;
  const tintColor = `rgba(${shade},${shade},${shade},${buttonProps.disabled ? 0.3 : 1})`;
  return <Button mode={ButtonMode.ICON} tintColor={tintColor} {...buttonProps} />;
}

export function BackButton(props: Props) {
  const { translate } = useLocale();
  return (
    <HeaderButton
      iconName="back_medium"
      accessibilityLabel={translate('EventHeader-Accessibility-NavigateBack')}
      testID="navigation-header-back-button"
      {...props}
    />
  );
}
