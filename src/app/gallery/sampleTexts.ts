/** Realistic texts for the examples, in one language. */
export interface SampleTexts {
  person: { firstName: string; lastName: string; title: string; company: string };
  event: string;
  session: string;
  place: string;
  headline: string;
  sentence: string;
  paragraph: string;
  action: string;
  cancel: string;
  /**
   * Three choices in each language. The tab examples rely on that count: they take the first two,
   * or all of them plus the cancel text for four tabs.
   */
  options: readonly string[];
}

/**
 * A new language needs an entry in samples, which the compiler enforces, and one in the choices of
 * parseGalleryOptions, which it doesn't: a language that isn't listed there falls back to 'en'.
 */
export type SampleLanguage = 'en' | 'de' | 'ja';

const samples: Record<SampleLanguage, SampleTexts> = {
  en: {
    person: { firstName: 'Maya', lastName: 'Okafor', title: 'Head of Research', company: 'Tidewater Labs' },
    event: 'Fernlight Summit',
    session: 'Batteries that outlive the car',
    place: 'Harbour Hall 2',
    headline: 'You are all caught up',
    sentence: 'Your place is saved.',
    paragraph: 'The workshop is nearly full. We keep your place until ten minutes after the start.',
    action: 'Save place',
    cancel: 'Cancel',
    options: ['Everyone', 'Connections', 'Nobody'],
  },
  de: {
    person: {
      firstName: 'Jörg',
      lastName: 'Weißenfels',
      title: 'Forschungsleiter',
      company: 'Küstenwerk GmbH',
    },
    event: 'Wattentage',
    session: 'Speicher, die länger halten als das Auto',
    place: 'Großer Hafensaal 2',
    headline: 'Alles erledigt',
    sentence: 'Ihr Platz ist reserviert.',
    paragraph:
      'Der Workshop ist fast ausgebucht. Wir halten Ihren Platz bis zehn Minuten nach Beginn für Sie frei.',
    action: 'Platz reservieren',
    cancel: 'Abbrechen',
    options: ['Alle Teilnehmenden', 'Nur Kontakte', 'Niemand'],
  },
  ja: {
    person: { firstName: '美咲', lastName: '高橋', title: '研究部長', company: '潮見ラボ株式会社' },
    event: '灯火サミット',
    session: '車より長持ちするバッテリー',
    place: 'ハーバーホール2',
    headline: '確認事項はすべて完了しました',
    sentence: '席を確保しました。',
    paragraph: 'このワークショップはまもなく満席です。開始から10分間は席を確保しておきます。',
    action: '席を確保',
    cancel: 'キャンセル',
    options: ['全員', 'つながりのみ', '公開しない'],
  },
};

const lengthen = (text: string, extra: string) => `${text} ${extra}`;

/**
 * Builds long texts by joining the sample's own texts, so they stay in one language. For example,
 * the event becomes 'Fernlight Summit Batteries that outlive the car' and the first name
 * 'Maya-Maya'. The company keeps its length, and the options keep their number.
 */
function makeLong(texts: SampleTexts): SampleTexts {
  // These are the original texts, so the lengthened ones don't build on each other: the place gets
  // the short session, not the one that already includes the paragraph.
  const { person, session, paragraph, place, sentence } = texts;
  return {
    ...texts,
    person: {
      ...person,
      firstName: `${person.firstName}-${person.firstName}`,
      lastName: `${person.lastName}-${person.lastName}`,
      title: lengthen(person.title, session),
    },
    event: lengthen(texts.event, session),
    session: lengthen(session, paragraph),
    place: lengthen(place, session),
    headline: lengthen(texts.headline, session),
    sentence: lengthen(sentence, paragraph),
    paragraph: Array.from({ length: 6 }, () => paragraph).join(' '),
    action: lengthen(texts.action, session),
    cancel: lengthen(texts.cancel, place),
    options: texts.options.map((option) => lengthen(option, session)),
  };
}

/**
 * Without areLong the caller gets the shared sample itself, not a copy, so it must not change it.
 */
export const getSampleTexts = (language: SampleLanguage, areLong: boolean): SampleTexts =>
  areLong ? makeLong(samples[language]) : samples[language];
