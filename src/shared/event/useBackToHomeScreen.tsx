import type { ReactElement } from 'react';
import { BackButton } from '@/components/headers/HeaderButton';
import { useIsFirstRouteInParent } from '@/components/navigationHooks';
import { useEventContext } from '@/database/eventContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useCommonEventParams } from '@/navigation/useNavigationParams';

/**
 * Returns a function that goes back to the event guide, if the screen was opened with `backToHome` and has no other
 * below it.
 */
export function useGoToHomeScreen(): (() => void) | undefined {
  const { environment, eventId } = useEventContext();
  const { backToHome } = useCommonEventParams();
  const isFirst = useIsFirstRouteInParent();
  if (!backToHome || !isFirst) return undefined;
  return () => NavigationActions.replaceWithHomeScreen(environment, eventId);
}

/** Returns the header's back button for `useGoToHomeScreen`, if the screen needs one. */
export function useBackToHomeScreen(styleOverrideKey?: string): ReactElement | undefined {
  const goHome = useGoToHomeScreen();
  return goHome && <BackButton onPress={goHome} styleOverrideKey={styleOverrideKey} />;
}
