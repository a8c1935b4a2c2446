import { navigate } from '../navigationRef';
import { getNestedScreenParams, showInEvent } from './openEventScreen';

/** Opens the tools for developers and testers. */
export const devToolsActions = {
  openDevelopmentTools(): void {
    navigate('DevToolsNavigator');
  },

  openDatabaseQuery(database: string, docType: string, eventName?: string): void {
    navigate('QueryDatabaseScreen', { database, docType, eventName });
  },

  openDatabaseDocList(database: string, eventName?: string): void {
    navigate('CouchbaseDocsListScreen', { database, eventName });
  },

  openDatabaseReplication(database: string): void {
    navigate('Replication', { database });
  },

  openIntegrationTest(environment: string, eventId: string): void {
    showInEvent(
      { eventId, environment },
      getNestedScreenParams('IntegrationTestStackNavigator', getNestedScreenParams('LocalTests')),
    );
  },

  openIntegrationQuery(environment: string, eventId: string): void {
    showInEvent(
      { eventId, environment },
      getNestedScreenParams('IntegrationTestStackNavigator', getNestedScreenParams('QueryTool')),
    );
  },
};
