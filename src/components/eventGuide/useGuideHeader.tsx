import { useLocale } from '@/localization/LocaleContext';
import { EventGuideHeader } from '../headers/EventGuideHeader';
import type { ScreenHeaderProps } from '../screen/AnimatedScreen';
import { EventStage } from './eventStage';
import { EventEndedSection, TimerSection } from './stageBanners';

export interface GuideHeaderProps {
  eventStage: EventStage;
  eventName?: string | null;
  eventStartTime?: string | null;
  headerImageSource?: string;
  /** A fixed time to use instead of the current one. */
  curTime?: Date;
}

/** Returns the header of the event guide: the event's picture and name, below a banner for the stage of the event. */
export function useGuideHeader(
  { eventStage, eventName, eventStartTime, headerImageSource, curTime }: GuideHeaderProps,
  onCountdownChange?: (hasReachedStart: boolean, hasReachedEnd: boolean) => void,
): ScreenHeaderProps {
  const { translate } = useLocale();
  const banners = {
    [EventStage.Before]: eventStartTime ? (
      <TimerSection
        eventStartTime={eventStartTime}
        currentTime={curTime}
        onStateChange={onCountdownChange}
        styleOverrideKey={eventStage}
      />
    ) : null,
    [EventStage.During]: null,
    [EventStage.After]: <EventEndedSection styleOverrideKey={eventStage} />,
  };
  return {
    HeaderComp: EventGuideHeader,
    styleOverrideKey: eventStage,
    banner: banners[eventStage],
    title: eventName || ' ',
    headerImage: headerImageSource,
    eventImageAccessibilityLabel: translate('EventGuideScreen-EventImage'),
    headerImageAccessibilityLabel: translate('EventGuideScreen-EventLogo-Button'),
  };
}
