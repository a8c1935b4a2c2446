import { navigate } from '../navigationRef';
import { showInEvent, showing } from './opening';

/** The tools for developers and testers. */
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
    showInEvent({ eventId, environment }, showing('IntegrationTestStackNavigator', showing('LocalTests')));
  },

  openIntegrationQuery(environment: string, eventId: string): void {
    showInEvent({ eventId, environment }, showing('IntegrationTestStackNavigator', showing('QueryTool')));
  },
};
