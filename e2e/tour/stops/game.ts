/*
 * Visits one game: its challenges, leaderboard and rules, the page for joining it, and Finn's
 * achievements. Nothing here submits the form for joining, so the game stays as it was for other
 * stops.
 */
import { fernlightId } from '../../../sandbox/events/fernlight/forum';
import type { App } from '../../support/app';
import type { Stops } from '../stop';

/**
 * Named like the property of a stop, so that the stops can use the shorthand. The others append to
 * it, as in `/about`.
 */
const at = `guide/games/${fernlightId('game', 'lanterns')}`;
/**
 * Returns the action instead of running it, so the result can serve as `act`.
 */
const click = (testID: string) => (app: App) => app.page.getByTestId(testID).click();

export const stops: Stops = {
  challenges: { at, shows: { visitor: 'Log in to play.', attendee: 'Market day' } },
  challenge: {
    at,
    act: (app) => app.page.getByText('A voice from row seven').click(),
    shows: { attendee: '4/10' },
  },
  leaderboard: { at, act: click('gamecenter-leaders-tab'), shows: { attendee: /^Finn / } },
  record: {
    at: `guide/attendee/${fernlightId('attendee', 'finn')}/achievements`,
    shows: { visitor: 'Log in to play.', attendee: 'Curious from the start' },
  },
  rules: { at: `${at}/about`, shows: /leave some cake/ },
  join: { at: `${at}/join`, shows: { visitor: 'Log in to play.', attendee: 'Read game rules' } },
  joinRules: {
    at: `${at}/join`,
    act: click('join-game-rules-button'),
    shows: { attendee: /leave some cake/ },
  },
};
