import { DownloadedEventCard } from '@/components/eventCards/DownloadedEventCard';
import { EventCard } from '@/components/eventCards/EventCard';
import { getDeviceTimezone } from '@/services/dates';
import type { EventHandler } from './cardActions';
import { BrandedAppDeleteEventButton, EventCardActionButton } from './cardButtons';
import type { DirectoryEvent } from './eventsByTime';

type Entry = { item: DirectoryEvent };

const timezone = getDeviceTimezone();

const toCard = ({ title, spaceName, eventImageUrl, ...event }: DirectoryEvent) => ({
  ...event,
  name: title,
  group: spaceName,
  icon: eventImageUrl,
  timezone,
});

/** Only a branded app's card has a way to delete. */
function renderEventCard(
  event: DirectoryEvent,
  onDownload: EventHandler,
  onOpen: EventHandler,
  onDelete?: EventHandler,
) {
  const address = { environment: event.environment, eventId: event.id };
  return (
    <EventCard
      {...toCard(event)}
      actionButton={
        <EventCardActionButton
          {...address}
          downloadSize={event.downloadSize}
          onDownloadPress={() => onDownload(event)}
          onOpenEventPress={() => onOpen(event)}
        />
      }
      isBrandedApp={Boolean(onDelete)}
      brandedDeleteButton={
        onDelete && <BrandedAppDeleteEventButton {...address} onPress={() => onDelete(event)} />
      }
    />
  );
}

export const getRenderEventCard =
  (onDownload: EventHandler, onOpen: EventHandler) =>
  ({ item }: Entry) =>
    renderEventCard(item, onDownload, onOpen);

export const getRenderBrandedAppEventCard =
  (onDownload: EventHandler, onOpen: EventHandler, onDelete: EventHandler) =>
  ({ item }: Entry) =>
    renderEventCard(item, onDownload, onOpen, onDelete);

export const getRenderDownloadedEventCard =
  (onOpen: EventHandler, onDelete: EventHandler, onResume: EventHandler) =>
  ({ item }: Entry) =>
    item.downloadStatus === 'DOWNLOADED' ? (
      <DownloadedEventCard
        {...toCard(item)}
        environment={undefined}
        onPress={() => onOpen(item)}
        onDeletePress={() => onDelete(item)}
      />
    ) : (
      renderEventCard(item, onResume, onOpen)
    );
