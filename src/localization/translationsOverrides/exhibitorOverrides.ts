import { overrideTexts, pickFilledFields, type Texts, type Translatable } from './texts';

// Exhibitor translations are one flat record for the whole event. Each key contains the id of the translated entity.

export interface TranslatableExhibitor extends Translatable {
  sponsorshipLevelId?: unknown;
}

export interface TranslatableQuestion extends Translatable {
  choices?: { choiceId?: unknown }[] | null;
}

const sponsorshipLevelName = (id: unknown, texts: Texts) => texts[`sponsorship_level_${id}_name__resx`];

export const overrideExhibitorTranslation = <Exhibitor extends TranslatableExhibitor>(
  exhibitor: Exhibitor,
  texts: Texts,
): Exhibitor =>
  overrideTexts(exhibitor, {
    name: texts[`exhibitor_${exhibitor.id}_name__resx`],
    sponsorshipLevelName: sponsorshipLevelName(exhibitor.sponsorshipLevelId, texts),
    ...pickFilledFields(exhibitor, { description: texts[`exhibitor_${exhibitor.id}_description__resx`] }),
  });

export const overrideExhibitorCategoryTranslation = <Category extends Translatable>(
  category: Category,
  texts: Texts,
): Category =>
  overrideTexts(category, {
    name: texts[`exhibitor_category_${category.id}_name__resx`],
    ...pickFilledFields(category, {
      description: texts[`exhibitor_category_${category.id}_description__resx`],
    }),
  });

export const overrideExhibitorSponsorshipLevelTranslation = <Level extends Translatable>(
  level: Level,
  texts: Texts,
): Level => overrideTexts(level, { name: sponsorshipLevelName(level.id, texts) });

export function overrideExhibitorCustomQuestionFieldTranslation<Question extends TranslatableQuestion>(
  question: Question,
  texts: Texts,
): Question {
  const { id } = question;
  const translated = overrideTexts(question, {
    questionHtml: texts[`exhibitor_custom_field_question_${id}__resx`],
    ...pickFilledFields(question, {
      filterLabel: texts[`exhibitor_custom_field_question_label_${id}__resx`],
    }),
  });
  if (!Array.isArray(question.choices)) return translated;
  const choices = question.choices
    .filter(Boolean)
    .map((choice) =>
      overrideTexts(choice, { choiceText: texts[`exhibitor_custom_field_choice_${choice.choiceId}__resx`] }),
    );
  return { ...translated, choices };
}
