import { type ComponentType, useState } from 'react';
import { ErrorBoundary } from 'react-error-boundary';
import { toError } from '@/services/errors';
import { useStreamClient } from '@/shared/messaging/StreamClientContext';

/**
 * Disconnects the chat client if the screen can't be rendered. The data that causes the error stays in the client, so a
 * retry needs a new one.
 */
export function withClientResetOnError(Screen: ComponentType): ComponentType {
  return function WithFreshClientAfterFailure() {
    const { disconnect } = useStreamClient();
    const [failure, setFailure] = useState<Error>();
    // The error boundary around each screen shows the error and offers a retry.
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
