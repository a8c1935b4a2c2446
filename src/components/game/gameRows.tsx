import { useLocale } from '@/localization/LocaleContext';
import { keyFromData } from '@/localization/textKey';
import { useStylesContext } from '@/theme';
import { CollapsibleFlatList, type CollapsibleFlatListProps } from '../collapsible/CollapsibleFlatList';
import { ItemSeparator } from '../contacts/separators';
import { GameEntityListItem, type GameEntityListItemProps } from './GameEntityListItem';
import { type AchievementScore, type GoalScore, getAchievementTexts, getGoalTexts } from './rowTexts';

export type AchievementRow = GameEntityListItemProps & AchievementScore;

export function AchievementsListItem({ testID = 'AchievementsListItem', ...row }: AchievementRow) {
  const { translate } = useLocale();
  return <GameEntityListItem {...row} {...getAchievementTexts(row, translate)} testID={testID} />;
}

export interface GoalRow extends Omit<GameEntityListItemProps, 'onLinkPress'>, GoalScore {
  linkEntityId?: string;
  onLinkPress?: (linkEntityId?: string) => void;
}

/** The row of a goal. `name` is a translation key, or the text itself. */
export function GoalListItem({
  name,
  linkEntityId,
  onLinkPress,
  onPress = () => undefined,
  testID = 'GoalListItem',
  ...row
}: GoalRow) {
  const { translate } = useLocale();
  return (
    <GameEntityListItem
      {...row}
      {...getGoalTexts(row, translate)}
      name={name && translate(keyFromData(name))}
      onPress={onPress}
      onLinkPress={() => onLinkPress?.(linkEntityId)}
      testID={testID}
    />
  );
}

export function GameRowSeparator() {
  const { styles } = useStylesContext();
  return <ItemSeparator style={styles.lists.game.item.itemSeparator} />;
}

interface ListProps extends Omit<CollapsibleFlatListProps<AchievementRow>, 'renderItem'> {
  onItemPress?: (id: string) => void;
}

export function AchievementsList({ onItemPress, testID = 'achievements-list', ...list }: ListProps) {
  return (
    <CollapsibleFlatList
      ItemSeparatorComponent={GameRowSeparator}
      {...list}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <AchievementsListItem {...item} onPress={onItemPress} testID={`${testID}-item`} />
      )}
      testID={testID}
    />
  );
}
