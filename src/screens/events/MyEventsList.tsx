import { useEffect, useMemo, useState } from 'react';
import type { ScrollViewProps } from 'react-native';
import { useDeviceTimezone } from '@/components/device/useDeviceTimezone';
import { MyEventsBrandedList, MyEventsListView } from '@/components/eventDiscovery/search/eventLists';
import { Snackbar } from '@/components/snackbar/Snackbar';
import { useLocale } from '@/localization/LocaleContext';
import { useNetInfo } from '@/services/network';
import { BRANDED_APP_ALERT_KEY, useAsyncStorage } from '@/shared/deviceStorage';
import { useConfig } from '@/shared/event/ConfigContext';
import {
  type DirectoryEventHandler,
  useDeleteEvent,
  useDownloadBrandedEvent,
  useResumeDownload,
} from './cardActions';
import { getRenderBrandedAppEventCard, getRenderDownloadedEventCard } from './cardRenderers';
import { type DirectoryEvent, type EventsByTime, sortEventsByTimeOverride } from './eventsByTime';
import { eventsTestIds } from './testIds';

interface Props {
  myEvents: EventsByTime;
  refetchEvents: () => Promise<unknown>;
  hasHiddenEvents: boolean;
  hasVisibleEvents: boolean;
  timeOverride?: Date;
  openEvent: DirectoryEventHandler;
  onScroll: ScrollViewProps['onScroll'];
}

const SECTIONS = [
  ['current', 'EventSearch-Current'],
  ['upcoming', 'EventSearch-Upcoming'],
  ['past', 'EventSearch-PastEvents'],
] as const;

/** Lists the events on the phone. In a branded app, it also lists those that the app offers. */
export function MyEventsList({
  myEvents,
  refetchEvents,
  hasHiddenEvents,
  hasVisibleEvents,
  timeOverride,
  openEvent,
  onScroll,
}: Props) {
  const { isDefaultApp } = useConfig();
  const { translate } = useLocale();
  const timezone = useDeviceTimezone();
  const download = useDownloadBrandedEvent();
  const resume = useResumeDownload(refetchEvents);
  const remove = useDeleteEvent(refetchEvents);

  const sections = useMemo(() => {
    const lists = timeOverride ? sortEventsByTimeOverride(myEvents, timeOverride) : myEvents;
    return SECTIONS.map(([time, titleKey]) => ({
      key: time,
      title: translate(titleKey),
      sectionTestID: `${time}-events-section`,
      // Only the service's search result has the location of an event.
      data: (lists[time] ?? []).map(
        ({ info, ...record }): DirectoryEvent => ({ ...record.searchResult, ...record, ...info }),
      ),
    })).filter(({ data }) => data.length > 0);
  }, [myEvents, timeOverride, translate]);

  const renderItem = useMemo(
    () =>
      isDefaultApp
        ? getRenderDownloadedEventCard(timezone, openEvent, remove, resume)
        : getRenderBrandedAppEventCard(timezone, download, openEvent, remove),
    [isDefaultApp, timezone, openEvent, remove, resume, download],
  );

  const list = { sections, renderItem, onScroll };
  if (isDefaultApp) return <MyEventsListView {...list} />;
  return (
    <>
      <MyEventsBrandedList {...list} refresh={refetchEvents} hasVisibleEvents={hasVisibleEvents} />
      {hasHiddenEvents ? <HiddenEventsSnackbar /> : null}
    </>
  );
}

/**
 * Tells users that some events are only found by searching. After they have dismissed it, it appears again only at the
 * next start.
 */
function HiddenEventsSnackbar() {
  const { translate } = useLocale();
  const { isInternetReachable } = useNetInfo();
  const storage = useAsyncStorage(BRANDED_APP_ALERT_KEY, true);
  const [isWanted, setIsWanted] = useState(false);

  useEffect(() => {
    storage.getDataFromStorage(setIsWanted);
  }, [storage]);

  if (!isInternetReachable) return null;
  return (
    <Snackbar
      visible={isWanted}
      icon="search_medium"
      title={translate('EventSearch-HiddenEventsAlert-Header')}
      body={translate('EventSearch-HiddenEventsAlert-Body')}
      duration="infinite"
      action={{
        label: translate('EventSearch-HiddenEventsAlert-Button'),
        testID: eventsTestIds.HIDDEN_EVENTS_ACTION,
        onPress: () => {
          setIsWanted(false);
          storage.saveDataToStorage(false);
        },
      }}
      testID={eventsTestIds.HIDDEN_EVENTS}
    />
  );
}
