import { useApolloClient } from '@apollo/client/react';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { SmallSpinner } from '@/components/spinners/SmallSpinner';
import { EmptyStateFull } from '@/components/states/EmptyStateFull';
import { SearchInput } from '@/components/textInputs/SearchInput';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useQuery } from '@/graphql/client';
import { GET_MY_EVENTS } from '@/graphql/operations/myEvents';
import { useLocale } from '@/localization/localeContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { deleteEvent } from '@/replication/eventActions';
import { setEventRecord } from '@/replication/eventRecords';
import { ClientError } from '@/services/http';
import { Logger } from '@/services/logging/logger';
import { useIsOffline, useNetworkState } from '@/services/network';
import { useDebounceValue } from '@/shared/useDebounceValue';
import { useShowAlert } from '@/shared/useShowAlert';
import type { AppTheme } from '@/theme';
import { EventCard } from './EventCard';
import { type EventRow, toEventRows } from './eventRows';
import { useFoundEvents } from './useFoundEvents';

/** In milliseconds: nothing is searched in the midst of a word. */
const TYPING_PAUSE = 300;

const logger = new Logger('EventsScreen');

const themedStyles = ({ colors, text }: AppTheme) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.base },
    title: { ...text.h4, color: colors.fontBase, marginHorizontal: 16, marginTop: 16, marginBottom: 12 },
  });

/** The events on the phone, and the way to all others. */
export function EventsScreen() {
  const themed = useThemedStyles(themedStyles);
  const { translate } = useLocale();
  const [term, setTerm] = useState('');
  const { found, retry } = useFoundEvents(useDebounceValue(term.trim(), TYPING_PAUSE));
  const isOffline = useIsOffline();
  useNetworkState({ didComeBackOnline: () => found.is === 'failed' && retry() });
  const { mine, refetch } = useMyEvents();
  const deleteAfterAsking = useDeletion(refetch);

  const open = useOpening();

  const isAnswered = term !== '' && found.is !== 'failed';
  const rows = toEventRows(isAnswered ? null : mine, found.is === 'ready' ? found.events : []);
  return (
    <SafeAreaView style={themed.screen}>
      <SearchInput
        backgroundColor="white"
        showCloseButton={false}
        accessibilityLabel={translate('EventSearch-SearchInputAccessibilityHint')}
        textInput={{ placeholder: translate('EventSearch-SearchInputPlaceholderText') }}
        onChangeText={setTerm}
        style={styles.search}
      />
      <FlatList
        data={rows}
        keyExtractor={({ key }) => key}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) =>
          item.kind === 'title' ? (
            <Text role="heading" style={themed.title}>
              {translate(item.textKey)}
            </Text>
          ) : (
            <EventCard event={item} onOpen={open} onDelete={deleteAfterAsking} />
          )
        }
        ListFooterComponent={
          <View style={styles.footer}>
            {found.is === 'loading' ? <SmallSpinner /> : null}
            {found.is === 'failed' && !isOffline ? (
              <EmptyStateFull
                title={translate('Generic-ErrorAlert-Header')}
                subtitle={translate(
                  // With a status the service has answered, so the connection is good.
                  found.error instanceof ClientError
                    ? 'Generic-ErrorAlert-Body'
                    : 'Generic-OfflineAlert-Body',
                )}
                action={{ label: translate('Universal-Error-Retry'), onPress: retry }}
              />
            ) : null}
            {found.is === 'ready' && rows.length === 0 ? (
              <EmptyStateFull
                title={translate('EventSearch-EmptyDefault-Header')}
                subtitle={translate('EventSearch-EmptyDefault-Body')}
              />
            ) : null}
          </View>
        }
      />
      <OfflineSnackbar visible={isOffline} />
    </SafeAreaView>
  );
}

function useMyEvents() {
  const { data, refetch } = useQuery(GET_MY_EVENTS, {
    fetchPolicy: 'no-cache',
  });
  useFocusEffect(
    useCallback(() => {
      refetch();
    }, [refetch]),
  );
  return { mine: data?.myEvents, refetch };
}

function useOpening() {
  const client = useApolloClient();
  return useCallback(
    async ({ environment, eventId, searchResult }: EventRow) => {
      try {
        if (searchResult) await setEventRecord(client, environment, eventId, { searchResult });
      } catch (error) {
        logger.warn(`Could not keep what the search says about event "${eventId}"`, error);
      }
      NavigationActions.openEvent(environment, eventId);
    },
    [client],
  );
}

function useDeletion(onDeleted: () => unknown) {
  const client = useApolloClient();
  const { translate } = useLocale();
  const { showAlert, showErrorAlert, dismissAlert } = useShowAlert();

  return ({ environment, eventId }: EventRow) => {
    const remove = async () => {
      dismissAlert();
      try {
        await deleteEvent(client, environment, eventId);
      } catch (error) {
        logger.error(`Could not delete event "${eventId}"`, error);
        showErrorAlert({
          headerText: translate('Generic-ErrorAlert-Header'),
          bodyText: translate('Generic-ErrorAlert-Body'),
        });
      }
      onDeleted();
    };
    showAlert({
      headerText: translate('EventCard-DeleteAlertTitle'),
      bodyText: translate('EventCard-DeleteAlertBody'),
      options: [
        { label: translate('EventCard-DeleteAlertButtonKeep'), onPress: dismissAlert },
        { label: translate('EventCard-DeleteAlertButtonDelete'), testID: 'delete-event', onPress: remove },
      ],
    });
  };
}

const styles = StyleSheet.create({
  search: { marginHorizontal: 16, marginTop: 12 },
  footer: { padding: 24, alignItems: 'center' },
});
