/*
 * Builds an `EventGame` for the caller's event on each request and joins its ranking with the
 * attendees' records; the result has no value if the event has no game document.
 */
import { EventGame } from '../../eventGame';
import { type CreateResolvers, requireLogin } from './endpoint';

/** Returns the event's game with its leaderboard. */
export const createGameResolvers: CreateResolvers = (world) => ({
  fields: {
    getGame(_input: object, caller) {
      const { event } = requireLogin(caller);
      const game = new EventGame(world, event);
      const [document] = game.list('Game');
      // The player is spread last, so its fields win over attendee fields of the same name.
      const players = game.rankPlayers().map((player) => ({
        ...event.attendees.find(({ id }) => id === player.attendeeId),
        ...player,
      }));
      return document && { ...document, leaderboard: { players } };
    },
  },
});
