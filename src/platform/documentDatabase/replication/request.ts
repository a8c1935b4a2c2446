import { GatewayError } from './gatewayError';
import { fetchWithSession } from './session';

interface TextResponse {
  contentType: string;
  text: string;
}

/**
 * Sends a request to the gateway. The response may take any time as long as data arrives. After `stallTimeout`
 * milliseconds without data, the request is aborted. Throws `GatewayError`.
 */
export async function request(
  session: string,
  url: string,
  init: RequestInit & { signal: AbortSignal },
  stallTimeout: number,
): Promise<TextResponse> {
  const stall = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const restartStallTimer = () => {
    clearTimeout(timer);
    timer = setTimeout(() => stall.abort(), stallTimeout);
  };
  const signal = AbortSignal.any([init.signal, stall.signal]);
  let response: Response | undefined;
  let text: string;
  try {
    restartStallTimer();
    response = await fetchWithSession(session, url, { ...init, signal });
    text = await readText(response, restartStallTimer);
  } catch (failure) {
    const message = `The sync gateway can't be reached: ${(failure as Error).message}`;
    throw new GatewayError(message, undefined, stall.signal.aborted && !response);
  } finally {
    clearTimeout(timer);
  }
  if (!response.ok)
    throw new GatewayError(`The sync gateway responded with status ${response.status}`, response.status);
  return { contentType: response.headers.get('Content-Type') ?? '', text };
}

async function readText(response: Response, onBytes: () => void): Promise<string> {
  // React Native's own `fetch`, with which React Native DevTools show requests, doesn't provide a stream.
  if (!response.body) return response.text();
  const reader = response.body.getReader();
  const decoder = new TextDecoder();
  let text = '';
  for (;;) {
    onBytes();
    const { done, value } = await reader.read();
    if (done) return text + decoder.decode();
    text += decoder.decode(value, { stream: true });
  }
}
