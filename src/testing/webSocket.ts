// For tests that need a socket, which Node doesn't have by itself.
import { WebSocket } from 'ws';

/** As on phones and in browsers, a failure that nobody listens for is no crash. */
class TestWebSocket extends WebSocket {
  // A listener wouldn't do: the chat client removes them all from a socket that it gives up.
  override emit(event: string | symbol, ...details: unknown[]): boolean {
    return this.listenerCount(event) > 0 && super.emit(event, ...details);
  }
}

Object.assign(globalThis, { WebSocket: TestWebSocket });
// Under Node the chat client doesn't take the global one.
jest.doMock('isomorphic-ws', () => TestWebSocket);
