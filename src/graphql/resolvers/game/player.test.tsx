import { PLAYER_FRAGMENT } from '@/graphql/operations/game';
import { localGql } from '@/services/gql';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../../sandbox/testEvent';

const event = createTestEvent();
const { id: eventId } = event;
const lastRecalcTs = '2030-05-01T08:00:00.000Z';
event.documents.push(
  { type: 'Game', id: 'beans', eventId, lastRecalcTs },
  { type: 'Player', id: 'player', eventId, attendeeId: ada.id, leaderboardOptOut: false },
);
const phone = setUpPhone(event, ada);

const GET_PLAYER = localGql(
  `query getPlayerOfUser($eventId: ID!) {
    user(eventId: $eventId) @client { player @client { ...PlayerFields } }
  }`,
  [PLAYER_FRAGMENT],
);

async function askWithoutDocument() {
  await phone.context.eventDatabase.deleteDocument('Player', 'player');
  return (await phone.execute(GET_PLAYER, { eventId })).user?.player;
}

const stored = () => phone.context.eventDatabase.getDocument('Player', 'player');

afterEach(() => jest.restoreAllMocks());

test('a player without a document is fetched from the service and stored', async () => {
  expect(await askWithoutDocument()).toMatchObject({ id: 'player', leaderboardOptOut: false, lastRecalcTs });
  expect(await stored()).toMatchObject({ attendeeId: ada.id, localDocument: true });
});

test('an error response is not stored as a player, even if it contains an id', async () => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('{"id":"player"}', { status: 500 }));
  expect(await askWithoutDocument()).toBeNull();
  expect(await stored()).toBeFalsy();
});
