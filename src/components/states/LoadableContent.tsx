import { type ReactNode, useEffect } from 'react';
import type { Loadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';
import { useRouteName } from '../navigationHooks';
import { LoadingState } from '../spinners/LoadingState';
import { ErrorState } from './ErrorState';

interface Props<Value> {
  state: Loadable<Value>;
  /** Shows while there is nothing yet: a skeleton of the content, where it has one. */
  placeholder?: ReactNode;
  /** Draws the failure, where the plain error state doesn't fit. */
  renderFailure?: (retry: () => void) => ReactNode;
  children: (value: Value) => ReactNode;
}

const logger = new Logger('Loaded');

/** Draws content once it is there, and until then the wait or the failure with its retry. */
export function LoadableContent<Value>({
  state,
  placeholder = <LoadingState />,
  renderFailure = (retry) => <ErrorState onRetry={retry} />,
  children,
}: Props<Value>) {
  const routeName = useRouteName();
  const failure = state.is === 'failed' ? state.error.message : undefined;
  useEffect(() => {
    if (failure !== undefined) logger.error(`Could not load ${routeName}: ${failure}`);
  }, [failure, routeName]);

  if (state.is === 'loading') return placeholder;
  if (state.is === 'failed') return renderFailure(state.retry);
  return children(state.value);
}
