import { type ChannelAPIResponse, StreamChat } from 'stream-chat';
import { keepLoadedMessages, keepMessages } from './keepMessages';

/** The service's answer with the messages of these minutes. */
function list(first: number, last: number): ChannelAPIResponse {
  const minutes = Array.from({ length: last - first + 1 }, (_, index) => first + index);
  const messages = minutes.map((minute) => ({
    id: `${minute}`,
    created_at: new Date(minute * 60_000).toISOString(),
  }));
  const channel = { type: 'room', id: 'signs', cid: 'room:signs' };
  return { channel, messages, members: [], pinned_messages: [] } as unknown as ChannelAPIResponse;
}

function setUpChannel() {
  const client = new StreamChat('key', 'secret');
  keepMessages(client);
  const channel = client.channel('room', 'signs');
  const held = () => {
    const minutes = channel.state.messages.map(({ id }) => Number(id));
    return { from: minutes[0], to: minutes.at(-1), count: minutes.length };
  };
  return { client, channel, held };
}

test.each([
  { case: 'joins the newest messages to those that they touch', newest: 20, held: 1 },
  { case: 'leaves out what is older than a gap', newest: 30, held: 30 },
])('a channel $case', async ({ newest, held: from }) => {
  const { client, channel, held } = setUpChannel();
  client.hydrateActiveChannels([list(1, 25)]);
  client.axiosInstance.defaults.adapter = async (config) => {
    return { config, data: list(newest, 54), status: 200, statusText: 'OK', headers: {} };
  };
  await channel.query();
  expect(held()).toEqual({ from, to: 54, count: 55 - from });
});

test('a list that is read anew leaves a channel its older pages while it is open', () => {
  const { client, channel, held } = setUpChannel();
  const readAnew = () => client.hydrateActiveChannels([list(26, 50)], { skipInitialization: [] });
  client.hydrateActiveChannels([list(1, 49)]);
  const close = keepLoadedMessages(channel);
  readAnew();
  expect(held()).toEqual({ from: 1, to: 50, count: 50 });
  close();
  readAnew();
  expect(held()).toEqual({ from: 26, to: 50, count: 25 });
});
