import { useEffect, useRef, useState } from 'react';
import { OauthError, oAuthLogin, SSO_REDIRECT_SCHEME } from '@/account/oauth';
import { CloseButton } from '@/components/headers/HeaderButton';
import { useNavigation } from '@/components/navigationHooks';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { LoadingState } from '@/components/spinners/LoadingState';
import { SimpleWebView } from '@/components/webView/SimpleWebView';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import type { LoginParams } from '@/navigation/routeParams';
import { Logger } from '@/services/logging/logger';
import { runAfterDialogCloses } from '@/shared/alerts/runAfterDialogCloses';
import { useShowAlert } from '@/shared/alerts/useShowAlert';
import { getErrorPageUrl, parseSignOnResult } from './session/loginUrls';
import { useScreenCancel } from './session/useCloseLogin';
import { useScreenLogin } from './session/useScreenLogin';

interface Authorization {
  redirectUrl: string;
  codeVerifier: string;
  state: string;
}

type SignOn =
  | { is: 'waiting' }
  | { is: 'open'; authorization: Authorization }
  | { is: 'failed'; error: unknown };

const logger = new Logger('SSONameChallengeScreen');

async function authorize(eventId: string, environment: string): Promise<Authorization> {
  const { redirectUrl, codeVerifier, state } = await oAuthLogin(eventId, environment);
  if (!redirectUrl) throw new Error('The login service returned no sign-on page');
  return { redirectUrl, codeVerifier, state };
}

/** Shows the organisation's sign-on page in a web view, and logs the user in with the result in its final redirect. */
export function SSONameChallengeScreen({
  params,
  oAuthData,
}: {
  params: LoginParams;
  /** The authorization of a login that has already started. By default, the screen requests one. */
  oAuthData?: Authorization;
}) {
  const { environment, eventId } = useEventContext();
  const { translate } = useLocale();
  const navigation = useNavigation();
  const { showErrorAlert, dismissAlert } = useShowAlert();
  const { onClosePress, onScreenClose } = useScreenCancel(params);
  const [signOn, setSignOn] = useState<SignOn>(
    oAuthData ? { is: 'open', authorization: oAuthData } : { is: 'waiting' },
  );
  const isRedirected = useRef(false);

  const { logIn } = useScreenLogin(params, () =>
    showErrorAlert({
      headerText: translate('Generic-ErrorAlert-Header'),
      bodyText: translate('Generic-ErrorAlert-Body'),
      onOptionSelected: () => {
        dismissAlert();
        // The user may have closed this screen by then.
        runAfterDialogCloses(() => navigation.isFocused() && onScreenClose());
      },
    }),
  );

  const needsAuthorization = !oAuthData;
  useEffect(() => {
    if (!needsAuthorization) return;
    authorize(eventId, environment).then(
      (authorization) => setSignOn({ is: 'open', authorization }),
      (error: unknown) => setSignOn({ is: 'failed', error }),
    );
  }, [needsAuthorization, eventId, environment]);

  function mayLoad(url: string, { state, codeVerifier }: Authorization): boolean {
    const result = parseSignOnResult(url, state);
    if (!result) return true;
    // Web views may ask twice for the same redirect, but its code works only once.
    if (isRedirected.current) return false;
    isRedirected.current = true;
    if (result instanceof OauthError) {
      logger.error(result.message);
      setSignOn({ is: 'failed', error: result });
    } else {
      setSignOn({ is: 'waiting' });
      logIn({ proof: { authCode: result.code }, codeVerifier }).catch((error) =>
        setSignOn({ is: 'failed', error }),
      );
    }
    return false;
  }

  return (
    <AnimatedScreen title={translate('Login-Title')} headerRight={<CloseButton onPress={onClosePress} />}>
      {({ headerHeight }) => (
        <BelowHeader headerHeight={headerHeight}>
          {signOn.is === 'waiting' && <LoadingState />}
          {signOn.is === 'failed' && (
            <SimpleWebView incognito uri={getErrorPageUrl(environment, signOn.error)} />
          )}
          {signOn.is === 'open' && (
            <SimpleWebView
              incognito
              uri={signOn.authorization.redirectUrl}
              filteredScheme={SSO_REDIRECT_SCHEME}
              onShouldStartLoadWithRequest={({ url }) => mayLoad(url, signOn.authorization)}
            />
          )}
        </BelowHeader>
      )}
    </AnimatedScreen>
  );
}
