import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  DeleteEventButton,
  DownloadButton,
  DownloadingButton,
  OpenEventButton,
} from '@/components/eventCards/eventCardButtons';
import { useQuery } from '@/graphql/client';
import { GET_EVENT_RECORD } from '@/graphql/operations/eventRecords';
import type { EventRecordDownloadStatus } from '@/graphql/resolvers/directory/eventRecord';
import { useEventReplicationStateMachine } from '@/replication/eventStateMachine';
import { Logger } from '@/services/logging/logger';

interface EventProps {
  environment: string;
  eventId: string;
  /** The status in the list of events, for use until the event's record is loaded. */
  downloadStatus?: EventRecordDownloadStatus;
}

const logger = new Logger('EventCardActionButton');

function useDownloadState({ environment, eventId, downloadStatus }: EventProps) {
  const { data, refetch } = useQuery(GET_EVENT_RECORD, { variables: { environment, eventId } });
  const { state, statusChecks } = useEventReplicationStateMachine(eventId, {
    statusChecks: ['isDownloadingEvent'],
  });

  // An open event updates its record through another Apollo client, which doesn't notify this one.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the record changes with the machine's state
  useEffect(() => {
    refetch().catch((error) => logger.error('Could not read the record of an event', error));
  }, [refetch, state]);

  return {
    isDownloading: statusChecks.isDownloadingEvent,
    isDownloaded: (data?.eventRecords[0]?.downloadStatus ?? downloadStatus) === 'DOWNLOADED',
  };
}

export function EventCardActionButton({
  downloadSize,
  onDownloadPress,
  onOpenEventPress,
  ...event
}: EventProps & { downloadSize?: number; onDownloadPress: () => void; onOpenEventPress: () => void }) {
  const { isDownloading, isDownloaded } = useDownloadState(event);
  if (isDownloading) return <DownloadingButton />;
  if (isDownloaded) return <OpenEventButton onPress={onOpenEventPress} />;
  return <DownloadButton fileSize={downloadSize} onPress={onDownloadPress} />;
}

export function BrandedAppDeleteEventButton({ onPress, ...event }: EventProps & { onPress: () => void }) {
  const { isDownloaded } = useDownloadState(event);
  return isDownloaded ? (
    <DeleteEventButton styleKey="brandedDeleteIcon" onPress={onPress} />
  ) : (
    <View style={styles.spacer} />
  );
}

const styles = StyleSheet.create({ spacer: { width: 40, height: 40 } });
