import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { IconButton } from '@/components/buttons/IconButton';
import { KeyboardAwareScrollView } from '@/components/scrolling/KeyboardAwareScrollView';
import { AlwaysVisibleOfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/localeContext';
import { Logger } from '@/services/logging/logger';
import { useIsOffline } from '@/services/network';
import type { AppTheme } from '@/theme';

interface Props {
  title: string;
  subtitle?: string;
  submitLabel: string;
  submitTestId: string;
  canSubmit: boolean;
  /** Resolves when the form has done its work; what it rejects with is explained below the fields. */
  onSubmit: () => Promise<void>;
  explainFailure: (error: unknown) => string;
  onClose: () => void;
  children: ReactNode;
}

const logger = new Logger('LoginForm');

const themedStyles = ({ colors, text }: AppTheme) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.base },
    title: { ...text.h3, color: colors.fontBase },
    subtitle: { ...text.body2, color: colors.fontSoft },
    failure: { ...text.body2, color: colors.fontBase, fontWeight: '600' },
  });

/** One step of a login: a few fields, and what went wrong with them. */
export function LoginForm(props: Props) {
  const { title, subtitle, submitLabel, submitTestId, canSubmit, onSubmit, explainFailure } = props;
  const themed = useThemedStyles(themedStyles);
  const { translate } = useLocale();
  const isOffline = useIsOffline();
  const [isBusy, setIsBusy] = useState(false);
  const [failure, setFailure] = useState('');

  const submit = async () => {
    setIsBusy(true);
    setFailure('');
    try {
      await onSubmit();
    } catch (error) {
      logger.warn(`"${title}" failed`, error);
      setFailure(explainFailure(error));
    }
    setIsBusy(false);
  };

  return (
    <SafeAreaView style={themed.screen}>
      <View style={styles.header}>
        <IconButton
          iconName="close_medium"
          accessibilityLabel={translate('LoginScreens-CloseButton-Accessibility')}
          testID="LoginScreen-btnClose"
          onPress={props.onClose}
        />
      </View>
      <KeyboardAwareScrollView
        contentContainerStyle={styles.form}
        snackbar={isOffline ? AlwaysVisibleOfflineSnackbar : undefined}
      >
        <Text role="heading" style={themed.title}>
          {title}
        </Text>
        {subtitle ? <Text style={themed.subtitle}>{subtitle}</Text> : null}
        {props.children}
        {failure ? (
          <Text role="alert" style={themed.failure}>
            {failure}
          </Text>
        ) : null}
        <ContainedButton
          label={submitLabel}
          testID={submitTestId}
          disabled={!canSubmit || isOffline}
          loading={isBusy}
          onPress={submit}
        />
      </KeyboardAwareScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'flex-end', paddingHorizontal: 8 },
  form: { gap: 20, paddingHorizontal: 24, paddingBottom: 32 },
});
