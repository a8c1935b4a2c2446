import { useNavigation } from '@/components/navigationHooks';

/** Closes the caller's modal, and then acts. A second press finds it closed, and spares the screen below. */
export function useCloseModal(): (act?: () => void) => void {
  const navigation = useNavigation();
  return (act) => {
    if (!navigation.isFocused()) return;
    navigation.goBack();
    act?.();
  };
}
