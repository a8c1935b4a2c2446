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

/**
 * Returns the state machine of the event, which lives as long as the app runs. It makes sure that downloads,
 * replications and deletions of the event don't overlap.
 */
export function getEventStateMachine(eventId: string): EventStateMachine {
  const machine = machines.get(eventId) ?? new StateMachine(configuration, `replication-${eventId}`);
  machines.set(eventId, machine);
  return machine;
}

/**
 * Removes an event's state machine after the developer tools have deleted the event's database. The machine doesn't
 * know about that, while a new one first reads the event's state from the phone.
 */
export function removeEventStateMachine(eventId: string): void {
  machines.delete(eventId);
}

/** Removes all state machines, after the databases of all events were deleted. */
export const removeEventStateMachines = (): void => machines.clear();

/** Returns the current state of the event's machine, and renders the caller again when it changes. */
export const useEventReplicationStateMachine = <Check extends EventStatusCheck>(
  eventId: string,
  options: { statusChecks?: readonly Check[] } = {},
) => useStateMachine(getEventStateMachine(eventId), options);
