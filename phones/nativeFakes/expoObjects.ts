// Fakes of the classes that Expo's native core provides.
type Listener = (...values: unknown[]) => void;

/**
 * Listeners by emitter. They aren't properties of the emitters, which are native modules with members of any name.
 */
const listeners = new WeakMap<EventEmitter, Map<string, Set<Listener>>>();

function listenersOf(emitter: EventEmitter, event: string): Set<Listener> {
  const events = listeners.get(emitter) ?? new Map<string, Set<Listener>>();
  listeners.set(emitter, events);
  const found = events.get(event) ?? new Set();
  events.set(event, found);
  return found;
}

export class EventEmitter {
  addListener(event: string, listener: Listener) {
    listenersOf(this, event).add(listener);
    return { remove: () => this.removeListener(event, listener) };
  }

  removeListener(event: string, listener: Listener): void {
    listenersOf(this, event).delete(listener);
  }

  removeAllListeners(event: string): void {
    listenersOf(this, event).clear();
  }

  listenerCount(event: string): number {
    return listenersOf(this, event).size;
  }

  emit(event: string, ...values: unknown[]): void {
    for (const listener of [...listenersOf(this, event)]) listener.apply(this, values);
  }
}

export class NativeModule extends EventEmitter {}

export class SharedObject extends EventEmitter {
  release(): void {}
}

export class SharedRef extends SharedObject {}
