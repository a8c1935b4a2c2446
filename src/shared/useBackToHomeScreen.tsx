import type { ReactElement } from 'react';
import { BackButton } from '@/components/headers/HeaderButton';
import { useIsFirstRouteInParent, useNavigationParam } from '@/components/navigationAccessors';
import { useEventContext } from '@/database/eventContext';
import { NavigationActions } from '@/navigation/navigationActions';

/** A button back to the event guide, for a screen that was opened in the place of all others. */
export function useBackToHomeScreen(): ReactElement | undefined {
  const { environment, eventId } = useEventContext();
  const leadsHome = useNavigationParam<boolean>('backToHome');
  const isFirst = useIsFirstRouteInParent();
  if (!leadsHome || !isFirst) return undefined;
  return <BackButton onPress={() => NavigationActions.replaceWithHomeScreen(environment, eventId)} />;
}
