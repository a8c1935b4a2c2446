import { useLinkTo } from '@react-navigation/native';
import { useEffect } from 'react';
import { waitForNavigation } from '@/navigation/navigationRef';
import { openURL } from '@/navigation/openURL';
import { useConfig } from './configContext';

/** The live preview of an event's configuration, for the floors above. */
export { subscribeToLiveConfig } from '@/replication/liveConfig';
export { getAppLivePreviewParams, isAppInLivePreview } from '@/services/configuration';

/** Leads a planner to what the preview is to show. */
export function useEventPreviewShim(): void {
  const path = useConfig().eventPreviewParams?.navigation.path;
  const linkTo = useLinkTo();
  useEffect(() => {
    if (path) waitForNavigation().then(() => openURL(linkTo, path));
  }, [path, linkTo]);
}
