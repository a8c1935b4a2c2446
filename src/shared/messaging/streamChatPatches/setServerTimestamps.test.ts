import { StreamChat } from 'stream-chat';
import { syncServerTime } from '@/services/serverTime';
import { setServerTimestamps } from './setServerTimestamps';

test("a message that is being sent has the service's time, not that of the phone's slow clock", async () => {
  const client = new StreamChat('key', 'secret');
  setServerTimestamps(client);
  const serviceTime = Date.now() + 600_000;
  syncServerTime(new Date(serviceTime).toUTCString(), Date.now());

  const { messageComposer } = client.channel('room', 'signs');
  messageComposer.registerSubscriptions();
  messageComposer.textComposer.setText('Is anybody at the tram stop?');
  const { localMessage } = (await messageComposer.compose()) ?? {};
  expect(Math.abs(Number(localMessage?.created_at) - serviceTime)).toBeLessThan(5000);
});
