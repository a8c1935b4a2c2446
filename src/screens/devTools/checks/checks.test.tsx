/*
 * Runs the checks of `checkPackages` against a simulated event and phone, and compares the
 * failures by name. The tests share one forum and one phone and differ in the state they set up
 * first: a login, no login, or damaged documents together with a failing service. An exact match
 * with `{}` or a short list also proves that the checks left out of it have passed.
 */
import { PROFILE_QUERY } from '@/graphql/resolvers/people/profile';
import { purgeDocumentsByType } from '@/platform/documentDatabase';
import { setUpPhone } from '@/testing/setUpPhone';
import { createFernlight } from '../../../../sandbox/events/fernlight';
import { checkPackages, runCheck } from './checks';

const NOT_STORED = 'Could not lookup data in db';

const forum = createFernlight({ now: new Date(), origin: 'http://localhost' });
const phone = setUpPhone(forum);

/** Returns the first line of each failed check's message, by the check's name. */
async function findFailures(): Promise<Record<string, string | undefined>> {
  const failures: Record<string, string | undefined> = {};
  // The checks run one after another because they share the phone's database and cache, and the
  // profile check deletes data that another check looks up.
  for (const check of checkPackages.flatMap(({ checks }) => checks)) {
    const { passed, message } = await runCheck(check, { ...phone.context, client: phone.client });
    // The first line is the headline, which tells the step that failed. The lines after it hold
    // the difference as JSON.
    if (!passed) failures[check.name] = message?.split('\n')[0];
  }
  return failures;
}

async function logInAs(firstName: string): Promise<void> {
  const attendee = forum.attendees.find((person) => person.firstName === firstName);
  if (!attendee) throw new Error(`The forum has no ${firstName}`);
  await phone.logIn(attendee);
  await phone.execute(PROFILE_QUERY, { eventId: forum.id });
}

test.each(['Nora', 'Idris'])('all checks pass for %s, even when they run again', async (firstName) => {
  await logInAs(firstName);
  expect(await findFailures()).toEqual({});
  // By now the first run has filled the cache and "Profile API Fallback" has deleted the stored
  // profile, so this shows that the checks don't spoil the data for their next run.
  expect(await findFailures()).toEqual({});
});

test('the checks that need a login fail without one', async () => {
  // The game check gets further than the others because its documents come from `getGames`, which
  // doesn't need an attendee: lookup and loader succeed, and only the query comes back without the
  // entity.
  expect(await findFailures()).toEqual({
    'Attendee Resolver': NOT_STORED,
    'Profile Resolver': NOT_STORED,
    'User Resolver': NOT_STORED,
    'Player Resolver': NOT_STORED,
    'Game By Player Resolver': 'Query result does not match',
    'Profile API Fallback': 'Object does not match.',
  });
});

test('checks fail if documents are missing or wrong, or the service is down', async () => {
  await logInAs('Nora');
  const { eventDatabase } = phone.context;
  await purgeDocumentsByType(eventDatabase.name, ['Exhibitor', 'Speaker']);
  // With this document the speaker lookup succeeds again, so the check gets past its first step
  // and fails at the second, where the loader's answer is compared. Exhibitors stay purged and
  // fail at the lookup.
  await eventDatabase.updateDocument('Speaker', 'stored-here', { id: 'calls-itself-otherwise' });
  phone.sandbox.faults.set('graphql', { status: 500 });
  expect(await findFailures()).toEqual({
    'Exhibitor Resolver': NOT_STORED,
    'Speaker Resolver': 'Remote response does not match',
    'Profile API Fallback': expect.any(String),
  });
});
