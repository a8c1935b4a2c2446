import { Pressable, Text, View } from 'react-native';
import { LightSurfaceThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { CollapsibleFlatList } from '@/components/collapsible/CollapsibleFlatList';
import { ItemSeparator } from '@/components/contacts/separators';
import { Icon } from '@/components/icons/Icon';
import { PlaceholderBar } from '@/components/placeholders/PlaceholderBar';
import { PlaceholderList } from '@/components/placeholders/PlaceholderList';
import { useIsPollingOffline } from '@/components/polls/pollingContext';
import type { HeaderBindings } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { NoPollQuestions } from './pollEmptyStates';
import type { PollListItem } from './pollSections';

const TEST_ID = 'polling-list-screen';

function Separator() {
  const { styles } = useStylesContext();
  return <ItemSeparator style={styles.lists.poll.list.itemSeparator} />;
}

interface ItemProps {
  poll: PollListItem;
  onPress: (poll: PollListItem) => void;
  testID: string;
}

function PollingListItem({ poll, onPress, testID }: ItemProps) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.lists.poll.item;
  const isOffline = useIsPollingOffline();
  const subtitle = translate('PollingScreen-Number-Of-Questions', { questionCount: poll.questionCount });
  const faded = isOffline && styles.disabled;
  return (
    <Pressable
      {...injectTestId(testID)}
      role="button"
      aria-label={[poll.name, subtitle, translate('PollingScreen-Arrow-Accessibility')].join(', ')}
      disabled={isOffline}
      onPress={() => onPress(poll)}
      style={({ pressed }) => [styles.container, pressed && styles.containerActive]}
    >
      <Icon {...injectTestId(`${testID}-icon`)} name="poll_medium" style={[styles.icon, faded]} />
      <View style={[styles.content.container, faded]}>
        <Text {...injectTestId(`${testID}-title`)} numberOfLines={1} style={styles.content.primaryText}>
          {poll.name}
        </Text>
        <Text {...injectTestId(`${testID}-subtitle`)} numberOfLines={1} style={styles.content.secondaryText}>
          {subtitle}
        </Text>
      </View>
      <View style={[styles.arrow.container, faded]}>
        <Icon {...injectTestId(`${testID}-forward-icon`)} name="forward_medium" style={styles.arrow.icon} />
      </View>
    </Pressable>
  );
}

function PollingListItemPlaceholder() {
  const { container, icon, content, placeholder } = useStylesContext().styles.lists.poll.item;
  const { tintColor: _, ...iconPlace } = icon;
  return (
    <View {...injectTestId('polling-list-item-placeholder')} style={container}>
      <View style={[iconPlace, placeholder.iconPlaceholder, placeholder.backgroundColor]} />
      <View style={[content.container, placeholder.content.container, { gap: 8 }]}>
        <PlaceholderBar textStyle={content.primaryText} />
        <PlaceholderBar length="Long" textStyle={content.secondaryText} />
      </View>
    </View>
  );
}

export function PollingListPlaceholder() {
  const { styles } = useStylesContext();
  return (
    <PlaceholderList
      item={<PollingListItemPlaceholder />}
      itemCount={1}
      style={styles.lists.poll.list.container}
      testID="polling-list-placeholder"
    />
  );
}

interface Props extends HeaderBindings {
  data: readonly PollListItem[];
  onItemPress: ItemProps['onPress'];
}

export function PollingListScreen({ data, onItemPress, ...bindings }: Props) {
  const { container } = useStylesContext().styles.lists.poll.list;
  if (!data.length) {
    return (
      <BelowHeader headerHeight={bindings.headerHeight}>
        <NoPollQuestions testID={TEST_ID} />
      </BelowHeader>
    );
  }
  return (
    <LightSurfaceThemeProvider>
      <CollapsibleFlatList
        {...bindings}
        data={data}
        keyExtractor={({ pollId }) => pollId}
        renderItem={({ item, index }) => (
          <PollingListItem poll={item} onPress={onItemPress} testID={`${TEST_ID}-list-item-${index}`} />
        )}
        ItemSeparatorComponent={Separator}
        style={container}
        testID={`${TEST_ID}-list`}
      />
    </LightSurfaceThemeProvider>
  );
}
