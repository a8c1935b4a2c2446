import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { EmptyStateFull, type EmptyStateFullProps } from '../states/EmptyStateFull';
import { ScheduleList, type ScheduleListProps } from './ScheduleList';

export function NothingFoundInSchedule({ style }: Pick<EmptyStateFullProps, 'style'>) {
  const { translate } = useLocale();
  return (
    <EmptyStateFull
      testID="SessionList-SearchEmpty"
      illustrationKey="calendar_placeholder"
      subtitle={translate('Schedule-EntitySearch-EmptyResult')}
      style={style}
    />
  );
}

interface Props extends Omit<ScheduleListProps, 'ref'> {
  /** Whether the event has any day with sessions. */
  isScheduleAvailable: boolean;
  sectionListRef?: ScheduleListProps['ref'];
}

/** The list of an event's sessions, or an empty state if there are none to show. */
export function SessionListScreen({ isScheduleAvailable, sectionListRef, ...list }: Props) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.screens.schedule.base;
  if (!isScheduleAvailable) {
    return (
      <EmptyStateFull
        testID="SessionList-EmptySet"
        illustrationKey="calendar_placeholder"
        title={translate('Schedule-AllSessions-Empty-Header')}
        subtitle={translate('Schedule-AllSessions-Empty-Body')}
      />
    );
  }
  if (!list.data?.length) return <NothingFoundInSchedule />;
  return <ScheduleList {...list} ref={sectionListRef} style={styles.list} />;
}
