import type { ReactElement } from 'react';
import { BackButton } from '@/components/headers/HeaderButton';
import { useIsFirstRouteInParent } from '@/components/navigationHooks';
import { useEventContext } from '@/database/eventContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useCommonEventParams } from '@/navigation/useNavigationParams';

/** The way back to the event guide, for a screen that was opened in the place of all others. */
export function useGoToHomeScreen(): (() => void) | undefined {
  const { environment, eventId } = useEventContext();
  const { backToHome } = useCommonEventParams();
  const isFirst = useIsFirstRouteInParent();
  if (!backToHome || !isFirst) return undefined;
  return () => NavigationActions.replaceWithHomeScreen(environment, eventId);
}

/** Its button, for the header. */
export function useBackToHomeScreen(): ReactElement | undefined {
  const goHome = useGoToHomeScreen();
  return goHome && <BackButton onPress={goHome} />;
}
