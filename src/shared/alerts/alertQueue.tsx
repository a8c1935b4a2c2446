import { StackActions } from '@react-navigation/native';
import { createContext, type ReactElement, type ReactNode, type RefObject, useEffect, useRef } from 'react';
import { dispatch, navigateBack, navigationRef } from '@/navigation/navigationRef';
import type { RouteName } from '@/navigation/routeParams';
import { navigatorRoutes } from '@/navigation/routes';
import { CLOSING_TIME } from './afterDialog';

interface Alert {
  route: 'FadeInContent' | 'FadeInContentWithoutTabBar';
  modalContent: ReactElement;
  isEventLeft: RefObject<boolean>;
}

/** Tells whether the event on whose screens the caller stands has been left. Outside events there is none to leave. */
export const EventLeftContext = createContext<RefObject<boolean>>({ current: false });

const waiting: Alert[] = [];
let isClosing = false;
let unsubscribe: (() => void) | undefined;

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
  if (isClosing || isDialogInFront() || isOpening()) return;
  const next = waiting.shift();
  if (!next) {
    unsubscribe?.();
    unsubscribe = undefined;
  } else if (next.isEventLeft.current) openNext();
  else dispatch(StackActions.push(next.route, { modalContent: next.modalContent }));
}

/** The next dialog leaves people the time to see that this one has gone, and iOS the time to take it away. */
function pause(): void {
  if (isClosing) return;
  isClosing = true;
  setTimeout(() => {
    isClosing = false;
    openNext();
  }, CLOSING_TIME);
}

/**
 * Opens an alert over whatever is in front, which may not be the caller's screen any more. While people are busy with
 * another dialog it waits, and once they have left its event it has nothing to tell them.
 */
export function queueAlert(alert: Alert): void {
  waiting.push(alert);
  unsubscribe ??= navigationRef.addListener('state', () => {
    if (!isDialogInFront()) pause();
  });
  openNext();
}

/** Closes the dialog in front. A second press finds it gone already, and leaves the page beneath alone. */
export function closeDialog(): void {
  if (!isDialogInFront()) return;
  navigateBack();
  pause();
}

export function EventAlerts({ children }: { children: ReactNode }) {
  const isLeft = useRef(false);
  useEffect(() => {
    isLeft.current = false;
    return () => {
      isLeft.current = true;
    };
  }, []);
  return <EventLeftContext value={isLeft}>{children}</EventLeftContext>;
}
