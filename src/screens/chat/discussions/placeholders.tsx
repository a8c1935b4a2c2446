import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDiscussionStyles } from '@/components/discussions/useDiscussionStyles';
import { PlaceholderList } from '@/components/placeholders/PlaceholderList';
import { cardColumn } from '@/components/tabletLayout';
import { injectTestId } from '@/components/testIds';

const AVATAR = 32;

function Shape({ width, height = 16, radius = 4 }: { width: number; height?: number; radius?: number }) {
  const backgroundColor = useDiscussionStyles().theme.colors.platform.disabled;
  return <View style={{ width, height, maxWidth: '100%', borderRadius: radius, backgroundColor }} />;
}

const Disc = () => <Shape width={AVATAR} height={AVATAR} radius={AVATAR / 2} />;

const DiscussionListItemPlaceholder = memo(function DiscussionListItemPlaceholder() {
  const { cardColor } = useDiscussionStyles();
  return (
    <View
      {...injectTestId('discussion-list-item-placeholder')}
      style={[styles.card, { backgroundColor: cardColor }]}
    >
      {[106, 295, 172, 80].map((width) => (
        <Shape key={width} width={width} />
      ))}
      <Disc />
    </View>
  );
});

export const DiscussionsListPlaceholder = memo(function DiscussionsListPlaceholder() {
  const { primary } = useDiscussionStyles().theme.colors;
  return (
    <View {...injectTestId('category-list-placeholder')} aria-hidden style={styles.page}>
      <View style={[styles.band, { backgroundColor: primary }]} />
      <View style={styles.header}>
        <Shape width={134} />
        <Shape width={325} />
        <Shape width={325} />
        <Shape width={134} />
      </View>
      <PlaceholderList
        item={<DiscussionListItemPlaceholder />}
        separator={<View style={styles.gap} />}
        itemCount={3}
        style={styles.list}
      />
    </View>
  );
});

export const ChatPlaceholder = memo(function ChatPlaceholder({
  testID = 'chat-placeholder',
}: {
  testID?: string;
}) {
  const { theme, cardColor } = useDiscussionStyles();
  const borderColor = theme.colors.platform.disabled;
  return (
    <View {...injectTestId(testID)} aria-hidden style={[styles.page, { backgroundColor: cardColor }]}>
      {Array.from({ length: 10 }, (_, position) => position).map((position) => (
        <View key={position} style={[styles.message, { borderColor }]}>
          <Disc />
          <View style={styles.lines}>
            <Shape width={180} />
            <Shape width={295} />
            <Shape width={140} />
            {position === 0 && <Shape width={216} height={216} />}
          </View>
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  band: { position: 'absolute', width: '100%', height: '40%' },
  header: { ...cardColumn, gap: 12, padding: 16, paddingBottom: 32 },
  list: { ...cardColumn, height: 600 },
  gap: { height: 24 },
  card: {
    gap: 12,
    marginHorizontal: 16,
    padding: 16,
    borderRadius: 10,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.1)',
  },
  message: { flexDirection: 'row', gap: 8, padding: 16, borderBottomWidth: StyleSheet.hairlineWidth },
  lines: { flex: 1, gap: 12, paddingTop: 8 },
});
