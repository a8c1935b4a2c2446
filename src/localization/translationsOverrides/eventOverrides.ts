import { SPEAKERS } from './resourceKeys';
import {
  type EntityTranslations,
  getEntityTexts,
  overrideTexts,
  pickFilledFields,
  type Texts,
  type Translatable,
} from './texts';

/** Translates an event. The text of the link against the sale of personal data exists only in translations. */
export const overrideEventTranslations = <Event extends object>(
  event: Event,
  texts: Texts,
): Event & { ccpaPolicyLinkText?: string } =>
  overrideTexts(event, {
    title: texts.title,
    location: texts.event_location_010,
    description: texts.description,
    privacyPolicyLinkText: texts.event_privacy_policy_link_text_062,
    privacyPolicyLink: texts.event_privacy_policy_url_061,
    zoziraPrivacyPolicyLinkText: texts.event_zozira_privacy_policy_link_text_070,
    ccpaPolicyLinkText: texts.event_ccpa_button_text_065,
  });

export const overrideSessionTranslations = <Session extends object>(
  session: Session,
  texts: Texts,
  categoryTexts: Texts,
): Session =>
  overrideTexts(session, {
    name: texts.name,
    description: texts.description,
    richTextDescription: texts.description,
    categoryName: categoryTexts.name,
  });

export function overrideSpeakerTranslations<Speaker extends Translatable>(
  speaker: Speaker,
  translations: EntityTranslations,
): Speaker {
  const texts = getEntityTexts(translations, speaker.id);
  return overrideTexts(speaker, {
    firstName: texts[SPEAKERS.firstName],
    lastName: texts[SPEAKERS.lastName],
    ...pickFilledFields(speaker, {
      prefix: texts[SPEAKERS.prefix],
      title: texts[SPEAKERS.title],
      biography: texts[SPEAKERS.biography],
      company: texts[SPEAKERS.company],
      designation: texts[SPEAKERS.designation],
    }),
  });
}

export const overrideSpeakersTranslations = <Speaker extends Translatable>(
  speakers: Speaker[],
  translations: EntityTranslations,
): Speaker[] => speakers.map((speaker) => overrideSpeakerTranslations(speaker, translations));

/** Translates session categories. Their translations belong to the account, not to the event. */
export const overrideCategoriesTranslations = <Category extends Translatable>(
  categories: Category[],
  translations: EntityTranslations,
): Category[] =>
  categories.map((category) =>
    overrideTexts(category, { name: getEntityTexts(translations, category.id).name }),
  );
