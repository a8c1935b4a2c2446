import { ApolloLink } from '@apollo/client';
import { BaseHttpLink } from '@apollo/client/link/http';
import { fetchWithTimeout } from '@/services/http';
import type { EnvironmentConfig } from '@/services/settings/configuration';
import discussionsFields from '../../../schemas/generated/discussionsFields.json';
import { getResponseValidationLink } from './responseValidationLink';

/** Sends operations for discussions to the discussions service, and forwards all others to the next link. */
export const getDiscussionsLink = ({ discussionsService }: EnvironmentConfig): ApolloLink =>
  ApolloLink.split(
    (operation) => operation.getContext().clientName === 'video-discussions',
    getResponseValidationLink(discussionsFields).concat(
      new BaseHttpLink({ uri: `${discussionsService.url}/api/graphql`, fetch: fetchWithTimeout }),
    ),
  );
