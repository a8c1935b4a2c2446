import type { ComponentType } from 'react';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { LoginPromptScreen } from '@/shared/people/LoginPromptScreen';

const LockedDiscussionsScreen = () => (
  <LoginPromptScreen
    title="Discussions-Screen-Main-Title"
    illustrationKey="message_placeholder"
    prompt="Discussions-LoginPrompt-Body"
    link="Universal-Login-Button"
    testID="locked-discussions-screen"
  />
);

/** Discussions are for attendees who are logged in. */
export const withDiscussionsAccess = (Screen: ComponentType): ComponentType =>
  withAccessCheck(Screen, 'LockedDiscussions', LockedDiscussionsScreen);
