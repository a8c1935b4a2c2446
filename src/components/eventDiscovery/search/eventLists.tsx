/*
 * Provides three lists of events that share `Sections`, which sets the row keys, headings, footer
 * and touch handling. Each list adds its own padding and extras: a header for the user's events,
 * pull to refresh for the branded list, and a spoken result count for the search.
 */
import { type Ref, useEffect } from 'react';
import { Animated, type SectionList, type SectionListProps, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { announce } from '@/platform/device/accessibility';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { PULLABLE_CONTENT, usePullToRefresh } from '../../collapsible/usePullToRefresh';
import { useKeyboard } from '../../device/useKeyboard';
import { injectTestId } from '../../testIds';
import { recordMissedTouch } from '../../touches/repeatPress';
import { useEventDiscoveryStyles } from '../useEventDiscoveryStyles';

/**
 * What a section carries besides its events. Without a title, no heading is rendered for it.
 */
interface Heading {
  title?: string;
  sectionTestID: string;
  /** The position of the section, which is only set in search results. */
  index?: number;
}

/**
 * Both fields form the key of a row, such as `eu/42`, so events with the same `id` in two
 * environments stay apart. The same pair twice in one list would give duplicate keys.
 */
interface Listed {
  id: string;
  environment: string;
}

type ListProps<Event> = SectionListProps<Event, Heading> & { ref?: Ref<SectionList<Event, Heading>> };

export type EventSectionList<Event> = SectionList<Event, Heading>;

/**
 * The properties that callers may set. The lists decide on the rest themselves.
 */
type Props<Event> = Pick<ListProps<Event>, 'sections' | 'renderItem' | 'onScroll' | 'ref'>;

// `Animated.SectionList` takes the same properties, but its type loses the types of the items and sections.
const AnimatedSectionList = Animated.SectionList as unknown as typeof SectionList;

function SectionHeader({ title, index, sectionTestID }: Heading) {
  const { list } = useEventDiscoveryStyles();
  if (!title) return null;
  return (
    <Text
      role="heading"
      style={[list.sectionHeader, index === 0 && list.firstSectionHeader]}
      {...injectTestId(sectionTestID)}
    >
      {title}
    </Text>
  );
}

/**
 * Adds space for the keyboard, which would otherwise cover the last events. The window doesn't shrink when the
 * keyboard opens.
 */
function ListFooter() {
  // Undefined without keyboard coordinates, so no space is added. A keyboard 300 points high adds
  // a margin of 300.
  const marginBottom = useKeyboard().coordinates?.height;
  const styles = useEventDiscoveryStyles();
  return <View style={[styles.list.footer, { marginBottom }]} />;
}

function MyEventsHeader() {
  const { translate } = useLocale();
  const styles = useEventDiscoveryStyles();
  return (
    <View {...injectTestId('event-search-screen-myevents-section')}>
      <Text
        role="heading"
        style={styles.myEventsHeader.title}
        {...injectTestId('event-search-screen-myevents-header')}
      >
        {translate('EventSearch-MyEvents')}
      </Text>
    </View>
  );
}

/**
 * The defaults stand before `{...props}`, so a list can replace them. The test ID stands after it
 * and stays the same for every list.
 */
function Sections<Event extends Listed>(props: ListProps<Event>) {
  return (
    <AnimatedSectionList
      keyExtractor={({ environment, id }) => `${environment}/${id}`}
      renderSectionHeader={({ section: { title, index, sectionTestID } }) => (
        <SectionHeader title={title} index={index} sectionTestID={sectionTestID} />
      )}
      stickySectionHeadersEnabled={false}
      keyboardShouldPersistTaps="handled"
      onResponderGrant={recordMissedTouch}
      scrollEventThrottle={16}
      ListFooterComponent={ListFooter}
      {...props}
      {...injectTestId('event-search-list')}
    />
  );
}

export function MyEventsListView<Event extends Listed>(props: Props<Event>) {
  const { myEventsContentContainerStyle } = useEventDiscoveryStyles().list;
  return (
    <Sections
      {...props}
      ListHeaderComponent={MyEventsHeader}
      contentContainerStyle={myEventsContentContainerStyle}
    />
  );
}

export function MyEventsBrandedList<Event extends Listed>({
  refresh,
  hasVisibleEvents,
  ...props
}: Props<Event> & { refresh: () => Promise<unknown>; hasVisibleEvents: boolean }) {
  const { list, eventSearch } = useEventDiscoveryStyles();
  const { android, ios } = list.brandedMyEventsContentContainerStyle;
  // Platforms other than Android, browsers included, get the iOS padding. The spinner's offset
  // below is taken from the same object, so it follows the padding at the top.
  const content = operatingSystem === 'android' ? android : ios;
  // Without visible events the hook gets undefined instead of `refresh`.
  const { refreshControl, refreshError } = usePullToRefresh(hasVisibleEvents ? refresh : undefined, {
    spinnerOffset: content.paddingTop,
    backgroundColor: eventSearch.container.backgroundColor,
  });
  // `refreshError` is a sibling of the list, so it doesn't scroll with the events.
  return (
    <>
      <Sections
        {...props}
        refreshControl={refreshControl}
        contentContainerStyle={[PULLABLE_CONTENT, content]}
      />
      {refreshError}
    </>
  );
}

export function EventSearchListView<Event extends Listed>(props: Props<Event>) {
  const { searchListContentContainerStyle } = useEventDiscoveryStyles().list;
  const { translate } = useLocale();
  // Counts events, not sections: two sections with 3 and 2 events give 5.
  const searchResults = props.sections.reduce((count, { data }) => count + data.length, 0);
  const announcement = translate('EventSearch-SearchResults-AccessibilityAnnouncement', { searchResults });
  // Runs on mount and whenever the text changes. If 5 results are replaced by 5 others, the text
  // stays the same and nothing is announced again.
  useEffect(() => {
    announce(announcement);
  }, [announcement]);
  return <Sections {...props} contentContainerStyle={searchListContentContainerStyle} />;
}
