import { useApolloClient } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { track } from '@/account/analytics/track';
import { isAccidentalRepeatPress } from '@/components/touches/repeatPress';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { navigationRef } from '@/navigation/navigationRef';
import { eventNavigator } from '@/navigation/routes';
import { announce } from '@/platform/device/accessibility';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { setupPubNubForEvent } from '@/replication/announcements/pushChannels';
import { deleteEvent, downloadEvent } from '@/replication/eventActions';
import { getEventRecord, setEventRecord } from '@/replication/eventRecords';
import { getEventStateMachine } from '@/replication/eventStateMachine';
import { Logger } from '@/services/logging/logger';
import { useFailureAlert } from '@/shared/alerts/useFailureAlert';
import { useShowAlert } from '@/shared/alerts/useShowAlert';
import { usePubNub } from '@/shared/announcements/PubNubProvider';
import { tryFetch } from '@/shared/refetch/tryFetch';
import { isAccessCodeValid } from './accessCode';
import type { DirectoryEvent } from './eventsByTime';
import { eventsTestIds } from './testIds';

// The actions of the buttons on an event's card.

export type DirectoryEventHandler = (event: DirectoryEvent) => void;

const logger = new Logger('EventSearchList');

export function openListedEvent({ id, environment }: DirectoryEvent): void {
  track({ id: 'event_list_item_clicked', event_id: id, environment });
  NavigationActions.openEvent(environment, id);
}

/** Opens the login of an event. If the user cancels it, the list of events opens. */
export const openLoginForEvent = (environment: string, eventId: string): void =>
  NavigationActions.openLogin(environment, eventId, { redirect: eventNavigator.name, forceCloseEvent: true });

/** Returns the function that tells users that an event could not be downloaded. */
function useDownloadFailureAlert(): DirectoryEventHandler {
  const { translate } = useLocale();
  const { showErrorAlert, dismissAlert } = useShowAlert();
  return useCallback(
    (event) => {
      // The card opens only completely downloaded events. If some documents are permanently invalid, the download never
      // completes, so the alert offers to open the event.
      const open = () => {
        dismissAlert();
        openListedEvent(event);
      };
      const options = [
        { label: translate('Generic-OK') },
        { label: translate('EventSearch-OpenEvent'), onPress: open },
      ];
      const { isOpenable } = getEventStateMachine(event.id).data;
      showErrorAlert({
        bodyText: translate('Download-Event-Error', { eventTitle: event.title ?? '' }),
        ...(isOpenable && { options }),
      });
    },
    [showErrorAlert, dismissAlert, translate],
  );
}

/** Returns the function that downloads an event, and shows an alert if that fails. */
function useDownload() {
  const client = useApolloClient();
  const navigation = useNavigation();
  const { translate } = useLocale();
  const showDownloadFailure = useDownloadFailureAlert();
  const { pubNubManager } = usePubNub();
  return useCallback(
    async (event: DirectoryEvent) => {
      const { environment, id, searchResult } = event;
      // iOS has no live regions, so the card's new button wouldn't be announced.
      const announceButton = (label: 'Universal-Loading' | 'EventSearch-OpenEvent') => {
        if (operatingSystem === 'ios' && navigation.isFocused()) announce(translate(label));
      };
      try {
        announceButton('Universal-Loading');
        await downloadEvent(client, environment, id, searchResult);
        announceButton('EventSearch-OpenEvent');
        void setupPubNubForEvent(pubNubManager, { environment, eventId: id });
      } catch (error) {
        logger.error('Could not download', error);
        showDownloadFailure(event);
      }
    },
    [client, navigation, translate, showDownloadFailure, pubNubManager],
  );
}

/**
 * Returns a function that saves the event's search result and then calls `enter`. Until the event is downloaded, the
 * following screens take its name from that result. Further taps are ignored meanwhile.
 */
function useEntry(enter: (event: DirectoryEvent) => Promise<void>): DirectoryEventHandler {
  const client = useApolloClient();
  const showFailure = useFailureAlert();
  const underWay = useRef(new Set<string>());
  return useCallback(
    async (event) => {
      const { environment, id, searchResult } = event;
      if (underWay.current.has(id)) return;
      underWay.current.add(id);
      try {
        if (searchResult) await setEventRecord(client, environment, id, { searchResult });
        await enter(event);
      } catch (error) {
        logger.warn(`Could not enter event "${id}"`, error);
        showFailure();
      } finally {
        underWay.current.delete(id);
      }
    },
    [client, enter, showFailure],
  );
}

/**
 * Returns the function that downloads a search result. If the user has searched for the event's access code, they don't
 * have to enter it again. Also updates the list of events, since the user may have closed the search meanwhile.
 */
export function useDownloadSearchResult(
  searchTerm: string,
  refetchEvents: () => Promise<unknown>,
): DirectoryEventHandler {
  const client = useApolloClient();
  const navigation = useNavigation();
  const download = useDownload();
  const latestTerm = useRef(searchTerm);
  latestTerm.current = searchTerm;
  return useEntry(
    useCallback(
      async (event) => {
        const { environment, id, searchResult } = event;
        const { isAccessCodeRequired, isLoginRequired } = searchResult ?? {};
        const needsCode =
          isAccessCodeRequired && !(await isAccessCodeValid(client, environment, id, latestTerm.current));
        if (!needsCode && !isLoginRequired) {
          await download(event);
          // Not awaited, so that the card can be pressed again even if the list is slow.
          void tryFetch(refetchEvents);
          return;
        }
        if (!navigation.isFocused()) return;
        if (needsCode) NavigationActions.openEventAccessCode(environment, id, isLoginRequired);
        else openLoginForEvent(environment, id);
      },
      [client, navigation, download, refetchEvents],
    ),
  );
}

export function useDownloadBrandedEvent(): DirectoryEventHandler {
  const download = useDownload();
  return useEntry(
    useCallback(
      async (event) => {
        const { environment, id, searchResult } = event;
        const { isAccessCodeRequired, isLoginRequired = false } = searchResult ?? {};
        if (isAccessCodeRequired) {
          NavigationActions.openEventAccessCode(environment, id, isLoginRequired && 'LoginNameChallenge');
        } else if (isLoginRequired) {
          NavigationActions.openLogin(environment, id, { redirect: 'EventGuide' });
        } else {
          await download(event);
        }
      },
      [download],
    ),
  );
}

/**
 * Returns the function that continues a download that was interrupted when the app ended. If that fails, the event
 * disappears from the list, since its card has no button to delete it.
 */
export function useResumeDownload(refetchEvents: () => Promise<unknown>): DirectoryEventHandler {
  const client = useApolloClient();
  const download = useDownload();
  return useEntry(
    useCallback(
      async (event) => {
        const { environment, id } = event;
        await download(event);
        if ((await getEventRecord(client, environment, id))?.downloadStatus !== 'DOWNLOADED') {
          await setEventRecord(client, environment, id, { downloadStatus: 'NOT_DOWNLOADED' });
        }
        await tryFetch(refetchEvents);
      },
      [client, download, refetchEvents],
    ),
  );
}

/**
 * Returns the function that asks for confirmation, and then deletes an event. The dialog stays until the event has
 * disappeared from the list. If the user leaves the dialog before the deletion has begun, the event is kept.
 */
export function useDeleteEvent(refetchEvents: () => Promise<unknown>): DirectoryEventHandler {
  const client = useApolloClient();
  const { translate } = useLocale();
  const { showAlert, dismissAlert } = useShowAlert();
  const showFailure = useFailureAlert();

  return useCallback(
    ({ environment, id }) => {
      if (isAccidentalRepeatPress()) return;
      let question: string | undefined;
      const isAsking = () => navigationRef.getCurrentRoute()?.key === question;
      const close = () => {
        if (isAsking()) dismissAlert();
      };
      const confirm = async () => {
        if (question) return;
        question = navigationRef.getCurrentRoute()?.key;
        const conclude = await deleteEvent(client, environment, id, isAsking).then(
          () => close,
          (error) => {
            logger.error(`Could not delete event "${id}"`, error);
            return () => {
              close();
              showFailure();
            };
          },
        );
        await tryFetch(refetchEvents);
        conclude();
      };
      showAlert({
        headerText: translate('EventCard-DeleteAlertTitle'),
        bodyText: translate('EventCard-DeleteAlertBody'),
        options: [
          {
            label: translate('Universal-Cancel'),
            testID: eventsTestIds.DELETE_ALERT_CANCEL,
            onPress: dismissAlert,
          },
          { label: translate('Generic-OK'), testID: eventsTestIds.DELETE_ALERT_OK, onPress: confirm },
        ],
      });
    },
    [client, translate, showAlert, dismissAlert, showFailure, refetchEvents],
  );
}
