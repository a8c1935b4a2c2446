// For tests that need a socket, which Node doesn't have by itself.
import { WebSocket } from 'ws';

/** As on phones and in browsers, a failure that nobody listens for is no crash. */
class TestWebSocket extends WebSocket {
  override emit(event: string | symbol, ...details: unknown[]): boolean {
    return this.listenerCount(event) > 0 && super.emit(event, ...details);
  }
}

// Theirs have no such method, which the chat client calls.
Object.assign(TestWebSocket.prototype, { removeAllListeners: undefined });

Object.assign(globalThis, { WebSocket: TestWebSocket });
// Under Node the chat client doesn't take the global one.
jest.doMock('isomorphic-ws', () => TestWebSocket);
