import type { ComponentType } from 'react';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { GoVisibleToMessage } from './MessageVisibilityScreen';
import { LockedMessagesScreen } from './messagingErrorScreens';
import { WithVisibilityCheck } from './WithVisibilityCheck';
import { withClientResetOnError } from './withClientResetOnError';

/** Limits a screen to attendees who are logged in and whose profile is visible. */
export const withMessagingAccess = (Screen: ComponentType): ComponentType =>
  WithVisibilityCheck(
    withAccessCheck(withClientResetOnError(Screen), 'LockedMessages', LockedMessagesScreen),
    GoVisibleToMessage,
  );
