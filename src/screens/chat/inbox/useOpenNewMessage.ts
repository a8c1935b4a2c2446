import { useEffect, useState } from 'react';
import { NavigationActions } from '@/navigation/navigationActions';
import { GROUP_MESSAGING_KEY, useAsyncStorage } from '@/shared/deviceStorage';

/** Leads to the picker for groups on a phone on which the developer tools have turned those on. */
export function useOpenNewMessage(): () => void {
  const storage = useAsyncStorage<unknown>(GROUP_MESSAGING_KEY, false);
  const [flag, setFlag] = useState<unknown>();
  useEffect(() => void storage.getDataFromStorage(setFlag), [storage]);
  return () => NavigationActions.openNewMessage(flag === true);
}
