import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigationRef } from '@/navigation/navigationRef';
import { removeDateTimeOverride, setDateTimeOverride } from '@/services/dates';
import { localGql } from '@/services/gql';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { GameCenterScreen } from './center/GameCenterScreen';
import { AchievementDetailScreen } from './challenges/AchievementDetailScreen';
import { AttendeeAchievementsScreen } from './leaderboard/AttendeeAchievementsScreen';

const event = createTestEvent();
const { id: eventId } = event;
const recalculated = '2020-05-01T08:00:00.000Z';
const game = { type: 'Game', id: 'beans', eventId, lastRecalcTs: recalculated, leaderboardEnabled: true };
const player = { type: 'Player', id: 'player', eventId, attendeeId: ada.id, leaderboardOptOut: false };
const own = { eventId, gameId: 'beans', playerId: 'player', attendeeId: ada.id, updatedAt: recalculated };
const award = { type: 'PointsAwarded', ...own, ts: recalculated };
event.documents.push(
  game,
  player,
  { type: 'Achievement', id: 'taste', gameId: 'beans', name: 'Taste them all' },
  { type: 'Achievement', id: 'roast', gameId: 'beans', name: 'Roast your own' },
  { type: 'Achievement', id: 'withdrawn', gameId: 'beans', name: 'Withdrawn', deleted: true },
  { type: 'Goal', id: 'sip', achievementId: 'taste', name: 'Sip', min: 2, points: 5 },
  { type: 'PlayerAchievement', id: 'tasted', ...own, achievementId: 'taste', level: 0 },
  { type: 'PlayerAchievement', id: 'roasted', ...own, achievementId: 'roast', level: 2 },
  { ...award, id: 'forSip', goalId: 'sip', points: 5 },
  { ...award, id: 'forTaste', achievementId: 'taste', points: 30 },
  { ...award, id: 'forRoast', achievementId: 'roast', points: 10 },
  { ...award, id: 'void', goalId: 'sip', points: 100, ts: '2020-05-01T07:59:59.000Z' },
  { ...award, id: 'takenBack', goalId: 'sip', points: 100, deleted: true },
  { ...award, id: 'ofAnother', goalId: 'sip', points: 100, attendeeId: 'bo' },
);
const phone = setUpPhone(event);

const store = (document: { type: string; id: string; [field: string]: unknown }) =>
  phone.context.eventDatabase.updateDocument(document.type, document.id, document);

async function openGameCenter() {
  await phone.logIn(ada);
  await phone.renderScreen(GameCenterScreen, { route: 'GameCenter' });
}

afterEach(() => {
  jest.restoreAllMocks();
  removeDateTimeOverride();
});

test.each([
  ['GameCenter', GameCenterScreen],
  ['AttendeeAchievements', AttendeeAchievementsScreen],
])("%s asks users who aren't logged in to log in", async (route, Screen) => {
  await phone.renderScreen(Screen, { route, params: { attendeeId: ada.id } });
  expect(await screen.findByText('Log in to play.')).toBeOnTheScreen();
});

test("only the attendee's own points since the last recalculation count, and new points appear at once", async () => {
  await openGameCenter();
  expect(await screen.findByText('45 points earned')).toBeOnTheScreen();
  expect(screen.getByLabelText('Roast your own, 10 points, 2 times')).toBeOnTheScreen();
  expect(screen.queryByText('Withdrawn')).toBeNull();

  await act(() => store({ ...award, id: 'new', goalId: 'sip', points: 5 }));
  expect(await screen.findByText('50 points earned')).toBeOnTheScreen();
});

test('an open challenge updates when new points and progress arrive', async () => {
  await phone.logIn(ada);
  await phone.renderScreen(AchievementDetailScreen, {
    route: 'AchievementDetail',
    params: { achievementId: 'taste' },
  });
  const points = await screen.findByText('35 points earned');

  await act(() => store({ ...award, id: 'new', goalId: 'sip', points: 5 }));
  expect(await screen.findByText('40 points earned')).toBe(points);
  await act(() => store({ type: 'PlayerGoalsProgress', id: 'sips', ...own, goalId: 'sip', count: 2 }));
  expect(await screen.findByLabelText('Sip, 5 points, 2 times')).toBeOnTheScreen();
});

test('the game center shows the invitation to join after the attendee has opted out while a menu was open', async () => {
  await openGameCenter();
  fireEvent.press(await screen.findByTestId('game_center_header_about'));
  await act(() => store({ ...player, leaderboardOptOut: true }));
  act(() => navigationRef.goBack());
  expect(await screen.findByTestId('join-game-opt-in-button')).toBeOnTheScreen();
});

test('the open game center shows the invitation to join when the attendee opts out on another device', async () => {
  await openGameCenter();
  await screen.findByText('45 points earned');
  await act(() => store({ ...player, leaderboardOptOut: true }));
  expect(await screen.findByTestId('join-game-opt-in-button')).toBeOnTheScreen();
});

test('top challenges are sorted by points, the fewest first', async () => {
  await phone.logIn(ada);
  const GET_TOP = localGql(`query getTopChallenges($eventId: ID!) {
    user(eventId: $eventId) @client { player @client { game { topAchievements { id } } } }
  }`);
  const { user } = await phone.execute(GET_TOP, { eventId });
  expect(user?.player?.game?.topAchievements).toMatchObject([{ id: 'roast' }, { id: 'taste' }]);
});

test('challenges appear only once the game has started', async () => {
  await store({ ...game, validStart: '2999-01-01T00:00:00.000Z' });
  await openGameCenter();
  expect(await screen.findByText('Game is starting soon')).toBeOnTheScreen();

  setDateTimeOverride(new Date('2999-01-01T00:00:01.000Z'));
  expect(await screen.findByText('45 points earned')).toBeOnTheScreen();
});

test('joining fails if the response contains no player, and can be retried', async () => {
  await store({ ...player, leaderboardOptOut: true });
  await openGameCenter();
  const join = await screen.findByTestId('join-game-opt-in-button');
  const realFetch = globalThis.fetch;
  const choices: string[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (request, options) => {
    if (!(request instanceof Request && request.url.includes('/opt-in'))) return realFetch(request, options);
    choices.push(await request.clone().text());
    return choices.length === 1 ? new Response('{}') : realFetch(request, options);
  });

  fireEvent.press(join);
  fireEvent.press(join);
  const retry = await screen.findByText(/^Try again$/i);
  expect(await phone.context.eventDatabase.getDocument('Player', 'player')).toMatchObject({
    leaderboardOptOut: true,
  });

  fireEvent.press(retry);
  expect(await screen.findByText('45 points earned')).toBeOnTheScreen();
  expect(choices).toEqual(['false', 'false']);
});
