import { type ReactNode, useEffect } from 'react';
import { NavigationActions } from '@/navigation/navigationActions';
import { useContentVisibilityCheckForUser } from './useContentVisibilityCheckForUser';

interface Props {
  /** The content that the page shows. */
  type: string;
  children: ReactNode;
}

/** Leads people away from a page that the planner keeps from them. */
export function PageVisibilityGuard({ type, children }: Props) {
  const isVisible = useContentVisibilityCheckForUser(type);
  useEffect(() => {
    if (!isVisible) NavigationActions.pageVisibilityRedirect();
  }, [isVisible]);
  return isVisible && children;
}
