import { CameraView, useCameraPermissions } from 'expo-camera';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { prepareQRDecoder } from './qrDecoder';

/** The app may not use the camera, or there is none. */
export type CameraProblem = 'refused' | 'missing';

interface Props {
  /** Called once. */
  onRead: (text: string) => void;
  onUnavailable: (problem: CameraProblem) => void;
}

/** Fills its parent with what the camera sees, until that is a QR code. */
export function QRScanner({ onRead, onUnavailable }: Props) {
  const [, requestPermission] = useCameraPermissions({ get: false });
  const [isAllowed, setIsAllowed] = useState(false);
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
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      // The camera reports a code for as long as it sees it.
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
