/*
 * Stands in for the More tab's rows while the event loads, as a list of four items with three bars
 * each.
 */
import { View } from 'react-native';
import { PlaceholderBar } from '@/components/placeholders/PlaceholderBar';
import { PlaceholderList } from '@/components/placeholders/PlaceholderList';
import { injectTestId } from '@/components/testIds';
import { useStylesContext } from '@/theme';
import { moreTestIds } from './testIds';

/**
 * The widths are also the React keys of the bars, so no two may be equal.
 */
const BAR_WIDTHS = ['80%', '70%', '90%'] as const;

function MoreScreenListItemPlaceholder() {
  // The bars take their container and text styles from the default list, so a change to those
  // styles also changes the placeholder.
  const { item } = useStylesContext().styles.lists.default;
  return (
    <View {...injectTestId(moreTestIds.ITEM_PLACEHOLDER)}>
      {BAR_WIDTHS.map((maxWidth) => (
        <View key={maxWidth} style={item.container}>
          <View style={[item.placeholderTextContainer, { maxWidth }]}>
            <PlaceholderBar textStyle={item.primaryText} />
          </View>
        </View>
      ))}
    </View>
  );
}

export const MoreScreenListPlaceholder = () => (
  <PlaceholderList testID={moreTestIds.PLACEHOLDER} itemCount={4} item={<MoreScreenListItemPlaceholder />} />
);
