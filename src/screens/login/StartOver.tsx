import { useEffect } from 'react';
import { useNavigation } from '@/components/navigationAccessors';
import { replaceStep } from './session/loginNavigation';

/** Stands in for a step that a link has opened: it brings nothing of what the steps before would hand on. */
export function StartOver() {
  const navigation = useNavigation();
  useEffect(() => replaceStep(navigation)('LoginNameChallenge', {}), [navigation]);
  return null;
}
