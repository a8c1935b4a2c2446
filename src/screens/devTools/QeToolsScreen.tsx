import { useLinkTo } from '@react-navigation/native';
import { useState } from 'react';
import { Text } from 'react-native';
import { RadioButtonGroup } from '@/components/buttons/RadioButtonGroup';
import { systemDatabase } from '@/database/systemDatabase';
import { useLocale } from '@/localization/LocaleContext';
import { openURL } from '@/navigation/openURL';
import { openBranchLink } from '@/platform/network/branchLinks';
import { replacePasswordForDatabase } from '@/platform/storage/databasePasswords';
import { DebugLevels } from '@/services/logging/logger';
import { getDebugLevel, setDebugLevel } from '@/services/logging/logging';
import { ToolButton, ToolField, ToolPage } from './common/controls';
import { attempt } from './common/useAsyncValue';
import { useStyles } from './common/useStyles';

const LEVELS = [
  ['DevTools-QeTools-LogLevel-Debug', DebugLevels.DEBUG],
  ['DevTools-QeTools-LogLevel-Info', DebugLevels.INFO],
  ['DevTools-QeTools-LogLevel-Warning', DebugLevels.WARN],
  ['DevTools-QeTools-LogLevel-Error', DebugLevels.ERROR],
] as const;

function crash(): never {
  throw new Error('Test crash of the script code');
}

const corruptKey = () =>
  attempt('Could not replace the key', () => replacePasswordForDatabase(systemDatabase.name));

export function QeToolsScreen() {
  const { translate } = useLocale();
  const linkTo = useLinkTo();
  const { text, colors } = useStyles().theme;
  const [address, setAddress] = useState('');
  const [level, setLevel] = useState(getDebugLevel);

  function open() {
    if (/^http/i.test(address)) attempt('Could not open the link', () => openBranchLink(address));
    else if (address) openURL(linkTo, address);
  }

  return (
    <ToolPage gap={20}>
      <ToolField
        label={translate('DevTools-QeTools-OpenURL-Label')}
        testID="qe-tools-url-text-input"
        value={address}
        onChangeText={setAddress}
      />
      <ToolButton
        label={translate('DevTools-QeTools-OpenURL-Button')}
        testID="qe-tools-open-url-button"
        onPress={open}
      />
      <ToolButton label="Generate Script Crash" onPress={crash} />
      <ToolButton
        label="Corrupt System DB Key"
        testID="qe-tools-corrupt-system-db-key-button"
        onPress={corruptKey}
      />
      <Text style={[text.h3, { color: colors.primary }]}>{translate('DevTools-QeTools-LogLevel')}</Text>
      <RadioButtonGroup
        column
        options={LEVELS.map(([key, value]) => ({ label: translate(key), value }))}
        selectedValue={level}
        onSelect={(chosen) => {
          setDebugLevel(chosen);
          setLevel(getDebugLevel());
        }}
      />
    </ToolPage>
  );
}
