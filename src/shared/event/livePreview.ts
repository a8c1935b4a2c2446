import { useLinkTo } from '@react-navigation/native';
import { useEffect } from 'react';
import { waitForNavigation } from '@/navigation/navigationRef';
import { openURL } from '@/navigation/openURL';
import { useConfig } from './ConfigContext';

/** Opens the page that the organiser wants to preview. */
export function useEventPreviewShim(): void {
  const path = useConfig().eventPreviewParams?.navigation.path;
  const linkTo = useLinkTo();
  useEffect(() => {
    if (path) waitForNavigation().then(() => openURL(linkTo, path));
  }, [path, linkTo]);
}
