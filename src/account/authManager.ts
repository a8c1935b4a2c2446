import { type EventDatabase, getEventDatabase, isEventDatabaseOpen } from '@/database/eventDatabase';
import { getStoredAttendeeId } from '@/database/people/attendeeQueries';
import { systemDatabase } from '@/database/systemDatabase';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';
import { ClientError } from '@/services/http';
import { Logger } from '@/services/logging/logger';
import { getConfig } from '@/services/settings/configuration';
import { shareInFlight } from '@/services/shareInFlight';
import { type AccessPolicy, buildAccessPolicies, type LoginRequirements } from './accessPolicies';
import {
  type AccessToken,
  type AccessTokenType,
  deleteToken,
  hasAccess,
  isExpired,
  isLoginExpired,
  readToken,
  storeToken,
} from './accessTokens';
import { AuthClient, type LoginResponse } from './authClient';
import { deleteLoginChange, readLoginChanges, saveLoginChange } from './loginChanges';

export { setMockTTLOverrides } from './accessTokens';

export type TokenRole = 'attendee' | 'anonymous';

/** The login service gave no answer about the login, which stays as it is. */
export class TokenRefreshError extends Error {
  override readonly name = 'TokenRefreshError';
}

export type RemoveUserData = (
  eventId: string,
  attendeeId: string,
  eventDatabase: EventDatabase,
) => Promise<void>;

interface EventOfLogin {
  eventId: string;
  environment: string;
}

const logger = new Logger('AuthManager');

/** Knows for each event who uses it: the login with its tokens, the role, and what the role may see. */
export class AuthManager {
  private static instance?: AuthManager;

  private readonly aclCache = new Map<string, Map<string, AccessPolicy>>();
  private readonly roleCache = new Map<string, TokenRole[]>();
  private readonly refreshes = new Map<string, Promise<AccessToken | null>>();
  private readonly removals = new Map<string, Promise<void>>();
  private readonly endedLogins = new Set<string>();
  private readonly logouts = new Set<string>();
  private readonly logoutCounts = new Map<string, number>();
  /** By event id, whose data went last: after the service has ended a login, the phone itself no longer knows. */
  private readonly removedAttendees = new Map<string, string>();
  private readonly magicLinkLogins = new Set<string>();
  private removeUserData?: RemoveUserData;
  private unsubscribe?: () => void;

  constructor() {
    if (AuthManager.instance) throw new Error('Use getInstance() to use this singleton');
    AuthManager.instance = this;
  }

  static getInstance(): AuthManager {
    return AuthManager.instance ?? new AuthManager();
  }

  /** The purge of an attendee's local data stands above this layer and is handed in before the start. */
  setUserDataRemoval(removeUserData: RemoveUserData): void {
    this.removeUserData = removeUserData;
  }

  async start(): Promise<void> {
    await this.stop();
    this.unsubscribe = broadcaster.subscribe(broadcastEvents.EVENT_DELETED, (event: EventOfLogin) => {
      this.onEventDeleted(event).catch((error) => logger.error('Unable to delete tokens', error));
    });
    for (const { event, environment } of await readLoginChanges()) await this.dropLogin(event, environment);
    // A login by magic link doesn't outlive the process.
    const abandoned = await systemDatabase.getDocuments<AccessToken>('MagicLinkAccessToken');
    for (const { event, environment } of abandoned) await this.deleteMagicLinkAccessToken(event, environment);
  }

  async stop(): Promise<void> {
    this.unsubscribe?.();
    this.aclCache.clear();
    this.logouts.clear();
    this.magicLinkLogins.clear();
  }

  async onEventDeleted({ eventId, environment }: EventOfLogin): Promise<void> {
    await deleteToken(eventId, environment, 'AccessToken');
    await deleteToken(eventId, environment, 'MagicLinkAccessToken');
    this.aclCache.delete(eventId);
    this.roleCache.delete(eventId);
  }

  refreshACLCache(eventId: string, settings?: LoginRequirements): void {
    this.aclCache.set(eventId, buildAccessPolicies(settings));
  }

  /** Finds out who uses an event, which is news but no change when it opens. */
  async refreshRoleCache(eventId: string, environment: string): Promise<void> {
    const isLoggedIn = await this.isLoggedIn(eventId, environment);
    this.roleCache.set(eventId, [isLoggedIn ? 'attendee' : 'anonymous']);
  }

  private async broadcastLoginChange(eventId: string, environment: string): Promise<void> {
    const wasLoggedIn = this.isLoggedInAsAttendee(eventId);
    await this.refreshRoleCache(eventId, environment);
    if (this.isLoggedInAsAttendee(eventId) === wasLoggedIn) return;
    broadcaster.send(broadcastEvents.LOGIN_CHANGED, { eventId, environment });
  }

  getACLPolicy(eventId: string, name: string): AccessPolicy | null | undefined {
    const policies = this.aclCache.get(eventId);
    return policies ? policies.get(name) : null;
  }

  getACLPolicyForRoute(eventId: string, routeName: string): AccessPolicy | undefined {
    const policies = [...(this.aclCache.get(eventId)?.values() ?? [])];
    return policies.find(({ routes }) => routes?.includes(routeName));
  }

  isLoggedInAsAttendee(eventId: string): boolean {
    return this.roleCache.get(eventId)?.includes('attendee') ?? false;
  }

  /** Tells once that the login service, and not the attendee, has ended the last login to an event. */
  takeEndedLogin(eventId: string): boolean {
    return this.endedLogins.delete(eventId);
  }

  /**
   * Stores a new login: its token, then the user's record by `saveUser`. Whatever fails, and whenever the process
   * dies, the login is whole or gone. Nothing stays of another attendee who was here before.
   */
  saveLogin(
    eventId: string,
    environment: string,
    attendeeId: string,
    tokens: LoginResponse,
    saveUser: () => Promise<unknown>,
  ): Promise<void> {
    return this.changeLogin(eventId, environment, async () => {
      const storedId = await getStoredAttendeeId(await getEventDatabase(environment, eventId));
      const formerId = storedId ?? this.removedAttendees.get(eventId);
      if (formerId && formerId !== attendeeId) {
        this.countLogout(eventId);
        await this.deleteAccessToken(eventId, environment);
        await this.deleteLoggedInData(eventId, environment);
      }
      await this.saveAccessToken(eventId, tokens, environment);
      await saveUser();
    });
  }

  /** Takes the user's data off the phone by `removeUser`, then the token. Once begun, it ends the login for sure. */
  endLogin(eventId: string, environment: string, removeUser: () => Promise<unknown>): Promise<void> {
    const key = keyOf(eventId, environment);
    this.logouts.add(key);
    this.countLogout(eventId);
    return this.changeLogin(eventId, environment, async () => {
      await removeUser();
      await this.deleteAccessToken(eventId, environment);
    }).finally(() => this.logouts.delete(key));
  }

  /**
   * Answers a function that tells whether the attendee has logged out since, or somebody else has logged in, who isn't
   * to get their work.
   */
  watchForLogout(eventId: string): () => boolean {
    const count = this.logoutCounts.get(eventId);
    return () => this.logoutCounts.get(eventId) !== count;
  }

  async saveAccessToken(
    eventId: string,
    tokens: LoginResponse,
    environment: string,
    type: AccessTokenType = 'AccessToken',
  ): Promise<AccessToken> {
    // A purge that began while nobody was logged in must be over before this attendee's data arrives.
    await Promise.allSettled([this.removals.get(keyOf(eventId, environment))]);
    const token = await storeToken(eventId, tokens, environment, type);
    this.endedLogins.delete(eventId);
    if (type === 'AccessToken') await this.broadcastLoginChange(eventId, environment);
    return token;
  }

  /** Makes the token of a magic link the one in use until the login behind it is complete. */
  async saveMagicLinkAccessToken(eventId: string, tokens: LoginResponse, environment: string): Promise<void> {
    this.magicLinkLogins.add(keyOf(eventId, environment));
    await this.saveAccessToken(eventId, tokens, environment, 'MagicLinkAccessToken');
  }

  async deleteMagicLinkAccessToken(eventId: string, environment: string): Promise<void> {
    this.magicLinkLogins.delete(keyOf(eventId, environment));
    await deleteToken(eventId, environment, 'MagicLinkAccessToken');
  }

  /**
   * The token to send, refreshed if need be. Null means that nobody is logged in; a login that could not
   * be refreshed for the moment is a `TokenRefreshError`.
   */
  async getValidAccessTokenOrNull(eventId: string, environment: string): Promise<AccessToken | null> {
    const isFollowingLink = this.magicLinkLogins.has(keyOf(eventId, environment));
    // Beneath the link's terms the event may lie open for somebody else, who must not see this attendee's messages.
    if (isFollowingLink && !hasAccess(await this.getAccessToken(eventId, environment))) {
      const token = await this.getAccessToken(eventId, environment, 'MagicLinkAccessToken');
      if (token) return token;
    }
    if (!(await this.isAccessTokenExpired(eventId, environment))) {
      return this.getAccessToken(eventId, environment);
    }
    try {
      return await this.refreshToken(eventId, environment);
    } catch (error) {
      if (error instanceof ClientError && error.responseStatus === 401) return null;
      throw error;
    }
  }

  async getAccessToken(
    eventId: string,
    environment: string,
    type: AccessTokenType = 'AccessToken',
  ): Promise<AccessToken | null> {
    return (await readToken(eventId, environment, type)) ?? null;
  }

  getAllAccessTokens(): Promise<AccessToken[]> {
    return systemDatabase.getDocuments<AccessToken>('AccessToken');
  }

  async getTokenHeaders(eventId: string, environment: string): Promise<Record<string, string>> {
    const token = await this.getValidAccessTokenOrNull(eventId, environment);
    return {
      ...(token?.csrfToken && { 'X-Zozira-CSRF': token.csrfToken }),
      ...(token?.accessToken && { Authorization: `bearer ${token.accessToken}` }),
    };
  }

  async isLoggedIn(eventId: string, environment: string): Promise<boolean> {
    const token = await this.getAccessToken(eventId, environment);
    return hasAccess(token) && !isLoginExpired(token);
  }

  /** False without a login as well; what an unfinished logout left behind is then removed on the side. */
  async isAccessTokenExpired(eventId: string, environment: string): Promise<boolean> {
    const token = await this.getAccessToken(eventId, environment);
    if (hasAccess(token)) return isExpired(token);
    // To open the database of an event that is not open could bring a deleted one back.
    if (isEventDatabaseOpen(environment, eventId)) {
      void this.removeFormerUserData(eventId, environment);
    }
    return false;
  }

  async deleteAccessToken(eventId: string, environment: string): Promise<void> {
    this.endedLogins.delete(eventId);
    await deleteToken(eventId, environment, 'AccessToken');
    await this.deleteMagicLinkAccessToken(eventId, environment);
    await this.broadcastLoginChange(eventId, environment);
  }

  /** Removes what the phone holds of the event's former attendee, unless somebody is logged in. */
  deleteLoggedInData(eventId: string, environment: string): Promise<void> {
    return shareInFlight(this.removals, keyOf(eventId, environment), async () => {
      const eventDatabase = await getEventDatabase(environment, eventId);
      const attendeeId = await getStoredAttendeeId(eventDatabase);
      if (!attendeeId || hasAccess(await this.getAccessToken(eventId, environment))) return;
      if (!this.removeUserData) throw new Error('setUserDataRemoval() has to be called first');
      this.removedAttendees.set(eventId, attendeeId);
      await this.removeUserData(eventId, attendeeId, eventDatabase);
      broadcaster.send(broadcastEvents.USER_DATA_REMOVED, { eventId, attendeeId });
    });
  }

  /**
   * The stored token if it is still good, else a new one; with `force` a new one in any case. Only the login
   * service can end a login: its 401 deletes the login with the attendee's data, and comes out as a
   * `ClientError`. Every other failure is a `TokenRefreshError` and changes nothing.
   */
  async refreshToken(eventId: string, environment: string, force = false): Promise<AccessToken | null> {
    const token = force ? null : await this.getAccessToken(eventId, environment);
    const isGood = hasAccess(token) && !isExpired(token) && !isLoginExpired(token);
    return isGood ? token : this.extendLogin(eventId, environment);
  }

  /**
   * What to send instead of a token that a service answered with 401. Of several requests that were refused
   * together the first renews the login, and the others get its new token.
   */
  async replaceRefusedToken(
    eventId: string,
    environment: string,
    refusedToken: string,
  ): Promise<AccessToken | null> {
    const token = await this.getAccessToken(eventId, environment);
    return token && token.bearerToken !== refusedToken ? token : this.extendLogin(eventId, environment);
  }

  private countLogout(eventId: string): void {
    this.logoutCounts.set(eventId, (this.logoutCounts.get(eventId) ?? 0) + 1);
  }

  /** A change that doesn't come to its end leaves nobody logged in: at once, or at the next start. */
  private async changeLogin(
    eventId: string,
    environment: string,
    change: () => Promise<void>,
  ): Promise<void> {
    try {
      await saveLoginChange(eventId, environment);
      await change();
      await deleteLoginChange(eventId, environment);
    } catch (error) {
      await this.dropLogin(eventId, environment);
      throw error;
    }
  }

  private async dropLogin(eventId: string, environment: string): Promise<void> {
    await this.deleteAccessToken(eventId, environment);
    await this.removeFormerUserData(eventId, environment);
    await deleteLoginChange(eventId, environment);
  }

  /** What can't be removed now is tried again whenever the open event asks for a token. */
  private removeFormerUserData(eventId: string, environment: string): Promise<void> {
    return this.deleteLoggedInData(eventId, environment).catch((error) =>
      logger.warn(`Unable to remove the data of a former login to event ${eventId}`, error),
    );
  }

  private extendLogin(eventId: string, environment: string): Promise<AccessToken | null> {
    return shareInFlight(this.refreshes, keyOf(eventId, environment), async () => {
      const token = await this.getAccessToken(eventId, environment);
      if (!token) return null;
      const extension = await this.requestExtension(token, eventId, environment);
      // A logout or another login in the meantime counts for more than the answer about the old one.
      const current = await this.getAccessToken(eventId, environment);
      if (current?.refreshToken !== token.refreshToken) return current;
      if (extension !== 'refused') return this.saveAccessToken(eventId, extension, environment);
      // The service has heard of the logout before the token is gone: nobody was thrown out.
      if (this.logouts.has(keyOf(eventId, environment))) return null;

      await this.deleteAccessToken(eventId, environment);
      this.endedLogins.add(eventId);
      await this.deleteLoggedInData(eventId, environment);
      throw new ClientError('token_expired', { status: 401 });
    });
  }

  private async requestExtension(
    { refreshToken }: AccessToken,
    eventId: string,
    environment: string,
  ): Promise<LoginResponse | 'refused'> {
    const { url, maxDelay } = getConfig(environment).tarnelLoginService;
    try {
      return await new AuthClient(url, environment, maxDelay).extendBearerToken(eventId, refreshToken);
    } catch (error) {
      logger.warn(`_refreshTokenWorker: Unable to refresh token for eventId ${eventId}`, error);
      if (error instanceof ClientError && error.responseStatus === 401) return 'refused';
      throw new TokenRefreshError(`The login to event ${eventId} could not be refreshed`, { cause: error });
    }
  }
}

const keyOf = (eventId: string, environment: string) => `${environment}/${eventId}`;
