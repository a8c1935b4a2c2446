import { MoodThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { ScheduleError } from '@/components/calendar/scheduleStates';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { ACTION } from '@/shared/appointments/appointmentConstants';
import { STYLE_OVERRIDE_CONTEXT_TYPE } from '@/theme';
import type { AppointmentPress } from './AppointmentListItem';
import { AppointmentsScreenView } from './AppointmentsScreenView';
import { appointmentTestIds } from './testIds';
import { useAppointmentRequests } from './useAppointmentRequests';

const styleOverrideKey = STYLE_OVERRIDE_CONTEXT_TYPE.ALL_SESSIONS;

/** Lists the requests for appointments that the attendee hasn't answered yet. */
export function AppointmentsScreen() {
  const { environment, eventId } = useEventContext();
  const { translate } = useLocale();
  const { requests, loading, retry, canCreate } = useAppointmentRequests();
  const createLabel = translate('Universal-Create');

  function open({ appointment: { id, name, startTime, appointmentType }, action }: AppointmentPress) {
    if (action === ACTION.TO_VIEW_SCHEDULE) NavigationActions.openSchedule(environment, eventId, startTime);
    else NavigationActions.openViewAppointmentWebView(eventId, name ?? '', id, appointmentType ?? undefined);
  }

  return (
    <AnimatedScreen
      title={translate('Appointments-List-Header-Title')}
      styleOverrideKey={styleOverrideKey}
      headerRight={
        canCreate && (
          <HeaderButton
            iconName="add_2"
            accessibilityLabel={createLabel}
            styleOverrideKey={styleOverrideKey}
            onPress={() =>
              NavigationActions.openAppointmentWebView(eventId, { name: createLabel, operation: 'create' })
            }
            testID={appointmentTestIds.CREATE_BUTTON}
          />
        )
      }
    >
      {(bindings) => (
        <MoodThemeProvider>
          {retry ? (
            <BelowHeader {...bindings}>
              <ScheduleError onRetry={retry} />
            </BelowHeader>
          ) : (
            <AppointmentsScreenView
              {...bindings}
              appointmentsData={requests}
              onPress={open}
              loading={loading}
            />
          )}
        </MoodThemeProvider>
      )}
    </AnimatedScreen>
  );
}
