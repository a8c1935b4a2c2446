/*
 * Lists events in two sections, upcoming before past, and chooses the card by mode. Outside a
 * search, each event gets the card for stored events, with actions to open and delete it. In a
 * search it gets the expandable card, whose button opens the event if it is among `myEvents` and
 * downloads it if not. The callbacks receive the whole item, and the list keeps no state.
 */
import { SectionList, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { injectTestId } from '../testIds';
import { DownloadedEventCard } from './DownloadedEventCard';
import { EventCard, type EventCardProps } from './EventCard';
import { DownloadButton, OpenEventButton } from './eventCardButtons';

type Shown = 'name' | 'startDate' | 'endDate' | 'timezone' | 'description' | 'icon' | 'group';

interface EventItem extends Pick<EventCardProps, Shown | 'location' | 'address1' | 'address2'> {
  /**
   * `SectionList` falls back to `id` as the key of a row when it has no `keyExtractor`, so it must
   * be unique within a section.
   */
  id: string;
  /** In megabytes. */
  fileSize?: number;
}

interface Props {
  currentEvents?: EventItem[];
  pastEvents?: EventItem[];
  isSearch?: boolean;
  /** Events that a search offers to open instead of downloading them. */
  myEvents?: EventItem[];
  onPressDownloadEvent?: (event: EventItem) => void;
  onPressOpenEvent?: (event: EventItem) => void;
  onPressDeleteEvent?: (event: EventItem) => void;
  testID?: string;
}

/**
 * Upcoming and past events: those on the phone, or those that a search has found. Only the component gallery shows this
 * list.
 */
export function EventList({
  currentEvents,
  pastEvents,
  isSearch,
  myEvents = [],
  onPressDownloadEvent,
  onPressOpenEvent,
  onPressDeleteEvent,
  testID = 'event-search-screen',
}: Props) {
  const look = useStylesContext().styles.lists.event;
  const { translate } = useLocale();
  // One given list is enough, as the other then becomes an empty section. An empty array counts as
  // given, so the list still appears with the title for past events.
  if (!currentEvents && !pastEvents) return null;

  // The header renderer returns null for an empty title, so in a search the first section has no
  // heading.
  const upcomingTitle = isSearch ? '' : translate('EventSearch-Upcoming');
  const sections = [
    { key: 'upcoming-events-section', title: upcomingTitle, data: currentEvents ?? [] },
    { key: 'past-events-section', title: translate('EventSearch-PastEvents'), data: pastEvents ?? [] },
  ];

  const renderEvent = ({ item }: { item: EventItem }) => {
    // `id` and `fileSize` are needed only here. The rest are the card's props.
    const { id, fileSize, ...shown } = item;
    const open = () => onPressOpenEvent?.(item);
    if (!isSearch) {
      return (
        <DownloadedEventCard {...shown} onPress={open} onDeletePress={() => onPressDeleteEvent?.(item)} />
      );
    }
    // Compared by `id`, so a search result matches even if it is a different object from the one
    // in `myEvents`.
    const actionButton = myEvents.some((mine) => mine.id === id) ? (
      <OpenEventButton onPress={open} />
    ) : (
      <DownloadButton fileSize={fileSize} onPress={() => onPressDownloadEvent?.(item)} />
    );
    return <EventCard {...shown} actionButton={actionButton} />;
  };

  return (
    <SectionList
      sections={sections}
      renderItem={renderEvent}
      renderSectionHeader={({ section: { key, title } }) =>
        title ? (
          <Text role="heading" style={look.sectionHeader} {...injectTestId(`${testID}-${key}`)}>
            {title}
          </Text>
        ) : null
      }
      stickySectionHeadersEnabled={false}
      ListFooterComponent={<View style={look.listFooter} />}
      style={isSearch ? look.container : look.containerDownloaded}
      {...injectTestId(`${testID}-list`)}
    />
  );
}
