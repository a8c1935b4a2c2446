import { useNavigation } from '../navigationHooks';

/** Leaves the caller's screen. A second press, while that slides away, doesn't leave the one beneath it. */
export function useGoBack(): () => void {
  const navigation = useNavigation();
  return () => {
    if (navigation.isFocused()) navigation.goBack();
  };
}
