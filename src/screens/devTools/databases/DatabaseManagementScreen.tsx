import { Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { formatBytes } from '@/services/formatBytes';
import { ToolButton, ToolPage, ToolRow } from '../common/controls';
import { attempt, useAsyncValue } from '../common/useAsyncValue';
import { useStyles } from '../common/useStyles';
import { AppDatabaseListItem, EventDatabaseListItem } from './databaseListItems';
import { getDatabaseInfo, getTotalSize, removeDatabase, updateiOSSettings } from './localDatabases';

async function load() {
  const databases = await getDatabaseInfo();
  updateiOSSettings(getTotalSize(databases));
  return databases;
}

export function DatabaseManagementScreen() {
  const { translate } = useLocale();
  const { styles } = useStyles();
  const { value: databases = [], reload } = useAsyncValue(load, 'Could not list the databases');
  return (
    <ToolPage>
      <ToolRow>
        <View>
          <Text style={styles.header}>{translate('DevTools-DatabaseManagement-DiskUsage')}</Text>
          <Text style={styles.body}>{formatBytes(getTotalSize(databases))}</Text>
        </View>
        <ToolButton label={translate('DevTools-DatabaseManagement-Refresh')} onPress={reload} />
      </ToolRow>
      <View testID="devTools-DatabaseManagement-databaseList">
        {databases.map((database) => {
          const { name, environment = '', eventId } = database;
          const onDeletePress = () =>
            attempt(`Could not delete ${name}`, () => removeDatabase(database).then(reload));
          return eventId ? (
            <EventDatabaseListItem key={name} {...{ database, environment, eventId, onDeletePress }} />
          ) : (
            <AppDatabaseListItem key={name} database={database} onDeletePress={onDeletePress} />
          );
        })}
      </View>
    </ToolPage>
  );
}
