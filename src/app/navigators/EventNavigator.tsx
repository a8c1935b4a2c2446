import { useContext, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemedStatusBar } from '@/components/headers/ThemedStatusBar';
import { LoadingState } from '@/components/spinners/LoadingState';
import { useEventContext } from '@/database/eventContext';
import { useEventReplicationStateMachine } from '@/replication/eventStateMachine';
import { useHasElapsed } from '@/shared/useHasElapsed';
import { ThemeContext } from '@/theme';
import { EventLoadingScreen } from '../event/EventLoadingScreen';
import { EventTabs } from './tabs/EventTabs';

/** The event's tabs, once it is on the phone. */
export function EventNavigator() {
  const { environment, eventId } = useEventContext();
  const { statusChecks } = useEventReplicationStateMachine(eventId, {
    statusChecks: ['isDownloaded', 'isChangingUser'],
  });
  // Once they stand, a replication that is in trouble doesn't take the screens away.
  const isReady = useRef(false);
  isReady.current ||= statusChecks.isDownloaded;

  if (!isReady.current) return <EventLoadingScreen environment={environment} eventId={eventId} />;
  return (
    <>
      <EventTabs />
      {statusChecks.isChangingUser ? <UserChangeOverlay /> : null}
    </>
  );
}

/** In milliseconds. What a slow service still owes arrives while people look at the event. */
const MAX_USER_CHANGE_MS = 10_000;

/** Covers the event until it holds the documents of whoever uses it now. */
function UserChangeOverlay() {
  const { base: backgroundColor } = useContext(ThemeContext).theme.colors;
  if (useHasElapsed(MAX_USER_CHANGE_MS)) return null;
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor }]}>
      <ThemedStatusBar backgroundColor={backgroundColor} />
      <LoadingState />
    </View>
  );
}
