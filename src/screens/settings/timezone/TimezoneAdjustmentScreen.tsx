/*
 * Lets the user choose between the time zone of the event and that of the device, and saves the
 * choice with a mutation. A press takes effect on the screen at once, because `chosen` takes
 * precedence over the preference from the locale context. If the request fails, the choice is
 * dropped and an alert is shown.
 */
import { useApolloClient } from '@apollo/client/react';
import { useState } from 'react';
import { track } from '@/account/analytics';
import { WhiteBackgroundThemeProvider } from '@/components/blocks/BlockThemeProvider';
import type { TimezonePreference } from '@/components/modals/AdjustTimeZoneModal';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { useEventContext } from '@/database/eventContext';
import { UPDATE_USER } from '@/graphql/operations/users';
import { useLocale } from '@/localization/LocaleContext';
import { Logger } from '@/services/logging/logger';
import { useFailureAlert } from '@/shared/alerts/useFailureAlert';
import { TimezoneAdjustmentScreenView } from './TimezoneAdjustmentScreenView';

const logger = new Logger('TimezoneAdjustmentScreen');

export function TimezoneAdjustmentScreen() {
  const client = useApolloClient();
  const { eventId } = useEventContext();
  const { translate, timezonePreference } = useLocale();
  const showFailure = useFailureAlert();
  // Undefined before the first press and after a failure, which is when the preference from the
  // context decides.
  const [chosen, setChosen] = useState<TimezonePreference>();

  function adjust(preference: TimezonePreference): void {
    setChosen(preference);
    // Tracked before the result is known, so failed attempts count too. Choosing 'device' gives
    // the id `timezone_adjust_device_timezone`.
    track({ id: `timezone_adjust_${preference}_timezone`, event_id: eventId }, eventId);
    const variables = { eventId, user: { timezoneDisplayPreference: preference } };
    client.mutate({ mutation: UPDATE_USER, variables }).catch((error) => {
      logger.error('Could not change the time zone', error);
      setChosen(undefined);
      showFailure();
    });
  }

  // Any preference other than 'device', including a missing one, is shown as 'event', so one of
  // the two is always selected.
  return (
    <WhiteBackgroundThemeProvider>
      <AnimatedScreen title={translate('Time-Zone')}>
        {({ headerHeight }) => (
          <BelowHeader headerHeight={headerHeight}>
            <TimezoneAdjustmentScreenView
              currentPreference={chosen ?? (timezonePreference === 'device' ? 'device' : 'event')}
              onAdjustPreference={adjust}
            />
          </BelowHeader>
        )}
      </AnimatedScreen>
    </WhiteBackgroundThemeProvider>
  );
}
