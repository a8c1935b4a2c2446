import { Buffer } from 'node:buffer';
import type { ClientRequest, IncomingMessage } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import { SharedObject } from './expoObjects';
import { phoneOptions } from './phoneOptions';
import { sendHttpRequest } from './requests';

/**
 * Fake of Expo's native response, including its fault on iOS: `text` and `arrayBuffer` never settle if the connection
 * breaks.
 */
class NativeResponse extends SharedObject {
  private message?: IncomingMessage;
  private readonly chunks: Buffer[] = [];
  private state: 'receiving' | 'streaming' | 'complete' | 'failed' = 'receiving';
  private whole?: Promise<Uint8Array>;
  url = '';

  receive(url: string, message: IncomingMessage): void {
    this.url = url;
    this.message = message;
    message.on('data', (chunk: Buffer) => {
      if (this.state === 'streaming') this.emit('didReceiveResponseData', new Uint8Array(chunk));
      else this.chunks.push(chunk);
    });
    this.whole = new Promise((resolve, reject) => {
      message.on('end', () => {
        this.end('complete', 'didComplete');
        resolve(this.join());
      });
      message.on('error', ({ message: reason }) => {
        this.end('failed', 'didFailWithError', reason);
        if (phoneOptions.system === 'android') reject(new Error(reason));
      });
    });
    // Avoids an unhandled rejection if nobody reads the body.
    this.whole.catch(() => undefined);
  }

  private join = () => new Uint8Array(Buffer.concat(this.chunks));

  private end(state: 'complete' | 'failed', event: string, reason?: string): void {
    if (this.state === 'streaming') this.emit(event, reason);
    this.state = state;
    this.emit('readyForJSFinalization');
  }

  get status() {
    return this.message?.statusCode;
  }

  get _rawHeaders() {
    return Object.entries(this.message?.headers ?? {}).map(([name, value]) => [name, String(value)]);
  }

  async startStreaming(): Promise<Uint8Array | null> {
    // The call takes a moment to reach the native side.
    await wait(10);
    if (this.state === 'complete') return this.join();
    if (this.state === 'receiving') {
      this.state = 'streaming';
      this.emit('didReceiveResponseData', this.join());
    }
    return null;
  }

  cancelStreaming(): void {
    this.message?.destroy();
  }

  async arrayBuffer(): Promise<ArrayBufferLike | undefined> {
    return (await this.whole)?.buffer;
  }

  async text(): Promise<string> {
    return Buffer.from((await this.whole) ?? []).toString();
  }
}

class NativeRequest extends SharedObject {
  private sent?: ClientRequest;

  constructor(private readonly response: NativeResponse) {
    super();
  }

  start(
    url: string,
    { method, headers }: { method: string; headers: [string, string][] },
    body: Uint8Array | null,
  ): Promise<void> {
    return new Promise((resolve, reject) => {
      this.sent = sendHttpRequest(
        url,
        { method, headers: Object.fromEntries(headers), body: body ?? undefined },
        (message) => {
          this.response.receive(url, message);
          resolve();
        },
        (reason) => reject(new Error(reason)),
      );
    });
  }

  cancel(): void {
    // The message of Expo's native error. Libraries tell a cancelled request from a failed one by it.
    this.sent?.destroy(new Error('Fetch request has been canceled'));
  }
}

export const fetchModule = { NativeRequest, NativeResponse };
