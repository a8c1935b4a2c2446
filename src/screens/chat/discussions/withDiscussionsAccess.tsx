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

/** Asks users to log in before they can see discussions. */
export const withDiscussionsAccess = (Screen: ComponentType): ComponentType =>
  withAccessCheck(Screen, 'LockedDiscussions', LockedDiscussionsScreen);
