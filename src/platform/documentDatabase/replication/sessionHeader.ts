/** Returns the header with the cookie for a sync session. The cookie has the gateway's default name. */
export const sessionHeader = (session: string) => ({ Cookie: `SyncGatewaySession=${session}` });

export const fetchWithSession = (session: string, url: string, init: RequestInit): Promise<Response> =>
  fetch(url, {
    ...init,
    headers: { ...init.headers, ...sessionHeader(session) },
    // Otherwise, the cookies that the phone has stored would replace this header.
    credentials: 'omit',
  });
