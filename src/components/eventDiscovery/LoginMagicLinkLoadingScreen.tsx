import { StyleSheet } from 'react-native';
import { isColorLight } from '@/theme';
import { LargeSpinner } from '../spinners/LargeSpinner';
import { LoadingText } from '../spinners/LoadingText';
import { LaunchScreen } from './LaunchScreen';
import { useEntryColors } from './useEntryColors';

interface Props {
  /** The default app shows its own picture, a branded one its color. */
  isDefault?: boolean;
  /** Shown in turn. */
  headers: string[];
  body?: string;
  onClosePress: () => void;
  testID?: string;
}

/** Keeps people company while something whole has to arrive first. */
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
