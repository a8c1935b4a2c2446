import { useApolloClient } from '@apollo/client/react';
import { useMemo } from 'react';
import { useNavigation } from '@/components/navigationHooks';
import { useIsMounted } from '@/components/useIsMounted';
import type { LoginHost } from '@/navigation/routeParams';

/**
 * Returns what a login needs from the screen on which it runs: the Apollo client, the screen's navigation, and whether
 * the user has left the screen.
 */
export function useLoginHost(): LoginHost {
  const client = useApolloClient();
  const navigation = useNavigation();
  const isStillThere = useIsMounted();
  return useMemo(
    () => ({ client, navigation, isLeft: () => !isStillThere() }),
    [client, navigation, isStillThere],
  );
}
