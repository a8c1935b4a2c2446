import { StackActions } from '@react-navigation/native';
import { createContext, type ReactElement, type ReactNode } from 'react';
import { useIsMounted } from '@/components/useIsMounted';
import { dispatch, navigateBack, navigationRef } from '@/navigation/navigationRef';
import type { RouteName } from '@/navigation/routeParams';
import { navigatorRoutes } from '@/navigation/routes';
import { isDialog } from '@/navigation/stateUtils';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';

export interface Alert {
  route: 'FadeInContent' | 'FadeInContentWithoutTabBar';
  /** The element's `key` identifies the message: an alert is dropped if one with the same key is open or queued. */
  modalContent: ReactElement;
  /** Whether the alert asks about the page below it, and so must not open again over another page. */
  isAboutPage?: boolean;
  isEventOpen: () => boolean;
}

/** Returns whether the event of the calling screen is still open. Always true outside events. */
export const EventOpenContext = createContext<() => boolean>(() => true);

/** Time in which a dialog, or a page that covers the tabs, finishes opening or closing. */
const MAX_TRANSITION_MS = 700;

const pendingAlerts: Alert[] = [];
const openedAlerts = new WeakMap<ReactElement, Alert>();
let transitionTimer: ReturnType<typeof setTimeout> | undefined;

const isDialogInFront = (): boolean => isDialog(navigationRef.current?.getCurrentRoute() ?? {});

/**
 * Whether dialogs have to wait for a screen that is still opening. While an event is opening, only the event list's
 * stack could show a dialog, and showing it would close the event. `NotificationClickHandler` opens the page of a
 * pressed notification only while it is focused, and a dialog would take the focus.
 */
function isOpening(): boolean {
  const name = navigationRef.current?.getCurrentRoute()?.name ?? '';
  return name in navigatorRoutes || name === ('NotificationClickHandler' satisfies RouteName);
}

function openNext(): void {
  if (transitionTimer || isDialogInFront() || isOpening()) return;
  const next = pendingAlerts.shift();
  if (next?.isEventOpen() === false) openNext();
  else if (next) {
    openedAlerts.set(next.modalContent, next);
    dispatch(StackActions.push(next.route, { modalContent: next.modalContent }));
  }
}

function openNextAfterTransition(): void {
  clearTimeout(transitionTimer);
  transitionTimer = setTimeout(() => {
    transitionTimer = undefined;
    openNext();
  }, MAX_TRANSITION_MS);
}

/** Returns the key of the top route in the event's stack: the tabs, or a page that covers them. */
const getTopEventRouteKey = () =>
  navigationRef.current?.getRootState()?.routes.at(-1)?.state?.routes.at(-1)?.key;

let topEventRouteKey: string | undefined;

/**
 * Delays the next dialog after each transition, so that users notice that the last one has closed. On iOS, the delay
 * also avoids a fault of react-native-screens 4: a stack that opens a dialog while a page above the tabs appears or
 * disappears shows neither this dialog nor any later one.
 */
function trackTransitions(): void {
  const before = topEventRouteKey;
  topEventRouteKey = getTopEventRouteKey();
  if (topEventRouteKey !== before || pendingAlerts.length > 0) openNextAfterTransition();
}

navigationRef.addListener('state', trackTransitions);

// The user may not have read an alert that was removed below a new page, so it opens again over that page.
broadcaster.subscribe(
  broadcastEvents.COVERED_DIALOGS_REMOVED,
  (dialogs: { params: { modalContent: ReactElement } }[]) => {
    for (const { params } of dialogs) {
      const alert = openedAlerts.get(params.modalContent);
      if (alert && !alert.isAboutPage && !pendingAlerts.includes(alert)) pendingAlerts.push(alert);
    }
  },
);

/** Whether an alert with the same key is open or queued. */
function isAlreadyQueued({ modalContent: { key } }: Alert): boolean {
  if (key === null) return false;
  const inFront = navigationRef.current?.getCurrentRoute()?.params as Partial<Alert> | undefined;
  const next = pendingAlerts.filter(({ isEventOpen }) => isEventOpen());
  return [inFront, ...next].some((alert) => alert?.modalContent?.key === key);
}

/**
 * Opens an alert over the current screen, which may not be the caller's any more. The alert waits while another dialog
 * is open, and is dropped if the user leaves its event meanwhile.
 */
export function queueAlert(alert: Alert): void {
  // React Navigation emits `state` only after the next render, so a navigation right before this call isn't tracked
  // yet.
  trackTransitions();
  if (isAlreadyQueued(alert)) return;
  pendingAlerts.push(alert);
  openNext();
}

/** Closes the open dialog. Does nothing if there is none, so that a second press doesn't close the page below. */
export function closeDialog(): void {
  if (!isDialogInFront()) return;
  navigateBack();
  openNextAfterTransition();
}

export function EventAlerts({ children }: { children: ReactNode }) {
  const isMounted = useIsMounted();
  return <EventOpenContext value={isMounted}>{children}</EventOpenContext>;
}
