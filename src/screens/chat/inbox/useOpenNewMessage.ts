import { useEffect, useState } from 'react';
import { NavigationActions } from '@/navigation/navigationActions';
import { GROUP_MESSAGING_KEY, useAsyncStorage } from '@/shared/deviceStorage';

/**
 * Returns the function that opens the screen for a new message. If groups are switched on in the developer tools, that
 * screen offers them.
 */
export function useOpenNewMessage(): () => void {
  const storage = useAsyncStorage<unknown>(GROUP_MESSAGING_KEY, false);
  const [flag, setFlag] = useState<unknown>();
  useEffect(() => void storage.getDataFromStorage(setFlag), [storage]);
  return () => NavigationActions.openNewMessage(flag === true);
}
