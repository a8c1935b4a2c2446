/*
 * Mounts an event's screens below its context, its GraphQL client and its replicator, and decides
 * what appears in their place while they can't be shown. The decision follows the state of
 * replication: a launch problem comes first, then a moved event, and otherwise the splash screen,
 * which leads over to the screens. Locked and moved events navigate away from an effect, which
 * leaves the event before it opens the next screen.
 */
import { type ReactNode, useEffect, useMemo, useRef } from 'react';
import { useNavigationChildRouteName } from '@/components/navigationHooks';
import { useEventContext } from '@/database/eventContext';
import { GraphQLClientProvider } from '@/graphql/client';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { eventNavigator } from '@/navigation/routes';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { useEventReplicationStateMachine } from '@/replication/eventStateMachine';
import { getConfig } from '@/services/settings/configuration';
import { ScreenBoundary } from '../shell/ScreenBoundary';
import { EventLoadingScreen } from './EventLoadingScreen';
import { EventProvider } from './EventProvider';
import { EventReplicator } from './EventReplicator';
import { EventScreenProviders } from './EventScreenProviders';
import { EventSplashScreen } from './EventSplashScreen';
import { LaunchErrorScreen } from './LaunchErrorScreen';
import { findLaunchProblem } from './launchError';
import { RequiredLoginOpener } from './RequiredLoginOpener';
import { useEventInfo } from './useEventInfo';
import { useEventReporting } from './useEventReporting';
import { useEventSplashImage } from './useEventSplashImage';

interface Props {
  children: ReactNode;
}

/** Wraps all screens of the event that the route names, and provides everything that they rely on. */
export function EventContainer({ children }: Props) {
  const { environment, eventId } = useNavigationParams('PreflightNavigator');
  // The key mounts the whole subtree anew when the route names another event or environment, so
  // that state such as `isInEvent` doesn't carry over.
  return (
    <EventProvider key={`${environment}/${eventId}`} environment={environment} eventId={eventId}>
      <EventGraphQLProvider>
        <EventReplicator>
          {/* Inside the replicator, which can then still download the correction of a document that breaks a screen. */}
          <ScreenBoundary>
            <EventContainerView>{children}</EventContainerView>
          </ScreenBoundary>
        </EventReplicator>
      </EventGraphQLProvider>
    </EventProvider>
  );
}

/**
 * A component of its own, because `useEventContext` must be called below the `EventProvider` that
 * `EventContainer` renders.
 */
function EventGraphQLProvider({ children }: Props) {
  const context = useEventContext();
  const config = useMemo(() => getConfig(context.environment), [context.environment]);
  return (
    <GraphQLClientProvider config={config} context={context}>
      {children}
    </GraphQLClientProvider>
  );
}

function EventContainerView({ children }: Props) {
  const { environment, eventId } = useEventContext();
  const isInFront = useNavigationChildRouteName() === eventNavigator.name;
  const { machine, statusChecks } = useEventReplicationStateMachine(eventId, {
    statusChecks: ['isError', 'isPreviewDownloaded', 'isEventMoved'],
  });
  const { isError, isPreviewDownloaded, isEventMoved } = statusChecks;
  const splashImageSource = useEventSplashImage(eventId, isPreviewDownloaded);
  useEventReporting(isPreviewDownloaded);

  // While an error is shown, the event's navigator isn't mounted. Its route then names the screen that was opened
  // first, which may be the login, so the last value is kept.
  const isInEvent = useRef(false);
  // Example: with the event in front, the value is true. When an error then unmounts the
  // navigator, `isInFront` can turn false, but `isError` keeps the value true. Once neither holds,
  // it falls back to false. It is set during rendering, since the next statement already needs it.
  isInEvent.current = isInFront || (isError && isInEvent.current);

  // False without an error, so the checks below fall through. Kinds of problem other than the two
  // named ones get the general error screen.
  const problem = isError && findLaunchProblem(machine.data.error, isPreviewDownloaded, isInEvent.current);
  if (problem === 'over') return <EventIsOver />;
  if (problem === 'locked') return <EventIsLocked requiresLogin={machine.data.error?.info.requiresLogin} />;
  if (problem) return <LaunchErrorScreen />;
  // Checked after the problems, so an event that has moved but also fails to launch shows the
  // problem.
  if (isEventMoved) return <EventHasMoved />;
  return (
    <EventSplashScreen
      isPreviewDownloaded={isPreviewDownloaded}
      splashImageSource={splashImageSource}
      renderLoading={() => <EventLoadingScreen environment={environment} eventId={eventId} />}
      renderContent={({ loadingVisible }) =>
        loadingVisible ? null : (
          <EventScreenProviders>
            {children}
            <RequiredLoginOpener />
          </EventScreenProviders>
        )
      }
    />
  );
}

function EventIsOver() {
  const { translate } = useLocale();
  const { environment, eventId } = useEventContext();
  const { title: eventName } = useEventInfo(environment, eventId);
  // The sync service refuses unknown events in the same way.
  if (!eventName) return <LaunchErrorScreen />;
  return (
    <LaunchErrorScreen
      header={translate('Error-ArchivedEvent-Header', { eventName })}
      body={translate('Error-ArchivedEvent-Body')}
    />
  );
}

/** Leaves the event, and asks for its access code. After that, the event opens again. */
function EventIsLocked({ requiresLogin }: { requiresLogin?: boolean }) {
  const { environment, eventId } = useEventContext();
  // Navigation changes state outside this component, so it has to wait until rendering is done.
  // The event is left first, and then the access code screen opens. The effect repeats if one of
  // its three values changes.
  useEffect(() => {
    NavigationActions.exitEvent();
    NavigationActions.openEventAccessCode(environment, eventId, requiresLogin);
  }, [environment, eventId, requiresLogin]);
  // Stays visible until the navigation takes effect.
  return <LaunchErrorScreen />;
}

function EventHasMoved() {
  // Runs once per mount, in the same order as for a locked event: leave first, then open the
  // message.
  useEffect(() => {
    NavigationActions.exitEvent();
    NavigationActions.openEventMovedAppsError();
  }, []);
  return null;
}
