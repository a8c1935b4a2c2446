import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useNavigationParams } from '@/navigation/useNavigationParams';

const names = ['FadeInContent', 'FadeInContentWithoutTabBar', 'ModalContent'] as const;

/** Shows what the caller hands over, on top of the screen that it stands on. */
const ModalContent = () => useNavigationParams(...names).modalContent;

const options: NativeStackNavigationOptions = {
  presentation: 'transparentModal',
  animation: 'fade',
  headerShown: false,
  contentStyle: { backgroundColor: 'transparent' },
};

/** Every stack whose screens ask or tell people something has these. */
export const modalContentRoutes = names.map((name) => ({ name, component: ModalContent, options }));
