import type { AccessToken } from '@/account/accessTokens';
import { AuthManager } from '@/account/authManager';
import { toError } from '@/services/errors';
import { ClientError, type RequestBuilder } from '@/services/http';
import { Logger } from '@/services/logging/logger';
import { FetchError, fetchRequest } from './fetchRequest';
import type { Resolver, ResolverContext, ResolverInfo } from './resolverContext';

interface FetchRequestOptions {
  /** Sends the request as the attendee who is logged in to the event. */
  authenticated?: boolean;
  eventId?: string;
  environment?: string;
  fetchRequest?: (request: Request) => Promise<Response>;
}

export type Fetch = (builder: RequestBuilder, options?: FetchRequestOptions) => Promise<Response>;

type FetchingResolver<Args, Result> = (
  parent: object,
  args: Args,
  context: ResolverContext,
  info: ResolverInfo,
  fetch: Fetch,
) => Promise<Result>;

const logger = new Logger('fetchResolver');

/**
 * Creates a resolver that receives a `fetch` function for requests to the platform's services. Logs failures and
 * rethrows them.
 */
export const fetchResolver =
  <Args, Result>(resolve: FetchingResolver<Args, Result>): Resolver<object, Args, Promise<Result>> =>
  async (parent, args, context, info) => {
    try {
      return await resolve(parent, args, context, info, send);
    } catch (failure) {
      logger.error(`Error in fetchResolver: ${toError(failure).message}`);
      throw failure;
    }
  };

const send: Fetch = (builder, options = {}) => {
  const { authenticated, eventId = '', environment = '', fetchRequest: sendRequest = fetchRequest } = options;
  if (!authenticated) return sendRequest(builder.build());
  return sendAsAttendee(builder, { eventId, environment, sendRequest });
};

interface AttendeeRequest {
  eventId: string;
  environment: string;
  sendRequest: (request: Request) => Promise<Response>;
}

/**
 * Sends a request with the attendee's token and, after a 401, once more with a new token. A second 401 doesn't end the
 * login: only the login service decides that.
 */
async function sendAsAttendee(
  builder: RequestBuilder,
  { eventId, environment, sendRequest }: AttendeeRequest,
): Promise<Response> {
  const authManager = AuthManager.getInstance();
  const sendWith = ({ bearerToken, csrfToken }: AccessToken): Promise<Response | FetchError> => {
    const authorized = builder.auth(`BEARER ${bearerToken}`);
    const request = csrfToken ? authorized.header('X-Zozira-CSRF', csrfToken) : authorized;
    return sendRequest(request.build()).catch(toUnauthorizedError);
  };

  const token = await authManager.getValidAccessTokenOrNull(eventId, environment);
  if (!token?.bearerToken) {
    const { url } = builder.build();
    throw new FetchError({ message: `Attempt to make request to ${url} without a bearer token.` });
  }
  const result = await sendWith(token);
  if (!(result instanceof FetchError)) return result;

  const newToken = await authManager
    .replaceRefusedToken(eventId, environment, token.bearerToken)
    .catch((failure: unknown) => {
      // The login service has ended the login. Callers learn that from the 401 of the first response.
      if (failure instanceof ClientError) return null;
      throw failure;
    });
  if (!newToken) throw result;
  const secondResult = await sendWith(newToken);
  if (secondResult instanceof FetchError) throw secondResult;
  return secondResult;
}

function toUnauthorizedError(failure: unknown): FetchError {
  if (failure instanceof FetchError && failure.statusCode === 401) return failure;
  throw failure;
}
