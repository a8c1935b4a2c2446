/*
 * Visits the schedule, the appointment requests and the two web views for appointments and
 * calendars. Several stops share one path and differ in what they press after it opens. Stops with
 * a text for the attendee alone are left out of the visitor's tour.
 */
import { calendarTestIds } from '../../../src/components/calendar/testIds';
import type { App } from '../../support/app';
import type { Stops } from '../stop';

/**
 * The path opens the schedule, but the user's own one is behind a tab, so the stops for it start
 * with this press.
 */
const openMySchedule = (app: App) => app.page.getByTestId('my-schedule-tab').click();

export const stops: Stops = {
  'my schedule': {
    at: 'schedule/schedule',
    act: openMySchedule,
    shows: { visitor: 'Log in to add sessions', attendee: 'Call home' },
  },
  'a crowded hour': {
    at: 'schedule/schedule',
    async act(app) {
      await openMySchedule(app);
      // Only scrolls to the card, whereas the next stop presses it.
      await app.page.getByTestId(calendarTestIds.TRUNCATED_CARD).first().scrollIntoViewIfNeeded();
    },
    shows: { attendee: '+1' },
  },
  conflicts: {
    at: 'schedule/schedule',
    async act(app) {
      await openMySchedule(app);
      await app.page.getByTestId(calendarTestIds.TRUNCATED_CARD).first().click();
    },
    shows: { attendee: 'Viewing in' },
  },
  'sessions for a free time': {
    at: 'schedule/schedule',
    async act(app) {
      await openMySchedule(app);
      await app.page.getByText('View sessions').first().click();
    },
    shows: { attendee: 'Viewing in' },
  },
  requests: {
    at: 'schedule/appointments',
    shows: { visitor: "You're all caught up", attendee: 'Kerbstones by post?' },
  },
  'a request': {
    at: 'schedule/appointments',
    async act(app) {
      await app.press('Kerbstones by post?');
      // The request's title is also in the list, so that text alone wouldn't prove that the
      // request has opened. The invitation in the web page does.
      await app.webPage().getByText('You are invited').waitFor();
    },
    shows: { attendee: 'Kerbstones by post?' },
  },
  'no appointment': { at: 'schedule/appointmentWebView', shows: 'Well that was unexpected' },
  'no calendar page': { at: 'schedule/addToCalendarWebView', shows: 'Well that was unexpected' },
};
