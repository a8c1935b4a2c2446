import type { ReactElement } from 'react';
import { View } from 'react-native';
import { CollapsibleFlatList } from '@/components/collapsible/CollapsibleFlatList';
import { ItemSeparator } from '@/components/contacts/separators';
import { ContactListItemPlaceholder } from '@/components/placeholders/contactPlaceholders';
import { PlaceholderList } from '@/components/placeholders/PlaceholderList';
import type { HeaderBindings } from '@/components/screen/AnimatedScreen';
import { useStylesContext } from '@/theme';
import type { ListedCategory } from '../exhibitorOperations';
import { ExhibitorCategoryCard } from './ExhibitorCategoryCard';

interface Props {
  bindings: HeaderBindings;
  exhibitorCategories: readonly ListedCategory[];
  categorySelectedCallback: (category: ListedCategory) => void;
  logoOnPress: (exhibitorId: string) => void;
  listHeaderBannerCarousel?: ReactElement;
}

export function ExhibitorCategoryListScreen({
  bindings,
  exhibitorCategories,
  categorySelectedCallback,
  logoOnPress,
  listHeaderBannerCarousel,
}: Props) {
  const styles = useStylesContext().styles.screens.exhibitorCategoryList;
  return (
    <CollapsibleFlatList
      {...bindings}
      data={exhibitorCategories}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => (
        <View style={styles.itemWrapper}>
          <ExhibitorCategoryCard
            category={item}
            onSelect={categorySelectedCallback}
            logoOnPress={logoOnPress}
            testID={`ExhibitorCategoryCard-${index}`}
          />
        </View>
      )}
      ListHeaderComponent={listHeaderBannerCarousel}
      style={styles.container}
      contentContainerStyle={styles.contentContainer}
    />
  );
}

export function CategoryListPlaceholder() {
  const { itemSeparator } = useStylesContext().styles.lists.category;
  return (
    <PlaceholderList
      item={<ContactListItemPlaceholder showSquareImage testID="category-list-item-placeholder" />}
      separator={<ItemSeparator style={itemSeparator} />}
      testID="category-list-placeholder"
    />
  );
}
