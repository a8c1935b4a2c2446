/*
 * Shows the camera and passes the text it reads to `onQRCodeScan`. If the scanner reports a
 * problem, a notice takes its place, and refused access adds a button to the system settings where
 * the platform has them. After a read, a spinner is shown until the parent replaces the screen,
 * because nothing here resets `hasRead`.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TextButton } from '@/components/buttons/TextButton';
import { setAccessibilityFocus } from '@/components/device/accessibilityFocus';
import { LargeSpinner } from '@/components/spinners/LargeSpinner';
import { useLocale } from '@/localization/LocaleContext';
import { deviceInfo } from '@/platform/device/deviceInfo';
import { type CameraProblem, QRScanner } from '@/platform/images/QRScanner';
import { openSystemSettings } from '@/shared/openSystemSettings';
import { CheckInFrame, useCheckInStyles } from './CheckInFrame';

interface Props {
  closeScanner: () => void;
  onQRCodeScan: (text: string) => void;
}

export function QRScannerScreen({ closeScanner, onQRCodeScan }: Props) {
  const { translate } = useLocale();
  const { scannerContainer, formDescriptionText, readableText } = useCheckInStyles();
  // Setting a problem unmounts the scanner, and nothing clears it again. Another try needs a newly
  // mounted screen, which closing and reopening the scanner provides.
  const [problem, setProblem] = useState<CameraProblem>();
  const [hasRead, setHasRead] = useState(false);

  // Turns on the spinner before handing over the text, so the user sees at once that the scan has
  // worked while the check-in is still running.
  function read(text: string) {
    setHasRead(true);
    // An empty code is replaced by a wrong one, so that the service rejects it and the user sees the error.
    onQRCodeScan(text || '1');
  }

  return (
    <CheckInFrame onClose={closeScanner}>
      <View style={scannerContainer}>
        {problem ? (
          <Text role="alert" style={[formDescriptionText, readableText, layout.notice]}>
            {translate('Image-Picker-Title-Camera-Permissions', { appName: deviceInfo.appName })}
          </Text>
        ) : (
          <QRScanner onRead={read} onUnavailable={setProblem} />
        )}
        {problem === 'refused' && openSystemSettings && (
          <TextButton
            label={translate('Image-Picker-Button-Open-Settings')}
            textColor={readableText.color}
            onPress={() => {
              // The scanner asks for camera access again when the user reopens it.
              closeScanner();
              openSystemSettings?.();
            }}
          />
        )}
        {hasRead && <Waiting />}
      </View>
    </CheckInFrame>
  );
}

function Waiting() {
  const { translate } = useLocale();
  const { loadingIcon, background } = useCheckInStyles();
  const overlay = useRef<View>(null);
  // `Waiting` is mounted only once a code has been read, so an effect that runs on mounting moves
  // the screen reader at just that moment.
  useEffect(() => setAccessibilityFocus(overlay), []);
  return (
    <View
      ref={overlay}
      accessible
      role="status"
      aria-live="polite"
      aria-label={translate('Universal-Loading')}
      style={[loadingIcon, layout.overCamera, { backgroundColor: background }]}
    >
      <LargeSpinner backgroundColor={background} />
    </View>
  );
}

/**
 * `overCamera` comes after `loadingIcon` in the style list, so its zero replaces any top margin
 * set there.
 */
const layout = StyleSheet.create({
  overCamera: { marginTop: 0 },
  notice: { padding: 24, textAlign: 'center' },
});
