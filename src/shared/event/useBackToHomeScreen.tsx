import type { ReactElement } from 'react';
import { BackButton } from '@/components/headers/HeaderButton';
import { useIsFirstRouteInParent } from '@/components/navigationAccessors';
import { useEventContext } from '@/database/eventContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useCommonEventParams } from '@/navigation/useNavigationParams';

/** A button back to the event guide, for a screen that was opened in the place of all others. */
export function useBackToHomeScreen(): ReactElement | undefined {
  const { environment, eventId } = useEventContext();
  const { backToHome } = useCommonEventParams();
  const isFirst = useIsFirstRouteInParent();
  if (!backToHome || !isFirst) return undefined;
  return <BackButton onPress={() => NavigationActions.replaceWithHomeScreen(environment, eventId)} />;
}
