import { useCallback, useState } from 'react';
import { Keyboard, StyleSheet, Text } from 'react-native';
import { systemDatabase } from '@/database/systemDatabase';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { CodeBox, ToolButton, ToolPage } from '../common/controls';
import { ResultTree } from '../common/ResultTree';
import { useAsyncValue } from '../common/useAsyncValue';
import { useStyles } from '../common/useStyles';
import { getQueryText, readDocumentTypes, readReplications, runQueryText } from './localDatabases';

const SYSTEM_TYPES = ['AppState', 'EventRecord', 'AccessToken'];

export function CouchbaseDocsListScreen() {
  const { database, eventName } = useNavigationParams('CouchbaseDocsListScreen');
  const { value: types = [] } = useAsyncValue(
    useCallback(
      async () => (database === systemDatabase.name ? SYSTEM_TYPES : readDocumentTypes(database)),
      [database],
    ),
    'Could not read the document types',
  );
  return (
    <ToolPage>
      {types.map((type) => (
        <ToolButton
          key={type}
          label={type}
          onPress={() => NavigationActions.openDatabaseQuery(database, type, eventName)}
        />
      ))}
    </ToolPage>
  );
}

export function QueryDatabaseScreen() {
  const { database, docType, eventName } = useNavigationParams('QueryDatabaseScreen');
  const { styles } = useStyles();
  return (
    <ToolPage>
      {!!eventName && (
        <>
          <Text style={[styles.plain, sizes.label]}>Event Name:</Text>
          <Text style={[styles.plain, sizes.name]}>{eventName}</Text>
        </>
      )}
      <DatabaseQuery key={docType} database={database} docType={docType} />
    </ToolPage>
  );
}

function DatabaseQuery({ database, docType }: { database: string; docType: string }) {
  const { translate } = useLocale();
  const [text, setText] = useState(() => getQueryText(docType));
  const { value: rows, reload } = useAsyncValue(
    useCallback(() => runQueryText(database, text), [database, text]),
    'The query did not run',
  );
  return (
    <>
      <CodeBox label="Query Couchbase Document" value={text} onChangeText={setText} />
      <ToolButton
        label={translate('DevTools-QueryButtonText')}
        testID="devtools-QueryDatabaseScreen-queryToolButton"
        onPress={() => {
          reload();
          Keyboard.dismiss();
        }}
      />
      {rows !== undefined && <ResultTree data={rows} />}
    </>
  );
}

export function ReplicationScreen() {
  const { database } = useNavigationParams('Replication');
  const { styles } = useStyles();
  const { value = {}, error } = useAsyncValue(
    useCallback(() => readReplications(database), [database]),
    'Could not read the replications',
  );
  return (
    <ToolPage>
      <Text style={styles.plain} testID="databaseName-label">{`Database: ${database}`}</Text>
      {error && <Text style={styles.plain}>{`Error: ${error.message}`}</Text>}
      <ResultTree data={value} isExpanded />
    </ToolPage>
  );
}

const sizes = StyleSheet.create({ label: { fontSize: 17, fontWeight: 'bold' }, name: { fontSize: 15 } });
