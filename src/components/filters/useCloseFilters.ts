import { useNavigation } from '../navigationHooks';

/** Returns a function that closes the whole stack of filter screens. */
export function useCloseFilters(): () => void {
  const navigation = useNavigation();
  return () => {
    if (navigation.isFocused()) navigation.getParent()?.goBack();
  };
}
