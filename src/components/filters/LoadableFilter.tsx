import type { ReactNode } from 'react';
import type { Loadable } from '@/services/loadable';
import { CloseButton } from '../headers/HeaderButton';
import { ApolloErrorScreen } from '../screen/stateScreens';
import { FilterPage } from './FilterPage';
import { useCloseFilters } from './useCloseFilters';

interface Props<Value> {
  state: Loadable<Value>;
  children: (value: Value) => ReactNode;
}

/**
 * Renders a page of filters once its data has loaded, and a blank page until then. A page reads its initial selection
 * only when it mounts.
 */
export function LoadableFilter<Value>({ state, children }: Props<Value>) {
  const close = useCloseFilters();
  if (state.is === 'ready') return children(state.value);
  if (state.is === 'loading') return <FilterPage />;
  return (
    <ApolloErrorScreen
      headerProps={{ headerRight: <CloseButton onPress={close} /> }}
      onRefresh={async () => state.retry()}
    />
  );
}
