import { GAME_OBJECTS } from './resourceKeys';
import {
  type EntityTranslations,
  getEntityTexts,
  overrideDescriptionField,
  overrideTexts,
  pickFilledFields,
  type Translatable,
} from './texts';

export function overrideGame<Game extends Translatable>(game: Game, translations: EntityTranslations): Game {
  const texts = getEntityTexts(translations, game.id);
  return overrideTexts(game, {
    name: texts[GAME_OBJECTS.gameName],
    ...overrideDescriptionField(game, translations, GAME_OBJECTS.gameDescription),
    ...pickFilledFields(game, { rules: texts[GAME_OBJECTS.gameRule] }),
  });
}

const overrideNamesAndDescriptions =
  (nameKey: string, descriptionKey: string) =>
  <Item extends Translatable>(items: Item[], translations: EntityTranslations): Item[] =>
    items.map((item) =>
      overrideTexts(item, {
        name: getEntityTexts(translations, item.id)[nameKey],
        ...overrideDescriptionField(item, translations, descriptionKey),
      }),
    );

export const overrideGameAchievements = overrideNamesAndDescriptions(
  GAME_OBJECTS.gameAchievementName,
  GAME_OBJECTS.gameAchievementDescription,
);

export const overrideGoals = overrideNamesAndDescriptions(
  GAME_OBJECTS.gameAchievementGoalName,
  GAME_OBJECTS.gameAchievementGoalDescription,
);
