import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { useNavigationParam } from '@/components/navigationAccessors';
import type { ModalContentRoute } from '@/navigation/routes';

/** Shows what the caller hands over, on top of the screen that it stands on. */
const ModalContent = () => useNavigationParam<ReactNode>('modalContent') ?? null;

const names: ModalContentRoute[] = ['FadeInContent', 'FadeInContentWithoutTabBar', 'ModalContent'];

const options: NativeStackNavigationOptions = {
  presentation: 'transparentModal',
  animation: 'fade',
  headerShown: false,
  contentStyle: { backgroundColor: 'transparent' },
};

/** Every stack whose screens ask or tell people something has these. */
export const modalContentRoutes = names.map((name) => ({ name, component: ModalContent, options }));
