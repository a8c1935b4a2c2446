import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeContext } from '@/theme';
import { AnimatedScreen } from '../screen/AnimatedScreen';
import { EventGuidePlaceholder } from './EventGuidePlaceholder';
import { EventStage } from './eventStage';
import { type GuideHeaderProps, useGuideHeader } from './useGuideHeader';

/**
 * The placeholder of the event guide, with the parts of the header that are already known. It covers the screen
 * below.
 */
export function EventGuideLoadingScreen({ header }: { header?: GuideHeaderProps }) {
  const backgroundColor = useContext(ThemeContext).theme.colors.base;
  const guideHeader = useGuideHeader(header ?? { eventStage: EventStage.During });
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor }]}>
      <AnimatedScreen {...guideHeader}>
        {({ headerHeight }) => (
          <View style={{ flex: 1, paddingTop: headerHeight, backgroundColor }}>
            <EventGuidePlaceholder />
          </View>
        )}
      </AnimatedScreen>
    </View>
  );
}
