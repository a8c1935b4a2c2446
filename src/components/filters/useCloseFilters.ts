import { useNavigation } from '../navigationHooks';

/** Closes the whole stack of filter screens. */
export function useCloseFilters(): () => void {
  const navigation = useNavigation();
  return () => {
    if (navigation.isFocused()) navigation.getParent()?.goBack();
  };
}
