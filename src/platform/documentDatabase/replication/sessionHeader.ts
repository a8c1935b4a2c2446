/** The gateway's default name for the cookie that carries a sync session. */
export const sessionHeader = (session: string) => ({ Cookie: `SyncGatewaySession=${session}` });

export const fetchWithSession = (session: string, url: string, init: RequestInit): Promise<Response> =>
  fetch(url, {
    ...init,
    headers: { ...init.headers, ...sessionHeader(session) },
    // Else the cookies that the phone keeps would take the place of the header.
    credentials: 'omit',
  });
