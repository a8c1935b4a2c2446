import { useApolloClient } from '@apollo/client/react';
import { useEffect, useMemo, useRef } from 'react';
import { useNavigation } from '@/components/navigationAccessors';
import type { LoginHost } from '@/navigation/routeParams';

/** The caller's screen as the place where a login goes on, until the screen is gone. */
export function useLoginHost(): LoginHost {
  const client = useApolloClient();
  const navigation = useNavigation();
  const isLeft = useRef(false);
  useEffect(() => {
    isLeft.current = false;
    return () => {
      isLeft.current = true;
    };
  }, []);
  return useMemo(() => ({ client, navigation, isLeft: () => isLeft.current }), [client, navigation]);
}
