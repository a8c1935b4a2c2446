import { makeRequest } from '@/services/http';

/** What the login service answers when a login begins or goes on. Lifetimes are in seconds. */
export interface LoginResponse {
  bearerToken: string;
  bearerTokenTTL: number;
  refreshToken: string;
  /** How long the login can be extended. */
  refreshTokenTTL: number;
  csrfToken?: string;
}

/** Whatever else comes with the status of success, as a network's own log-in page does, is no login. */
export function checkLoginResponse<Login extends LoginResponse>(response: Login | null): Login {
  if (response?.bearerToken && response.refreshToken) return response;
  throw new Error('The login service answered without tokens');
}

export class AuthClient {
  private readonly baseUrl: string;

  constructor(
    serviceUrl: string,
    private readonly environment: string,
    private readonly maxDelay: number,
  ) {
    this.baseUrl = `${serviceUrl}/events`;
  }

  async extendBearerToken(eventId: string, refreshToken: string): Promise<LoginResponse & { id: string }> {
    const url = `${this.baseUrl}/${encodeURIComponent(eventId)}/login/extend`;
    const options = { maxDelay: this.maxDelay };
    const response = await makeRequest<LoginResponse>(url, { refreshToken }, this.environment, options);
    return { id: eventId, ...checkLoginResponse(response) };
  }
}
