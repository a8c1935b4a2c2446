import { View } from 'react-native';
import { BackgroundThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { ButtonSize } from '@/components/buttons/buttonStyles';
import { FAB } from '@/components/buttons/FAB';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { ApolloLoadingScreen } from '@/components/screen/stateScreens';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { useLocale } from '@/localization/LocaleContext';
import { useIsOffline } from '@/services/network';
import { useStylesContext } from '@/theme';
import { getKitViews } from '../loadChat';
import { MessagesOfflineScreen, MessagingErrorScreen } from '../messagingErrorScreens';
import { chatTestIds } from '../testIds';
import { useMessagingClient } from '../useMessagingClient';
import { withMessagingAccess } from '../withMessagingAccess';
import { MessagesScreenView } from './MessagesScreenView';
import { useHasChannels } from './useHasChannels';
import { useOpenNewMessage } from './useOpenNewMessage';

const PALETTE = { background: '#F8F8F8' };

function Inbox() {
  const { translate } = useLocale();
  const { createMessageFAB } = useStylesContext().styles.messaging.channelList;
  const isOffline = useIsOffline();
  const { client, isUnavailable } = useMessagingClient();
  const channels = useHasChannels(client);
  const openNewMessage = useOpenNewMessage();
  const title = translate('Profile-Menu-Messages');
  const isKnown = channels === 'some' || channels === 'none';

  if (isOffline && !(client && isKnown)) return <MessagesOfflineScreen />;
  if (isUnavailable || channels === 'failed') return <MessagingErrorScreen />;
  if (!client || !isKnown) return <ApolloLoadingScreen headerProps={{ title }} />;

  const ConversationList = channels === 'some' && getKitViews().ConversationList;
  return (
    <AnimatedScreen title={title}>
      {({ headerHeight }) => (
        <BelowHeader headerHeight={headerHeight}>
          {ConversationList ? (
            <BackgroundThemeProvider paletteOverride={PALETTE}>
              <ConversationList client={client} />
              <View style={createMessageFAB}>
                <FAB
                  size={ButtonSize.SMALL}
                  iconName="add_2"
                  accessibilityLabel={translate('Messages-EmptyState-ButtonText')}
                  onPress={openNewMessage}
                  testID={chatTestIds.CREATE_MESSAGE}
                />
              </View>
            </BackgroundThemeProvider>
          ) : (
            <>
              <MessagesScreenView onPress={openNewMessage} />
              {/* If there are conversations, their list shows this itself. */}
              <OfflineSnackbar visible={isOffline} />
            </>
          )}
        </BelowHeader>
      )}
    </AnimatedScreen>
  );
}

/** The list of the attendee's conversations. */
export const MessagesScreen = withMessagingAccess(Inbox);
