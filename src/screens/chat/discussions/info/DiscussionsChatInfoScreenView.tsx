import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { LightSurface } from '@/components/blocks/LightSurface';
import { IconButton } from '@/components/buttons/IconButton';
import { FeaturedBadge } from '@/components/discussions/FeaturedBadge';
import { ThemedStatusBar } from '@/components/headers/ThemedStatusBar';
import { FailureSnackbar } from '@/components/snackbar/FailureSnackbar';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import { type AppTheme, getTextColorOnDarkOrLight } from '@/theme';

interface Props {
  title?: string | null;
  description?: string | null;
  status?: string;
  featuredLabel?: string;
  hasError: boolean;
  onClose: () => void;
  testID: string;
}

const themedStyles = (theme: AppTheme) => {
  const color = theme.colors.platform.onLight;
  return StyleSheet.create({
    page: { flex: 1, backgroundColor: theme.colors.platform.background1 },
    close: { alignSelf: 'flex-end', margin: 16 },
    texts: { gap: 16, paddingHorizontal: 24, paddingBottom: 24 },
    title: { ...theme.text.h3, color },
    status: { ...theme.text.body2, color: getTextColorOnDarkOrLight(theme, false, 70) },
    description: { ...theme.text.body2, color },
  });
};

export function DiscussionsChatInfoScreenView({ featuredLabel, hasError, onClose, testID, ...texts }: Props) {
  const { translate } = useLocale();
  const styles = useThemedStyles(themedStyles);
  const shown = (['title', 'status', 'description'] as const).filter((name) => texts[name]);
  return (
    <LightSurface testID={testID}>
      <SafeAreaView style={styles.page}>
        <ThemedStatusBar backgroundColor={styles.page.backgroundColor} />
        <View style={styles.close}>
          <IconButton
            iconName="close_medium"
            textColor="black"
            accessibilityLabel={translate('Modal-Close-Button-Accessibility')}
            onPress={onClose}
            testID={`${testID}-close-x`}
          />
        </View>
        <ScrollView contentContainerStyle={styles.texts}>
          {featuredLabel && <FeaturedBadge label={featuredLabel} on="primary" testID={`${testID}-badge`} />}
          {shown.map((name) => (
            <Text
              key={name}
              {...injectTestId(`${testID}-${name}`)}
              role="heading"
              maxFontSizeMultiplier={1.5}
              style={styles[name]}
            >
              {texts[name]}
            </Text>
          ))}
        </ScrollView>
        <FailureSnackbar visible={hasError} testID={`${testID}-error-notification`} />
      </SafeAreaView>
    </LightSurface>
  );
}
