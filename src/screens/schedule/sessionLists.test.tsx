import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { GET_USER, UPDATE_USER } from '@/graphql/operations/users';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent, testSession } from '../../../sandbox/testEvent';
import { ScheduleTimeFilterScreen } from './filters/dateAndTimeFilterScreens';
import { ScheduleTabViewScreen } from './ScheduleTabViewScreen';
import { ScheduleSearchScreen } from './search/ScheduleSearchScreen';
import { AvailableSessionsScreen } from './timeSlots/AvailableSessionsScreen';
import { ConflictingSessionsScreen } from './timeSlots/ConflictingSessionsScreen';

const session = (id: string, day: number) => ({
  ...testSession(id),
  eventId,
  startTime: `2030-05-0${day}T12:00:00.000Z`,
  endTime: `2030-05-0${day}T13:00:00.000Z`,
  isOpenForPlexa: true,
  associatedRegistrationTypes: [],
});

const { id: eventId, summary } = createTestEvent();

const createEvent = (settings = {}) =>
  createTestEvent({
    documents: [
      { type: 'Event', id: eventId, startDate: summary.startDate, endDate: summary.endDate },
      { type: 'EventAppConfig', id: eventId, settings },
      session('opening', 1),
      session('tasting', 2),
      { ...session('dinner', 2), associatedRegistrationTypes: ['vip'] },
      ...(ada.documents ?? []).map((entry) => ({ ...entry, inviteeSessionStatus: 'REGISTERED' })),
    ],
  });

const allSessions = { route: 'Schedule', params: { routeName: 'AllSessions' } };
const freeTimeOn = (day: number) => ({
  route: 'AvailableSessions',
  params: { startTime: `2030-05-0${day}T11:00:00Z`, endTime: `2030-05-0${day}T15:00:00Z` },
});

describe('an attendee', () => {
  const phone = setUpPhone(createEvent(), ada);
  const store = (activeScheduleFilters: object) =>
    phone.execute(UPDATE_USER, { eventId, user: { activeScheduleFilters } });
  const expectStored = (filters: object) =>
    waitFor(async () =>
      expect((await phone.execute(GET_USER, { eventId })).event?.user.activeScheduleFilters).toEqual(filters),
    );

  test('can clear the filters with the chips if no session matches', async () => {
    await store({ date: ['before'] });
    await phone.renderScreen(ScheduleTabViewScreen, allSessions);
    expect(await screen.findByText('No sessions found.')).toBeOnTheScreen();
    expect(await screen.findByText('Before Event')).toBeOnTheScreen();
    fireEvent.press(screen.getByLabelText('Clear filters'));
    expect(await screen.findByText('Session tasting')).toBeOnTheScreen();
  });

  test('sees a new session in the open list', async () => {
    await phone.renderScreen(ScheduleTabViewScreen, allSessions);
    await screen.findByText('Session tasting');
    await phone.context.eventDatabase.saveDocument('Session', 'brewing', session('brewing', 1));
    expect(await screen.findByText('Session brewing')).toBeOnTheScreen();
  });

  test.each([
    ['all sessions', ScheduleTabViewScreen, allSessions],
    ['a free time', AvailableSessionsScreen, freeTimeOn(2)],
  ])(
    'sees the sessions of a new registration type appear in the open list of %s',
    async (_list, Screen, place) => {
      await phone.renderScreen(Screen, place);
      await screen.findByText('Session tasting');
      expect(screen.queryByText('Session dinner')).toBeNull();
      await phone.context.eventDatabase.updateDocument('AttendeeLocal', ada.id, {
        registrationTypeId: 'VIP',
      });
      expect(await screen.findByText('Session dinner')).toBeOnTheScreen();
    },
  );

  test('loses only the selections of filters that the organiser has removed', async () => {
    const category = [{ id: 'coffee', text: 'Coffee' }];
    await store({ time: ['morning'], category, roast: [{ id: 'Dark-roast', text: 'Dark' }] });
    await phone.renderScreen(ScheduleTabViewScreen, allSessions);
    await expectStored({ time: ['morning'], category, roast: [] });
  });

  test('can select times without losing the other filters', async () => {
    await store({ date: ['after'], time: ['morning'] });
    await phone.renderScreen(ScheduleTimeFilterScreen);
    fireEvent.press(await screen.findByText('Evening'));
    fireEvent.press(screen.getByText('View sessions'));
    await expectStored({ date: ['after'], time: ['morning', 'evening'] });
  });

  test('can search, even for text with search operators', async () => {
    await phone.renderScreen(ScheduleSearchScreen);
    const field = await screen.findByTestId('search-input-text-input');
    fireEvent.changeText(field, 'tas');
    expect(await screen.findByText('Session tasting')).toBeOnTheScreen();
    expect(screen.queryByText('Session opening')).toBeNull();
    fireEvent.changeText(field, '"zz OR (');
    expect(await screen.findByText('No sessions or appointments found.')).toBeOnTheScreen();
  });

  test('sees a placeholder only if a search is slow, even after another slow search', async () => {
    await phone.renderScreen(ScheduleSearchScreen);
    const field = await screen.findByTestId('search-input-text-input');
    const { eventDatabase } = phone.context;
    const query = eventDatabase.query.bind(eventDatabase);
    let arrive = () => {};
    const hold = () =>
      new Promise<void>((resolve) => {
        arrive = resolve;
      });
    let arrival = hold();
    jest.spyOn(eventDatabase, 'query').mockImplementation(async (...call) => {
      await arrival;
      return query(...call);
    });
    const start = Date.now();
    fireEvent.changeText(field, 'tas');
    expect(await screen.findByTestId('session-list-placeholder')).toBeOnTheScreen();
    expect(Date.now() - start).toBeGreaterThan(900);
    arrive();
    expect(await screen.findByText('Session tasting')).toBeOnTheScreen();
    arrival = hold();
    fireEvent.changeText(field, 'ope');
    await waitFor(() => {
      expect(screen.getByTestId('loading-state')).toBeOnTheScreen();
      expect(screen.queryByTestId('session-list-placeholder')).not.toBeOnTheScreen();
    });
    arrive();
    jest.restoreAllMocks();
  });

  test('sees only those sessions of a conflict that are still in the schedule', async () => {
    const conflicts = ['opening', 'tasting'].map((id) => ({ id, __typename: 'Session' }));
    await phone.renderScreen(ConflictingSessionsScreen, {
      route: 'ScheduleConflicts',
      params: { conflicts },
    });
    expect(await screen.findByText('Session opening')).toBeOnTheScreen();
    expect(screen.queryByText('Session tasting')).toBeNull();
  });

  test('sees which sessions in a free time are already added', async () => {
    await phone.renderScreen(AvailableSessionsScreen, freeTimeOn(1));
    expect(await screen.findByLabelText('Remove Session opening from schedule')).toBeOnTheScreen();
    expect(screen.queryByText('Session tasting')).toBeNull();
  });

  test('sees when the last session in a free time is moved away, and when a new one is added', async () => {
    const { eventDatabase } = phone.context;
    await phone.renderScreen(AvailableSessionsScreen, freeTimeOn(1));
    await screen.findByText('Session opening');
    await eventDatabase.saveDocument('Session', 'opening', session('opening', 3));
    expect(await screen.findByText('No sessions found.')).toBeOnTheScreen();
    await eventDatabase.saveDocument('Session', 'brewing', session('brewing', 1));
    expect(await screen.findByText('Session brewing')).toBeOnTheScreen();
  });
});

describe('a visitor, if the schedule requires a login', () => {
  const phone = setUpPhone(createEvent({ isScheduleLoginRequired: true }));

  test.each([
    ['Schedule', ScheduleTabViewScreen, /plan where to go next/],
    ['ScheduleSearchScreen', ScheduleSearchScreen, /log in/i],
    ['AvailableSessions', AvailableSessionsScreen, /log in/i],
    ['ScheduleConflicts', ConflictingSessionsScreen, /log in/i],
  ])('is asked to log in on %s', async (route, Screen, prompt) => {
    await phone.renderScreen(Screen, { route });
    expect(await screen.findByText(prompt)).toBeOnTheScreen();
  });
});
