import { json, Refusal, type Service } from '../service';
import type { World } from '../world';

/** Knows who plays an event's game. */
export function createGamification({ documents, logins }: World): Service {
  return {
    name: 'gamification',
    routes: {
      'GET /gamification/v1/players/:attendeeId': (request) => {
        const { attendee, event } = logins.require(request);
        if (request.params.attendeeId !== attendee.id) throw new Refusal(403);
        const seeded = event.documents.find(
          ({ type, attendeeId }) => type === 'Player' && attendeeId === attendee.id,
        );
        const player = seeded && documents.find(event.environment, 'Player', seeded.id);
        return json(player ? { id: player.id, leaderboardOptOut: player.leaderboardOptOut } : {});
      },
    },
  };
}
