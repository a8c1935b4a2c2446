import { Fragment, useContext, useEffect, useReducer } from 'react';
import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { getTextColor, ThemeContext, useStylesContext } from '@/theme';
import { scaleWithFontSize } from '../device/scaleWithFontSize';
import { injectTestId } from '../testIds';
import { useInterval } from '../useInterval';
import { type Countdown, formatDateTime, getTimerAccessibilityLabel } from './timerState';

interface Props extends Countdown {
  priorHeaderMessage: string;
  /** The color behind the banner. */
  backgroundColor: string;
  onStateChange?: (hasReachStartTime: boolean, hasReachEndTime: boolean) => void;
  /** Replaces the default height of the banner, in points. */
  height?: number;
  testID?: string;
}

const HEIGHT = 76;

const UNITS = [
  ['days', 'Days'],
  ['hours', 'Hours'],
  ['minutes', 'Minutes'],
  ['seconds', 'Seconds'],
] as const;

export function TimerBanner({
  backgroundColor,
  onStateChange,
  height = HEIGHT,
  testID = 'TimerBanner',
  ...countdown
}: Props) {
  const { translate } = useLocale();
  const { theme } = useContext(ThemeContext);
  const { timer: look } = useStylesContext().styles.bannerNotification;
  const [, tick] = useReducer((ticks: number) => ticks + 1, 0);
  const state = formatDateTime(countdown);
  const { hasReachStartTime, hasReachEndTime, showTimer, headerText } = state;

  useInterval(tick, 1000, showTimer);
  useEffect(() => {
    onStateChange?.(hasReachStartTime, hasReachEndTime);
  }, [onStateChange, hasReachStartTime, hasReachEndTime]);

  const words = {
    days: translate('Universal-Days'),
    hours: translate('Universal-Hours'),
    minutes: translate('Universal-Minutes'),
    seconds: translate('Universal-Seconds'),
    lessThan: translate('Timer-Accessibility-Less-Than'),
  };
  const color = getTextColor(theme, backgroundColor);
  const veil = { backgroundColor: getTextColor(theme, backgroundColor, look.onLightDark.opacity) };
  const hairline = showTimer && <View style={[look.timerTextHairLine, veil]} />;
  const write = (text: string | number, style: StyleProp<TextStyle>, id?: string) => (
    <Text {...(id && injectTestId(id))} maxFontSizeMultiplier={1.5} style={[style, { color }]}>
      {text}
    </Text>
  );

  return (
    <View {...injectTestId(testID)} style={[look.viewContainer, veil, { height: scaleWithFontSize(height) }]}>
      <View
        {...injectTestId(`${testID}-Container`)}
        accessible
        role="timer"
        aria-label={getTimerAccessibilityLabel(state, words, operatingSystem)}
        style={look.timerContainer}
      >
        <View {...injectTestId(`${testID}-Header`)} style={look.timerHeader}>
          {hairline}
          {showTimer
            ? write(headerText, look.timerText, 'TimerBanner-Starting')
            : write(headerText, look.timerEndText, 'TimerBanner-Closed')}
          {hairline}
        </View>
        {showTimer && (
          <View style={look.timerContentContainer}>
            {UNITS.map(([unit, name], position) => (
              <Fragment key={unit}>
                {position > 0 && write(':', [look.timerValue, { minWidth: 1 }])}
                <View style={look.timerValueContainer}>
                  {write(state[unit], look.timerValue, `${testID}-${name}Value`)}
                  {write(words[unit], look.timerText, `${testID}-${name}`)}
                </View>
              </Fragment>
            ))}
          </View>
        )}
      </View>
    </View>
  );
}
TimerBanner.headerProps = { height: () => scaleWithFontSize(HEIGHT) };
