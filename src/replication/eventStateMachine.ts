import { recordMetric } from '@/services/reporting/metrics';
import {
  type EventMachineData,
  type EventState,
  type EventStateMachine,
  eventState,
  eventStateTransitions,
} from './eventState';
import { eventTransitions } from './eventTransitions';
import { type MachineConfiguration, StateMachine } from './stateMachine';
import { useStateMachine } from './useStateMachine';

const { UNKNOWN, PREPARED, PREVIEW_DOWNLOADED, DOWNLOADED, IDLE, ERRORED, EVENT_MOVED } = eventState;
const { CHANGE_USER } = eventStateTransitions;

const configuration = {
  state: UNKNOWN,
  transitions: eventTransitions,
  statusChecks: {
    isPrepared: ({ state }) => [DOWNLOADED, PREVIEW_DOWNLOADED, PREPARED, IDLE].some((one) => one === state),
    isDownloaded: ({ state }) => state === DOWNLOADED || state === IDLE,
    isPreviewDownloaded: ({ machine }) => Boolean(machine.data.previewDownloaded),
    hasIndexes: ({ machine }) => Boolean(machine.data.createIndexes?.created),
    isChangingUser: ({ machine }) => machine.isTransitioning(CHANGE_USER),
    isDownloadingEvent: ({ machine }) => Boolean(machine.data.downloading),
    isError: ({ state }) => state === ERRORED,
    isLiveConfigSubscribed: ({ machine }) => Boolean(machine.data.subscribeToLiveConfig?.subscriptionToken),
    isEventMoved: ({ state }) => state === EVENT_MOVED,
  },
  subscriptions: {
    onTransitionEnd: ({ info: { transition, duration, success, environment, eventId } }) => {
      const attributes = { duration, success, environment: String(environment), eventId };
      recordMetric(`State Machine Transition - ${transition}`, attributes, true);
    },
  },
} satisfies MachineConfiguration<EventState, EventMachineData>;

export type EventStatusCheck = keyof typeof configuration.statusChecks;

const machines = new Map<string, EventStateMachine>();

/** Each event has one for as long as the app runs: it says what may happen to the event's data, and when. */
export function getEventStateMachine(eventId: string): EventStateMachine {
  const machine = machines.get(eventId) ?? new StateMachine(configuration, `replication-${eventId}`);
  machines.set(eventId, machine);
  return machine;
}

/** For an event whose database has gone behind the machine's back: the next machine finds out what is left. */
export function removeEventStateMachine(eventId: string): void {
  machines.delete(eventId);
}

/** For a phone that has lost all events. */
export const removeEventStateMachines = (): void => machines.clear();

/** Draws the caller again whenever the event's machine moves. */
export const useEventReplicationStateMachine = <Check extends EventStatusCheck>(
  eventId: string,
  options: { statusChecks?: readonly Check[] } = {},
) => useStateMachine(getEventStateMachine(eventId), options);
