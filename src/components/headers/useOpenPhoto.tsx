import { useNavigation } from '../navigationHooks';
import { PhotoLightbox } from '../overlays/PhotoLightbox';
import { useGoBack } from './useGoBack';

interface ShownPhoto {
  imageUri: string;
  imageAccessibilityLabel?: string;
}

function LightboxRoute(photo: ShownPhoto) {
  const goBack = useGoBack();
  return <PhotoLightbox {...photo} showCloseButton onDismiss={goBack} />;
}

/** Returns a function that shows a header's picture in full screen. */
export function useOpenPhoto(styleOverrideKey?: string): (photo: ShownPhoto) => void {
  const navigation = useNavigation();
  return (photo) =>
    navigation.navigate('ModalContent', { styleOverrideKey, modalContent: <LightboxRoute {...photo} /> });
}
