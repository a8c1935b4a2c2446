import { useState } from 'react';
import { LightSurface } from '@/components/blocks/LightSurface';
import { HeaderSearchBar } from '@/components/headerParts/HeaderSearchBar';
import { SessionListPlaceholder } from '@/components/placeholders/sessionPlaceholders';
import { ScheduleList } from '@/components/scheduleList/ScheduleList';
import { NothingFoundInSchedule } from '@/components/scheduleList/SessionListScreen';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { LoadableBody } from '@/components/screen/LoadableScreen';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { toLoadable } from '@/services/loadable';
import { SESSION_INTERACTION_ORIGINS } from '@/shared/enrollment/enrollment';
import type { AuthStatus } from '@/shared/gates/withAuthStatus';
import { withScheduleAccess } from '@/shared/sessions/scheduleAccess';
import { usePagedSessionList } from '@/shared/sessions/useSessionList';
import { TimezoneBanner } from '@/shared/timezone/TimezoneBanner';
import { useHasElapsed } from '@/shared/useHasElapsed';
import { STYLE_OVERRIDE_CONTEXT_TYPE } from '@/theme';
import { shouldSearch, useScheduleSearch } from './scheduleSearch';

const PLACEHOLDER_DELAY_MS = 1000;

/** Mounted while a search is loading. It appears only in slow searches, since it would just flash in fast ones. */
const SlowSearchPlaceholder = () => useHasElapsed(PLACEHOLDER_DELAY_MS) && <SessionListPlaceholder />;

const timezoneBanner = (
  <TimezoneBanner styleOverrideKey={STYLE_OVERRIDE_CONTEXT_TYPE.SCHEDULE_SEARCH} disableTimezoneAdjust />
);

function ScheduleSearch({ eventId, isLoggedIn }: AuthStatus) {
  const { translate } = useLocale();
  const [term, setTerm] = useState('');
  const search = useScheduleSearch(eventId, term);
  const { list, snackBar } = usePagedSessionList(search, {
    isLoggedIn,
    factOrigin: SESSION_INTERACTION_ORIGINS.SCHEDULE_SEARCH,
  });

  const searchBar = (
    <HeaderSearchBar
      inputProps={{
        onChangeText: setTerm,
        onClose: NavigationActions.goBack,
        accessibilityLabel: translate('Schedule-SearchPlaceholder'),
        closeButtonAccessibilityLabel: translate('EventHeader-Accessibility-CloseSearch'),
        textInput: {
          placeholder: translate('Schedule-SearchPlaceholder'),
          accessibilityHint: translate('ScheduleScreen-SearchInputAccessibilityHint'),
          autoCapitalize: 'none',
        },
      }}
    />
  );

  return (
    <AnimatedScreen title={translate('Schedule-Title')} headerLeftHidden footer={{ footerComp: searchBar }}>
      {({ headerHeight }) => (
        <LightSurface style={{ marginTop: headerHeight }}>
          {shouldSearch(term) && (
            <LoadableBody
              state={toLoadable(search, (found) => found)}
              headerHeight={0}
              placeholder={<SlowSearchPlaceholder />}
            >
              {({ schedule, areAllSessionsIncluded }) =>
                schedule.length > 0 ? (
                  <ScheduleList
                    key={term}
                    {...list}
                    data={schedule}
                    useTopHeader={false}
                    hideEnrollment={areAllSessionsIncluded}
                    listHeader={timezoneBanner}
                  />
                ) : (
                  <>
                    {timezoneBanner}
                    <NothingFoundInSchedule />
                  </>
                )
              }
            </LoadableBody>
          )}
          {snackBar}
        </LightSurface>
      )}
    </AnimatedScreen>
  );
}

export const ScheduleSearchScreen = withScheduleAccess(ScheduleSearch);
