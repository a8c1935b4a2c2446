import { useLinkTo } from '@react-navigation/native';
import { Text } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { openURL } from '@/navigation/openURL';
import { deviceInfo } from '@/platform/device/deviceInfo';
import { keyValueStorage } from '@/platform/storage/keyValueStorage';
import { getDeviceId } from '@/services/appIdentity';
import { buildConfig } from '@/services/settings/configuration';
import { GROUP_MESSAGING_KEY } from '@/shared/deviceStorage';
import { ToolButton, ToolPage } from './common/controls';
import { useStoredSwitch } from './common/useAsyncValue';
import { useStyles } from './common/useStyles';

const readGroupMessaging = async () => (await keyValueStorage.getItem(GROUP_MESSAGING_KEY)) === 'true';
const flipGroupMessaging = async () =>
  keyValueStorage.setItem(GROUP_MESSAGING_KEY, String(!(await readGroupMessaging())));

export function HomeScreen() {
  const { translate } = useLocale();
  const linkTo = useLinkTo();
  const { text, colors } = useStyles().theme;
  const [hasGroups, setHasGroups] = useStoredSwitch(readGroupMessaging, flipGroupMessaging);
  const groupsLabel = hasGroups ? 'Disable Group Messaging' : 'Enable Group Messaging';
  const line = [text.body1, { color: colors.primary }];
  const tools = [
    ['Sys Config Mgmt', 'configs'],
    [translate('DevTools-QeTools'), 'qeTools'],
    ['GraphQL Query', 'gqlQuery'],
    ['Theme Color Overrides', 'themeColorsOverrideScreen'],
    ['Animated Header Demo', 'animated-header'],
    ['BlockThemeProvider Demo', 'blockThemeProviderDemo'],
  ];
  return (
    <ToolPage gap={20}>
      {tools.map(([label, path]) => (
        <ToolButton
          key={path}
          label={label}
          testID={`devTools-HomeScreen-${path}Button`}
          onPress={() => openURL(linkTo, `/devtools/${path}`)}
        />
      ))}
      <ToolButton
        label={hasGroups === undefined ? '' : groupsLabel}
        testID="devTools-HomeScreen-groupMessagingButton"
        onPress={() => setHasGroups(!hasGroups)}
      />
      <Text selectable style={line} testID="devTools-HomeScreen-appVersionString">
        {`Version: ${buildConfig.VERSION} (${deviceInfo.buildNumber})`}
      </Text>
      <Text selectable style={line} testID="devTools-HomeScreen-deviceIdString">
        {`Device Id: ${getDeviceId()}`}
      </Text>
    </ToolPage>
  );
}
