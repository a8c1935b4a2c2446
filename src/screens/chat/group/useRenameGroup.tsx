import { useApolloClient } from '@apollo/client/react';
import { useNavigation } from '@/components/navigationHooks';
import { UPDATE_GROUP_MESSAGING_CHANNEL_NAME } from '@/graphql/operations/chat';
import { Logger } from '@/services/logging/logger';
import { EditGroupNameModal } from './EditGroupNameModal';

const logger = new Logger('MessageScreen');

/** Returns the function that opens the dialog for a group's name. The dialog saves the name on the service. */
export function useRenameGroup(onError: () => void): (groupId: string) => void {
  const client = useApolloClient();
  const navigation = useNavigation();

  async function rename(groupId: string, data: string): Promise<boolean> {
    try {
      await client.mutate({ mutation: UPDATE_GROUP_MESSAGING_CHANNEL_NAME, variables: { groupId, data } });
      return true;
    } catch (error) {
      logger.error('Error updating group channel name:', error);
      onError();
      return false;
    }
  }

  return (groupId) =>
    navigation.navigate('FadeInContentWithoutTabBar', {
      modalContent: <EditGroupNameModal groupId={groupId} onSave={(name) => rename(groupId, name)} />,
    });
}
