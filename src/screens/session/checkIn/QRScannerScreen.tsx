import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { setAccessibilityFocus } from '@/components/device/accessibilityFocus';
import { LargeSpinner } from '@/components/spinners/LargeSpinner';
import { useLocale } from '@/localization/localeContext';
import { deviceInfo } from '@/platform/device/deviceInfo';
import { QRScanner } from '@/platform/pictures/qrScanner';
import { CheckInFrame, useCheckInLook } from './CheckInFrame';

interface Props {
  closeScanner: () => void;
  onQRCodeScan: (text: string) => void;
}

export function QRScannerScreen({ closeScanner, onQRCodeScan }: Props) {
  const { translate } = useLocale();
  const { scannerContainer, formDescriptionText, ink } = useCheckInLook();
  const [hasCamera, setHasCamera] = useState(true);
  const [hasRead, setHasRead] = useState(false);

  function read(text: string) {
    setHasRead(true);
    // A code without text is still a wrong code, and the service is to say so.
    onQRCodeScan(text || '1');
  }

  return (
    <CheckInFrame onClose={closeScanner}>
      <View style={scannerContainer}>
        {hasCamera ? (
          <QRScanner onRead={read} onUnavailable={() => setHasCamera(false)} />
        ) : (
          <Text role="alert" style={[formDescriptionText, ink, layout.notice]}>
            {translate('Image-Picker-Title-Camera-Permissions', { appName: deviceInfo.appName })}
          </Text>
        )}
        {hasRead && <Waiting />}
      </View>
    </CheckInFrame>
  );
}

function Waiting() {
  const { translate } = useLocale();
  const { loadingIcon, ground } = useCheckInLook();
  const overlay = useRef<View>(null);
  useEffect(() => setAccessibilityFocus(overlay), []);
  return (
    <View
      ref={overlay}
      accessible
      role="status"
      aria-live="polite"
      aria-label={translate('Universal-Loading')}
      style={[loadingIcon, layout.overCamera, { backgroundColor: ground }]}
    >
      <LargeSpinner backgroundColor={ground} />
    </View>
  );
}

const layout = StyleSheet.create({
  overCamera: { marginTop: 0 },
  notice: { padding: 24, textAlign: 'center' },
});
