/*
 * Renders a session's sponsors as a carousel under a heading. The carousel needs its width as a
 * number, so the container is laid out empty first, reports its width into state, and the render
 * after that adds the carousel. A later change of the container's width takes the same path.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Carousel } from '@/components/carousel/Carousel';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import { type AppTheme, getTextColor, useStylesContext } from '@/theme';
import type { DetailedSession } from '../sessionQuery';
import { sessionTestIds } from '../testIds';

interface Props {
  sponsors: DetailedSession['sponsors'];
  onPress: (exhibitorId: string) => void;
}

/**
 * Defined outside the component, so that it stays the same function across renders.
 */
const themedStyles = (theme: AppTheme) => ({
  header: { color: getTextColor(theme, theme.colors.platform.background1, 70) },
});

export function SessionSponsorsSection({ sponsors, onPress }: Props) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.detailScreens.sessionDetail;
  const { header } = useThemedStyles(themedStyles);
  // Zero means not measured yet. The measured container has to render even then, or the width
  // would never arrive.
  const [width, setWidth] = useState(0);
  return (
    <View style={styles.sectionContainer}>
      <Text
        role="heading"
        {...injectTestId(sessionTestIds.SPONSOR_SECTION)}
        style={[styles.sectionHeader, header]}
      >
        {translate('SessionDetail-SponsoredBy')}
      </Text>
      <View style={layout.logos} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        {width > 0 && (
          <Carousel
            items={sponsors}
            logoUrlKey="profileImage"
            ctaCallback={onPress}
            width={width}
            testID={sessionTestIds.SPONSOR_LIST}
          />
        )}
      </View>
    </View>
  );
}

/**
 * Margins lie outside the measured width, so the carousel gets a width that is already 24 smaller
 * than the space around it.
 */
const layout = StyleSheet.create({ logos: { marginHorizontal: 12 } });
