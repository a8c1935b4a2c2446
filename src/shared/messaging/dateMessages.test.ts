import { StreamChat } from 'stream-chat';
import { learnServiceTime } from '@/services/serviceTime';
import { dateMessages } from './dateMessages';

test('a message that is on its way bears the time of the service, not that of a slow phone', async () => {
  const client = new StreamChat('key', 'secret');
  dateMessages(client);
  const serviceTime = Date.now() + 600_000;
  learnServiceTime(new Date(serviceTime).toUTCString(), Date.now());

  const { messageComposer } = client.channel('room', 'signs');
  messageComposer.registerSubscriptions();
  messageComposer.textComposer.setText('Is anybody at the tram stop?');
  const { localMessage } = (await messageComposer.compose()) ?? {};
  expect(Math.abs(Number(localMessage?.created_at) - serviceTime)).toBeLessThan(5000);
});
