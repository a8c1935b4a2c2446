import { FERNLIGHT_ID, fernlightId } from '../../../sandbox/events/fernlight/forum';
import { programme, type SessionKey } from '../../../sandbox/events/fernlight/programme';
import type { App } from '../../support/app';
import { sandbox } from '../../support/sandbox';
import { checkInWithCode } from '../../support/steps';
import type { Stops } from '../stop';

const pageOf = (key: SessionKey) => `schedule/sessions/${fernlightId('session', key)}`;

const pressing =
  (...buttons: string[]) =>
  async (app: App) => {
    for (const name of buttons) await app.page.getByRole('button', { name, exact: true }).click();
  };

/** Opens the check-in of a workshop that no other stop shows. */
const openForCheckIn = {
  at: pageOf('mondayPlan'),
  prepare: () =>
    sandbox.changeCheckIn(FERNLIGHT_ID, fernlightId('session', 'mondayPlan'), {
      minutesBeforeStart: 3 * 24 * 60,
    }),
};

const typeWrongCode = (app: App) => checkInWithCode(app, '000000');

export const stops: Stops = {
  session: { at: pageOf('busNetwork'), shows: programme.busNetwork.description },
  sponsored: { at: pageOf('schoolStreets'), shows: programme.schoolStreets.description },
  workshop: { at: pageOf('coopKitchen'), shows: /Check-in opens at/ },
  'check-in': { ...openForCheckIn, act: pressing('CHECK IN'), shows: { attendee: 'Scan QR code' } },
  'wrong code': { ...openForCheckIn, act: typeWrongCode, shows: { attendee: 'Incorrect code' } },
  gone: { at: 'schedule/sessions/gone', shows: /no longer available/ },
  refusal: {
    at: pageOf('streetTheatre'),
    act: pressing('Add session'),
    shows: { attendee: 'Do you want to switch sessions?' },
  },
  group: {
    at: pageOf('wellWalk'),
    act: pressing('Remove session', 'Remove', 'Switch sessions'),
    shows: { attendee: programme.quietStreets.name },
  },
  conflict: {
    at: pageOf('batteryStreet'),
    act: pressing('Add session', 'View Schedule'),
    shows: { attendee: 'Remove from schedule' },
  },
};
