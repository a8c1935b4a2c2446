import { View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { CollapsibleFlatList } from '../collapsible/CollapsibleFlatList';
import { type Weblink, WeblinkListItem } from '../lists/WeblinkListItem';
import { AnimatedScreen } from '../screen/AnimatedScreen';

interface Props {
  links: readonly { id: string; name?: string | null; url: string; weblinkId?: string }[];
  onPress?: (link: Weblink) => void;
  onRefresh?: () => Promise<unknown>;
}

export function WeblinksScreenView({ links, onPress, onRefresh }: Props) {
  const { translate } = useLocale();
  // The collapsible list uses `paddingTop` for the header's height, so the padding from the style table moves into the
  // list's own header.
  const { paddingTop, ...list } = useStylesContext().styles.screens.weblinks.list;
  return (
    <AnimatedScreen title={translate('Links-ScreenTitle')}>
      {(bindings) => (
        <CollapsibleFlatList
          {...bindings}
          data={links}
          keyExtractor={({ id }) => id}
          renderItem={({ item, index }) => (
            <WeblinkListItem
              {...item}
              numberOfLines={2}
              onPress={onPress}
              testID={`weblink-list-item-${index}`}
            />
          )}
          ListHeaderComponent={<View style={{ paddingTop }} />}
          onRefresh={onRefresh}
          contentContainerStyle={list}
        />
      )}
    </AnimatedScreen>
  );
}
