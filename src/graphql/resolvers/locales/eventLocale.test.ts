import { getEventDatabase } from '@/database/eventDatabase';
import { removeDemoEvent } from '@/testing/testDatabase';
import { chooseLanguage } from './eventLocale';

test.each([
  { offered: { 'ar-SA': true, 'fr-FR': false }, spoken: 'ar-SA', chosen: 'en-US' },
  { offered: { 'ar-SA': true }, spoken: 'ar-SA', chosen: 'en-US' },
  { offered: { 'fr-FR': true }, spoken: 'fr-FR', chosen: 'fr-FR' },
  { offered: { 'en-GB': false }, spoken: 'en-GB', chosen: 'en-US' },
  { offered: {}, spoken: 'zh-TW', chosen: 'zh-CHT' },
])('an event opens in a language that the app supports: %j', async (languages) => {
  const { offered, spoken, chosen } = languages;
  const database = await getEventDatabase('production', 'E2');
  await database.saveDocument('Event', 'E2', { cultureCode: spoken, languageId: 1 });
  for (const [cultureCode, isDefault] of Object.entries(offered)) {
    await database.saveDocument('EventLocale', cultureCode, { cultureCode, isDefault });
  }

  expect(await chooseLanguage(database, 'E2')).toMatchObject({ cultureCode: chosen });
  await removeDemoEvent(database);
});
