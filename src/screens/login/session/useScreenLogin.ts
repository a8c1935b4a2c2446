import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import type { LoginParams } from '@/navigation/routeParams';
import { LOGIN_TYPE_SCREEN } from './endLoginSession';
import { replaceStep } from './loginNavigation';
import { type LoginFlow, performPostLoginFlow } from './postLoginFlow';
import { useLoginHost } from './useLoginHost';

/** Returns `logIn`, which takes a login screen's proof, opens the remaining steps, and ends on the success screen. */
export function useScreenLogin(params: LoginParams, onError: LoginFlow['onError']) {
  const { environment, eventId } = useEventContext();
  const { locale } = useLocale();
  const host = useLoginHost();
  const event = { environment, eventId };

  const onSuccess: LoginFlow['onSuccess'] = ({ navigation }) =>
    replaceStep(navigation)('LoginSuccess', { ...event, ...params });

  const logIn = (attempt: Pick<LoginFlow, 'proof' | 'codeVerifier' | 'onCodeAccepted'>) =>
    performPostLoginFlow(
      { ...attempt, event, loginType: LOGIN_TYPE_SCREEN, locale, params, onSuccess, onError },
      host,
    );

  return { logIn, host };
}
