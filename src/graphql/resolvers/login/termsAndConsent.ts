import { getConfig } from '@/services/configuration';
import { fetchInTime, RequestBuilder } from '@/services/http';
import { Logger } from '@/services/logging/logger';
import type { ResolverContext, ResolverModule } from '../../resolverContext';
import { withCallersLogin } from './callersLogin';
import type { ExhibitorConsentQuestion } from './exhibitorConsent';

interface Operation {
  operationName: string;
  variables: Record<string, unknown>;
  query: string;
}

/** What somebody who logs in has to agree to, and has agreed to already. */
interface TermsAndConsent {
  consent: { hasAccepted: boolean; id: string; title: string; terms: string } | null;
  exhibitorConsentQuestion: ExhibitorConsentQuestion | null;
  exhibitorConsentAnswer: { choice: { id: string } | null } | null;
}

interface ConsentChoice {
  environment: string;
  questionId: string;
  questionText: string;
  choiceId: string;
  choiceText: string;
  /** For a planner who looks at the app, and whose choice is not kept. */
  preview: boolean;
}

interface ConsentAnswer {
  data: { updateExhibitorConsentAnswer: { answer: { choice: { id: string; text: string } } } };
}

const TERMS_AND_CONSENT = `
  query combinedTermsAndConsent($locale: String) {
    me {
      exhibitorConsentQuestion {
        id title questionText optOutText optInText optOutId optInId __typename
      }
      exhibitorConsentAnswer { choice { id __typename } __typename }
      consent(locale: $locale) { hasAccepted id title terms __typename }
      __typename
    }
  }
`;

const CONSENT_CHOICE = `
  mutation makeExhibitorConsentChoice($preview: Boolean!, $consentAnswer: ExhibitorConsentAnswerInput!) {
    updateExhibitorConsentAnswer(preview: $preview, consentAnswer: $consentAnswer) {
      answer {
        questionId questionText answerId
        choice { text id }
      }
    }
  }
`;

const termsLogger = new Logger('getTermsAndConsentResolver');
const choiceLogger = new Logger('makeExhibitorConsentChoice');

/** The client's own way to the service carries the stored login, which somebody who logs in doesn't have. */
const postOperation = (environment: string, operation: Operation, context: ResolverContext) => {
  const request = new RequestBuilder().url(getConfig(environment).graphql.uri).post().json(operation);
  return fetchInTime(withCallersLogin(request, context).build());
};

export async function getTermsAndConsentResolver(
  _parent: object,
  { environment, locale = null }: { environment: string; locale?: string | null },
  context: ResolverContext,
): Promise<TermsAndConsent> {
  const fail = (reason: string): never => {
    const message = `getTermsAndConsentResolver ${reason} failure`;
    termsLogger.error(message);
    throw new Error(message);
  };
  const operationName = 'combinedTermsAndConsent';
  const operation = { operationName, variables: { locale }, query: TERMS_AND_CONSENT };
  const response = await postOperation(environment, operation, context);
  if (!response.ok) fail('request');
  const { data, errors } = await response.json().catch(() => fail('parse'));
  if (errors) fail('graphql');
  return data ? data.me : fail('parse');
}

const REQUIRED = ['environment', 'questionId', 'questionText', 'choiceId', 'choiceText', 'preview'] as const;

export async function makeExhibitorConsentChoiceMutation(
  _parent: object,
  choice: Partial<ConsentChoice>,
  context: ResolverContext,
): Promise<ConsentAnswer> {
  const fail = (message: string): never => {
    choiceLogger.error(message);
    throw new Error(message);
  };
  const missing = REQUIRED.find((name) => !choice[name] && choice[name] !== false);
  if (missing) fail(`makeExhibitorConsentChoiceMutation missing ${missing} argument`);

  const { environment, questionId, questionText, choiceId, choiceText, preview } = choice as ConsentChoice;
  const consentAnswer = { questionId, questionText, choiceAnswer: { id: choiceId, text: choiceText } };
  const operationName = 'makeExhibitorConsentChoice';
  const operation = { operationName, variables: { preview, consentAnswer }, query: CONSENT_CHOICE };
  const response = await postOperation(environment, operation, context);
  if (!response.ok) fail('makeExhibitorConsentChoice request failure');
  const answer = await response.json();
  if (answer.errors) fail('makeExhibitorConsentChoice graphql failure');
  return answer;
}

export const termsAndConsentResolvers: ResolverModule = {
  Query: { getCombinedTermsAndConsent: getTermsAndConsentResolver },
  Mutation: { makeExhibitorConsentChoice: makeExhibitorConsentChoiceMutation },
};
