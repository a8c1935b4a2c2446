// For tests that need a socket, which Node doesn't have by itself.
import { WebSocket } from 'ws';

/** As on phones and in browsers, a failure that nobody listens for is no crash. */
class TestWebSocket extends WebSocket {
  constructor(address: string, protocols?: string | string[], options?: object) {
    super(address, protocols, options);
    this.on('error', () => undefined);
  }
}

Object.assign(globalThis, { WebSocket: TestWebSocket });
