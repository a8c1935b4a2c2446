import {
  overrideAppConfigSettings,
  overrideCustomPages,
  overrideHomeSchedulerSettings,
} from './customObjectOverrides';
import { overrideDefaultTranslation } from './defaultTranslation';
import { documentSearch } from './documentSearch';
import { overrideSpeakerTranslations } from './eventOverrides';
import {
  overrideExhibitorCustomQuestionFieldTranslation,
  overrideExhibitorTranslation,
} from './exhibitorOverrides';
import { overrideInteractiveFloorPlan } from './floorPlanOverrides';
import { overrideGame } from './gameOverrides';

test('names are always translated, other texts only if the original has them, and empty translations are ignored', () => {
  const speaker = { id: 's', firstName: 'Ada', title: 'Dr', company: '' };
  const texts = { firstName: '', lastName: 'L', title: 'Doktorin', company: 'AG', biography: 'Leben' };
  expect(overrideSpeakerTranslations(speaker, { s: texts })).toEqual({
    ...speaker,
    lastName: 'L',
    title: 'Doktorin',
  });

  const exhibitor = { id: 'e', name: 'Mill', description: '', sponsorshipLevelId: 'l' };
  const flat = {
    exhibitor_e_name__resx: 'Mühle',
    exhibitor_e_description__resx: 'Mehl',
    sponsorship_level_l_name__resx: 'Silber',
  };
  expect(overrideExhibitorTranslation(exhibitor, flat)).toEqual({
    ...exhibitor,
    name: 'Mühle',
    sponsorshipLevelName: 'Silber',
  });

  const game = { id: 'g', description: 'Play', rules: '' };
  const gameTexts = { _game_Description__resx: 'Spiel', _game_Rules__resx: 'Regeln' };
  expect(overrideGame(game, { g: gameTexts })).toEqual({ ...game, description: 'Spiel' });
});

test('nested texts are translated by their own keys', () => {
  const question = { id: 'q', choices: [{ choiceId: 'a' }, { choiceId: 'b', choiceText: 'No' }] };
  expect(
    overrideExhibitorCustomQuestionFieldTranslation(question, { exhibitor_custom_field_choice_a__resx: 'Ja' })
      .choices,
  ).toMatchObject([{ choiceText: 'Ja' }, { choiceText: 'No' }]);

  const plan = { id: 'p', markers: [{ id: 'm', location: { id: 'room', name: 'Hall' } }, { id: 'bare' }] };
  const named = (name: string) => ({ _interactiveFloorPlan_Marker_Location_Name__resx: name });
  expect(overrideInteractiveFloorPlan(plan, { m: named('Saal'), room: named('Raum') }).markers).toEqual([
    { id: 'm', location: { id: 'room', name: 'Saal' } },
    { id: 'bare' },
  ]);

  const scheduledCards = { quickLinksSettings: [{ id: 'map' }], videos: { v: { name: '', url: 'en' } } };
  const translations = {
    event: { 'map._quickLinks_Name__resx': 'Karte' },
    v: { _customCards_Name__resx: 'Film', _customCards_linkURL__resx: 'de' },
  };
  expect(overrideHomeSchedulerSettings({ scheduledCards }, translations, 'event')).toEqual({
    scheduledCards: {
      quickLinksSettings: [{ id: 'map', name: 'Karte' }],
      videos: { v: { name: '', url: 'de' } },
    },
  });
});

const richText = (text: string) => ({ content: { blocks: [{ text }] } });

test.each([
  [richText('Hi'), JSON.stringify(richText('Moin')), richText('Moin')],
  [richText('Hi'), 'Moin', 'Moin'],
  [richText('Hi'), '2027', '2027'],
  [richText(' '), 'Moin', richText(' ')],
  [{ content: { blocks: 7 } }, 'Moin', { content: { blocks: 7 } }],
])('the text %j of a page, translated as %j', (description, translation, expected) => {
  const pages = overrideCustomPages(
    { p: { description } },
    { p: { _customPages_Description__resx: translation } },
  );
  expect(pages.p?.description).toEqual(expected);
});

test.each(['"none"', '[null]'])('invalid page groups such as %s are left unchanged', (stored) => {
  const settings = { moreTab: { pageGroups: JSON.parse(stored) } };
  expect(overrideAppConfigSettings(settings, {})).toEqual(settings);
});

test.each([
  [' sea  the floor ', ['both']],
  ['floor', ['both', 'apart']],
  ['the of', []],
  ['secret', []],
  ['inovasyon', ['turkish']],
])('a search for %j finds entities with all its words in one field', (query, ids) => {
  const translations = {
    both: { name: 'Floor of a SEA' },
    apart: { name: 'Sea', description: 'floor', code: 'secret' },
    turkish: { name: 'İnovasyon' },
    none: null,
  };
  expect(documentSearch(['name', 'description'], translations, query)).toEqual(ids);
});

test('a search ignores the formatting of translations', () => {
  const translations = {
    html: { description: '<p class="text">Low <b>ti</b>de</p>' },
    rich: { description: JSON.stringify(richText('Low tide')) },
    plain: { description: 'Low tide' },
  };
  expect(documentSearch(['description'], translations, 'tide')).toEqual(['html', 'rich', 'plain']);
  expect(documentSearch(['description'], translations, 'text')).toEqual([]);
});

test("a language without a catalogue gets the app's own texts in English", () => {
  expect(overrideDefaultTranslation('Universal-Cancel', 'ar-SA')).toBe('Cancel');
});
