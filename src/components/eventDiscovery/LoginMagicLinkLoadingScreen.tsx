import { StyleSheet } from 'react-native';
import { isColorLight } from '@/theme';
import { LargeSpinner } from '../spinners/LargeSpinner';
import { LoadingText } from '../spinners/LoadingText';
import { LaunchScreen } from './LaunchScreen';
import { useEntryColors } from './useEntryColors';

interface Props {
  /** Whether this is the default app, which has a background picture. Branded apps have a plain color instead. */
  isDefault?: boolean;
  /** Texts that are shown one after the other. */
  headers: string[];
  body?: string;
  onClosePress: () => void;
  testID?: string;
}

/** The loading screen while an event is downloaded, or while a magic link is opened. */
export function LoginMagicLinkLoadingScreen({
  isDefault = true,
  headers,
  body,
  onClosePress,
  testID = 'magic-link-loading',
}: Props) {
  const { background } = useEntryColors(isDefault);
  const onDark = isDefault || !isColorLight(background);
  return (
    <LaunchScreen isDefault={isDefault} testID={testID} onClosePress={onClosePress}>
      <LoadingText
        onDark={onDark}
        headers={headers}
        body={body}
        styleOverrides={{ header: styles.text, body: styles.text }}
        testID={testID}
      >
        <LargeSpinner onDark={onDark} />
      </LoadingText>
    </LaunchScreen>
  );
}

const styles = StyleSheet.create({ text: { marginHorizontal: 24, textAlign: 'center' } });
