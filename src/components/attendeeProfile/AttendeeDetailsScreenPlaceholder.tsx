/*
 * Draws a gray outline of a profile card, with bars in place of the picture, name, title and
 * company. The screen and the card call the same style function under different themes: the screen
 * uses the surrounding one, and the card the one from `MoodThemeProvider`.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AppTheme } from '@/theme';
import { MoodThemeProvider } from '../blocks/BlockThemeProvider';
import { PROFILE_CARD_WIDTH } from '../profile/ProfileCard';
import { useThemedStyles } from '../useThemedStyles';

function skeletonStyles({ colors: { base, container } }: AppTheme) {
  // Spread first in each bar below, so that a later `marginBottom` wins: 8 after the title and 0
  // after the last bar, instead of 24.
  const bar = { backgroundColor: container, marginBottom: 24 };
  return StyleSheet.create({
    screen: { flex: 1, alignItems: 'center', paddingTop: 24, paddingHorizontal: 16, backgroundColor: base },
    card: {
      width: '100%',
      alignItems: 'center',
      borderRadius: 12,
      borderWidth: 1,
      borderColor: container,
      backgroundColor: base,
      overflow: 'hidden',
    },
    frameTop: { ...bar, width: '100%', height: 393 },
    name: { ...bar, width: '75%', height: 32 },
    title: { ...bar, width: '75%', height: 24, marginBottom: 8 },
    company: { ...bar, width: '50%', height: 24 },
    frameBottom: { ...bar, width: '100%', height: 64, marginBottom: 0 },
  });
}

/**
 * A component of its own so that its hook runs below `MoodThemeProvider`. Called in the parent, it
 * would get the outer theme.
 */
function CardSkeleton({ maxWidth }: { maxWidth: number }) {
  const look = useThemedStyles(skeletonStyles);
  return (
    <View style={[look.card, { maxWidth }]}>
      <View style={look.frameTop} />
      <View style={look.name} />
      <View style={look.title} />
      <View style={look.company} />
      <View style={look.frameBottom} />
    </View>
  );
}

export const AttendeeDetailsScreenPlaceholder = memo(function AttendeeDetailsScreenPlaceholder({
  maxWidth = PROFILE_CARD_WIDTH,
}: {
  /**
   * The card fills the width inside the screen's padding up to this limit: a screen of 360 points
   * gives 360 - 2 × 16 = 328.
   */
  maxWidth?: number;
}) {
  const styles = useThemedStyles(skeletonStyles);
  return (
    <View style={styles.screen}>
      <MoodThemeProvider>
        <CardSkeleton maxWidth={maxWidth} />
      </MoodThemeProvider>
    </View>
  );
});
