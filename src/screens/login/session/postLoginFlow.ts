import { track } from '@/account/analytics';
import { AuthManager } from '@/account/authManager';
import type { EventKey, LoginHost, LoginParams } from '@/navigation/routeParams';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import { acceptTerms, makeConsentChoice } from '@/shared/login/agreements';
import {
  endLoginSession,
  LOGIN_TYPE_MAGIC_LINK,
  type LoginAttempt,
  type SessionOutcome,
} from './endLoginSession';
import { decideNextNavigation, type OpenStep, replaceStep } from './loginNavigation';
import { persistLoginSession } from './persistLoginSession';

export interface LoginFlow extends LoginAttempt {
  params: LoginParams;
  /** The attendee is logged in. */
  onSuccess: (host: LoginHost) => void;
  /** Something failed on the screen of the terms or of the consent, and nobody is logged in. */
  onError: (host: LoginHost, error: unknown) => void;
  /** One of those screens was left without an answer. */
  onDecline?: () => void;
}

const logger = new Logger('postLoginFlow');

/**
 * Leads from the proof of who somebody is to their login, by way of the terms and the consent where the event
 * asks for them. It resolves once the next screen is opened, and rejects with whatever fails until then.
 */
export async function performPostLoginFlow(flow: LoginFlow, host: LoginHost): Promise<void> {
  const { event, loginType } = flow;
  const { environment, eventId } = event;
  const session = await endLoginSession(host.client, flow);
  try {
    if (loginType === LOGIN_TYPE_MAGIC_LINK && !host.isLeft()) {
      await AuthManager.getInstance().saveMagicLinkAccessToken(eventId, session.bearerTokenObj, environment);
    }
    await takeNextStep(flow, session, host, decideNextNavigation(host.navigation, loginType, event));
  } catch (error) {
    logger.error(`Login error: ${toError(error).message}`);
    await giveUp(flow);
    throw error;
  }
  track({ id: 'login_code_entered_correct', event_id: eventId, environment }, eventId);
}

/** While a magic link's token is in use, requests go out in the name of somebody who is not logged in. */
export function dropMagicLinkToken({ environment, eventId }: EventKey): Promise<void> {
  return AuthManager.getInstance()
    .deleteMagicLinkAccessToken(eventId, environment)
    .catch((error) => logger.error('Could not delete the token of a magic link', error));
}

async function giveUp({ event, loginType }: LoginFlow): Promise<void> {
  if (loginType === LOGIN_TYPE_MAGIC_LINK) await dropMagicLinkToken(event);
}

async function takeNextStep(
  flow: LoginFlow,
  session: SessionOutcome,
  host: LoginHost,
  open: OpenStep,
): Promise<void> {
  if (host.isLeft()) return giveUp(flow);
  const { event, loginType, locale } = flow;
  const { termsToAccept, consentQuestion, choiceId, tokenHeaders } = session;
  const { goOn, onDecline } = awaitAgreement(flow);
  const step = { ...event, ...flow.params, loginType, onDecline };

  if (termsToAccept) {
    const { id, title, terms } = termsToAccept;
    const onAccept = (next: LoginHost) =>
      goOn(next, async () => {
        await acceptTerms(next.client, event, id, tokenHeaders, locale);
        return { ...session, termsToAccept: null };
      });
    return open('CustomTerms', { ...step, title, terms, onAccept });
  }

  if (consentQuestion && !choiceId) {
    const onSubmit = ({ consentResponse }: { consentResponse: string }, next: LoginHost) =>
      goOn(next, async () => {
        await makeConsentChoice(
          next.client,
          event.environment,
          consentQuestion,
          consentResponse,
          tokenHeaders,
        );
        return { ...session, choiceId: consentResponse };
      });
    return open('ExhibitorConsent', { ...step, configuration: consentQuestion, onSubmit });
  }

  await persistLoginSession(host.client, flow, session);
  if (!host.isLeft()) flow.onSuccess(host);
}

/** The two ways out of a screen that asks for agreement. It calls `onDecline` whenever it goes away. */
function awaitAgreement(flow: LoginFlow) {
  let isSettled = false;

  async function goOn(host: LoginHost, agree: () => Promise<SessionOutcome>): Promise<void> {
    try {
      const session = await agree();
      isSettled = true;
      await takeNextStep(flow, session, host, replaceStep(host.navigation));
    } catch (error) {
      isSettled = true;
      logger.error(`persistLoginAndShowSuccess error: ${toError(error).message}`);
      await giveUp(flow);
      if (!host.isLeft()) flow.onError(host, error);
    }
  }

  function onDecline(): void {
    if (isSettled) return;
    isSettled = true;
    void giveUp(flow);
    flow.onDecline?.();
  }

  return { goOn, onDecline };
}
