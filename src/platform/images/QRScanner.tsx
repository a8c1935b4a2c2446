import { CameraView, useCameraPermissions } from 'expo-camera';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { prepareQRDecoder } from './qrDecoder';

/** Why the camera is unavailable: the user has refused access, or there is no camera. */
export type CameraProblem = 'refused' | 'missing';

interface Props {
  /** Called only once, with the text of the first QR code. */
  onRead: (text: string) => void;
  onUnavailable: (problem: CameraProblem) => void;
}

/**
 * Enlarges the picture of iPhones 1.5 to 2.2 times, so that people hold the phone further away from the code. The main
 * camera of an iPhone Pro can't focus on what is closer than 20 cm.
 */
const ZOOM = Platform.OS === 'ios' ? 0.15 : 0;

/** Shows the camera's picture in the size of its parent, and reads a QR code from it. */
export function QRScanner({ onRead, onUnavailable }: Props) {
  const [, requestPermission] = useCameraPermissions({ get: false });
  const [isAllowed, setIsAllowed] = useState(false);
  const [zoom, setZoom] = useState(0);
  const hasRead = useRef(false);
  const giveUp = useEffectEvent(onUnavailable);

  useEffect(() => {
    let isShown = true;
    const finish = (problem?: CameraProblem) => isShown && (problem ? giveUp(problem) : setIsAllowed(true));
    prepareQRDecoder();
    requestPermission().then(
      ({ granted }) => finish(granted ? undefined : 'refused'),
      () => finish('missing'),
    );
    return () => {
      isShown = false;
    };
  }, [requestPermission]);

  if (!isAllowed) return null;
  return (
    <CameraView
      mute
      zoom={zoom}
      // iPhones reset an earlier zoom when the camera starts.
      onCameraReady={() => setZoom(ZOOM)}
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      // The camera reports a visible code again and again.
      onBarcodeScanned={({ data }) => {
        if (hasRead.current) return;
        hasRead.current = true;
        onRead(data);
      }}
      onMountError={() => onUnavailable('missing')}
      style={StyleSheet.absoluteFill}
    />
  );
}
