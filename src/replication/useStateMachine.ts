/*
 * Makes a component follow a state machine, which changes in place and so wouldn't cause a render
 * by itself. The hook keeps a snapshot in React state, and replaces it whenever the machine
 * notifies it.
 */
import { useEffect, useRef, useState } from 'react';
import type { StateMachine } from './stateMachine';

/**
 * Creates a new object each time, so that React sees a change and renders again.
 */
const takeSnapshot = <State extends string, Data extends object, Check extends string>(
  machine: StateMachine<State, Data>,
  statusChecks: readonly Check[],
) => ({
  machine,
  state: machine.state,
  currentTransition: machine.currentTransition(),
  isTransitioning: machine.isTransitioning(),
  statusChecks: Object.fromEntries(
    statusChecks.map((name) => [name, machine.getStatusCheck(name)]),
  ) as Record<Check, boolean>,
});

/**
 * Returns the current state of the machine. Renders the caller again when a transition starts, or when the state or the
 * data changes.
 */
export function useStateMachine<State extends string, Data extends object, Check extends string = never>(
  machine: StateMachine<State, Data>,
  { statusChecks = [] }: { statusChecks?: readonly Check[] } = {},
) {
  const latestChecks = useRef(statusChecks);
  // Callers may pass a new array on every render. Through the ref, `refresh` reads the latest one
  // without subscribing again each time.
  latestChecks.current = statusChecks;
  const [snapshot, setSnapshot] = useState(() => takeSnapshot(machine, statusChecks));

  useEffect(() => {
    const refresh = () => setSnapshot(takeSnapshot(machine, latestChecks.current));
    // Catches changes between the first render and this effect, and replaces the snapshot of a
    // former machine.
    refresh();
    return machine.subscribe({
      onStateChange: refresh,
      onTransitionStart: refresh,
      onDataChanged: refresh,
    });
  }, [machine]);

  return snapshot;
}
