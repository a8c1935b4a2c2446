import { fernlightId } from '../../../sandbox/events/fernlight/forum';
import { programme } from '../../../sandbox/events/fernlight/programme';
import type { App } from '../../support/app';
import { sandbox } from '../../support/sandbox';
import type { Stops } from '../stop';

const OPENING = fernlightId('session', 'opening');

const onTheAir = {
  at: `schedule/sessions/${OPENING}`,
  prepare: () => sandbox.setStreamStatus(OPENING, 'Processing'),
};

async function watch(app: App) {
  await app.press('Watch live stream');
  await app.page.waitForFunction(`document.querySelector('video')?.readyState >= 3`);
}

export const stops: Stops = {
  recordings: {
    at: 'more/onDemand',
    shows: { visitor: 'Log in to view videos.', attendee: programme.opening.name },
  },
  player: { ...onTheAir, act: watch, shows: { attendee: 'LIVE' } },
  // Ends the stream, which restores the state that the other stops show.
  finished: {
    ...onTheAir,
    act: (app) => watch(app).then(() => sandbox.setStreamStatus(OPENING, 'Finished')),
    shows: { attendee: 'The session has ended' },
  },
};
