import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { english, german, type SeedLanguage } from '../../../../sandbox/events/compactEvent';
import { createWattentage } from '../../../../sandbox/events/wattentage';
import { startCacheMonitors } from '../../cache/cacheMonitors';
import { GET_EVENT_TRANSLATIONS } from '../../operations/eventTranslations';
import { SELECTED_LOCALE_FRAGMENT_QUERY } from '../../operations/selectedLocale';
import { updateSelectedLocale } from '../../updateSelectedLocale';
import { entityCacheMonitors, settingsCacheMonitors } from '..';

const event = createWattentage({ now: new Date(), origin: 'http://localhost' });
const { id: eventId, environment } = event;

let phone: TestPhone;

afterEach(() => phone.switchOff());

const choose = ({ localeId, cultureCode, name }: SeedLanguage) =>
  updateSelectedLocale(phone.client, environment, eventId, {
    id: eventId,
    localeId,
    cultureCode,
    languageName: name,
    languageCountry: name,
  });

const inLanguage = ({ localeId, cultureCode }: SeedLanguage) => ({
  query: GET_EVENT_TRANSLATIONS,
  variables: { eventId, localeId, selectedLocale: cultureCode },
});

test("an event opens in the phone's language if it offers it, until the attendee chooses another", async () => {
  phone = await openOnTestPhone(event);
  // Uses the default fetch policy, as screens do: cached fields aren't resolved again.
  const read = async (language: SeedLanguage) => (await phone.client.query(inLanguage(language))).data?.event;
  const first = await read(english);
  expect(first?.selectedLocale?.cultureCode).toBe('en-US');
  expect(first?.eventLocales.map(({ cultureCode }) => cultureCode).sort()).toEqual(['de-DE', 'en-US']);

  await choose(german);
  expect((await read(german))?.selectedLocale?.cultureCode).toBe('de-DE');

  const titles = [await read(english), await read(german)].map(
    (shown) => shown?.translations?.eventStrings['SpeakerList-Title'],
  );
  expect(titles).toEqual(['Our people', 'Unsere Leute']);
});

test('the texts of a language are cached as soon as it is selected', async () => {
  phone = await openOnTestPhone(event);
  const monitors = [...settingsCacheMonitors, ...entityCacheMonitors];
  const stopMonitors = startCacheMonitors(monitors, phone.client, phone.context);
  await choose(english);
  await phone.client.query(inLanguage(english));

  await choose(german);
  await expect(choose({ ...english, localeId: 0 })).rejects.toThrow('Missing localeId to update');

  const cached = phone.client.readQuery(inLanguage(german))?.event;
  expect(cached?.translations?.eventStrings['SpeakerList-Title']).toBe('Unsere Leute');
  expect(cached?.selectedLocale?.cultureCode).toBe('de-DE');
  await stopMonitors();
});

test("the language of an event's preview is chosen again once the event's own languages are known", async () => {
  const isLocale = ({ type }: { type: string }) => type === 'EventLocale';
  phone = await openOnTestPhone({ ...event, documents: event.documents.filter((one) => !isLocale(one)) });
  const read = async () => {
    const data = await phone.execute(SELECTED_LOCALE_FRAGMENT_QUERY, { eventId });
    return data.event?.selectedLocale?.cultureCode;
  };
  expect(await read()).toBe('de-DE');

  for (const locale of event.documents.filter(isLocale)) {
    await phone.context.eventDatabase.saveDocument(locale.type, locale.id, locale);
  }
  expect(await read()).toBe('en-US');
});
