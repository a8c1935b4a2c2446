import type { DemoAttendee, SeedDocument } from '../types';
import type { Forum } from './forum';

interface Goal {
  /** The key of one of the app's texts, or a text. */
  name: string;
  points: number;
  min: number;
  max?: number;
}

interface Challenge {
  name: string;
  description: string;
  /** The name of the challenge's sticker. */
  icon: string;
  goals: Goal[];
}

const challenges: Record<string, Challenge> = {
  curious: {
    name: 'Curious from the start',
    description: 'Look around before the coffee is cold.',
    icon: 'magnifyingglass',
    goals: [
      { name: 'Fact-Type-Attendee-Logged-In', points: 10, min: 1, max: 1 },
      { name: 'Fact-Type-Event-Viewed-Session-List', points: 5, min: 1, max: 3 },
      { name: 'Fact-Type-Event-Check-In', points: 20, min: 1, max: 1 },
    ],
  },
  loudVoice: {
    name: 'A voice from row seven',
    description: 'Ask, vote and answer in the sessions.',
    icon: 'megaphone',
    goals: [
      { name: 'Fact-Type-Session-Question-Asked', points: 25, min: 1, max: 4 },
      { name: 'Fact-Type-Session-Question-Upvoted', points: 5, min: 3, max: 10 },
      { name: 'Fact-Type-Session-Poll-Answer-Submitted', points: 10, min: 2, max: 8 },
    ],
  },
  marketDay: {
    name: 'Market day',
    description: 'Visit the Market Hall and take a leaflet home.',
    icon: 'booth',
    goals: [
      { name: 'Fact-Type-Exhibitor-Viewed-Details', points: 10, min: 7, max: 30 },
      { name: 'Fact-Type-Exhibitor-Document-Opened', points: 5, min: 2, max: 10 },
    ],
  },
  shakeHands: {
    name: 'Shake hands, not your head',
    description: 'Make an appointment with somebody you have never met.',
    icon: 'handshake',
    goals: [
      { name: 'Fact-Type-Appointment-Created', points: 30, min: 1, max: 5 },
      { name: 'Fact-Type-Appointment-Accepted', points: 20, min: 1, max: 5 },
    ],
  },
};

/** How often each player has met the goals of each challenge, in the order of the goals. */
const scores: Record<string, Partial<Record<keyof typeof challenges, number[]>>> = {
  nora: { curious: [1, 3, 1], loudVoice: [2, 4, 1], marketDay: [5, 1] },
  finn: { curious: [1, 3, 1], loudVoice: [4, 10, 8], shakeHands: [2, 1] },
  yara: { curious: [1, 1, 1], marketDay: [12, 6], shakeHands: [3, 2] },
  naledi: { curious: [1, 2, 1], loudVoice: [4, 9, 5] },
  emeka: { curious: [1, 1, 1], marketDay: [8, 2] },
  uma: { curious: [1, 3, 1], loudVoice: [1, 3, 2], shakeHands: [1, 0] },
  bruno: { curious: [1, 0, 1], marketDay: [3, 0] },
  lars: { curious: [1, 2, 0] },
  idris: { curious: [1, 1, 1], loudVoice: [1, 2, 0] },
};

/** An attendee who has earned points, but hasn't joined the game yet. */
const NOT_YET_JOINED = 'idris';

/** Returns the documents of the game: its challenges and goals, and the scores of the players. */
export function gameDocuments(forum: Forum, attendees: DemoAttendee[]): SeedDocument[] {
  const { id, eventId, clock } = forum;
  const gameId = id('game', 'lanterns');
  const updatedAt = clock.at(1, '07:00');
  return [
    {
      type: 'Game',
      id: gameId,
      eventId,
      name: 'Lanterns',
      icon: 'game',
      description: 'Collect light for your city: every question, handshake and leaflet counts.',
      rules: 'Points come by themselves. Be kind, have fun, and leave some cake for the others.',
      validStart: clock.at(1, '08:00'),
      validEnd: clock.at(3, '17:00'),
      lastRecalcTs: updatedAt,
      leaderboardEnabled: true,
      updatedAt,
    },
    ...Object.entries(challenges).flatMap(([key, { goals, ...challenge }], index) => [
      {
        type: 'Achievement',
        id: id('challenge', key),
        eventId,
        gameId,
        ...challenge,
        points: 0,
        minGoals: goals.length,
        maxLevel: 1,
        displayOrder: index + 1,
        deleted: false,
        hidden: false,
        createdAt: updatedAt,
        updatedAt,
      },
      ...goals.map((goal, order) => ({
        type: 'Goal',
        id: id('goal', `${key} ${order}`),
        eventId,
        achievementId: id('challenge', key),
        ...goal,
        taxonomyId: id('taxonomy', goal.name),
        displayOrder: order + 1,
        deleted: false,
        createdAt: updatedAt,
        updatedAt,
      })),
    ]),
    ...attendees.flatMap((attendee) => playerDocuments(forum, gameId, attendee)),
  ];
}

function playerDocuments(
  { id, eventId, clock }: Forum,
  gameId: string,
  attendee: DemoAttendee,
): SeedDocument[] {
  const key = Object.keys(scores).find((name) => id('attendee', name) === attendee.id);
  if (!key) return [];
  const playerId = id('player', key);
  const updatedAt = clock.at(2, '07:30');
  const leaderboardOptOut = key === NOT_YET_JOINED ? null : false;
  const common = { eventId, playerId, attendeeId: attendee.id, updatedAt };
  const documents: SeedDocument[] = [
    { type: 'Player', id: playerId, eventId, attendeeId: attendee.id, leaderboardOptOut, updatedAt },
  ];
  for (const [challengeKey, counts = []] of Object.entries(scores[key] ?? {})) {
    const goals = challenges[challengeKey]?.goals ?? [];
    const achievementId = id('challenge', challengeKey);
    goals.forEach((goal, order) => {
      const count = counts[order] ?? 0;
      const goalId = id('goal', `${challengeKey} ${order}`);
      if (count === 0) return;
      documents.push(
        { type: 'PlayerGoalsProgress', id: id('progress', playerId + goalId), ...common, goalId, count },
        {
          type: 'PointsAwarded',
          id: id('points', playerId + goalId),
          ...common,
          gameId,
          goalId,
          points: Math.min(count, goal.max ?? count) * goal.points,
          desc: goal.name,
          ts: updatedAt,
          deleted: false,
        },
      );
    });
    if (goals.every((goal, order) => (counts[order] ?? 0) >= goal.min)) {
      documents.push({
        type: 'PlayerAchievement',
        id: id('completed', playerId + achievementId),
        ...common,
        achievementId,
        level: 1,
      });
    }
  }
  return documents;
}
