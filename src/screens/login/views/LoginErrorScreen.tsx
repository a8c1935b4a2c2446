/*
 * Shows a login error as a header, a text and an optional button inside a `LoginPage`.
 * `LoginGenericErrorScreen` fills the same layout with translated standard texts and needs just a
 * handler for its button.
 */
import { Text } from 'react-native';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { useLocale } from '@/localization/LocaleContext';
import { loginTestIds } from '../testIds';
import { LoginPage } from './LoginPage';
import { LoginTitle } from './LoginTitle';
import { useLoginScreenStyles } from './useLoginScreenStyles';

interface Props {
  header: string;
  subheader: string;
  /**
   * Without a text, or with an empty one, there is no button, even if `onButtonPress` is set.
   */
  buttonText?: string;
  onButtonPress?: () => void;
  /**
   * Without it, the page has no close button.
   */
  onClosePress?: () => void;
}

export function LoginErrorScreen({ header, subheader, buttonText, onButtonPress, onClosePress }: Props) {
  const { base, error } = useLoginScreenStyles();
  // The header, subheader and button each add their own suffix to this id.
  const testID = loginTestIds.ERROR;
  return (
    <LoginPage onClosePress={onClosePress}>
      <LoginTitle style={[base.title, error.title]} testID={`${testID}-header`}>
        {header}
      </LoginTitle>
      <Text style={[base.subheader, error.subheader]} testID={`${testID}-subheader`}>
        {subheader}
      </Text>
      {buttonText ? (
        <ContainedButton
          label={buttonText}
          onPress={onButtonPress}
          style={error.button}
          testID={`${testID}-button`}
        />
      ) : null}
    </LoginPage>
  );
}

/**
 * Passes no `onClosePress`, so the button is the one control that this page offers.
 */
export function LoginGenericErrorScreen({ onRetryPress }: { onRetryPress: () => void }) {
  const { translate } = useLocale();
  return (
    <LoginErrorScreen
      header={translate('LoginScreens-GenericError-Header')}
      subheader={translate('LoginScreens-GenericError-Body')}
      buttonText={translate('Login-To-Login-Button')}
      onButtonPress={onRetryPress}
    />
  );
}
