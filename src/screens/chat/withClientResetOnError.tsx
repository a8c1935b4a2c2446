import { type ComponentType, useState } from 'react';
import { ErrorBoundary } from 'react-error-boundary';
import { toError } from '@/services/errors';
import { useStreamClient } from '@/shared/messaging/StreamClientContext';

/** What a screen could not draw stays in the client's state: the screen's retry needs another client. */
export function withClientResetOnError(Screen: ComponentType): ComponentType {
  return function WithFreshClientAfterFailure() {
    const { disconnect } = useStreamClient();
    const [failure, setFailure] = useState<Error>();
    // Every screen has a boundary of its own, which tells people and offers the retry.
    if (failure) throw failure;

    function dropClient(thrown: unknown) {
      void disconnect();
      setFailure(toError(thrown));
    }
    return (
      <ErrorBoundary fallback={null} onError={dropClient}>
        <Screen />
      </ErrorBoundary>
    );
  };
}
