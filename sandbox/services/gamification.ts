import { EventGame } from '../eventGame';
import type { SeedDocument } from '../events/types';
import { HttpError, json, type Service } from '../service';
import type { World } from '../world';

const describe = ({ id, leaderboardOptOut }: SeedDocument) => ({ id, leaderboardOptOut });

/** Manages the players of an event's game, and awards their points. */
export function createGamificationService(world: World): Service {
  const { events, logins } = world;
  return {
    name: 'gamification',
    routes: {
      'GET /gamification/v1/players/:attendeeId': (request) => {
        const { attendee, event } = logins.require(request);
        if (request.params.attendeeId !== attendee.id) throw new HttpError(403);
        const [player] = new EventGame(world, event).list('Player', { attendeeId: attendee.id });
        return json(player ? describe(player) : {});
      },
      'PUT /gamification/v1/players/eventId/:eventId/opt-in': (request) => {
        const { attendee, event } = logins.require(request);
        if (request.params.eventId !== event.id) throw new HttpError(403);
        const choice = request.body.toString('utf8');
        if (choice !== 'true' && choice !== 'false')
          throw new HttpError(400, { message: 'Say true or false.' });
        const game = new EventGame(world, event);
        if (game.list('Game').length === 0) throw new HttpError(404, { message: 'The event has no game.' });
        return json(describe(game.savePlayer(attendee.id, { leaderboardOptOut: choice === 'true' })));
      },
    },
    actions: {
      award: {
        label: 'Let an attendee meet a goal of the game',
        fields: { email: 'nora@fernlight.example', goal: 'Fact-Type-Exhibitor-Viewed-Details', times: '2' },
        run({ email, goal: name, times }) {
          for (const event of events) {
            const game = new EventGame(world, event);
            const attendee = event.attendees.find((candidate) => candidate.email === email);
            const [goal] = game.list('Goal', { name });
            if (!attendee || !goal) continue;
            game.meetGoal(attendee.id, goal, Number(times) || 1);
            return game.describePlayer(attendee.id);
          }
          throw new HttpError(404, { message: 'No event has this attendee and this goal.' });
        },
      },
    },
    reports: {
      goals: () =>
        events.flatMap((event) => new EventGame(world, event).list('Goal').map(({ name }) => name)),
    },
  };
}
