/*
 * Lets the user choose the app's environment and switch the search across environments on or off.
 * A choice among the radio buttons stays in local state until the button stores it and restarts
 * the app. The switch is stored as soon as it is flipped, without a restart.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { RadioButtonGroup } from '@/components/buttons/RadioButtonGroup';
import { systemDatabase } from '@/database/systemDatabase';
import { restartApp } from '@/platform/shell/restartApp';
import { defaultEnvironment, environmentConfigs } from '@/services/settings/configuration';
import {
  getIsMultiEnvironmentSearch,
  setIsMultiEnvironmentSearch,
} from '@/services/settings/multiEnvironmentSearch';
import { BooleanValueEditor, ToolButton } from '../common/controls';
import { attempt, useAsyncValue, useStoredSwitch } from '../common/useAsyncValue';
import { useStyles } from '../common/useStyles';

/**
 * Has to stay outside the component. `useAsyncValue` loads again whenever it gets another
 * function, so one created during rendering would load, set state and render without end.
 */
const readStored = () => systemDatabase.getAppDocument<{ environment: string }>('Environment', '');

const restartIn = (environment: string) =>
  attempt('Error saving selected environment', async () => {
    // Awaited so that the choice is stored before the restart. If saving fails, the error is
    // logged and the app doesn't restart.
    await systemDatabase.saveAppDocument('Environment', '', { environment });
    await restartApp();
  });

export function EnvironmentSwitcher() {
  const { styles } = useStyles();
  // Shown as off until the stored value has been read.
  const [searchesAll = false, setSearchesAll] = useStoredSwitch(
    getIsMultiEnvironmentSearch,
    setIsMultiEnvironmentSearch,
  );
  const { value: stored } = useAsyncValue(readStored, 'Error retrieving selected environment');
  const [picked, setPicked] = useState<string>();
  // The user's pick comes first, so a stored value that arrives late can't undo it. Pressing the
  // button without a pick stores the environment that is shown, which may be the default.
  const environment = picked ?? stored?.environment ?? defaultEnvironment;
  return (
    <View style={[styles.sectionContainer, { gap: 10 }]}>
      <Text style={styles.header}>Environment</Text>
      <Text style={styles.body}>Select environment for app config. App will restart on selection.</Text>
      <BooleanValueEditor
        name="Enable Multi-Environment Event Search"
        value={searchesAll}
        onValueChange={setSearchesAll}
      />
      <RadioButtonGroup
        column
        options={Object.keys(environmentConfigs).map((name) => ({ label: name, value: name }))}
        selectedValue={environment}
        onSelect={setPicked}
      />
      <ToolButton label="Select Environment" onPress={() => restartIn(environment)} />
    </View>
  );
}
