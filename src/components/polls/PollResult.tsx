import { useEffect, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { injectTestId } from '../testIds';
import { roundPercent } from './pollRecords';
import { useCardAccent } from './useCardAccent';

const GAUGE_DURATION_MS = 1000;

function GaugeBar({ percent, testID }: { percent: number; testID: string }) {
  const { container, back, front } = useStylesContext().styles.cards.pollCard.result.gaugeBar;
  const backgroundColor = useCardAccent(front.backgroundColor);
  const [share] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const move = Animated.timing(share, {
      toValue: percent,
      duration: GAUGE_DURATION_MS,
      useNativeDriver: false,
    });
    move.start();
    return move.stop;
  }, [share, percent]);
  const width = share.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'] });
  return (
    <View {...injectTestId(testID)} style={container}>
      <View style={back}>
        <Animated.View role="img" aria-label={`${percent}%`} style={[front, { width, backgroundColor }]} />
      </View>
    </View>
  );
}

interface Props {
  title: string;
  subtitle?: string;
  percent?: number | null;
  testID?: string;
}

/** The result of one choice, as a percentage and a bar. */
export function PollResult({ title, subtitle, percent, testID = 'poll-result' }: Props) {
  const { number } = useLocale();
  const styles = useStylesContext().styles.cards.pollCard.result;
  const shown = roundPercent(percent);
  return (
    <View style={[styles.container, { height: 'auto', minHeight: styles.container.height }]}>
      <View {...injectTestId(testID)} accessible style={styles.topContainer}>
        <Text {...injectTestId(`${testID}-title`)} numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Text {...injectTestId(`${testID}-percent`)} numberOfLines={1} style={styles.percent}>
          {`${number(shown)}%`}
        </Text>
      </View>
      <GaugeBar percent={shown} testID={`${testID}-gauge-bar`} />
      {subtitle ? (
        <View {...injectTestId(`${testID}-subtitle`)} accessible style={layout.below}>
          <Text {...injectTestId(`${testID}-subtitle-text`)} numberOfLines={1} style={styles.subtitle}>
            {subtitle}
          </Text>
        </View>
      ) : (
        <View aria-hidden style={layout.below} />
      )}
    </View>
  );
}

const layout = StyleSheet.create({ below: { minHeight: 28, flexDirection: 'row' } });
