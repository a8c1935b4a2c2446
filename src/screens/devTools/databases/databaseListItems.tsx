import { useApolloClient } from '@apollo/client/react';
import { type ReactNode, useCallback } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { formatBytes } from '@/services/formatBytes';
import { localGql } from '@/services/gql';
import { ToolButton, ToolRow } from '../common/controls';
import { useAsyncValue } from '../common/useAsyncValue';
import { useStyles } from '../common/useStyles';
import { type DatabaseInfo, readReplications } from './localDatabases';

const GET_DATABASE_EVENT = localGql(`
  query getDatabaseEvent($environment: String!, $eventId: ID!) {
    eventRecords(environment: $environment, eventId: $eventId) @client { id environment downloadStatus info }
  }
`);

interface ItemProps {
  database: DatabaseInfo;
  onDeletePress: () => void;
}

interface CardProps extends ItemProps {
  header?: string;
  /** The name of the database on the screens that "Manage" opens. */
  label?: string;
  lines?: string[];
  children?: ReactNode;
}

function DatabaseCard({ database, onDeletePress, header, label, lines = [], children }: CardProps) {
  const { name, docCount = 0, size = Number.NaN } = database;
  const { translate } = useLocale();
  const { theme, styles } = useStyles();
  return (
    <View style={[layout.card, { backgroundColor: theme.colors.add3 }]}>
      <Text style={[styles.plain, theme.text.h3]}>{header}</Text>
      {lines.map((line) => (
        <Text key={line} style={styles.plain}>
          {line}
        </Text>
      ))}
      <Text style={styles.plain} testID="devTools-DatabaseManagement-docCount">
        {`${translate('DevTools-Documents')}: ${docCount}`}
      </Text>
      <Text style={styles.plain}>{`${translate('DevTools-Size')}: ${formatBytes(size) ?? ''}`}</Text>
      <ToolRow>
        <ToolButton
          label={translate('DevTools-Manage')}
          iconName="more_medium"
          onPress={() => NavigationActions.openDatabaseDocList(name, label)}
        />
        <ToolButton
          label={translate('DevTools-Delete')}
          iconName="close_medium"
          testID="devTools-DatabaseManagement-deleteDatabaseButton"
          onPress={onDeletePress}
        />
      </ToolRow>
      {children}
    </View>
  );
}

export const AppDatabaseListItem = (props: ItemProps) => (
  <DatabaseCard {...props} header="App Database" label="App State" />
);

export function EventDatabaseListItem({
  environment,
  eventId,
  ...props
}: ItemProps & { environment: string; eventId: string }) {
  const { name } = props.database;
  const { translate } = useLocale();
  const client = useApolloClient();
  const { value: result } = useAsyncValue(
    useCallback(
      () =>
        client.query({
          query: GET_DATABASE_EVENT,
          variables: { environment, eventId },
          fetchPolicy: 'no-cache',
        }),
      [client, environment, eventId],
    ),
    `Could not get eventRecord for "${eventId}"`,
  );
  const { value: replications = [] } = useAsyncValue(
    useCallback(() => readReplications(name), [name]),
    `Could not read the replications of ${name}`,
  );
  const record = result?.data?.eventRecords[0];
  const title = record?.info.title ?? undefined;
  const lines = [`Event ID: ${environment}-${eventId}`, `Download Status: ${record?.downloadStatus ?? ''}`];
  return (
    <DatabaseCard {...props} header={title} label={title} lines={lines}>
      <ToolRow>
        <ToolButton
          label="Local Tests"
          onPress={() => NavigationActions.openIntegrationTest(environment, eventId)}
        />
        <ToolButton
          label="GQL Query"
          onPress={() => NavigationActions.openIntegrationQuery(environment, eventId)}
        />
      </ToolRow>
      {replications.length > 0 && (
        <ToolButton
          label={translate('DevTools-Sync-Status')}
          iconName="more_medium"
          testID="devTools-DatabaseManagement-databaseSyncStatusButton"
          onPress={() => NavigationActions.openDatabaseReplication(name)}
        />
      )}
    </DatabaseCard>
  );
}

const layout = StyleSheet.create({ card: { borderRadius: 10, padding: 10, marginBottom: 20, gap: 8 } });
