import { type ReactNode, useEffect } from 'react';
import { NavigationActions } from '@/navigation/navigationActions';
import { useContentVisibilityCheckForUser } from './useContentVisibilityCheckForUser';

interface Props {
  /** Id of the page's content, as `useContentVisibilityCheckForUser` takes it. */
  type: string;
  children: ReactNode;
}

/** Redirects users from a page that the organiser has hidden from them. */
export function PageVisibilityGuard({ type, children }: Props) {
  const isVisible = useContentVisibilityCheckForUser(type);
  useEffect(() => {
    if (!isVisible) NavigationActions.pageVisibilityRedirect();
  }, [isVisible]);
  return isVisible && children;
}
