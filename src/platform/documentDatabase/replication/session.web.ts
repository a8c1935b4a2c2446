// Pages can't set the `Cookie` header, so this sets a cookie of the page. Browsers send it to all ports of the host.
// The gateway is on the page's own host, because in browsers it is the sandbox.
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
