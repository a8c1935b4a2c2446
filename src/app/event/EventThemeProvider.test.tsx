import { ApolloClient, ApolloLink } from '@apollo/client';
import { ApolloProvider } from '@apollo/client/react';
import { act, render, screen } from '@testing-library/react-native';
import { useContext } from 'react';
import { Text } from 'react-native';
import { AuthManager } from '@/account/authManager';
import { EventContext } from '@/database/eventContext';
import type { EventContextValue } from '@/database/eventDatabase';
import { createCache } from '@/graphql/cache/cache';
import { StrictLocalState } from '@/graphql/resolverFramework/StrictLocalState';
import { SettingsContext, ThemeContext } from '@/theme';
import { EventThemeProvider } from './EventThemeProvider';

const isScheduleLocked = (eventId: string) =>
  Boolean(AuthManager.getInstance().getACLPolicy(eventId, 'LockedSchedule'));

/**
 * Shows the theme, the settings and the access policies that a screen gets. It only reads the policies when it renders.
 */
function Screen({ eventId }: { eventId: string }) {
  const { theme } = useContext(ThemeContext);
  const { settings } = useContext(SettingsContext);
  const lock = isScheduleLocked(eventId) ? 'locked' : 'open';
  return (
    <Text testID="screen">{`${theme.colors.primary} ${lock} ${settings?.hideMobileAppZoziraFooter}`}</Text>
  );
}

function openEvent(eventId: string, theme: () => unknown, accounts: unknown[] = []) {
  const client = new ApolloClient({
    cache: createCache(),
    link: ApolloLink.empty(),
    devtools: { enabled: false },
    localState: new StrictLocalState({
      Query: { event: () => ({ __typename: 'Event', id: eventId }) },
      Event: { theme, accounts: () => accounts },
    }),
  });
  const context = { environment: 'production', eventId } as EventContextValue;
  render(
    <ApolloProvider client={client}>
      <EventContext value={context}>
        <EventThemeProvider>
          <Screen eventId={eventId} />
        </EventThemeProvider>
      </EventContext>
    </ApolloProvider>,
  );
  return client;
}

const storedTheme = (record: object) => ({
  __typename: 'EventTheme',
  id: 'T1',
  defaultStyles: null,
  styles: {},
  theme: null,
  ...record,
});

const shown = async () => (await screen.findByTestId('screen')).props.children;

test("the event's screens have its theme and its access policies from their first render", async () => {
  const theme = { themeTemplate: 'vigor', settings: { isScheduleLoginRequired: true } };
  openEvent('E1', () => storedTheme(theme), [
    { __typename: 'Account', id: 'A1', hideMobileAppZoziraFooter: true },
  ]);
  expect(screen.queryByTestId('screen')).toBeNull();
  expect(isScheduleLocked('E1')).toBe(true);
  expect(await shown()).toBe('#E65722 locked true');
});

test("sections are locked until the event's settings are known, and follow the last known ones after that", async () => {
  const fail = () => {
    throw new Error('database is busy');
  };
  openEvent('E2', fail);
  expect(await shown()).toBe('#273F69 locked undefined');
  screen.unmount();

  openEvent('E2', () => storedTheme({ themeTemplate: 'vigor', settings: {} }));
  expect(await shown()).toBe('#E65722 open undefined');
  screen.unmount();

  openEvent('E2', fail);
  expect(await shown()).toBe('#273F69 open undefined');
});

test('screens stay mounted while a changed theme loads, and keep the last theme if that fails', async () => {
  let themeTemplate = 'vigor';
  const theme = jest.fn(() => storedTheme({ themeTemplate, settings: {} }));
  const client = openEvent('E3', theme);
  const mounted = await screen.findByTestId('screen');
  const readAgain = () =>
    act(async () => {
      client.cache.evict({ id: 'EventTheme:T1' });
      await new Promise((resolve) => setTimeout(resolve, 50));
    });

  themeTemplate = 'twist';
  await readAgain();
  expect(await shown()).toBe('#572370 open undefined');

  theme.mockImplementation(() => {
    throw new Error('database is busy');
  });
  await readAgain();
  expect(theme).toHaveBeenCalledTimes(3);
  expect(await shown()).toBe('#572370 open undefined');
  expect(screen.getByTestId('screen')).toBe(mounted);
});
