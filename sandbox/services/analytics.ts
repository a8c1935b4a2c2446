import { EventGame } from '../eventGame';
import { HttpError, readJson, type Service } from '../service';
import type { World } from '../world';

interface Fact {
  activity_type?: string;
  event_id?: string;
  attendee_id?: string;
  object_id?: string;
  data?: { questionId?: string };
}

/** The game's goals, by the activity that meets them. */
const GOALS = new Map([
  ['session.question_asked', 'Fact-Type-Session-Question-Asked'],
  ['session.question_upvoted', 'Fact-Type-Session-Question-Upvoted'],
  ['session.poll_answer_submitted', 'Fact-Type-Session-Poll-Answer-Submitted'],
  ['exhibitor.viewed', 'Fact-Type-Exhibitor-Viewed-Details'],
  ['exhibitor.document_opened', 'Fact-Type-Exhibitor-Document-Opened'],
]);

/** Stores the facts that the app reports about its use, and awards points of the game for them. */
export function createAnalyticsService(world: World): Service {
  const facts: Fact[] = [];
  const awarded = new Set<string>();

  /** Awards points for a fact, but only once for the same question or exhibitor. */
  function award({ activity_type = '', event_id, attendee_id, object_id, data }: Fact): void {
    const name = GOALS.get(activity_type);
    const event = world.events.find(({ id }) => id === event_id);
    const deed = [attendee_id, name, data?.questionId ?? object_id].join();
    if (!name || !event || !attendee_id || awarded.has(deed)) return;
    awarded.add(deed);
    const game = new EventGame(world, event);
    for (const goal of game.list('Goal', { name })) game.meetGoal(attendee_id, goal, 1);
  }

  return {
    name: 'analytics',
    routes: {
      'POST /factor/dai/v1/batch_facts': (request) => {
        const batch = readJson(request);
        if (!Array.isArray(batch)) throw new HttpError(400, { message: 'Facts come as a list.' });
        facts.push(...batch);
        batch.forEach(award);
        return { status: 204 };
      },
    },
    reports: { facts: () => facts },
  };
}
