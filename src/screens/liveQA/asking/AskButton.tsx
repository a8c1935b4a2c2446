import { StyleSheet, View, type ViewProps } from 'react-native';
import { LightSurfaceThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { FAB } from '@/components/buttons/FAB';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';

interface Props extends Pick<ViewProps, 'onLayout'> {
  disabled?: boolean;
  loading: boolean;
  onPress: () => void;
  testID: string;
}

/**
 * The floating button for asking a question. It uses the light theme, since the list below it is light in every theme.
 */
export function AskButton({ onLayout, ...button }: Props) {
  const { translate } = useLocale();
  const { createQuestionFAB } = useStylesContext().styles.screens.sessionQA;
  return (
    <View style={[createQuestionFAB, layout.passesTouches]} onLayout={onLayout}>
      <LightSurfaceThemeProvider>
        <FAB {...button} label={translate('SessionQAScreen-Ask-Question')} />
      </LightSurfaceThemeProvider>
    </View>
  );
}

const layout = StyleSheet.create({ passesTouches: { pointerEvents: 'box-none' } });
