/*
 * Builds the question list and opening window of each session that takes questions. The rows in
 * the table are joined with the programme: a session gets an entry if it has rows or if its format
 * is a talk or conversation. Row position matters, since it feeds the times of a question and
 * decides which one is on display. Sessions that are open all day additionally get a fixed window
 * on the second day.
 */
import type { AskedQuestion, QuestionStatus, SessionQA } from '../types';
import type { Forum } from './forum';
import { programme, type SessionKey } from './programme';

/** A question in a session. A question mark after the asker's name makes it anonymous. */
type Asked = [asker: string, status: QuestionStatus, votes: number, text: string, answer?: string];

/**
 * For a session in OPEN_ALL_DAY, the first row is the question on display, so keep a suitable one
 * on top. An answered question may lack an answer text, as when it was answered aloud on stage.
 */
const asked: Partial<Record<SessionKey, Asked[]>> = {
  townHallLive: [
    ['naledi', 'answered', 41, 'Which decision of your first year would you take back?'],
    ['emeka', 'approved', 34, 'Rents rose by a fifth on the streets that you made quiet. Who gets to stay?'],
    ['marta?', 'approved', 27, 'How do you decide whose complaint counts?'],
    [
      'beatriz',
      'answered',
      19,
      'Will the night tram survive the next budget?',
      'Yes. It is paid for until the end of the term, out of the parking fees. The timetable is up for consultation in spring, and drivers have two seats at that table.',
    ],
    ['nora', 'approved', 8, 'What do you say to a shopkeeper who is sure that all her customers drive?'],
    ['kofi', 'approved', 3, 'When did you last take the bus to work?'],
    ['hana', 'pending', 0, 'Do children get a say in the budget for playgrounds?'],
    ['quentin?', 'pending', 0, 'What does the city do when insurers leave the flood plain?'],
    ['finn', 'declined', 0, 'Has anybody found a green pannier in the cloakroom?'],
  ],
  schoolStreets: [
    ['selma', 'answered', 29, 'What do you do on the first rainy Monday?'],
    [
      'niamh',
      'answered',
      22,
      'How do children who need a car get to the gate?',
      'With a permit, at walking pace.',
    ],
    ['jamal', 'approved', 15, 'Who puts out the barriers once the keen parents have moved on?'],
    ['camille?', 'approved', 9, 'Did the traffic vanish, or move to the next street?'],
    ['nora', 'approved', 4, 'How long should a trial run before anybody counts?'],
    ['aiko', 'pending', 0, 'Which sign did drivers actually understand?'],
  ],
  sharedRoofs: [
    [
      'dev',
      'answered',
      31,
      'Who owns the panels when a neighbour moves out?',
      'The share stays with the flat.',
    ],
    ['mikael', 'approved', 12, 'Does it still add up with a heat pump in every flat?'],
  ],
};

/** Sessions that take questions all day, so that the live Q&A can be tried at any time. */
const OPEN_ALL_DAY: SessionKey[] = ['townHallLive', 'schoolStreets'];

export function createSessionQA({ id, clock }: Forum): SessionQA[] {
  // A row with 'marta?' gives the attendee id of 'marta' and isAnonymous true, so the asker stays
  // known in the data. Ids come from the text, which must therefore differ between questions. Only
  // answered questions get a displayDateTime, equal to their status change: 06:10 for the first
  // row.
  const toQuestion = ([asker, status, voteCount, text, answer]: Asked, index: number): AskedQuestion => ({
    id: id('question', text),
    attendeeId: id('attendee', asker.replace('?', '')),
    isAnonymous: asker.endsWith('?'),
    text,
    answer,
    status,
    voteCount,
    createDateTime: clock.at(2, `06:${index}`),
    statusChangeDateTime: clock.at(2, `06:${index + 10}`),
    displayDateTime: status === 'answered' ? clock.at(2, `06:${index + 10}`) : undefined,
  });

  // The result follows the order of the programme, not of the table. Testing the table first lets
  // in sessions of other formats that have rows; the cast is needed because Object.keys returns
  // plain strings.
  return (Object.keys(programme) as SessionKey[])
    .filter((key) => key in asked || ['Talk', 'Conversation'].includes(programme[key].format))
    .map((key) => {
      // Without rows this is undefined, not an empty list. The index passed to toQuestion starts
      // at 0 again in each session.
      const questions = asked[key]?.map(toQuestion);
      // Automatic moderation is on just where there are no prepared questions, so that pending and
      // declined rows keep a moderator's work to do. An empty list in the table would count as
      // prepared and turn it off.
      return {
        sessionId: id('session', key),
        autoModerationEnabled: !questions,
        window: OPEN_ALL_DAY.includes(key)
          ? { start: clock.at(2, '06:00'), end: clock.at(2, '23:00') }
          : undefined,
        questions,
        displayedQuestionId: OPEN_ALL_DAY.includes(key) ? questions?.[0]?.id : undefined,
      };
    });
}
