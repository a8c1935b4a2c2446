import type { ComponentType } from 'react';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { GoVisibleToMessage } from './MessageVisibilityScreen';
import { LockedMessagesScreen } from './messagingStates';
import { WithVisibilityCheck } from './WithVisibilityCheck';
import { withFreshClientAfterFailure } from './withFreshClientAfterFailure';

/** Messaging is for attendees who are logged in and visible to the others. */
export const withMessagingGates = (Screen: ComponentType): ComponentType =>
  WithVisibilityCheck(
    withAccessCheck(withFreshClientAfterFailure(Screen), 'LockedMessages', LockedMessagesScreen),
    GoVisibleToMessage,
  );
