import type { ApolloClient } from '@apollo/client';
import { getEventContext } from '@/database/eventDatabase';
import type { ExhibitorConsentQuestion } from '@/graphql/resolvers/login/exhibitorConsent';
import type { EventKey } from '@/services/eventKey';
import { localGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { getAppLivePreviewParams } from '@/services/settings/configuration';
import { throwUnknownLoginError } from './loginErrors';

// Sends and stores what attendees agree to: the event's terms, and that exhibitors may get their data.

const ACCEPT_TERMS = localGql(`
  mutation acceptTermsAndConditions(
    $eventId: ID!
    $environment: String!
    $termsId: ID!
    $acceptPath: String!
    $locale: String
  ) {
    acceptTermsAndConditions(
      eventId: $eventId
      environment: $environment
      termsId: $termsId
      acceptPath: $acceptPath
      locale: $locale
    ) @client { id }
  }
`);

const MAKE_CONSENT_CHOICE = localGql(`
  mutation makeExhibitorConsentChoice(
    $environment: String!
    $questionId: ID!
    $questionText: String!
    $choiceId: ID!
    $choiceText: String!
    $preview: Boolean!
  ) {
    makeExhibitorConsentChoice(
      environment: $environment
      questionId: $questionId
      questionText: $questionText
      choiceId: $choiceId
      choiceText: $choiceText
      preview: $preview
    ) @client
  }
`);

const UPDATE_CONSENT_CONFIGURATION = localGql(`
  mutation updateExhibitorConsentConfiguration(
    $eventId: ID!
    $showExhibitorConsent: Boolean!
    $exhibitorConsentQuestion: ExhibitorConsentQuestionInput
  ) {
    updateExhibitorConsentConfiguration(
      eventId: $eventId
      showExhibitorConsent: $showExhibitorConsent
      exhibitorConsentQuestion: $exhibitorConsentQuestion
    ) @client(always: true) { id }
  }
`);

const UPDATE_CONSENT_CHOICE = localGql(`
  mutation updateExhibitorConsentChoice($eventId: ID!, $choiceId: ID!) {
    updateExhibitorConsentChoice(eventId: $eventId, choiceId: $choiceId) @client(always: true)
  }
`);

type Headers = Record<string, string>;

const logger = new Logger('postLoginFlow');

/** Returns the token of an organiser who previews the app. What they agree to counts for no attendee. */
const getPlannerToken = () => getAppLivePreviewParams()?.plannerToken;

export async function acceptTerms(
  client: ApolloClient,
  { environment, eventId }: EventKey,
  termsId: string,
  headers: Headers,
  locale?: string,
): Promise<void> {
  const plannerToken = getPlannerToken();
  const acceptPath = plannerToken ? 'planner-accept' : 'accept';
  await client
    .mutate({
      mutation: ACCEPT_TERMS,
      variables: { environment, termsId, eventId, acceptPath, locale },
      context: { headers: plannerToken ? { ...headers, Authorization: `bearer ${plannerToken}` } : headers },
      fetchPolicy: 'no-cache',
    })
    .catch(throwUnknownLoginError);
}

/**
 * Sends the attendee's choice, and returns the id of the choice that the service has stored.
 * `updateExhibitorConsentChoice` stores it on the phone.
 */
export async function makeConsentChoice(
  client: ApolloClient,
  environment: string,
  { id: questionId, questionText, optInId, optInText, optOutId, optOutText }: ExhibitorConsentQuestion,
  choiceId: string,
  headers: Headers,
): Promise<string | undefined> {
  const choiceText = { [optOutId]: optOutText, [optInId]: optInText }[choiceId] ?? '';
  if (!choiceText) logger.error('unknown choiceId being passed');
  const preview = Boolean(getPlannerToken());
  const { data } = await client
    .mutate({
      mutation: MAKE_CONSENT_CHOICE,
      variables: { environment, questionId, questionText, choiceId, choiceText, preview },
      context: { headers },
      fetchPolicy: 'no-cache',
    })
    .catch(throwUnknownLoginError);
  return (
    data?.makeExhibitorConsentChoice?.data?.updateExhibitorConsentAnswer?.answer?.choice?.id ?? undefined
  );
}

/** Stores on the phone whether the event asks for consent, and with which question. Null means that it doesn't. */
export async function persistExhibitorConsentConfiguration(
  client: ApolloClient,
  { environment, eventId }: EventKey,
  question: ExhibitorConsentQuestion | null,
): Promise<void> {
  await client.mutate({
    mutation: UPDATE_CONSENT_CONFIGURATION,
    variables: { eventId, showExhibitorConsent: question !== null, exhibitorConsentQuestion: question },
    context: await getEventContext(environment, eventId),
  });
}

export async function updateExhibitorConsentChoice(
  client: ApolloClient,
  { environment, eventId }: EventKey,
  choiceId: string,
): Promise<void> {
  await client.mutate({
    mutation: UPDATE_CONSENT_CHOICE,
    variables: { eventId, choiceId },
    context: await getEventContext(environment, eventId),
  });
}
