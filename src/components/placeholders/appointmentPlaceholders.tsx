import { View } from 'react-native';
import type { AppTheme } from '@/theme';
import { ItemSeparator } from '../contacts/separators';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import { PlaceholderList, type PlaceholderListProps } from './PlaceholderList';

const placeholderStyles = ({ colors }: AppTheme) => {
  const bar = { height: 16, marginTop: 2, transform: [{ scaleY: 0.8 }], backgroundColor: colors.accent };
  return {
    page: { flex: 1, paddingTop: 16, backgroundColor: colors.base },
    title: { height: 20, marginTop: 32, marginLeft: 38, marginRight: 195, backgroundColor: colors.accent },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingLeft: 38,
      paddingRight: 22,
      paddingVertical: 16,
      backgroundColor: colors.container,
    },
    texts: { flex: 1, paddingTop: 12 },
    name: { ...bar, maxWidth: '63%', marginBottom: 2 },
    time: { ...bar, maxWidth: '35%' },
    arrow: { width: 25, height: 25, backgroundColor: colors.accent },
  } as const;
};

function TitleBarPlaceholder() {
  const styles = useThemedStyles(placeholderStyles);
  return <View style={styles.title} />;
}

function AppointmentListItemPlaceholder() {
  const styles = useThemedStyles(placeholderStyles);
  return (
    <View {...injectTestId('appointment-list-item-placeholder')} style={styles.row}>
      <View style={styles.texts}>
        <View style={styles.name} />
        <View style={styles.time} />
      </View>
      <View style={styles.arrow} />
    </View>
  );
}

export function AppointmentListPlaceholder(props: Partial<PlaceholderListProps>) {
  const styles = useThemedStyles(placeholderStyles);
  return (
    <View style={styles.page}>
      <TitleBarPlaceholder />
      <PlaceholderList
        item={<AppointmentListItemPlaceholder />}
        itemCount={4}
        separator={<ItemSeparator />}
        testID="appointment-list-placeholder"
        {...props}
      >
        <ItemSeparator />
      </PlaceholderList>
    </View>
  );
}
