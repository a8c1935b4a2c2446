import { type ReactElement, type ReactNode, useContext, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { Logger } from '@/services/logging/logger';
import { applyColorManipulations, getTextColor, ThemeContext, useStylesContext } from '@/theme';
import { ButtonSize } from '../buttons/buttonStyles';
import { scaleWithFontSize } from '../device/scaleWithFontSize';
import { HeaderTextButton } from '../headers/HeaderButton';
import { ConfirmationModal } from '../modals/ConfirmationModal';
import { useNavigation, useRouteName } from '../navigationHooks';
import { FocusAwareSnackbar } from '../snackbar/FocusAwareSnackbar';

const HEIGHT = 79;

const logger = new Logger('WithPrivacyBanner');

function GoVisibleDialog({ onAccept }: { onAccept: () => void }) {
  const { translate } = useLocale();
  const navigation = useNavigation();
  return (
    <ConfirmationModal
      headerText={translate('PrivacyBanner-Dialog-Header')}
      bodyText={translate('PrivacyBanner-Dialog-Body')}
      options={[
        { label: translate('PrivacyBanner-Dialog-Button-Cancel') },
        { label: translate('PrivacyBanner-Dialog-Button-Accept') },
      ]}
      onOptionSelected={(position) => {
        // Further presses can arrive while the dialog fades out, and would go back once more.
        if (!navigation.isFocused()) return;
        if (position === 1) onAccept();
        navigation.goBack();
      }}
    />
  );
}

interface BannerProps {
  backgroundColor: string;
  onShowProfile: () => void;
  isOffline?: boolean;
  testID?: string;
}

export function PrivacyBanner({
  backgroundColor,
  onShowProfile,
  isOffline,
  testID = 'PrivacyBanner',
}: BannerProps) {
  const { translate } = useLocale();
  const { theme } = useContext(ThemeContext);
  const styles = useStylesContext().styles.bannerNotification.privacy;
  const navigation = useNavigation();
  const styleOverrideKey = useRouteName();
  const color = getTextColor(theme, backgroundColor);
  const tint = applyColorManipulations(color, styles.onLightDark);
  return (
    <View
      style={[
        styles.viewContainer,
        layout.banner,
        { height: scaleWithFontSize(HEIGHT), backgroundColor: tint },
      ]}
      testID={testID}
    >
      <View style={styles.privacyContainer} testID={`${testID}-Container`}>
        <Text
          maxFontSizeMultiplier={1.5}
          style={[theme.text.body2, { color }]}
          testID={`${testID}-HeaderText`}
        >
          {translate('PrivacyBanner-Text')}
        </Text>
        <HeaderTextButton
          size={ButtonSize.LARGE}
          label={translate('PrivacyBanner-Button')}
          disabled={isOffline}
          onPress={() =>
            navigation.navigate('ModalContent', {
              styleOverrideKey,
              modalContent: <GoVisibleDialog onAccept={onShowProfile} />,
            })
          }
          testID={`${testID}-go-visible`}
        />
      </View>
    </View>
  );
}
PrivacyBanner.headerProps = { height: () => scaleWithFontSize(HEIGHT) };

interface Props {
  showPrivacyBanner: boolean;
  /** Makes the user visible to others. Resolves to whether the user is visible now. */
  onShowProfile: () => Promise<boolean>;
  isOffline?: boolean;
  children: (slots: { headerTop?: ReactElement }) => ReactNode;
}

/**
 * Shows a banner above a screen's header if the user is hidden. The banner's button makes the user visible, and a
 * snackbar shows the result.
 */
export function WithPrivacyBanner({ showPrivacyBanner, onShowProfile, isOffline, children }: Props) {
  const { translate } = useLocale();
  const { backgroundColor } = useStylesContext().styles.navigation.header.background;
  const [result, setResult] = useState({ success: true, visible: false });
  const dismiss = () => setResult((last) => ({ ...last, visible: false }));

  async function goVisible(): Promise<void> {
    dismiss();
    const success = await onShowProfile().catch((error) => {
      logger.error('Could not make the profile visible', error);
      return false;
    });
    setResult({ success, visible: true });
  }

  const headerTop = showPrivacyBanner ? (
    <PrivacyBanner backgroundColor={backgroundColor} onShowProfile={goVisible} isOffline={isOffline} />
  ) : undefined;
  const toast = { visible: result.visible, duration: 'short', onDismiss: dismiss } as const;
  return (
    <>
      {children({ headerTop })}
      {result.success ? (
        <FocusAwareSnackbar
          {...toast}
          icon="select_medium"
          title={translate('PrivacyBanner-Toast-Success')}
        />
      ) : (
        <FocusAwareSnackbar
          {...toast}
          icon="blocked_medium"
          title={translate('PrivacyBanner-Toast-Error-Header')}
          body={translate('PrivacyBanner-Toast-Error-Body')}
          action={{ label: translate('PrivacyBanner-Toast-Error-CTA'), onPress: goVisible }}
        />
      )}
    </>
  );
}

const layout = StyleSheet.create({ banner: { paddingTop: 8, paddingBottom: 0 } });
