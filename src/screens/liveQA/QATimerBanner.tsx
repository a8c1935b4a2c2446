import { TimerBanner } from '@/components/headerParts/TimerBanner';
import type { Countdown } from '@/components/headerParts/timerState';
import { useLocale } from '@/localization/LocaleContext';
import type { QAWindow } from '@/shared/liveQA/qaWindow';
import { useStylesContext } from '@/theme';

/** Returns the timer's props. A Q&A that is switched off counts as ended. */
export const toCountdown = ({ startTime, endTime, settings }: QAWindow): Countdown => ({
  startDateTime: startTime,
  endDateTime: endTime,
  currentDateTime: settings?.qaEnabled === false ? endTime : undefined,
});

interface Props {
  session: QAWindow;
  onStateChange: (hasReachStartTime: boolean, hasReachEndTime: boolean) => void;
  testID: string;
}

/** Counts down to the start of a session's Q&A, and then to its end. */
export function QATimerBanner({ session, ...others }: Props) {
  const { translate } = useLocale();
  const { backgroundColor } = useStylesContext().styles.navigation.header.background;
  return (
    <TimerBanner
      {...others}
      priorHeaderMessage={translate('SessionQAScreen-Timer-Starting')}
      duringHeaderMessage={translate('SessionQAScreen-Timer-During')}
      expiredHeaderMessage={translate('SessionQAScreen-Timer-Expired')}
      {...toCountdown(session)}
      backgroundColor={backgroundColor}
    />
  );
}
QATimerBanner.headerProps = TimerBanner.headerProps;
