import type { AccessToken } from '@/account/accessTokens';
import { AuthManager } from '@/account/authManager';
import { toError } from '@/services/errors';
import { ClientError, type RequestBuilder } from '@/services/http';
import { Logger } from '@/services/logging/logger';
import { FetchError, fetchRequest } from './fetchRequest';
import { DELETE_USER_DATA, GET_USER } from './operations/users';
import type { Resolver, ResolverContext, ResolverInfo } from './resolverContext';

export interface FetchRequestOptions {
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
const loginLogger = new Logger('fetchResolver.fetchBuilders');

/** A resolver that asks the platform's services, by means of the `fetch` that it is handed. */
export const fetchResolver =
  <Args, Result>(resolve: FetchingResolver<Args, Result>): Resolver<object, Args, Promise<Result>> =>
  async (parent, args, context, info) => {
    try {
      return await resolve(parent, args, context, info, fetchRequestBuilder(context));
    } catch (failure) {
      logger.error(`Error in fetchResolver: ${toError(failure).message}`);
      throw failure;
    }
  };

const fetchRequestBuilder =
  (context: ResolverContext): Fetch =>
  (builder, { authenticated, eventId = '', environment = '', fetchRequest: send = fetchRequest } = {}) =>
    authenticated ? sendAsAttendee(builder, { eventId, environment, send, context }) : send(builder.build());

interface AttendeeRequest {
  eventId: string;
  environment: string;
  send: (request: Request) => Promise<Response>;
  context: ResolverContext;
}

/**
 * A refused token is replaced once. The attendee's data goes only when the login is over for certain: when
 * the login service says so, or when a token that it has just given out is refused as well.
 */
async function sendAsAttendee(
  builder: RequestBuilder,
  { eventId, environment, send, context }: AttendeeRequest,
): Promise<Response> {
  const authManager = AuthManager.getInstance();
  const sendWith = ({ bearerToken, csrfToken }: AccessToken): Promise<Response | FetchError> => {
    const authorized = builder.auth(`BEARER ${bearerToken}`);
    const request = csrfToken ? authorized.header('X-Zozira-CSRF', csrfToken) : authorized;
    return send(request.build()).catch(answerUnauthorized);
  };

  const token = await authManager.getValidAccessTokenOrNull(eventId, environment);
  if (!token?.bearerToken) {
    const { url } = builder.build();
    throw new FetchError({ message: `Attempt to make request to ${url} without a bearer token.` });
  }
  const answer = await sendWith(token);
  if (!(answer instanceof FetchError)) return answer;

  const newToken = await authManager
    .replaceRefusedToken(eventId, environment, token.bearerToken)
    .catch((failure: unknown) => {
      // The login service has ended the login. Callers know that by the 401 of the service they asked.
      if (failure instanceof ClientError) return null;
      throw failure;
    });
  if (!newToken) throw answer;
  const secondAnswer = await sendWith(newToken);
  if (!(secondAnswer instanceof FetchError)) return secondAnswer;

  const current = await authManager.getAccessToken(eventId, environment);
  // A token that is no longer the current one was replaced by another request, and says nothing.
  if (current?.bearerToken === newToken.bearerToken) await endLogin(eventId, environment, context);
  throw secondAnswer;
}

function answerUnauthorized(failure: unknown): FetchError {
  if (failure instanceof FetchError && failure.statusCode === 401) return failure;
  throw failure;
}

async function endLogin(eventId: string, environment: string, { client }: ResolverContext): Promise<void> {
  const { data } = await client.query<{ event: { user: { attendeeId: string | null } } | null }>({
    query: GET_USER,
    variables: { eventId },
    fetchPolicy: 'network-only',
  });
  const attendeeId = data?.event?.user.attendeeId;
  if (attendeeId) await client.mutate({ mutation: DELETE_USER_DATA, variables: { eventId, attendeeId } });
  else loginLogger.warn(`Attendee id not found in ${eventId}`);
  await AuthManager.getInstance().deleteAccessToken(eventId, environment);
}
