/*
 * Runs named asynchronous transitions one at a time, and tells subscribers about their start, the
 * changed data and state, and their end. `runTransition` checks whether the transition may run
 * now, starts its work and keeps the promise that `waitForTransition` hands out. When the work
 * succeeds, its result supplies the next state and data; when it fails, both stay as they are.
 * Subscribers are called synchronously and can start the next transition from `onTransitionEnd`.
 */
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';

export type TransitionArguments = Record<string, unknown>;

export interface MachineInfo<State extends string, Data extends object> {
  /**
   * The state when this object was created. During long work, `machine.state` has the current one.
   */
  state: State;
  machine: StateMachine<State, Data>;
}

export interface TransitionResult<State extends string, Data extends object> {
  nextState: State;
  /**
   * Merged over the existing data, one level deep. Without it, `onDataChanged` isn't sent.
   */
  data?: Partial<Data>;
}

export interface TransitionDefinition<State extends string, Data extends object> {
  name: string;
  from: readonly State[];
  /**
   * Has to report failure by rejecting. An error thrown before a promise is returned would leave
   * `runTransition` directly, without any notification.
   */
  transition: (
    info: MachineInfo<State, Data>,
    // biome-ignore lint/suspicious/noExplicitAny: each transition names the arguments that it takes
    args: any,
  ) => Promise<TransitionResult<State, Data>>;
}

export interface MachineConfiguration<State extends string, Data extends object> {
  state: State;
  transitions: readonly TransitionDefinition<State, Data>[];
  statusChecks: Record<string, (info: MachineInfo<State, Data>) => boolean>;
  subscriptions?: Subscriber<State, Data>;
}

interface Notice<State extends string, Data extends object, Info> extends MachineInfo<State, Data> {
  info: Info;
}

interface TransitionEnd extends TransitionArguments {
  transition: string;
  duration: number;
  success: boolean;
}

export interface Subscriber<State extends string, Data extends object> {
  onTransitionStart?: (notice: Notice<State, Data, object>) => void;
  /**
   * Sent after each successful transition, even if the next state equals the former one.
   */
  onStateChange?: (notice: Notice<State, Data, object>) => void;
  onDataChanged?: (notice: Notice<State, Data, { prevData: Partial<Data>; data: Partial<Data> }>) => void;
  onTransitionEnd?: (notice: Notice<State, Data, TransitionEnd>) => void;
}

const logger = new Logger('StateMachine');

/**
 * State machine for asynchronous work that must not overlap. Runs one named transition at a time, each only from its
 * allowed states.
 */
export class StateMachine<State extends string, Data extends object> {
  state: State;
  data: Partial<Data> = {};
  /**
   * Set from the start of a transition until its result has been taken over. As long as it is set,
   * `canTransition` refuses every other transition.
   */
  private transition: { name: string; promise: Promise<TransitionResult<State, Data>> } | null = null;
  /**
   * Replaced by a new array on each change, never modified, so that a subscriber can unsubscribe
   * during a notification without making the loop in `notify` skip another one.
   */
  private subscribers: Subscriber<State, Data>[];

  constructor(
    private readonly config: MachineConfiguration<State, Data>,
    readonly name = '',
  ) {
    this.state = config.state;
    this.subscribers = config.subscriptions ? [config.subscriptions] : [];
  }

  /**
   * Logs the reason for a refusal. An unknown name isn't refused but throws, because it is a
   * programming error and not a matter of timing.
   */
  canTransition(name: string): boolean {
    const { from } = this.definition(name);
    if (!from.includes(this.state)) {
      logger.warn(
        `Cannot run transition ${name}, current state "${this.state}" is not in allowed states (${from.join(',')})`,
      );
      return false;
    }
    if (this.transition) {
      logger.warn(`Cannot run transition "${name}" because "${this.transition.name}" is in progress`);
      return false;
    }
    return true;
  }

  isTransitioning(name?: string): boolean {
    return name ? this.transition?.name === name : this.transition !== null;
  }

  currentTransition(): string | undefined {
    return this.transition?.name;
  }

  /** Settles with the running transition. Resolves immediately if none is running. */
  async waitForTransition(): Promise<TransitionResult<State, Data> | undefined> {
    return this.transition?.promise;
  }

  subscribe(subscriber: Subscriber<State, Data>): () => void {
    this.subscribers = [...this.subscribers, subscriber];
    return () => {
      this.subscribers = this.subscribers.filter((other) => other !== subscriber);
    };
  }

  /**
   * Starts a transition, without waiting for its end: `waitForTransition` returns the result. Throws if the transition
   * isn't allowed now.
   */
  runTransition(name: string, args: TransitionArguments = {}): void {
    if (!this.canTransition(name)) {
      logger.warn(`runTransition could not run (${this.describe(name)}, state: "${this.state}")`);
      throw new Error(`cannot run transition ${name}`);
    }
    const start = Date.now();
    const info = { state: this.state, machine: this };
    // The work runs synchronously up to its first `await`, so that part comes before
    // `onTransitionStart`, and `isTransitioning` is still false in it.
    const promise = this.definition(name)
      .transition(info, { ...args })
      .then(
        (result) => {
          // Set before the data, so that subscribers of `onDataChanged` already see the new state
          // together with the new data.
          this.state = result.nextState;
          // `setData` replaces everything, so the merge happens here: `{ keeper: 'Ada' }` and a
          // result of `{ visitors: 1 }` give both fields. Reading `this.data` only now keeps
          // changes that were made while the work was running.
          if (result.data) this.setData({ ...this.data, ...result.data });
          // Has to precede the notifications. Otherwise a subscriber that starts the next
          // transition from `onTransitionEnd` would be refused.
          this.transition = null;
          this.notify('onStateChange', {});
          this.notify('onTransitionEnd', {
            transition: name,
            duration: Date.now() - start,
            success: true,
            ...args,
          });
          return result;
        },
        (error: unknown) => {
          this.transition = null;
          this.notify('onTransitionEnd', {
            transition: name,
            duration: Date.now() - start,
            success: false,
            ...args,
          });
          // Thrown again so that the promise rejects for those who wait for it.
          throw toError(error);
        },
      );
    // Callers of `waitForTransition` also get this error. It may come from a subscriber, after the work itself has
    // succeeded.
    promise.catch((error) => {
      const duration = Date.now() - start;
      // This handler also prevents an unhandled rejection when nobody waits for the transition.
      logger.error(
        `runTransition error(${this.describe(name)}, duration: "${duration}ms", state: "${this.state}")`,
        error,
      );
    });
    // Even if the work has finished at once, the handlers above run only after this synchronous
    // code, so they can't clear the field before it is set.
    this.transition = { name, promise };
    this.notify('onTransitionStart', {});
  }

  /**
   * Replaces the data as a whole. To change one field, pass a function that spreads the former
   * data. Subscribers are notified even if the values are equal.
   */
  setData(change: Partial<Data> | ((data: Partial<Data>) => Partial<Data>)): void {
    const prevData = this.data;
    this.data = typeof change === 'function' ? change(prevData) : change;
    this.notify('onDataChanged', { prevData, data: this.data });
  }

  /**
   * Computes the check anew on each call, from the current state and data.
   */
  getStatusCheck(name: string): boolean {
    const check = this.config.statusChecks[name];
    if (!check) throw new Error(`Status check "${name}" does not exist in config`);
    return check({ state: this.state, machine: this });
  }

  private definition(name: string): TransitionDefinition<State, Data> {
    const definition = this.config.transitions.find((transition) => transition.name === name);
    if (definition) return definition;
    const message = `Transition "${name}" does not exist in config`;
    logger.error(message);
    throw new Error(message);
  }

  private describe(transition: string): string {
    return `${this.name ? `machine: "${this.name}", ` : ''}transition: "${transition}"`;
  }

  private notify<Kind extends keyof Subscriber<State, Data>>(
    kind: Kind,
    info: Parameters<NonNullable<Subscriber<State, Data>[Kind]>>[0]['info'],
  ): void {
    const notice = { machine: this, state: this.state, info };
    // Calls subscribers in the order of their subscription, the configured one first. An error
    // thrown by one of them ends the loop and reaches the caller of `notify`.
    for (const subscriber of this.subscribers) {
      (subscriber[kind] as ((notice: Notice<State, Data, unknown>) => void) | undefined)?.(notice);
    }
  }
}
