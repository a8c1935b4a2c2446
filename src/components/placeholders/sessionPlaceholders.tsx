import { View } from 'react-native';
import { useStylesContext } from '@/theme';
import { ItemSeparator } from '../contacts/separators';
import { injectTestId } from '../testIds';
import { PlaceholderBar } from './PlaceholderBar';
import { PlaceholderList, type PlaceholderListProps } from './PlaceholderList';

function SessionListItemPlaceholder({ testID = 'session-list-item-placeholder' }: { testID?: string }) {
  const { lists } = useStylesContext().styles;
  const row = lists.default.item;
  const session = lists.session.item;
  return (
    <View {...injectTestId(testID)} style={[row.container, session.container]}>
      <View style={session.timeRange}>
        <PlaceholderBar length="Long" textStyle={row.primaryText} />
        <PlaceholderBar length="Medium" textStyle={row.secondaryText} />
        <PlaceholderBar length="Short" textStyle={[row.tertiaryText, session.tertiaryText]} />
      </View>
      <View style={session.toggleSessionButtonContainer}>
        <View style={[session.toggleSessionButton, session.togglePlaceholder]} />
      </View>
    </View>
  );
}

export function SessionListPlaceholder({
  testID = 'session-list-placeholder',
  ...others
}: Partial<PlaceholderListProps>) {
  const { itemSeparator } = useStylesContext().styles.lists.session;
  return (
    <PlaceholderList
      item={<SessionListItemPlaceholder />}
      separator={<ItemSeparator style={itemSeparator} />}
      testID={testID}
      {...others}
    />
  );
}
