import { useApolloClient } from '@apollo/client/react';
import { useMemo } from 'react';
import { useNavigation } from '@/components/navigationHooks';
import { useIsMounted } from '@/components/useIsMounted';
import type { LoginHost } from '@/navigation/routeParams';

/** Returns the caller's screen as the host of a login. `isLeft` tells whether the screen has unmounted. */
export function useLoginHost(): LoginHost {
  const client = useApolloClient();
  const navigation = useNavigation();
  const isStillThere = useIsMounted();
  return useMemo(
    () => ({ client, navigation, isLeft: () => !isStillThere() }),
    [client, navigation, isStillThere],
  );
}
