import { type ClientRequest, type IncomingMessage, request } from 'node:http';
import { SharedObject } from 'expo-modules-core';

type Events = Record<string, (payload?: unknown) => void>;

const isIos = process.env.EXPO_OS === 'ios';

/** Follows the states of Expo's native response, with the faults that it has on iOS. */
class NativeResponse extends SharedObject<Events> {
  private message?: IncomingMessage;
  private address = '';
  private readonly chunks: Buffer[] = [];
  private state: 'receiving' | 'streaming' | 'complete' | 'failed' = 'receiving';
  private whole?: Promise<Buffer>;

  receive(address: string, message: IncomingMessage): void {
    this.address = address;
    this.message = message;
    message.on('data', (chunk: Buffer) => {
      if (this.state === 'streaming') this.emit('didReceiveResponseData', new Uint8Array(chunk));
      else this.chunks.push(chunk);
    });
    this.whole = new Promise((resolve, reject) => {
      message.on('end', () => {
        this.end('complete', 'didComplete');
        resolve(Buffer.concat(this.chunks));
      });
      message.on('error', (error) => {
        this.end('failed', 'didFailWithError', error.message);
        if (!isIos) reject(error);
      });
    });
    // It fails for whoever reads it, if anybody does.
    this.whole.catch(() => undefined);
  }

  private end(state: 'complete' | 'failed', event: string, reason?: string): void {
    if (this.state === 'streaming') this.emit(event, reason);
    this.state = state;
    this.emit('readyForJSFinalization');
  }

  get status() {
    return this.message?.statusCode;
  }

  get url() {
    return this.address;
  }

  get _rawHeaders() {
    return Object.entries(this.message?.headers ?? {});
  }

  async startStreaming(): Promise<Uint8Array | null> {
    // The call takes a moment to reach the native side.
    await new Promise((resolve) => setTimeout(resolve, 10));
    const received = new Uint8Array(Buffer.concat(this.chunks));
    if (this.state === 'complete') return received;
    if (this.state === 'receiving') {
      this.state = 'streaming';
      this.emit('didReceiveResponseData', received);
    }
    return null;
  }

  async arrayBuffer(): Promise<ArrayBuffer> {
    return new Uint8Array((await this.whole) ?? []).buffer;
  }

  async text(): Promise<string> {
    return String(await this.whole);
  }
}

interface NativeRequestInit {
  method: string;
  headers: [string, string][];
}

class NativeRequest {
  private sent?: ClientRequest;

  constructor(private readonly response: NativeResponse) {}

  start(url: string, { method, headers }: NativeRequestInit, body: Uint8Array | null): Promise<void> {
    return new Promise((resolve, reject) => {
      if (!/^http:\/\/(localhost|127\.0\.0\.1):/.test(url)) throw new Error(`This network blocks ${url}`);
      this.sent = request(url, { method, headers: Object.fromEntries(headers), agent: false }, (message) => {
        this.response.receive(url, message);
        resolve();
      });
      this.sent.on('error', reject).end(body ?? undefined);
    });
  }

  cancel(): void {
    // Libraries tell their own cancellation from a failure by these words.
    this.sent?.destroy(new Error('Fetch request has been canceled'));
  }
}

export const fetchModule = { NativeRequest, NativeResponse };
