import { AuthManager } from '@/account/authManager';
import { getEventDatabase } from '@/database/eventDatabase';
import { systemDatabase } from '@/database/systemDatabase';
import { getDatabases } from '@/platform/documentDatabase';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { MASK } from './common/secrets';
import { getQueryText, removeDatabase, runQueryText } from './databases/localDatabases';
import { applyDraft, createTokenDraft } from './tokens/tokenDraft';

const phone = setUpPhone(createTestEvent(), ada);

async function storedToken() {
  const token = await AuthManager.getInstance().getAccessToken(
    phone.context.eventId,
    phone.context.environment,
  );
  if (!token) throw new Error('Nobody is logged in');
  return token;
}

test.each([getQueryText('AccessToken'), '{"select":"refreshToken"}'])(
  'the result of the query %s contains no token',
  async (query) => {
    const { bearerToken, refreshToken } = await storedToken();
    const shown = JSON.stringify(await runQueryText(systemDatabase.name, query));
    expect(shown).toContain(MASK);
    expect(shown).not.toContain(bearerToken);
    expect(shown).not.toContain(refreshToken);
  },
);

test.each([['syncSessionId'], [['type', 'syncSessionId AS other']]])(
  "selecting %j doesn't show an event's sync session",
  async (select) => {
    const { eventDatabase, eventId } = phone.context;
    await eventDatabase.updateDocument('EventReplicationConfig', eventId, { syncSessionId: 'open-sesame' });
    const shown = JSON.stringify(await runQueryText(eventDatabase.name, JSON.stringify({ select })));
    expect(shown).toContain(MASK);
    expect(shown).not.toContain('open-sesame');
  },
);

test("an event's deleted database opens again, empty, without a restart", async () => {
  const { eventDatabase, environment, eventId } = phone.context;
  await removeDatabase({ name: eventDatabase.name, environment, eventId });
  expect(await (await getEventDatabase(environment, eventId)).getDocuments('Event')).toEqual([]);
});

test("a document type from a link can't extend the query", async () => {
  expect(await runQueryText(systemDatabase.name, getQueryText('x" || type != "x'))).toEqual([]);
});

test("a database name from a link can't create a database", async () => {
  await expect(runQueryText('other', getQueryText('Session'))).rejects.toThrow('no such database');
  expect((await getDatabases()).databases).not.toContain('other');
});

test('the token editor hides tokens, and keeps those that the user does not replace', async () => {
  const stored = await storedToken();
  const draft = createTokenDraft(stored);
  expect(JSON.stringify(draft)).not.toContain(stored.bearerToken);
  expect(applyDraft(stored, { ...draft, ttl: '30' })).toEqual({ ...stored, bearerTokenTTL: 30 });
  expect(applyDraft(stored, { ...draft, token: 'new', ttl: '' })).toEqual({
    ...stored,
    bearerToken: 'new',
    accessToken: 'new',
  });
});
