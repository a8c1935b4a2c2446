/*
 * Loads the consent question and answer from the service and from the phone, and saves a new
 * choice to both. A choice goes first to the service; once accepted, `confirm` copies it to the
 * phone and shows it without waiting for a refetch. After a failed request, `isChoiceNow` asks the
 * service what it holds, and that answer decides whether the save counts as failed. The object
 * `me` serves as a marker for the last response: what was confirmed or left unclear applies until
 * a new one arrives.
 */
import { useApolloClient } from '@apollo/client/react';
import { useCallback, useEffect, useState } from 'react';
import { AuthManager } from '@/account/authManager';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import {
  EXHIBITOR_CONSENT_QUERRY,
  type ExhibitorConsentQuestion,
} from '@/graphql/resolvers/login/exhibitorConsent';
import { useLocale } from '@/localization/LocaleContext';
import { remoteGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { makeConsentChoice, updateExhibitorConsentChoice } from '@/shared/login/agreements';
import { useRetryAfterFailure } from '@/shared/refetch/useRetryAfterFailure';
import { useLogError } from '@/shared/tracking/useLogError';
import { useSerializedSave } from '../useSerializedSave';

const EXHIBITOR_CONSENT = remoteGql(`
  query exhibitorConsent($locale: String) {
    me {
      exhibitorConsentQuestion(locale: $locale) { id title questionText optOutText optInText optOutId optInId }
      exhibitorConsentAnswer { choice { id } }
    }
  }
`);

/**
 * The service may leave out single texts or ids, so each field can be null until `isComplete` has
 * checked them all.
 */
type Question = Record<keyof ExhibitorConsentQuestion, string | null>;

/**
 * One missing or empty field rejects the whole question, since a row without a label or an id
 * couldn't be answered.
 */
const isComplete = (question?: Question | null): question is ExhibitorConsentQuestion =>
  Boolean(
    question?.title &&
      question.questionText &&
      question.optInText &&
      question.optOutText &&
      question.optInId &&
      question.optOutId,
  );

const logger = new Logger('PrivacyScreen');

/**
 * Returns the question whether exhibitors may receive the attendee's data, with the attendee's answer. Online, both
 * come from the service; offline, from the copy on the phone.
 */
export function useExhibitorConsent(isLoggedIn: boolean, isOnline: boolean, onFailure: () => void) {
  const client = useApolloClient();
  const { environment, eventId } = useEventContext();
  const { locale } = useLocale();
  const remote = useQuery(EXHIBITOR_CONSENT, {
    variables: { locale },
    fetchPolicy: 'no-cache',
    skip: !isLoggedIn,
  });
  const local = useQuery(EXHIBITOR_CONSENT_QUERRY, { variables: { eventId }, fetchPolicy: 'no-cache' });
  useLogError(logger, 'Error loading exhibitor consent data', remote.error);

  const me = remote.data?.me;
  const stored = local.data?.event?.exhibitorConsent;
  const answeredId = me?.exhibitorConsentAnswer?.choice?.id ?? undefined;
  // `replaces` is the response that this choice overrides. Say the service answered A and B is
  // then confirmed: B is shown while `me` is that same object. A refetch that brings C makes a new
  // `me`, so B lapses and C is shown.
  const [confirmed, setConfirmed] = useState<{ choiceId: string; replaces: typeof me }>();
  // Set when even the check after a failure has failed. It asks for retries until a new response
  // replaces `me` or `confirm` clears it.
  const [unclear, setUnclear] = useState<{ since: typeof me }>();
  useRetryAfterFailure(unclear !== undefined && unclear.since === me, remote.refetch);

  // A failure is only logged, since the choice on the service counts for exhibitors, not the copy on the phone.
  const keep = useCallback(
    (choiceId: string) =>
      updateExhibitorConsentChoice(client, { environment, eventId }, choiceId).catch((error) =>
        logger.warn('Could not store the exhibitor consent on the phone', error),
      ),
    [client, environment, eventId],
  );

  // Updates the copy on the phone, which may contain a choice that the service refused, or lack one that was made on
  // another device.
  useEffect(() => {
    // Without an answer from the service, the copy on the phone is left as it is.
    const choiceId = me?.exhibitorConsentAnswer?.choice?.id;
    if (choiceId) void keep(choiceId);
  }, [keep, me]);

  const storedQuestion = stored?.showExhibitorConsent ? stored.exhibitorConsentQuestion : undefined;
  // Online, the phone's copy isn't used in place of a missing question, so there is none until the
  // service has answered.
  const asked = isOnline ? me?.exhibitorConsentQuestion : storedQuestion;
  const question = isComplete(asked) ? asked : undefined;

  // A failed write to the phone is caught in `keep`, so the choice is still shown as confirmed.
  async function confirm(choiceId: string): Promise<void> {
    await keep(choiceId);
    setConfirmed({ choiceId, replaces: me });
    setUnclear(undefined);
  }

  /**
   * Asks the service whether it has saved the choice after a failed request. On bad Wi-Fi, only the response may have
   * been lost.
   */
  async function isChoiceNow(choiceId: string): Promise<boolean> {
    try {
      const { data } = await client.query({
        query: EXHIBITOR_CONSENT,
        variables: { locale },
        fetchPolicy: 'no-cache',
      });
      // The service's answer is adopted even if it isn't the wanted one. If B was chosen but the
      // service still has A, A is stored and shown, and the result is false. Without any answer,
      // nothing is confirmed and the result is false too.
      const actualId = data?.me?.exhibitorConsentAnswer?.choice?.id;
      if (actualId) await confirm(actualId);
      return actualId === choiceId;
    } catch (error) {
      logger.warn('Could not check whether the exhibitor consent was changed', error);
      setUnclear({ since: me });
      return false;
    }
  }

  const { choose: chooseLast } = useSerializedSave(async (choiceId: string) => {
    // The ids to send come from the question, so without a complete one there is nothing to save.
    if (!question) return false;
    try {
      const headers = await AuthManager.getInstance().getTokenHeaders(eventId, environment);
      const acceptedId = await makeConsentChoice(client, environment, question, choiceId, headers);
      // An accepted id that differs from the choice is handled like a failed request, so the check
      // in the `catch` finds out which one counts.
      if (acceptedId !== choiceId) throw new Error('mutation response does not match selected option');
      await confirm(choiceId);
      return true;
    } catch (error) {
      logger.error('Error updating exhibitor consent setting: ', error);
      // The failure is logged, but the attendee hears of it just when the service doesn't have the
      // choice.
      return isChoiceNow(choiceId);
    }
  });

  async function choose(choiceId: string): Promise<void> {
    const outcome = await chooseLast(choiceId);
    if (outcome?.isSaved === false) onFailure();
  }

  const confirmedId = confirmed?.replaces === me ? confirmed?.choiceId : undefined;
  // The latest knowledge wins: a confirmed choice, then the service's answer, then, offline, the
  // phone's copy. Online, that copy is left out, so an old choice isn't shown as if the service
  // had it.
  return {
    question,
    choiceId: confirmedId ?? answeredId ?? (isOnline ? undefined : (stored?.choiceId ?? undefined)),
    choose,
    remote,
    local,
  };
}
