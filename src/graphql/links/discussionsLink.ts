import { ApolloLink } from '@apollo/client';
import { BaseHttpLink } from '@apollo/client/link/http';
import type { EnvironmentConfig } from '@/services/configuration';
import { fetchInTime } from '@/services/http';

/** Discussions live in a service of their own. Their operations say so in their context. */
export const getDiscussionsLink = ({ discussionsService }: EnvironmentConfig): ApolloLink =>
  ApolloLink.split(
    (operation) => operation.getContext().clientName === 'video-discussions',
    new BaseHttpLink({ uri: `${discussionsService.url}/api/graphql`, fetch: fetchInTime }),
  );
