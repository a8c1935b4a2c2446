import { ApolloClient, type ApolloLink } from '@apollo/client';
import { LocalAnswers } from './answering/localState';
import type { ResolverMap } from './answering/resolverContext';
import { createCache } from './cache/cache';
import { createIdSelection } from './cache/selectIds';

/** Joins the way to the services with the answers from the device. */
export const assembleClient = (link: ApolloLink, resolvers: ResolverMap): ApolloClient =>
  new ApolloClient({
    cache: createCache(),
    link,
    localState: new LocalAnswers(resolvers),
    documentTransform: createIdSelection(),
    // They would hold on to the client of every event that was ever open.
    devtools: { enabled: false },
    // Screens keep what they show while they fetch it anew.
    defaultOptions: { watchQuery: { notifyOnNetworkStatusChange: false } },
  });
