import { Linking } from 'react-native';
import { NavigationActions } from '@/navigation/navigationActions';
import { openDestination } from './openDestination';

test.each([
  [' https://example.com/a b%20c ', [['https://example.com/a%20b%20c']]],
  ['intent://settings', []],
])('only web URLs are opened outside the app: %s', (href, calls) => {
  jest.spyOn(NavigationActions, 'openAnnouncements').mockReturnValue();
  const openURL = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(true);
  const event = { eventId: 'forum', environment: 'production' };
  const tapped = {
    ...event,
    notificationId: 'news',
    channelName: 'notif_event.public',
    isClickedFromPush: true,
  };
  openDestination({ ...tapped, contentType: 'WebUrl', content: { href } }, true);
  expect(openURL.mock.calls).toEqual(calls);
});
