import { useExternalLinkTapped } from '@/account/analytics';
import { useQuery } from '@/graphql/client';
import { GET_PRIVACY_COMPLIANCE_POLICY_DATA } from '@/graphql/operations/events';
import { useLocale } from '@/localization/localeContext';
import { useEventId } from '../event/useEventId';

/** The event's link to where people ask that their data not be sold. */
export function useCcpaLink() {
  const { locale } = useLocale();
  const { data } = useQuery(GET_PRIVACY_COMPLIANCE_POLICY_DATA, {
    variables: { eventId: useEventId(), locale },
  });
  const ccpaData = data?.event?.privacyCompliancePolicy;
  const onClickPrivacy = useExternalLinkTapped(
    ccpaData?.ccpaExternalDoNotSellUrl ?? '',
    ccpaData?.ccpaLinkText,
    {
      eventName: 'ccpa_link_tapped',
      entityId: 'ccpaLinkLoginScreen',
    },
  );
  return { ccpaData, onClickPrivacy };
}
