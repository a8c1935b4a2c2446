// Provides the global `WebSocket`, which Node 20 lacks.
import { WebSocket } from 'ws';

/** Like on phones and in browsers, an error event without a listener doesn't end the process. */
class TestWebSocket extends WebSocket {
  override emit(event: string | symbol, ...details: unknown[]): boolean {
    return this.listenerCount(event) > 0 && super.emit(event, ...details);
  }
}

// WebSockets of phones and browsers lack this method, which stream-chat 9 would call.
Object.assign(TestWebSocket.prototype, { removeAllListeners: undefined });

Object.assign(globalThis, { WebSocket: TestWebSocket });
// In Node, stream-chat 9 uses this package instead of the global `WebSocket`.
jest.doMock('isomorphic-ws', () => TestWebSocket);
