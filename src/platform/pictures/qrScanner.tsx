import { CameraView, useCameraPermissions } from 'expo-camera';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { prepareQRDecoder } from './qrDecoder';

interface Props {
  /** Called once. */
  onRead: (text: string) => void;
  /** There is no camera, or the app may not use it. */
  onUnavailable: () => void;
}

/** Fills its parent with what the camera sees, until that is a QR code. */
export function QRScanner({ onRead, onUnavailable }: Props) {
  const [, requestPermission] = useCameraPermissions({ get: false });
  const [isAllowed, setIsAllowed] = useState(false);
  const hasRead = useRef(false);
  const giveUp = useEffectEvent(onUnavailable);

  useEffect(() => {
    let isShown = true;
    const answer = (granted: boolean) => isShown && (granted ? setIsAllowed(true) : giveUp());
    prepareQRDecoder();
    requestPermission().then(
      ({ granted }) => answer(granted),
      () => answer(false),
    );
    return () => {
      isShown = false;
    };
  }, [requestPermission]);

  if (!isAllowed) return null;
  return (
    <CameraView
      mute
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      // The camera reports a code for as long as it sees it.
      onBarcodeScanned={({ data }) => {
        if (hasRead.current) return;
        hasRead.current = true;
        onRead(data);
      }}
      onMountError={onUnavailable}
      style={StyleSheet.absoluteFill}
    />
  );
}
