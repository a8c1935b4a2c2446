import { LargeSpinner } from '../spinners/LargeSpinner';
import { LoadingText } from '../spinners/LoadingText';
import { LaunchScreen } from './LaunchScreen';

interface Props {
  /** Shown in turn. */
  headers: string[];
  body?: string;
  onClosePress: () => void;
  testID?: string;
}

/** Keeps people company while something whole has to arrive first. */
export function LoginMagicLinkLoadingScreen({
  headers,
  body,
  onClosePress,
  testID = 'magic-link-loading',
}: Props) {
  return (
    <LaunchScreen testID={testID} onClosePress={onClosePress}>
      <LoadingText onDark headers={headers} body={body} testID={testID}>
        <LargeSpinner onDark />
      </LoadingText>
    </LaunchScreen>
  );
}
