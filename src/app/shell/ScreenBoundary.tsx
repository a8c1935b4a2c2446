import { type ErrorInfo, type ReactNode, useContext, useEffect } from 'react';
import { ErrorBoundary, type FallbackProps } from 'react-error-boundary';
import { SafeAreaView } from 'react-native-safe-area-context';
import { IconButton } from '@/components/buttons/IconButton';
import { ThemedStatusBar } from '@/components/headers/ThemedStatusBar';
import { useNavigation } from '@/components/navigationHooks';
import { ErrorState } from '@/components/states/ErrorState';
import { useThemedStyles } from '@/components/useThemedStyles';
import { EventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { eventScreenRoutes } from '@/navigation/routes';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import type { AppTheme } from '@/theme';

/** Gives the cache monitors time to process the changed document. */
const RETRY_DELAY_MS = 500;

const logger = new Logger('ScreenBoundary');

export function logRenderError(failure: unknown, { componentStack }: ErrorInfo): void {
  logger.error(`Could not render: ${toError(failure).message}`, componentStack);
}

/** Shows an error in place of a screen that fails to render. Its navigator and everything around it keep working. */
export function ScreenBoundary({ children }: { children: ReactNode }) {
  return (
    <ErrorBoundary FallbackComponent={FailedScreen} onError={logRenderError}>
      {children}
    </ErrorBoundary>
  );
}

interface ShownRoute {
  name: string;
  params?: object;
}

const paths = new Map<string, string>(Object.values(eventScreenRoutes).map(({ name, path }) => [name, path]));

/**
 * Returns the values of the parameters in the screen's path, which identify the session, page or person that it shows.
 */
function identifySubject({ name, params = {} }: ShownRoute): string {
  const given = new Map<string, unknown>(Object.entries(params));
  return [...(paths.get(name) ?? '').matchAll(/:(\w+)/g)]
    .map(([, parameter = '']) => given.get(parameter))
    .join();
}

/**
 * The `screenLayout` of all navigators. If a link leads to another page on the same route, the new key resets the state
 * of the screen.
 */
export const wrapInScreenBoundary = ({ route, children }: { route: ShownRoute; children: ReactNode }) => (
  <ScreenBoundary key={identifySubject(route)}>{children}</ScreenBoundary>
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
      <ThemedStatusBar backgroundColor={themed.screen.backgroundColor} />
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

/**
 * Tries again when a document of the event changes. The most likely cause of the failure is a malformed document, which
 * the organiser may correct at any time.
 */
function useRetryOnDocumentChange(retry: () => void): void {
  const eventDatabase = useContext(EventContext)?.eventDatabase;
  useEffect(() => {
    let isShown = true;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const subscribing = eventDatabase?.subscribeToDocumentChanges({ type: 'regex', regex: '.*' }, () => {
      if (isShown) timer ??= setTimeout(retry, RETRY_DELAY_MS);
    });
    return () => {
      isShown = false;
      clearTimeout(timer);
      subscribing
        ?.then((unsubscribe) => unsubscribe())
        .catch((failure) => logger.warn('Could not subscribe to document changes', failure));
    };
  }, [eventDatabase, retry]);
}
