/*
 * Visits the list of discussions and, by pressing buttons from there, single rooms, a thread and a
 * room's details. Visitors get the login notice where a stop has a text for them, and skip the
 * rest.
 */
import type { App } from '../../support/app';
import type { Stops } from '../stop';

const LOCKED = 'Log in to view the available discussions.';
const LIST = 'guide/discussions';

/**
 * Presses the buttons in the given order, the last match of each. For the thread, that is first
 * the question about the street, then its "2 replies".
 */
async function pressLast(app: App, ...names: RegExp[]): Promise<void> {
  // One press has to finish before the next, as it may bring up the next button.
  for (const name of names) await app.page.getByRole('button', { name }).last().click();
}

const STREET = /Which street would you close first/;

export const stops: Stops = {
  list: { at: LIST, shows: { visitor: LOCKED, attendee: 'Recommended for you' } },
  room: { at: LIST, act: (app) => pressLast(app, STREET), shows: { attendee: '2 replies' } },
  thread: {
    at: LIST,
    act: (app) => pressLast(app, STREET, /2 replies/),
    shows: { attendee: 'Ours did exactly that.' },
  },
  information: {
    at: LIST,
    act: (app) => pressLast(app, STREET, /View details/),
    shows: { attendee: /^Chat is live until \w+, / },
  },
  emptyRoom: {
    at: LIST,
    // The expected text has three alternatives, so the stop accepts an open, a future or a closed
    // chat.
    act: (app) => pressLast(app, /dance partner/),
    shows: { attendee: /Let's chat|not time yet|now closed/ },
  },
  notOpenYet: {
    at: LIST,
    act: (app) => pressLast(app, /do on Monday/),
    shows: { attendee: "It's not time yet" },
  },
  // This path can't say which discussion to show.
  noRoom: {
    at: 'guide/discussions/details',
    shows: { visitor: LOCKED, attendee: "We couldn't connect you" },
  },
  goVisible: {
    at: 'visibility/discussionsVisibility',
    shows: { visitor: LOCKED, attendee: 'Go visible to discuss' },
  },
};
