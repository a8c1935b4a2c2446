/*
 * Turns short scripted chats into conversations between attendees, with send times counted back
 * from `now`.
 */
import type { DemoConversation } from '../types';
import type { Forum } from './forum';

/**
 * `from` is an attendee's key. Lines are written from oldest to newest and are not sorted later.
 */
type Line = [from: string, minutesAgo: number, text: string];

const talks: Line[][] = [
  [
    ['finn', 95, 'Was that your question about the school street? I have the same fight at home.'],
    ['nora', 92, 'Guilty. Three years, two petitions and one very angry florist.'],
    ['nora', 91, 'He sells twice as much now.'],
    ['finn', 12, 'I need that florist on a slide.'],
    ['finn', 11, 'Lunch at the long table, the end near the ferns?'],
  ],
  [
    ['yara', 1500, 'Could you bring your measuring wheel to the kerb audit?'],
    ['nora', 1490, 'It is in my bag. It is always in my bag.'],
  ],
  [
    ['idris', 200, 'The Great Hall is yours from two. Microphone or shouting?'],
    ['esther', 190, 'Microphone, please. I shouted yesterday.'],
  ],
];

export function createConversations({ id }: Forum, now: Date): DemoConversation[] {
  // Members are whoever wrote a line, without duplicates and in the order of their first message:
  // five lines by Finn and Nora give two members, Finn first. Somebody who never writes would be
  // missing from the conversation.
  return talks.map((lines) => ({
    members: [...new Set(lines.map(([from]) => id('attendee', from)))],
    messages: lines.map(([from, minutesAgo, text]) => ({
      from: id('attendee', from),
      text,
      sentAt: new Date(now.getTime() - minutesAgo * 60_000).toISOString(),
    })),
  }));
}
