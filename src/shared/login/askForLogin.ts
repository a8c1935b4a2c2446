import { NavigationActions } from '@/navigation/navigationActions';
import { setLoginCallbacks } from '../links/loginCallbackRegistry';

/** Opens the login, and calls `onLoginSuccess` once the user has logged in. */
export function askForLogin(environment: string, eventId: string, onLoginSuccess: () => void): void {
  const loginSessionId = setLoginCallbacks({ onLoginSuccess });
  NavigationActions.openLogin(environment, eventId, { loginSessionId });
}
