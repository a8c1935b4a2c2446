import type { RequestBuilder } from '@/services/http';
import type { ResolverContext } from '../../answering/resolverContext';

/**
 * During a login its token is not stored yet, so callers put it into the context of their operation. Nothing
 * else of that context goes to the service.
 */
export function withCallersLogin(request: RequestBuilder, { headers }: ResolverContext): RequestBuilder {
  const authorization = new Headers(headers).get('Authorization');
  return authorization ? request.auth(authorization) : request;
}
