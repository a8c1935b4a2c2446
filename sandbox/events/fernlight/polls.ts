/*
 * Turns a compact table of polls into the nested records of polls, questions and choices. Each row
 * names a session by its programme key, and createPolls maps the rows from the outside in,
 * deriving ids from the visible texts. Rewording a name, question or choice therefore also changes
 * what its id is made from.
 */
import type { DemoPoll, DemoPollQuestion } from '../types';
import type { Forum } from './forum';
import type { SessionKey } from './programme';

/**
 * The keys of votes are the choices in display order, and the values are their counts. Leaving out
 * isMultiple makes a single-choice question.
 */
type Asked = [
  status: DemoPollQuestion['status'],
  text: string,
  votes: Record<string, number>,
  isMultiple?: true,
];

/**
 * A list rather than a record by session, since one session can have several polls, as
 * schoolStreets does. Unopened questions have a count of 0 for each choice.
 */
const polls: [SessionKey, name: string, DemoPoll['timeSetting'], Asked[]][] = [
  [
    'schoolStreets',
    'Your school run',
    'manual',
    [
      [
        'open',
        'How did you get to school as a child?',
        { 'On foot': 31, 'By bike': 14, 'By bus': 11, 'By car': 6 },
      ],
      ['closed', 'Does your city have a school street?', { Several: 18, 'One, on trial': 23, 'Not yet': 19 }],
      ['unopened', 'Would you start one on Monday?', { 'Hand me the cones': 0, 'After the holidays': 0 }],
    ],
  ],
  [
    'schoolStreets',
    'Before you go',
    'automatic',
    [
      [
        'open',
        'Who do you have to win over?',
        { Parents: 21, Neighbours: 26, 'The council': 17, Police: 5 },
        true,
      ],
      ['open', 'What would help you most?', { 'The checklist': 19, 'The phone script': 12, 'A visit': 8 }],
    ],
  ],
  [
    'townHallLive',
    'The next million',
    'manual',
    [
      [
        'open',
        'Where should the next million go?',
        { Homes: 88, 'Night trams': 54, Shade: 41, Playgrounds: 23 },
      ],
      ['unopened', 'Has the panel changed your mind?', { Yes: 0, 'A little': 0, No: 0 }],
    ],
  ],
];

export function createPolls({ id }: Forum): DemoPoll[] {
  // The choice id includes the question's text, so that an answer such as 'Yes' can occur in
  // several questions without sharing an id. Question ids rest on the text alone, which must be
  // unique across all polls.
  const toQuestion = ([status, text, votes, isMultiple]: Asked): DemoPollQuestion => ({
    questionId: id('pollQuestion', text),
    text,
    type: isMultiple ? 'multipleChoice' : 'singleChoice',
    status,
    choices: Object.entries(votes).map(([choice, count]) => ({
      choiceId: id('pollChoice', `${text} ${choice}`),
      choice,
      count,
    })),
  });
  return polls.map(([session, name, timeSetting, asked]) => ({
    pollId: id('poll', name),
    sessionId: id('session', session),
    name,
    timeSetting,
    questions: asked.map(toQuestion),
  }));
}
