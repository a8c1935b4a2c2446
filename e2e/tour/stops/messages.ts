/*
 * Visits the inbox, a conversation and its message menu, two ways to start a new conversation, and
 * the screens for participants and visibility. The actions open, search and select, but send
 * nothing. Visitors see the login notice at the inbox and at the conversation without a partner,
 * and skip the rest.
 */
import type { App } from '../../support/app';
import { longPress } from '../../support/steps';
import type { Stops } from '../stop';

const LOCKED = 'Log in to view your messages.';

// Nora has already read all of Yara's messages, so opening the conversation doesn't change what other stops show.
const openConversation = (app: App) => app.page.getByRole('button', { name: /Yara/ }).click();

/**
 * Types the term, then presses the result with the name. The pattern is separate, as a short term
 * such as "an" can find several people.
 */
async function choose(app: App, term: string, name: RegExp): Promise<void> {
  await app.page.getByTestId('new-message-search-input').fill(term);
  await app.page.getByRole('button', { name }).click();
}

export const stops: Stops = {
  inbox: { at: 'me/messages', shows: { visitor: LOCKED, attendee: /Lunch at the long table/ } },
  conversation: {
    at: 'me/messages',
    act: openConversation,
    shows: { attendee: /a private conversation/ },
  },
  messageMenu: {
    at: 'me/messages',
    act: async (app) => {
      await openConversation(app);
      // The menu belongs to a single message, so the conversation is opened first. The pattern
      // picks a message that the user wrote.
      await longPress(app.page.getByRole('button', { name: /^You wrote/ }));
    },
    shows: { attendee: 'Copy' },
  },
  // This path can't say whose conversation to show.
  noConversation: { at: 'me/message', shows: { visitor: LOCKED, attendee: 'Well, this is unexpected' } },
  newMessage: {
    at: 'me/newMessage',
    // Choosing a person leads straight to the conversation.
    act: (app) => choose(app, 'Aiko', /Aiko Brandsma/),
    shows: { attendee: /a private conversation/ },
  },
  groupPicker: {
    at: 'me/newMessageV2',
    // Here a choice only adds to the group, so the counter reads 1 of 20.
    act: (app) => choose(app, 'an', /Anton Kestrel/),
    shows: { attendee: '1/20' },
  },
  participants: {
    at: 'groupMessagingChannelPaticipants/groupChannelParticipants',
    shows: { attendee: 'Participants' },
  },
  goVisible: {
    at: 'visibility/messageVisibility',
    shows: { attendee: 'Go visible to message other attendees' },
  },
};
