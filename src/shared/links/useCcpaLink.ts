import { useExternalLinkTapped } from '@/account/analytics';
import { useQuery } from '@/graphql/client';
import { GET_PRIVACY_COMPLIANCE_POLICY_DATA } from '@/graphql/operations/events';
import { useLocale } from '@/localization/LocaleContext';
import { Logger } from '@/services/logging/logger';
import { useEventId } from '../event/useEventId';
import { useLogError } from '../tracking/useLogError';

const logger = new Logger('useCcpaLink');

/**
 * Returns the event's link to the page where users can object to the sale of their data (CCPA), and its press handler.
 */
export function useCcpaLink() {
  const { locale } = useLocale();
  const { data, error } = useQuery(GET_PRIVACY_COMPLIANCE_POLICY_DATA, {
    variables: { eventId: useEventId(), locale },
  });
  useLogError(logger, 'Error loading the privacy compliance policy', error);
  const ccpaData = data?.event?.privacyCompliancePolicy;
  const onClickPrivacy = useExternalLinkTapped(
    ccpaData?.ccpaExternalDoNotSellUrl ?? '',
    ccpaData?.ccpaLinkText,
    {
      eventName: 'ccpa_link_tapped',
      entityId: 'ccpaLinkLoginScreen',
    },
  );
  return { ccpaData, onClickPrivacy, isCcpaPending: !data && !error };
}
