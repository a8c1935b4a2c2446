/*
 * Draws still shapes in the theme's container color where the guide's chips, titles, sessions and
 * photo cards are going to be. Each kind of shape is a small component that takes its look from
 * `shapeStyles`, while sizes and positions that don't depend on the theme are in `styles` at the
 * end. The exported component stacks them and needs no props, so it can render before there is any
 * data.
 */
import { StyleSheet, View } from 'react-native';
import type { AppTheme } from '@/theme';
import { PlaceholderList } from '../placeholders/PlaceholderList';
import { QuickLinksPlaceholder } from '../placeholders/QuickLinksPlaceholder';
import { cardColumn } from '../tabletLayout';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import { guideTestIds } from './testIds';

/**
 * Takes the theme because the fill of all shapes is a theme color. A line of text is 18 high with
 * a margin of 5, so the two lines of a session take 46.
 */
const shapeStyles = ({ colors }: AppTheme) => {
  const fill = { backgroundColor: colors.container };
  return StyleSheet.create({
    title: { ...fill, height: 56 },
    text: { ...fill, height: 18, marginBottom: 5 },
    button: { ...fill, width: 28, height: 28, borderRadius: 12 },
    card: { ...fill, borderRadius: 8, marginRight: 16 },
    dot: { ...fill, width: 8, height: 8, borderRadius: 4, marginHorizontal: 4 },
  });
};

/**
 * Positions can serve as keys, because this list is fixed and its items never move.
 */
const THREE = [0, 1, 2];

function FeaturedSessionListItemPlaceholder() {
  const shapes = useThemedStyles(shapeStyles);
  return (
    <View {...injectTestId('featured-session-list-item-placeholder')} style={styles.session}>
      <View style={styles.texts}>
        <View style={[shapes.text, { maxWidth: '75%' }]} />
        <View style={[shapes.text, { maxWidth: '50%' }]} />
      </View>
      <View style={shapes.button} />
    </View>
  );
}

function SectionTitlePlaceholder() {
  const themed = useThemedStyles(shapeStyles);
  return <View style={themed.title} />;
}

/**
 * The orientation is also the name of an entry in `styles`, so a new orientation needs an entry
 * with the same name.
 */
function PhotoCardPlaceholder({ orientation = 'horizontal' }: { orientation?: 'horizontal' | 'vertical' }) {
  const themed = useThemedStyles(shapeStyles);
  return <View style={[themed.card, styles[orientation]]} />;
}

/**
 * Three cards of 248 with margins of 16 take 792, which is wider than a phone. The page's hidden
 * overflow cuts off the rest, as in a list that can be scrolled.
 */
function PhotoCardRowPlaceholder() {
  const { dot } = useThemedStyles(shapeStyles);
  return (
    <>
      <View style={styles.cards}>
        {THREE.map((position) => (
          <PhotoCardPlaceholder key={position} />
        ))}
      </View>
      <View style={styles.dots}>
        {THREE.map((position) => (
          <View key={position} style={dot} />
        ))}
      </View>
    </>
  );
}

/**
 * The page already has a padding of 16 at its sides, so the chips must not add their own.
 */
const CHIP_ROW = { contentStyle: { paddingHorizontal: 0 } };

export function EventGuidePlaceholder() {
  return (
    <View {...injectTestId(guideTestIds.LOADING)} style={styles.page}>
      <View style={styles.part}>
        <QuickLinksPlaceholder styleOverrides={CHIP_ROW} />
      </View>
      <View style={styles.part}>
        <SectionTitlePlaceholder />
        <PlaceholderList item={<FeaturedSessionListItemPlaceholder />} itemCount={3} />
      </View>
      <SectionTitlePlaceholder />
      <PhotoCardRowPlaceholder />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...cardColumn, flex: 1, paddingHorizontal: 16, overflow: 'hidden' },
  part: { marginBottom: 32 },
  session: { flexDirection: 'row', alignItems: 'center', gap: 28, marginTop: 16 },
  texts: { flex: 1 },
  cards: { flexDirection: 'row', marginTop: 16 },
  dots: { flexDirection: 'row', alignSelf: 'center', marginTop: 8 },
  horizontal: { width: 248, height: 128 },
  vertical: { width: 152, height: 168 },
});
