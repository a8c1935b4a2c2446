import { useApolloClient } from '@apollo/client/react';
import { useMemo } from 'react';
import { useNavigation } from '@/components/navigationHooks';
import { useIsMounted } from '@/components/useIsMounted';
import type { LoginHost } from '@/navigation/routeParams';

/** The caller's screen as the place where a login goes on, until the screen is gone. */
export function useLoginHost(): LoginHost {
  const client = useApolloClient();
  const navigation = useNavigation();
  const isStillThere = useIsMounted();
  return useMemo(
    () => ({ client, navigation, isLeft: () => !isStillThere() }),
    [client, navigation, isStillThere],
  );
}
