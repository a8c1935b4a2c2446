import { useMemo } from 'react';
import type { ChipRecord } from '@/components/chips/ChipsList';
import { isIconName } from '@/components/icons/Icon';
import { useLocale } from '@/localization/LocaleContext';
import { sortOldestFirst } from '../floorPlans';
import { findQuickLinks } from '../quickLinks';
import { type Guide, hasFeature, isGameShown } from './guide';

export function useQuickLinkChips(guide: Guide) {
  const { translate } = useLocale();
  return useMemo(() => {
    const { event, user, settings, open } = guide;
    const floorPlans = sortOldestFirst(event.floorPlans);
    const pages = {
      eventFeatures: event.eventFeatures,
      isGameShown: isGameShown(guide),
      isAttendeeListEnabled: hasFeature(guide, 'ATTENDEE_LIST'),
      contentVisibility: event.appConfig?.contentVisibility,
      user,
      floorPlans,
    };
    const configured = settings.isOn('showQuickLinksWidget') ? settings.quickLinks : [];
    return {
      chips: findQuickLinks(configured, pages, translate).map(
        ({ id, name = '', icon = '' }): ChipRecord => ({
          id,
          name,
          icon: isIconName(icon) ? icon : undefined,
          accessibilityLabel: translate('EventGuide-QuickLinkAccessibilityLabel', { name }),
        }),
      ),
      onChipPressed: ({ id }: ChipRecord) => open.chip(id, event.appConfig?.customPages, floorPlans),
    };
  }, [guide, translate]);
}
