import { type RefObject, useEffect, useMemo, useRef, useState } from 'react';
import type { Animated, ScrollViewProps, TextInput } from 'react-native';
import { useDeviceTimezone } from '@/components/device/useDeviceTimezone';
import { EventSearchListView, type EventSectionList } from '@/components/eventDiscovery/search/eventLists';
import { FloatingEventSearchButton } from '@/components/eventDiscovery/search/FloatingEventSearchButton';
import {
  EventSearchEventCodeTip,
  EventSearchFullSearchFailed,
  EventSearchFullSearchLoading,
  EventSearchFullSearchNoResults,
  EventSearchPrompt,
} from '@/components/eventDiscovery/search/searchStates';
import { useLocale } from '@/localization/LocaleContext';
import { type DirectoryEventHandler, useDownloadSearchResult } from './cardActions';
import { getRenderEventCard } from './cardRenderers';
import type { FoundEvent } from './eventSearch';
import type { DirectoryEvent } from './eventsByTime';
import { useEventSearch } from './useEventSearch';

interface Props {
  searchTerm: string;
  /** How many times the user has submitted this search term. Each time starts a full search. */
  submissions: number;
  timeOverride?: Date;
  openEvent: DirectoryEventHandler;
  refetchEvents: () => Promise<unknown>;
  searchInputRef: RefObject<TextInput | null>;
  onScroll: ScrollViewProps['onScroll'];
  yOffset: Animated.Value;
  resetHeaderAnimation: () => void;
}

/**
 * The distance in points over which the search input disappears while the user scrolls, and the button that leads back
 * to it appears.
 */
export const HEADER_HEIGHT = 128;

const MIN_CODE_LENGTH = 4;

const toDirectoryEvent = (found: FoundEvent): DirectoryEvent => ({ ...found, searchResult: found });

/** The results of a search, or the reason why there are none. */
export function EventSearchList({
  searchTerm,
  submissions,
  timeOverride,
  openEvent,
  refetchEvents,
  searchInputRef,
  onScroll,
  yOffset,
  resetHeaderAnimation,
}: Props) {
  const { translate } = useLocale();
  const { found, status } = useEventSearch(searchTerm, submissions, timeOverride);
  const download = useDownloadSearchResult(searchTerm, refetchEvents);
  const timezone = useDeviceTimezone();
  const renderItem = useMemo(
    () => getRenderEventCard(timezone, download, openEvent),
    [timezone, download, openEvent],
  );
  const list = useRef<EventSectionList<DirectoryEvent>>(null);

  const isScrolled = useIsScrolled(yOffset);

  const sections = useMemo(
    () =>
      [
        { sectionTestID: 'upcoming-events-section', data: found.current },
        {
          sectionTestID: 'past-events-section',
          title: translate('EventSearch-PastEvents'),
          data: found.past,
        },
      ]
        .filter(({ data }) => data.length > 0)
        .map((section, index) => ({ ...section, index, data: section.data.map(toDirectoryEvent) })),
    [found, translate],
  );

  const isEmpty = sections.length === 0;
  useEffect(() => {
    if (isEmpty) resetHeaderAnimation();
  }, [isEmpty, resetHeaderAnimation]);

  if (isEmpty) {
    if (!submissions)
      return searchTerm.length >= MIN_CODE_LENGTH ? <EventSearchEventCodeTip /> : <EventSearchPrompt />;
    if (status === 'searching') return <EventSearchFullSearchLoading />;
    return status === 'failed' ? <EventSearchFullSearchFailed /> : <EventSearchFullSearchNoResults />;
  }

  const opacity = yOffset.interpolate({
    inputRange: [0, HEADER_HEIGHT],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });
  const returnToField = () => {
    list.current?.scrollToLocation({
      sectionIndex: 0,
      itemIndex: 0,
      viewPosition: 0,
      viewOffset: HEADER_HEIGHT,
    });
    searchInputRef.current?.focus();
  };
  return (
    <>
      <EventSearchListView ref={list} sections={sections} renderItem={renderItem} onScroll={onScroll} />
      {/* Not rendered while it is invisible, since it would catch taps on the download button below it. */}
      {isScrolled ? <FloatingEventSearchButton containerStyle={{ opacity }} onPress={returnToField} /> : null}
    </>
  );
}

function useIsScrolled(yOffset: Animated.Value): boolean {
  const [isScrolled, setIsScrolled] = useState(false);
  useEffect(() => {
    const listener = yOffset.addListener(({ value }) => setIsScrolled(value > 0));
    return () => yOffset.removeListener(listener);
  }, [yOffset]);
  return isScrolled;
}
