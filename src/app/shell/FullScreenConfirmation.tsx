import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { LandingPageBackground } from '@/components/eventDiscovery/LandingPageBackground';
import { ConfirmationModal } from '@/components/modals/ConfirmationModal';
import { hideSplashScreen } from '@/platform/shell/splashScreen';
import { Logger } from '@/services/logging/logger';
import { buildConfig } from '@/services/settings/configuration';
import { AppThemeProvider } from '../AppThemeProvider';

interface Props {
  headerText: string;
  bodyText: string;
  options: { label: string; testID?: string; loading?: boolean; onPress: () => void }[];
}

const logger = new Logger('FullScreenConfirmation');

/** Shows a message when no other screen can be shown. Hides the splash screen. */
export function FullScreenConfirmation(props: Props) {
  useEffect(() => {
    hideSplashScreen().catch((error) => logger.warn('Could not hide the splash screen', error));
  }, []);

  return (
    <AppThemeProvider>
      <LandingPageBackground isDefault={Boolean(buildConfig.IS_DEFAULT_APP)} style={StyleSheet.absoluteFill}>
        <ConfirmationModal {...props} />
      </LandingPageBackground>
    </AppThemeProvider>
  );
}
