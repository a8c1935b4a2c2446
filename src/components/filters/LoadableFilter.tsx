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

/** A page of filters is blank until its data is there: it takes the choice that it starts with only once. */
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
