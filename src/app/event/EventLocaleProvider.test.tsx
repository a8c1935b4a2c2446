import { ApolloClient, ApolloLink } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { act, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { AppState, Text } from 'react-native';
import { EventContext } from '@/database/eventContext';
import { EventDatabase } from '@/database/eventDatabase';
import { createCache } from '@/graphql/cache/cache';
import { StrictLocalState } from '@/graphql/resolverFramework/StrictLocalState';
import { LocaleProvider, useLocale } from '@/localization/LocaleContext';
import { keyFromData } from '@/localization/textKey';
import * as dates from '@/services/dates';
import { EventLocaleProvider } from './EventLocaleProvider';

const onMount = jest.fn();

function Screen() {
  const { translate, deviceTimezone } = useLocale();
  useEffect(onMount, []);
  return (
    <>
      <Text testID="screen">{translate(keyFromData('greeting'))}</Text>
      <Text>{deviceTimezone}</Text>
    </>
  );
}

let language = { localeId: 1, cultureCode: 'en-US' };

function open(translations: () => unknown): ApolloClient {
  const client = new ApolloClient({
    cache: createCache(),
    link: ApolloLink.empty(),
    devtools: { enabled: false },
    localState: new StrictLocalState({
      Query: { event: () => ({ __typename: 'Event', id: 'E1' }) },
      Event: {
        translations,
        selectedLocale: () => ({ __typename: 'SelectedLocale', id: 'E1', ...language }),
        user: () => ({ __typename: 'User', id: 'E1', attendeeId: 'ada' }),
        eventLocales: () => [],
      },
      User: {
        profile: () => {
          throw new Error('The profile service is down');
        },
      },
    }),
  });
  const eventDatabase = new EventDatabase('production', 'E1');
  render(
    <ApolloProvider client={client}>
      <LocaleProvider locale="en-US" stringsDictionary={{ greeting: 'Welcome to the app' }}>
        <EventContext value={{ environment: 'production', eventId: 'E1', eventDatabase }}>
          <EventLocaleProvider>
            <Screen />
          </EventLocaleProvider>
        </EventContext>
      </LocaleProvider>
    </ApolloProvider>,
  );
  return client;
}

const textsIn = (id: string, greeting: string) => ({
  __typename: 'LanguageOverrides',
  id,
  eventStrings: { greeting },
});

test("the event's texts load without the profile, and its screens stay mounted while other texts load", async () => {
  const translations = jest.fn<unknown, []>(() => textsIn('en', 'Hello'));
  const client = open(translations);
  expect(screen.queryByTestId('screen')).toBeNull();
  await screen.findByText('Hello');

  let finish: (texts: object) => void = () => undefined;
  const german = new Promise((resolve) => {
    finish = resolve;
  });
  translations.mockReturnValue(german);
  language = { localeId: 2, cultureCode: 'de-DE' };
  await act(async () => {
    client.cache.modify({
      id: 'SelectedLocale:E1',
      fields: { localeId: () => language.localeId, cultureCode: () => language.cultureCode },
    });
  });
  expect(screen.getByText('Hello')).toBeOnTheScreen();

  await act(async () => finish(textsIn('de', 'Hallo')));
  await screen.findByText('Hallo');
  expect(onMount).toHaveBeenCalledTimes(1);
});

test('a new time zone of the phone is used when the app returns to the foreground', async () => {
  const zone = jest.spyOn(dates, 'getDeviceTimezone').mockReturnValue('Europe/Berlin');
  const listeners = jest.spyOn(AppState, 'addEventListener').mock.calls;
  open(() => textsIn('en', 'Hello'));
  await screen.findByText('Europe/Berlin');
  zone.mockReturnValue('Asia/Tokyo');
  act(() => {
    for (const [, report] of listeners) for (const state of ['background', 'active'] as const) report(state);
  });
  expect(screen.getByText('Asia/Tokyo')).toBeOnTheScreen();
});

test("if the event's texts can't be loaded, the texts of the app are used", async () => {
  open(() => {
    throw new Error('database is busy');
  });
  await screen.findByText('Welcome to the app');
});
