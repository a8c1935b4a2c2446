import { type ClientRequest, type IncomingMessage, request } from 'node:http';

const open = new Set<ClientRequest | IncomingMessage>();

function watch(stream: ClientRequest | IncomingMessage): void {
  open.add(stream);
  stream.on('close', () => open.delete(stream));
}

/** Sends an HTTP request like the phone's system. Fails for all hosts except this machine. */
export function sendHttpRequest(
  url: string,
  options: { method: string; headers: Record<string, string>; body?: Uint8Array | string },
  onResponse: (message: IncomingMessage) => void,
  onFailure: (reason: string) => void,
): ClientRequest | undefined {
  const { body, ...rest } = options;
  if (!/^http:\/\/(localhost|127\.0\.0\.1):/.test(url)) {
    onFailure(`This network blocks ${url}`);
    return undefined;
  }
  const outgoing = request(url, { ...rest, agent: false }, onResponse);
  watch(outgoing);
  outgoing.on('response', watch);
  outgoing.on('error', ({ message }) => onFailure(message));
  outgoing.end(body);
  return outgoing;
}

export function abortAllRequests(): void {
  for (const stream of open) {
    // The app has ended, so nothing handles the error any more.
    stream.removeAllListeners().on('error', () => undefined);
    stream.destroy();
  }
}
