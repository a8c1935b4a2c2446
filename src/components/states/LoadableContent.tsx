import { type ReactNode, useEffect } from 'react';
import type { Loadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';
import { useRouteName } from '../navigationHooks';
import { LoadingState } from '../spinners/LoadingState';
import { ErrorState } from './ErrorState';

interface Props<Value> {
  state: Loadable<Value>;
  /** Shows while the content loads, such as a skeleton. By default a spinner. */
  placeholder?: ReactNode;
  /** Renders a failure. By default an `ErrorState` with a retry button. */
  renderFailure?: (retry: () => void) => ReactNode;
  children: (value: Value) => ReactNode;
}

const logger = new Logger('Loaded');

/**
 * Renders the content when it has loaded, a placeholder until then, and an error with a retry button if loading fails.
 */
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
