/*
 * Checks that the functions reading a channel name undo what the function building it does.
 */
import {
  getAnnouncementChannelForEventAndAttendee,
  getEnvironmentFromChannelName,
  getEventIdFromChannelName,
} from './announcementChannels';

test("the environment and the event id can be read from a channel's name", () => {
  const eventId = '0a1b2c3d-4e5f-6071-8293-a4b5c6d7e8f9';
  // The name is notif_staging_0a1b2c3d4e5f60718293a4b5c6d7e8f9.ada1-pnread, so the id's hyphens
  // have to be restored.
  const name = getAnnouncementChannelForEventAndAttendee('staging', eventId, 'ada-1', '-pnread');
  expect(getEnvironmentFromChannelName(name)).toBe('staging');
  expect(getEventIdFromChannelName(name)).toBe(eventId);
});
