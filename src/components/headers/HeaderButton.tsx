import { memo, useCallback, useRef } from 'react';
import { useLocale } from '@/localization/LocaleContext';
import { Button, type ButtonProps } from '../buttons/Button';
import { ButtonMode } from '../buttons/buttonStyles';
import { useHeaderTint } from './headerColors';

export interface HeaderButtonProps extends ButtonProps {
  styleOverrideKey?: string;
}

const SteadyButton = memo(Button);

/** An icon button in a screen's header. It is black or white, depending on the color of the header. */
export function HeaderButton({ styleOverrideKey, onPress, ...buttonProps }: HeaderButtonProps) {
  // Screens pass a new function whenever they render. A stable function keeps the button from rendering again.
  const latest = useRef(onPress);
  latest.current = onPress;
  const press = useCallback<NonNullable<typeof onPress>>((...event) => latest.current?.(...event), []);
  const tintColor = useHeaderTint(styleOverrideKey, buttonProps.disabled);
  return (
    <SteadyButton mode={ButtonMode.ICON} tintColor={tintColor} onPress={onPress && press} {...buttonProps} />
  );
}

export function HeaderTextButton({ styleOverrideKey, style, ...buttonProps }: HeaderButtonProps) {
  const textColor = useHeaderTint(styleOverrideKey, buttonProps.disabled);
  return (
    <Button
      mode={ButtonMode.TEXT}
      textColor={textColor}
      style={[{ paddingHorizontal: 16 }, style]}
      {...buttonProps}
    />
  );
}
HeaderTextButton.headerProps = { height: 30 };

export function BackButton(props: HeaderButtonProps) {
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

export function CloseButton(props: HeaderButtonProps) {
  const { translate } = useLocale();
  return (
    <HeaderButton
      iconName="close_medium"
      accessibilityLabel={translate('Modal-Close-Button-Accessibility')}
      testID="navigation-header-close-button"
      {...props}
    />
  );
}

/** The back button that headers have by default. */
export function NavigationBackButton(props: HeaderButtonProps) {
  const { translate } = useLocale();
  return <BackButton {...props} accessibilityLabel={translate('Navigation-GoBack')} />;
}
