/*
 * Checks that a link is read the same way from JSON text, from a record and from a payload nested
 * under `data`, and that payloads without a usable event are ignored.
 */
import { toTappedNotification } from './tappedNotification';

const payload = {
  id: 'news',
  entityId: 'event',
  environment: 'production',
  channelName: 'notif_',
  isPush: 'true',
};
const link = { contentType: 'WebUrl', content: { href: 'https://example.com' } };

test.each([
  ['a text', { ...payload, linkedContent: JSON.stringify(link) }],
  ['a record', { ...payload, linkedContent: link }],
  ['a nested payload', { aps: {}, data: { ...payload, linkedContent: link } }],
])('reads the link from %s', (_, data) => {
  expect(toTappedNotification({ data })).toMatchObject({ ...link, eventId: 'event', notificationId: 'news' });
});

// An `entityId` that is a number counts as missing, just like an absent one.
test.each([undefined, {}, { ...payload, entityId: 7 }])('opens nothing for the payload %j', (data) => {
  expect(toTappedNotification({ data })).toBeUndefined();
});
