import { LoginPromptScreen } from '@/shared/people/LoginPromptScreen';

export const GameLoginPrompt = () => (
  <LoginPromptScreen
    title="GameScreen-LoginPrompt-Page-Header"
    prompt="GameScreen-LoginPrompt-Subtitle-Not-LoggedIn"
    link="GameScreen-LoginPrompt-Link"
    testID="game-empty-state"
  />
);
