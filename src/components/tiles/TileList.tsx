import { View } from 'react-native';
import { useStylesContext } from '@/theme';
import type { IconName } from '../icons/Icon';
import { injectTestId } from '../testIds';
import { joinTexts } from '../utilities/texts';
import { TileButton, type TileButtonProps } from './TileButton';

export interface Tile
  extends Pick<
    TileButtonProps,
    'label' | 'dateText' | 'isSelected' | 'disabled' | 'accessibilityRole' | 'hint'
  > {
  id: string;
  icon?: IconName;
}

interface Props<Item> {
  tiles?: readonly Item[];
  onPress?: (tile: Item, position: number) => void;
  testID?: string;
}

/** A list of options as tiles, in centered rows that wrap. */
export function TileList<Item extends Tile>({ tiles = [], onPress, testID = 'tile list' }: Props<Item>) {
  const { tileItem } = useStylesContext().styles.lists.tiles;
  if (tiles.length === 0) return null;
  return (
    <View {...injectTestId(testID)} style={tileItem}>
      {tiles.map((tile, position) => (
        <TileButton
          key={tile.id}
          {...tile}
          iconName={tile.icon}
          accessibilityRole={tile.accessibilityRole ?? 'combobox'}
          accessibilityLabel={joinTexts(tile.label, tile.dateText)}
          onPress={() => onPress?.(tile, position)}
          testID={`tile-${tile.id}`}
        />
      ))}
    </View>
  );
}
