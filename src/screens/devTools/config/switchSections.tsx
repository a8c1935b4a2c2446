import { LogBox, Text, View } from 'react-native';
import { keyValueStorage } from '@/platform/storage/keyValueStorage';
import { Logger } from '@/services/logging/logger';
import { isNetInfoMocked, MockOfflineState, mockNetInfoState, useIsOffline } from '@/services/network';
import { useConfig } from '@/shared/event/ConfigContext';
import { BooleanValueEditor } from '../common/controls';
import { useStoredSwitch } from '../common/useAsyncValue';
import { useStyles } from '../common/useStyles';

const DISABLE_LOGS_KEY = 'disableAllLogs';

const logger = new Logger('ConfigManagementScreen');

const readLogsDisabled = async () => (await keyValueStorage.getItem(DISABLE_LOGS_KEY)) === 'true';

async function disableLogs(isDisabled: boolean): Promise<void> {
  // Writes log entries, so that the effect on React Native's log overlay is visible at once.
  logger.warn('Test 1');
  logger.error('Test 1');
  LogBox.ignoreAllLogs(isDisabled);
  await keyValueStorage.setItem(DISABLE_LOGS_KEY, JSON.stringify(isDisabled));
}

export function LogOverlaySwitch() {
  const [value = false, change] = useStoredSwitch(readLogsDisabled, disableLogs);
  return <BooleanValueEditor name="Disable Errors and Warnings" value={value} onValueChange={change} />;
}

export function LoginToggles() {
  const config = useConfig();
  return (
    <>
      <BooleanValueEditor
        name="If T&C is enabled for event, show on login"
        value={!!config.devToggleTermsEnabled}
        onValueChange={config.setDevToggleTermsEnabled}
      />
      <BooleanValueEditor
        name="If Exhibitor Consent is enabled for event, show on login"
        value={!!config.devToggleConsentEnabled}
        onValueChange={config.setDevToggleConsentEnabled}
      />
    </>
  );
}

export function NetworkStatusSection() {
  const { styles } = useStyles();
  // Also renders the section again when the mock changes.
  const isOffline = useIsOffline();
  return (
    <View style={styles.optionContainer}>
      <Text style={styles.header}>Network Status</Text>
      <BooleanValueEditor
        name="DeviceStateContainer.isOnline:"
        testID="device-state-isOnline"
        value={!isOffline}
        disabled
      />
      <BooleanValueEditor
        name="Mock Offline State"
        testID="device-state-mockingEnabled"
        value={isNetInfoMocked()}
        onValueChange={(isMocked) => mockNetInfoState(isMocked ? MockOfflineState : null)}
      />
    </View>
  );
}

export function BrandedAppSection() {
  const { styles } = useStyles();
  const { isDefaultApp, toggleDefaultApp } = useConfig();
  return (
    <View>
      <Text style={styles.header}>Branded App</Text>
      <BooleanValueEditor
        name="Mock branded app"
        testID="device-state-mock-branded-app"
        value={!isDefaultApp}
        onValueChange={(isBranded) => toggleDefaultApp?.(!isBranded)}
      />
    </View>
  );
}
