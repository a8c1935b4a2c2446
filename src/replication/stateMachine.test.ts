/*
 * Checks the order of notifications, the merging of data, the refusal of overlapping transitions
 * and the outcome of failures in the state machine. `door` builds a machine with a single
 * transition, whose work the test passes in, and records the notifications in `heard`, so that one
 * comparison covers both their content and their order. `runTransition` returns before the work is
 * done, so the tests await `waitForTransition` before they look at the outcome.
 */
import { Logger } from '@/services/logging/logger';
import { StateMachine, type TransitionResult } from './stateMachine';

type State = 'closed' | 'open';
interface Data {
  visitors: number;
  keeper: string;
}

function door(work: () => Promise<TransitionResult<State, Data>>) {
  const heard: string[] = [];
  const machine = new StateMachine<State, Data>(
    {
      state: 'closed',
      transitions: [{ name: 'unlock', from: ['closed'], transition: work }],
      statusChecks: { isOpen: ({ state }) => state === 'open' },
      subscriptions: {
        onTransitionStart: () => heard.push('start'),
        // The running transition is cleared only after the data has changed, so this gives "data
        // while unlock" during a transition, but "data while undefined" for a direct `setData`.
        onDataChanged: ({ machine }) => heard.push(`data while ${machine.currentTransition()}`),
        onStateChange: ({ state }) => heard.push(state),
        onTransitionEnd: ({ info }) => heard.push(`end ${info.transition} ${info.success} ${info.who}`),
      },
    },
    'door',
  );
  return { machine, heard };
}

test('a transition merges its data into the existing data, and notifies subscribers in order', async () => {
  const { machine, heard } = door(async () => ({ nextState: 'open', data: { visitors: 1 } }));
  machine.setData({ keeper: 'Ada' });
  // Drops the entry of the `setData` call above, which isn't part of the transition.
  heard.length = 0;

  machine.runTransition('unlock', { who: 'me' });
  await machine.waitForTransition();

  expect(heard).toEqual(['start', 'data while unlock', 'open', 'end unlock true me']);
  expect(machine.data).toEqual({ keeper: 'Ada', visitors: 1 });
  expect(machine.getStatusCheck('isOpen')).toBe(true);
  expect(() => machine.runTransition('unlock')).toThrow('cannot run transition unlock');
});

test('a second transition is refused while one is running, and a failed one keeps the state', async () => {
  const { machine, heard } = door(() => Promise.reject(new Error('rusty')));

  machine.runTransition('unlock', { who: 'me' });
  expect(() => machine.runTransition('unlock')).toThrow('cannot run transition unlock');
  await expect(machine.waitForTransition()).rejects.toThrow('rusty');

  // Failed work has no result to take over, so neither a data nor a state entry appears.
  expect(heard).toEqual(['start', 'end unlock false me']);
  expect(machine.state).toBe('closed');
  expect(machine.isTransitioning()).toBe(false);
  await expect(machine.waitForTransition()).resolves.toBeUndefined();
});

test('an error in a subscriber is logged', async () => {
  const error = jest.spyOn(Logger.prototype, 'error').mockReturnValue();
  const { machine } = door(async () => ({ nextState: 'open' }));
  const failure = new Error('no key');
  machine.subscribe({
    onStateChange: () => {
      throw failure;
    },
  });

  machine.runTransition('unlock');
  // The work itself succeeds here. The promise still rejects, because subscribers are called
  // before it settles.
  await expect(machine.waitForTransition()).rejects.toBe(failure);
  expect(error).toHaveBeenCalledWith(expect.stringContaining('transition: "unlock"'), failure);
  error.mockRestore();
});
