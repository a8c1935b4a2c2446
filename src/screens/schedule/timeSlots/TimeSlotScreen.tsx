import type { ReactNode } from 'react';
import { LightSurface } from '@/components/blocks/LightSurface';
import { SessionListPlaceholder } from '@/components/placeholders/sessionPlaceholders';
import { ScheduleList } from '@/components/scheduleList/ScheduleList';
import type { ScheduleRow } from '@/components/scheduleList/scheduleRows';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { LoadableBody } from '@/components/screen/LoadableScreen';
import type { Loadable } from '@/services/loadable';
import type { EnrollmentOptions } from '@/shared/enrollment/changeEnrollment';
import { useSessionList } from '@/shared/sessions/useSessionList';
import { TimezoneBanner } from '@/shared/timezone/TimezoneBanner';
import { STYLE_OVERRIDE_CONTEXT_TYPE } from '@/theme';

interface Props {
  title: string;
  subtitle?: string;
  items: Loadable<readonly ScheduleRow[]>;
  /** Shown instead of the list if there are no items. */
  whenEmpty: ReactNode;
  enrollment: EnrollmentOptions;
}

const styleOverrideKey = STYLE_OVERRIDE_CONTEXT_TYPE.ALL_SESSIONS;

/** Lists the sessions and appointments within one period of the attendee's day. */
export function TimeSlotScreen({ items, whenEmpty, enrollment, ...header }: Props) {
  const { list, snackBar } = useSessionList(enrollment);
  return (
    <AnimatedScreen {...header} styleOverrideKey={styleOverrideKey}>
      {({ headerHeight }) => (
        <LightSurface style={{ marginTop: headerHeight }}>
          <LoadableBody state={items} headerHeight={0} placeholder={<SessionListPlaceholder />}>
            {(data) =>
              data[0] ? (
                <ScheduleList
                  {...list}
                  data={[{ title: data[0].startTime ?? '', data }]}
                  sectionHeaders={false}
                  listHeader={<TimezoneBanner styleOverrideKey={styleOverrideKey} />}
                />
              ) : (
                whenEmpty
              )
            }
          </LoadableBody>
          {snackBar}
        </LightSurface>
      )}
    </AnimatedScreen>
  );
}
