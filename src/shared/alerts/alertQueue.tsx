import { StackActions } from '@react-navigation/native';
import { createContext, type ReactElement, type ReactNode } from 'react';
import { useIsMounted } from '@/components/useIsMounted';
import { dispatch, navigateBack, navigationRef } from '@/navigation/navigationRef';
import type { RouteName } from '@/navigation/routeParams';
import { navigatorRoutes } from '@/navigation/routes';

interface Alert {
  route: 'FadeInContent' | 'FadeInContentWithoutTabBar';
  /** Those with the same key say the same. */
  modalContent: ReactElement;
  isEventOpen: () => boolean;
}

/** Tells whether the event on whose screens the caller stands is still open. Outside events there is none to leave. */
export const EventOpenContext = createContext<() => boolean>(() => true);

/** In milliseconds: until a dialog, or a page that covers the tabs, has come or gone. */
const MAX_TRANSITION_MS = 700;

const pendingAlerts: Alert[] = [];
let transitionTimer: ReturnType<typeof setTimeout> | undefined;

function isDialogInFront(): boolean {
  const { params } = navigationRef.current?.getCurrentRoute() ?? {};
  return params !== undefined && 'modalContent' in params;
}

/**
 * An event that is still opening has no navigator to show a dialog: the directory's would leave the event for it. And
 * a pressed notification opens its page only while nothing covers the screen that waits for it.
 */
function isOpening(): boolean {
  const name = navigationRef.current?.getCurrentRoute()?.name ?? '';
  return name in navigatorRoutes || name === ('NotificationClickHandler' satisfies RouteName);
}

function openNext(): void {
  if (transitionTimer || isDialogInFront() || isOpening()) return;
  const next = pendingAlerts.shift();
  if (next?.isEventOpen() === false) openNext();
  else if (next) dispatch(StackActions.push(next.route, { modalContent: next.modalContent }));
}

function openNextAfterTransition(): void {
  clearTimeout(transitionTimer);
  transitionTimer = setTimeout(() => {
    transitionTimer = undefined;
    openNext();
  }, MAX_TRANSITION_MS);
}

/** What lies over an event's tabs, or the tabs themselves. */
const getTopEventRouteKey = () =>
  navigationRef.current?.getRootState()?.routes.at(-1)?.state?.routes.at(-1)?.key;

let topEventRouteKey: string | undefined;

/**
 * The next dialog leaves people the time to see that the last one has gone. And on iOS, a stack that is to open one
 * while a cover comes or goes doesn't, and opens none ever after.
 */
function trackTransitions(): void {
  const before = topEventRouteKey;
  topEventRouteKey = getTopEventRouteKey();
  if (topEventRouteKey !== before || pendingAlerts.length > 0) openNextAfterTransition();
}

navigationRef.addListener('state', trackTransitions);

/** The dialog in front, or one that waits, may say the same. */
function isAlreadyQueued({ modalContent: { key } }: Alert): boolean {
  if (key === null) return false;
  const inFront = navigationRef.current?.getCurrentRoute()?.params as Partial<Alert> | undefined;
  const next = pendingAlerts.filter(({ isEventOpen }) => isEventOpen());
  return [inFront, ...next].some((alert) => alert?.modalContent?.key === key);
}

/**
 * Opens an alert over whatever is in front, which may not be the caller's screen any more. While people are busy with
 * another dialog it waits, and once they have left its event it has nothing to tell them.
 */
export function queueAlert(alert: Alert): void {
  // It may come before word of the change that it follows.
  trackTransitions();
  if (isAlreadyQueued(alert)) return;
  pendingAlerts.push(alert);
  openNext();
}

/** Closes the dialog in front. A second press finds it gone already, and leaves the page beneath alone. */
export function closeDialog(): void {
  if (!isDialogInFront()) return;
  navigateBack();
  openNextAfterTransition();
}

export function EventAlerts({ children }: { children: ReactNode }) {
  const isMounted = useIsMounted();
  return <EventOpenContext value={isMounted}>{children}</EventOpenContext>;
}
