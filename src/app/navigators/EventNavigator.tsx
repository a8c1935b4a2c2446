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

/** Shows the event's tabs once the event is downloaded. */
export function EventNavigator() {
  const { environment, eventId } = useEventContext();
  const { statusChecks } = useEventReplicationStateMachine(eventId, {
    statusChecks: ['isDownloaded', 'isChangingUser'],
  });
  // Once the tabs are shown, they stay, even if the replication fails.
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

/** After this time the event is shown again. Documents that a slow service hasn't sent yet arrive later. */
const MAX_USER_CHANGE_MS = 10_000;

/** Covers the event after a login or logout, until the documents for the new user are downloaded. */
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
