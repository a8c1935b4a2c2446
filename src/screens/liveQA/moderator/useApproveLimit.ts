import { useLayoutEffect, useState } from 'react';
import type { AllQuestions } from '@/graphql/operations/liveQA';
import { useLocale } from '@/localization/LocaleContext';
import { LiveQAConfig } from '@/shared/liveQA/LiveQAConfig';
import { useEventSettings } from '@/shared/liveQA/liveQAHooks';
import { getLimitBanner, handleHitLimitation, type LimitBanner } from './approveLimit';

/**
 * Keeps the limit and the number of approved questions up to date. Returns whether the limit is reached, and a banner
 * to warn of it.
 */
export function useApproveLimit(eventId: string, data: AllQuestions | null, isAutoModerated: boolean) {
  const { translate } = useLocale();
  const limit = useEventSettings(eventId).eventSettingsData?.moderatorApprovalLimit;
  const [banner, setBanner] = useState<LimitBanner>();

  useLayoutEffect(() => {
    const config = LiveQAConfig.getInstance();
    config.enterEvent(eventId);
    if (limit) config.setApproveQuestionLimit(limit);
    handleHitLimitation(data);
    const next = getLimitBanner(translate, isAutoModerated);
    setBanner((shown) => (shown?.message === next?.message ? shown : next));
  }, [eventId, limit, data, isAutoModerated, translate]);

  return { banner, hasReachedLimitation: banner?.type === 'error' };
}
