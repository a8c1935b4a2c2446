import { type ErrorInfo, type ReactNode, useContext, useEffect } from 'react';
import { ErrorBoundary, type FallbackProps } from 'react-error-boundary';
import { SafeAreaView } from 'react-native-safe-area-context';
import { IconButton } from '@/components/buttons/IconButton';
import { useNavigation } from '@/components/navigationAccessors';
import { ErrorState } from '@/components/states/ErrorState';
import { useThemedStyles } from '@/components/useThemedStyles';
import { EventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/localeContext';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import type { AppTheme } from '@/theme';

/** In milliseconds: the time for the cache monitors to take a change in. */
const SETTLING = 500;

const logger = new Logger('ScreenBoundary');

export function logFailedDrawing(failure: unknown, { componentStack }: ErrorInfo): void {
  logger.error(`Could not draw: ${toError(failure).message}`, componentStack);
}

/** Keeps a failure to the screen that fails: its navigator and everything around it go on. */
export function ScreenBoundary({ children }: { children: ReactNode }) {
  return (
    <ErrorBoundary FallbackComponent={FailedScreen} onError={logFailedDrawing}>
      {children}
    </ErrorBoundary>
  );
}

/** Every navigator's `screenLayout`. */
export const inScreenBoundary = ({ children }: { children: ReactNode }) => (
  <ScreenBoundary>{children}</ScreenBoundary>
);

const themedStyles = ({ colors }: AppTheme) =>
  ({
    screen: { flex: 1, backgroundColor: colors.base },
    bar: { alignSelf: 'flex-start', margin: 8 },
  }) as const;

function FailedScreen({ resetErrorBoundary: retry }: FallbackProps) {
  const { translate } = useLocale();
  const navigation = useNavigation();
  const themed = useThemedStyles(themedStyles);
  useRetryOnDocumentChange(retry);
  return (
    <SafeAreaView edges={['top']} style={themed.screen}>
      {navigation.canGoBack() && (
        <IconButton
          iconName="close_medium"
          accessibilityLabel={translate('Navigation-GoBack')}
          onPress={() => navigation.goBack()}
          style={themed.bar}
        />
      )}
      <ErrorState onRetry={retry} />
    </SafeAreaView>
  );
}

/** Inside an event the likeliest cause is a malformed document, which its planner may correct at any time. */
function useRetryOnDocumentChange(retry: () => void): void {
  const eventDatabase = useContext(EventContext)?.eventDatabase;
  useEffect(() => {
    let isShown = true;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const subscribing = eventDatabase?.subscribeToDocumentChanges({ type: 'regex', regex: '.*' }, () => {
      if (isShown) timer ??= setTimeout(retry, SETTLING);
    });
    return () => {
      isShown = false;
      clearTimeout(timer);
      subscribing
        ?.then((unsubscribe) => unsubscribe())
        .catch((failure) => logger.warn('Could not follow the documents', failure));
    };
  }, [eventDatabase, retry]);
}
