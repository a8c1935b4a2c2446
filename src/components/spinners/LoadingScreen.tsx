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
 * Covers a screen while something completes. It stands after the screen's content. The keyboard would go on filling in
 * the form beneath, and hide the notice of a failure.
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
