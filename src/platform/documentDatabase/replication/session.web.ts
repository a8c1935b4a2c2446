// Pages can't set the cookie header. The gateway of a page is the sandbox on the page's own host, whatever
// the port, so a cookie of the page reaches it.
const setSessionCookie = (session: string) => {
  // biome-ignore lint/suspicious/noDocumentCookie: the Cookie Store interface is missing in some browsers.
  document.cookie = `SyncGatewaySession=${session}; path=/; samesite=strict`;
};

export function fetchWithSession(session: string, url: string, init: RequestInit): Promise<Response> {
  setSessionCookie(session);
  return fetch(url, { ...init, credentials: 'include' });
}

export function openSocketWithSession(session: string, url: string): WebSocket {
  setSessionCookie(session);
  return new WebSocket(url);
}
