import { gql } from '@apollo/client';

export const START_LOGIN_SESSION = gql`
  mutation startOAuthLoginSession($environment: String!, $input: LoginInput!, $locale: String) {
    startOAuthLoginSession(environment: $environment, input: $input, locale: $locale) @client { redirectUrl }
  }
`;

export const VERIFY_USER = gql`
  mutation verifyUser($environment: String!, $input: VerifyInput!) {
    verifyUser(environment: $environment, input: $input) @client { authCode state redirectUrl }
  }
`;

export const LOGOUT = gql`
  mutation logout($environment: String!, $eventId: ID!) {
    logout(environment: $environment, eventId: $eventId) @client
  }
`;
