import { EventEmitter, on } from 'node:events';

type Message = Record<string, unknown>;

/** Passes messages from the resolvers that cause them to the subscriptions that report them. */
export class Topics {
  private readonly emitter = new EventEmitter().setMaxListeners(0);

  publish(field: string, message: Message): void {
    this.emitter.emit(field, message);
  }

  /** Returns the messages for a subscription field that match all given arguments. */
  subscribe(field: string, wanted: Message): AsyncIterableIterator<Message> {
    const messages = on(this.emitter, field);
    return {
      [Symbol.asyncIterator]() {
        return this;
      },
      async next() {
        for (;;) {
          const { value, done } = await messages.next();
          if (done) return { value, done };
          const message: Message = value[0];
          if (agrees(message, wanted)) return { value: { [field]: message } };
        }
      },
      return: async () => {
        await messages.return?.();
        return { value: undefined, done: true };
      },
    };
  }
}

function agrees(message: Message, wanted: Message): boolean {
  return Object.entries(wanted).every(([name, value]) => value == null || message[name] === value);
}
