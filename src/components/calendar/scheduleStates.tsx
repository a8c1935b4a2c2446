import { ScrollView } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';
import { EmptyStateFull } from '../states/EmptyStateFull';
import { ErrorState } from '../states/ErrorState';
import { calendarTestIds } from './testIds';

export const ScheduleError = ({ onRetry }: { onRetry?: () => void }) => (
  <ErrorState illustrationKey="calendar_placeholder" onRetry={onRetry} testID={calendarTestIds.ERROR} />
);

interface EmptyProps {
  /** Whether the attendee may see all sessions. If not, the text doesn't suggest them. */
  isAllSessionsVisible?: boolean;
}

export function EmptySchedule({ title, isAllSessionsVisible }: EmptyProps & { title: TextKey }) {
  const { translate } = useLocale();
  return (
    <ScrollView>
      <EmptyStateFull
        illustrationKey="calendar_placeholder"
        title={translate(title)}
        subtitle={translate(
          isAllSessionsVisible
            ? 'MySchedule-EmptyResult-Body'
            : 'MySchedule-EmptyResult-Body-ContentVisibility',
        )}
        testID={calendarTestIds.EMPTY}
      />
    </ScrollView>
  );
}

export const CalendarDayEmptyState = (props: EmptyProps) => (
  <EmptySchedule {...props} title="Schedule-MySchedule-NothingScheduled-Header" />
);
