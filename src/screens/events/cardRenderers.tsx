import { DownloadedEventCard } from '@/components/eventCards/DownloadedEventCard';
import { EventCard } from '@/components/eventCards/EventCard';
import { isAccidentalRepeatPress } from '@/components/touches/repeatPress';
import type { DirectoryEventHandler } from './cardActions';
import { BrandedAppDeleteEventButton, EventCardActionButton } from './cardButtons';
import type { DirectoryEvent } from './eventsByTime';

type Entry = { item: DirectoryEvent };

const toCard = ({ title, spaceName, eventImageUrl, ...event }: DirectoryEvent, timezone: string) => ({
  ...event,
  name: title,
  group: spaceName,
  icon: eventImageUrl,
  timezone,
});

/** Renders the card of an event. Only branded apps pass `onDelete`. */
function renderEventCard(
  event: DirectoryEvent,
  timezone: string,
  onDownload: DirectoryEventHandler,
  onOpen: DirectoryEventHandler,
  onDelete?: DirectoryEventHandler,
) {
  const { id: eventId, environment, downloadStatus } = event;
  const record = { environment, eventId, downloadStatus };
  return (
    <EventCard
      {...toCard(event, timezone)}
      actionButton={
        <EventCardActionButton
          {...record}
          downloadSize={event.downloadSize}
          onDownloadPress={() => onDownload(event)}
          onOpenEventPress={() => onOpen(event)}
        />
      }
      isBrandedApp={Boolean(onDelete)}
      brandedDeleteButton={
        onDelete && <BrandedAppDeleteEventButton {...record} onPress={() => onDelete(event)} />
      }
    />
  );
}

export const getRenderEventCard =
  (timezone: string, onDownload: DirectoryEventHandler, onOpen: DirectoryEventHandler) =>
  ({ item }: Entry) =>
    renderEventCard(item, timezone, onDownload, onOpen);

export const getRenderBrandedAppEventCard =
  (
    timezone: string,
    onDownload: DirectoryEventHandler,
    onOpen: DirectoryEventHandler,
    onDelete: DirectoryEventHandler,
  ) =>
  ({ item }: Entry) =>
    renderEventCard(item, timezone, onDownload, onOpen, onDelete);

export const getRenderDownloadedEventCard =
  (
    timezone: string,
    onOpen: DirectoryEventHandler,
    onDelete: DirectoryEventHandler,
    onResume: DirectoryEventHandler,
  ) =>
  ({ item }: Entry) =>
    item.downloadStatus === 'DOWNLOADED' ? (
      <DownloadedEventCard
        {...toCard(item, timezone)}
        environment={undefined}
        onPress={() => {
          // Ignores the second tap of a double tap on the button that closes an event, since this card appears below
          // it.
          if (!isAccidentalRepeatPress()) onOpen(item);
        }}
        onDeletePress={() => onDelete(item)}
      />
    ) : (
      renderEventCard(item, timezone, onResume, onOpen)
    );
