import { useApolloClient } from '@apollo/client/react';
import { useState } from 'react';
import { useNavigation } from '@/components/navigationAccessors';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/localeContext';
import type { TextKey } from '@/localization/textKey';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { LoginField } from '@/shared/entryForm/LoginField';
import { LoginForm } from '@/shared/entryForm/LoginForm';
import {
  getLoginCallbacksForId,
  type LoginCallbacks,
  removeLoginCallbacksForId,
} from '@/shared/links/loginCallbackRegistry';
import { logIn, type PendingLogin, type Person, requestCode } from './loginSession';
import { loginTestIds } from './testIds';

const CODE_REFUSALS: Record<number, TextKey> = {
  401: 'Login-Invalid-Code',
  423: 'Login-AccountLockedScreen-Header',
};

const statusOf = (error: unknown) => (error as { statusCode?: number }).statusCode;

/** Name and address first, then the code that is mailed to them. */
export function LoginScreen() {
  const { environment, eventId } = useEventContext();
  const { redirect, forceCloseEvent, hasTimedOut, loginSessionId } =
    useNavigationParams('LoginNameChallenge');
  const navigation = useNavigation();
  const [pending, setPending] = useState<PendingLogin>();

  const close = () => {
    if (forceCloseEvent) NavigationActions.exitEvent();
    else navigation.goBack();
    reportToCaller(loginSessionId, 'onLoginDismiss');
  };
  const finish = () => {
    if (redirect) NavigationActions.openEvent(environment, eventId);
    else navigation.goBack();
    reportToCaller(loginSessionId, 'onLoginSuccess');
  };

  if (pending) return <CodeForm login={pending} onLoggedIn={finish} onClose={close} />;
  return <NameForm hasTimedOut={hasTimedOut} onCodeSent={setPending} onClose={close} />;
}

/** Tells the feature that sent somebody to log in, once, how it ended. */
function reportToCaller(loginSessionId: number | undefined, outcome: keyof LoginCallbacks): void {
  if (loginSessionId === undefined) return;
  const callbacks = getLoginCallbacksForId(loginSessionId);
  removeLoginCallbacksForId(loginSessionId);
  callbacks[outcome]?.();
}

interface NameFormProps {
  hasTimedOut?: boolean;
  onCodeSent: (login: PendingLogin) => void;
  onClose: () => void;
}

function NameForm({ hasTimedOut, onCodeSent, onClose }: NameFormProps) {
  const client = useApolloClient();
  const event = useEventContext();
  const { translate, locale } = useLocale();
  const [person, setPerson] = useState<Person>({ firstName: '', lastName: '', email: '' });
  const trimmed = {
    firstName: person.firstName.trim(),
    lastName: person.lastName.trim(),
    email: person.email.trim(),
  };
  const change = (field: keyof Person) => (text: string) =>
    setPerson((before) => ({ ...before, [field]: text }));

  return (
    <LoginForm
      title={translate('Login-Title')}
      subtitle={hasTimedOut ? translate('Login-Timeout-Message') : undefined}
      submitLabel={translate('Login-Log-In')}
      submitTestId={loginTestIds.NAME_CHALLENGE_NEXT_BUTTON}
      canSubmit={Object.values(trimmed).every(Boolean)}
      onSubmit={async () => onCodeSent(await requestCode(client, event, trimmed, locale))}
      explainFailure={(error) =>
        translate(statusOf(error) === 423 ? 'Login-AccountLockedScreen-Header' : 'Generic-Server-Error')
      }
      onClose={onClose}
    >
      <LoginField
        label={translate('Login-NameFormScreen-FirstNameTextBox-Label')}
        accessibilityLabel={translate('Login-FirstName-AccessibilityLabel')}
        testID={loginTestIds.NAME_CHALLENGE_FIRST_NAME_TEXT_BOX}
        autoComplete="given-name"
        value={person.firstName}
        onChange={change('firstName')}
      />
      <LoginField
        label={translate('Login-NameFormScreen-LastNameTextBox-Label')}
        accessibilityLabel={translate('Login-LastName-AccessibilityLabel')}
        testID={loginTestIds.NAME_CHALLENGE_LAST_NAME_TEXT_BOX}
        autoComplete="family-name"
        value={person.lastName}
        onChange={change('lastName')}
      />
      <LoginField
        label={translate('Login-NameFormScreen-EmailTextBox-Label')}
        accessibilityLabel={translate('Login-EmailInput-AccessibilityLabel')}
        testID={loginTestIds.NAME_CHALLENGE_EMAIL_TEXT_BOX}
        autoComplete="email"
        autoCapitalize="none"
        keyboardType="email-address"
        value={person.email}
        onChange={change('email')}
      />
    </LoginForm>
  );
}

interface CodeFormProps {
  login: PendingLogin;
  onLoggedIn: () => void;
  onClose: () => void;
}

function CodeForm({ login, onLoggedIn, onClose }: CodeFormProps) {
  const client = useApolloClient();
  const { translate } = useLocale();
  const [code, setCode] = useState('');

  return (
    <LoginForm
      title={translate('Login-CodeFormScreen-Header')}
      subtitle={translate('Login-CodeFormScreen-Subtitle')}
      submitLabel={translate('CodeChallengeScreen-VerifyButton')}
      submitTestId={loginTestIds.CODE_CHALLENGE_VERIFY}
      canSubmit={code.trim() !== ''}
      onSubmit={async () => {
        await logIn(client, login, code.trim());
        onLoggedIn();
      }}
      explainFailure={(error) => translate(CODE_REFUSALS[statusOf(error) ?? 0] ?? 'Generic-Server-Error')}
      onClose={onClose}
    >
      <LoginField
        label={translate('Login-CodeFormScreen-VerificationCodeTextBox-Label')}
        placeholder={translate('Login-CodeFormScreen-VerificationCodeTextBox-Placeholder')}
        testID={loginTestIds.CODE_CHALLENGE_VERIFICATION_CODE_TEXT_BOX}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        value={code}
        onChange={setCode}
      />
    </LoginForm>
  );
}
