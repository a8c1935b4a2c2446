/*
 * Keeps the score of an event's game. Nothing is held in this class: each method reads the event's
 * documents through list and writes through save, so totals and ranks are worked out anew on each
 * call. meetGoal is the path by which points arise: it makes sure that there is a player, raises
 * the progress, adds an award and, when all goals of the achievement are complete, adds the
 * achievement.
 */
import { randomUUID } from 'node:crypto';
import { publicChannel } from './documents';
import { createStableGuid } from './events/ids';
import type { DemoEvent, SeedDocument } from './events/types';
import type { World } from './world';

/**
 * Document fields have no specific type, hence the conversion. Without awards the sum is 0.
 */
const sum = (awards: SeedDocument[]) => awards.reduce((total, { points }) => total + Number(points), 0);

/** Reads and changes an event's game, which is stored in the event's documents. */
export class EventGame {
  constructor(
    private readonly world: World,
    private readonly event: DemoEvent,
  ) {}

  /** Returns the documents of a type whose fields have the given values. */
  list(type: string, fields: Record<string, unknown> = {}): SeedDocument[] {
    return this.world.documents
      .list(type, [publicChannel(this.event)])
      .filter((document) => Object.entries(fields).every(([name, value]) => document[name] === value));
  }

  /** Changes the attendee's `Player` document. Creates it if necessary. */
  savePlayer(attendeeId: string, changes: object = {}): SeedDocument {
    // The default applies when the attendee has no player yet. Its id is derived from the
    // attendee's id and is not random.
    const [player = { type: 'Player', id: createStableGuid('player', attendeeId), attendeeId }] = this.list(
      'Player',
      {
        attendeeId,
      },
    );
    return this.save({ ...player, ...changes });
  }

  /** Returns the players on the leaderboard, best first. Players with the same score share a rank. */
  rankPlayers() {
    // Only players whose leaderboardOptOut is exactly false take part. One for whom the field was
    // never set is left out as well.
    const scores = this.list('Player', { leaderboardOptOut: false })
      .map(({ id, attendeeId }) => ({
        id,
        attendeeId,
        totalScore: sum(this.list('PointsAwarded', { attendeeId })),
      }))
      .sort((one, other) => other.totalScore - one.totalScore);
    // The rank is the position of the first player with the same score, so scores of 50, 30, 30
    // and 10 get ranks 1, 2, 2 and 4. This needs the sorted list.
    return scores.map((player) => ({
      ...player,
      rank: scores.findIndex(({ totalScore }) => totalScore === player.totalScore) + 1,
    }));
  }

  /**
   * Returns null for an attendee without a player. The rank is undefined for a player who is not
   * on the leaderboard, while the score and progress are still given.
   */
  describePlayer(attendeeId: string) {
    const [player] = this.list('Player', { attendeeId });
    if (!player) return null;
    return {
      id: player.id,
      leaderboardOptOut: player.leaderboardOptOut,
      totalScore: sum(this.list('PointsAwarded', { attendeeId })),
      rank: this.rankPlayers().find(({ id }) => id === player.id)?.rank,
      progress: this.list('Achievement').map(({ id: achievementId, name, icon }) => {
        const goalProgress = this.describeGoals(attendeeId, achievementId);
        // The achievement's fraction counts complete goals only: one complete and one half-done
        // goal give 0.5, not 0.75. An achievement without goals gets 0.
        const complete = goalProgress.filter((goal) => goal.fractionCompleted === 1);
        return {
          achievementId,
          achievementName: name,
          stickerName: icon,
          level: this.list('PlayerAchievement', { attendeeId, achievementId })[0]?.level ?? 0,
          totalPoints: goalProgress.reduce((total, { points }) => total + points, 0),
          fractionCompleted: goalProgress.length && complete.length / goalProgress.length,
          goalProgress,
        };
      }),
    };
  }

  /** Counts how often the attendee has met a goal, up to the goal's maximum, and awards the points for it. */
  meetGoal(attendeeId: string, goal: SeedDocument, times: number): void {
    const { id: goalId, achievementId } = goal;
    // This saves the player even if the goal turns out to bring nothing, because the documents
    // below need its id.
    const own = { attendeeId, playerId: this.savePlayer(attendeeId).id };
    const [progress] = this.list('PlayerGoalsProgress', { attendeeId, goalId });
    const before = Number(progress?.count ?? 0);
    // With a count of 2, 3 more times and a maximum of 4, the count becomes 4 and points are
    // awarded for 2 times. A goal without a maximum has no limit.
    const count = Math.min(before + times, Number(goal.max ?? Number.POSITIVE_INFINITY));
    // Once the maximum is reached, or if times is 0, no further award is made.
    if (count <= before) return;

    // Progress keeps its id from one call to the next, so there is one such document for each
    // attendee and goal. Awards get a new id each time and add up.
    this.save({ type: 'PlayerGoalsProgress', id: progress?.id ?? randomUUID(), ...own, goalId, count });
    this.save({
      type: 'PointsAwarded',
      id: randomUUID(),
      ...own,
      gameId: this.list('Game')[0]?.id,
      goalId,
      points: (count - before) * Number(goal.points),
      ts: new Date().toISOString(),
    });
    // This has to follow the save of the progress, since describeGoals reads the count from the
    // documents.
    const isComplete = this.describeGoals(attendeeId, achievementId).every(
      (each) => each.fractionCompleted === 1,
    );
    // The second condition keeps an attendee from getting the same achievement twice when a goal
    // is met again after completion.
    if (isComplete && this.list('PlayerAchievement', { attendeeId, achievementId }).length === 0) {
      this.save({ type: 'PlayerAchievement', id: randomUUID(), ...own, achievementId, level: 1 });
    }
  }

  /**
   * Completion is measured against the goal's min, while max limits only the points: with a min of
   * 4, a count of 3 gives 0.75 and a count of 6 gives 1. A goal without a min, or with 0, counts
   * as complete from the start.
   */
  private describeGoals(attendeeId: string, achievementId: unknown) {
    return this.list('Goal', { achievementId }).map(({ id: goalId, min }) => {
      const count = Number(this.list('PlayerGoalsProgress', { attendeeId, goalId })[0]?.count ?? 0);
      const points = sum(this.list('PointsAwarded', { attendeeId, goalId }));
      return { goalId, count, points, fractionCompleted: min ? Math.min(1, count / Number(min)) : 1 };
    });
  }

  /**
   * The event's id and the current time come last and replace any values that the document already
   * has.
   */
  private save(document: SeedDocument): SeedDocument {
    const { event } = this;
    return this.world.documents.save(event, {
      ...document,
      eventId: event.id,
      updatedAt: new Date().toISOString(),
    });
  }
}
