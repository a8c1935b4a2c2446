import type { RequestBuilder } from '@/services/http';
import type { ResolverContext } from '../../resolverFramework/resolverContext';

/**
 * Copies the `Authorization` header, and nothing else, from the operation's context. During a login, callers pass the
 * token in that header, since it isn't stored yet.
 */
export function copyAuthorizationHeader(
  request: RequestBuilder,
  { headers }: ResolverContext,
): RequestBuilder {
  const authorization = new Headers(headers).get('Authorization');
  return authorization ? request.auth(authorization) : request;
}
