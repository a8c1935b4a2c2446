import { useLocale } from '@/localization/localeContext';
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
  const { list } = useStylesContext().styles.screens.weblinks;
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
          onRefresh={onRefresh}
          contentContainerStyle={list}
        />
      )}
    </AnimatedScreen>
  );
}
