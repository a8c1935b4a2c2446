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

  test('keeps the chips when the filters match nothing, and clears them there', async () => {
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
  ])("sees a better ticket's sessions in the open list of %s", async (_list, Screen, place) => {
    await phone.renderScreen(Screen, place);
    await screen.findByText('Session tasting');
    expect(screen.queryByText('Session dinner')).toBeNull();
    await phone.context.eventDatabase.updateDocument('AttendeeLocal', ada.id, { registrationTypeId: 'VIP' });
    expect(await screen.findByText('Session dinner')).toBeOnTheScreen();
  });

  test('loses the choices of a filter that the planner has withdrawn, and no others', async () => {
    const category = [{ id: 'coffee', text: 'Coffee' }];
    await store({ time: ['morning'], category, roast: [{ id: 'Dark-roast', text: 'Dark' }] });
    await phone.renderScreen(ScheduleTabViewScreen, allSessions);
    await expectStored({ time: ['morning'], category, roast: [] });
  });

  test('chooses times beside the other filters', async () => {
    await store({ date: ['after'], time: ['morning'] });
    await phone.renderScreen(ScheduleTimeFilterScreen);
    fireEvent.press(await screen.findByText('Evening'));
    fireEvent.press(screen.getByText('View sessions'));
    await expectStored({ date: ['after'], time: ['morning', 'evening'] });
  });

  test('searches, also for what is no word', async () => {
    await phone.renderScreen(ScheduleSearchScreen);
    const field = await screen.findByTestId('search-input-text-input');
    fireEvent.changeText(field, 'tas');
    expect(await screen.findByText('Session tasting')).toBeOnTheScreen();
    expect(screen.queryByText('Session opening')).toBeNull();
    fireEvent.changeText(field, '"zz OR (');
    expect(await screen.findByText('No sessions or appointments found.')).toBeOnTheScreen();
  });

  test('sees a placeholder only once a search is slow, also after another slow one', async () => {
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

  test('sees of a conflict what is still in the schedule', async () => {
    const conflicts = ['opening', 'tasting'].map((id) => ({ id, __typename: 'Session' }));
    await phone.renderScreen(ConflictingSessionsScreen, {
      route: 'ScheduleConflicts',
      params: { conflicts },
    });
    expect(await screen.findByText('Session opening')).toBeOnTheScreen();
    expect(screen.queryByText('Session tasting')).toBeNull();
  });

  test('sees in a free time which sessions are added already', async () => {
    await phone.renderScreen(AvailableSessionsScreen, freeTimeOn(1));
    expect(await screen.findByLabelText('Remove Session opening from schedule')).toBeOnTheScreen();
    expect(screen.queryByText('Session tasting')).toBeNull();
  });

  test('sees in a free time that its last session was moved away, and a new one', async () => {
    const { eventDatabase } = phone.context;
    await phone.renderScreen(AvailableSessionsScreen, freeTimeOn(1));
    await screen.findByText('Session opening');
    await eventDatabase.saveDocument('Session', 'opening', session('opening', 3));
    expect(await screen.findByText('No sessions found.')).toBeOnTheScreen();
    await eventDatabase.saveDocument('Session', 'brewing', session('brewing', 1));
    expect(await screen.findByText('Session brewing')).toBeOnTheScreen();
  });
});

describe('a visitor of an event that locks its schedule', () => {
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
