import { useMemo } from 'react';
import type { CustomCardsProps } from '@/components/customCards/LinkSection';
import { useEventContext } from '@/database/eventContext';
import { filterVisibleLinks } from '@/shared/contentVisibility/visibilityRules';
import { resolveAttendeeTokensForLinks } from '@/shared/links/attendeeTokens';
import { useResolveAndNavigateToUrl } from '@/shared/links/useResolveAndNavigateToUrl';
import { getImageFromUrl } from '../linkPreviews';
import type { Guide } from './guide';

/** The planner's own cards, without links to what the user may not see. */
export function useCustomCards({ event, user, settings, isLoggedIn, open }: Guide): CustomCardsProps {
  const { environment } = useEventContext();
  const onLinkCardPressed = useResolveAndNavigateToUrl(isLoggedIn, environment);
  const contentVisibility = event.appConfig?.contentVisibility;
  const { profile } = user;
  const links = useMemo(() => {
    const visible = filterVisibleLinks(settings.links, contentVisibility, { profile });
    return resolveAttendeeTokensForLinks(visible, profile) ?? {};
  }, [settings, contentVisibility, profile]);
  return {
    ...settings.otherCards,
    links,
    onLinkCardPressed,
    onVideoCardPressed: open.video,
    getImageFromUrl,
  };
}
