import { Text } from 'react-native';
import type { AppTheme } from '@/theme';
import { ContainedButton } from '../buttons/ContainedButton';
import { resolveTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import { LaunchScreen } from './LaunchScreen';

interface Props {
  header: string;
  subheader: string;
  /** Without a label there is no button. */
  buttonText?: string;
  onButtonPress?: () => void;
  onClosePress: () => void;
  testID?: string;
}

const textStyles = ({ colors, text }: AppTheme) =>
  ({
    header: { ...text.h1, color: colors.fontBase, textAlign: 'center' },
    subheader: { ...text.body2, color: colors.fontBase, textAlign: 'center', marginBottom: 40 },
  }) as const;

/** Says why an event can't be shown, and leads away from it. */
export function EventLaunchErrorScreen({
  header,
  subheader,
  buttonText,
  onButtonPress,
  onClosePress,
  testID = 'login-magic-link-error',
}: Props) {
  const themed = useThemedStyles(textStyles);
  return (
    <LaunchScreen testID={testID} onClosePress={onClosePress}>
      <Text role="heading" style={themed.header} {...resolveTestId({ testID }, '-title')}>
        {header}
      </Text>
      <Text style={themed.subheader} {...resolveTestId({ testID }, '-subheader')}>
        {subheader}
      </Text>
      {buttonText ? (
        <ContainedButton
          label={buttonText}
          onPress={onButtonPress}
          {...resolveTestId({ testID }, '-button')}
        />
      ) : null}
    </LaunchScreen>
  );
}
