import { StyleSheet, View } from 'react-native';
import { LightSurface } from '@/components/blocks/LightSurface';
import { PlaceholderBar } from '@/components/placeholders/PlaceholderBar';
import { PlaceholderList } from '@/components/placeholders/PlaceholderList';
import { injectTestId } from '@/components/testIds';
import { useStylesContext } from '@/theme';

export function LargePhotoCard1Placeholder() {
  const styles = useStylesContext().styles.placeholders.components.largePhotoCard1;
  return (
    <View style={[styles.container, layout.card]}>
      <View style={styles.image} />
      <View style={styles.bottom}>
        <View style={[styles.text, layout.title]} />
        <View style={[styles.text, layout.button]} />
      </View>
    </View>
  );
}

function FloorPlanListItemPlaceholder() {
  return (
    <View {...injectTestId('floorplan-list-item-placeholder')}>
      {(['80%', '70%', '90%'] as const).map((maxWidth) => (
        <View key={maxWidth} style={[layout.line, { maxWidth }]}>
          <PlaceholderBar textStyle={undefined} />
        </View>
      ))}
    </View>
  );
}

export function FloorPlanListPlaceholder() {
  return (
    <LightSurface style={layout.list}>
      <PlaceholderList
        item={<FloorPlanListItemPlaceholder />}
        itemCount={4}
        testID="floorplan-list-placeholder"
      />
    </LightSurface>
  );
}

const layout = StyleSheet.create({
  card: { margin: 16 },
  title: { width: '65%' },
  button: { width: '20%' },
  list: { paddingTop: 7, paddingBottom: 16, paddingLeft: 24 },
  line: { paddingTop: 32, paddingBottom: 16, paddingLeft: 24 },
});
