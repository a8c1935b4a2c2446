import { useEffect } from 'react';
import { Keyboard, type StyleProp, View, type ViewStyle } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { LoadingSpinner } from './LoadingSpinner';

interface Props {
  styles?: { spinner?: StyleProp<ViewStyle> };
  testID?: string;
}

/**
 * Covers a screen while an operation is running. Must render after the screen's content. The keyboard closes, since
 * users could otherwise go on typing into the form below, and wouldn't see the message about a failure.
 */
export function LoadingScreen({ styles, testID = 'loading-screen' }: Props) {
  const { container, spinner } = useStylesContext().styles.screens.login.loading;
  const { translate } = useLocale();
  useEffect(() => Keyboard.dismiss(), []);
  return (
    <View style={container} testID={testID}>
      <View style={[spinner, styles?.spinner]}>
        <LoadingSpinner accessibilityLabel={translate('Universal-Loading')} />
      </View>
    </View>
  );
}
