import { useNavigation } from '@/components/navigationHooks';

/**
 * Returns a function that closes the caller's modal and then calls `act`. It ignores a second press, which would also
 * close the screen below.
 */
export function useCloseModal(): (act?: () => void) => void {
  const navigation = useNavigation();
  return (act) => {
    if (!navigation.isFocused()) return;
    navigation.goBack();
    act?.();
  };
}
