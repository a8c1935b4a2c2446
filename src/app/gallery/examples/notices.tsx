/*
 * Shows notices that take up a part of a page: the time zone bar in two variants, an empty state
 * with an action, and the request to allow notifications. Sample texts fill the wording and the
 * handlers do nothing.
 */
import { View } from 'react-native';
import { EmptyStateFull, PushNotificationsBanner, TimezoneHeader } from '@/components';
import type { Examples } from '../example';

const nothing = () => undefined;

/**
 * The labels are keyed by the same zone name that is passed as eventTimezone, and the two must
 * stay equal for the label to belong to that zone. The confirming handler of the banner is async,
 * unlike the cancelling one.
 */
export const notices: Examples = {
  'Time zone': ({ texts: { place } }) => (
    <>
      <TimezoneHeader
        canAdjustTimezone
        eventTimezone="Europe/Berlin"
        timezoneLabels={{ 'Europe/Berlin': { long: place } }}
        onAdjustPress={nothing}
      />
      <TimezoneHeader timezonePreference="device" onAdjustPress={nothing} />
    </>
  ),
  'Nothing to show': ({ texts: { headline, paragraph, action } }) => (
    <View style={{ minHeight: 400 }}>
      <EmptyStateFull
        illustrationKey="search_placeholder"
        title={headline}
        subtitle={paragraph}
        action={{ label: action, onPress: nothing }}
      />
    </View>
  ),
  'Asking for notifications': ({ texts: { headline, paragraph, action, cancel } }) => (
    <PushNotificationsBanner
      headerText={headline}
      bodyText={paragraph}
      okButtonText={action}
      onOkClickAction={async () => undefined}
      cancelButtonText={cancel}
      onCancelClickAction={nothing}
    />
  ),
};
