import { localGql } from '@/services/gql';

export const START_LOGIN_SESSION = localGql(`
  mutation startOAuthLoginSession($environment: String!, $input: LoginInput!, $locale: String) {
    startOAuthLoginSession(environment: $environment, input: $input, locale: $locale) @client { redirectUrl }
  }
`);

export const VERIFY_USER = localGql(`
  mutation verifyUser($environment: String!, $input: VerifyInput!) {
    verifyUser(environment: $environment, input: $input) @client { authCode state redirectUrl }
  }
`);

export const LOGOUT = localGql(`
  mutation logout($environment: String!, $eventId: ID!) {
    logout(environment: $environment, eventId: $eventId) @client
  }
`);
