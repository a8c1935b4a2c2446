import { useNavigation } from '../navigationHooks';

/**
 * Returns a function that leaves the caller's screen. A second call during the transition doesn't also leave the
 * screen below.
 */
export function useGoBack(): () => void {
  const navigation = useNavigation();
  return () => {
    if (navigation.isFocused()) navigation.goBack();
  };
}
