import type { ReactElement } from 'react';
import { Text, View } from 'react-native';
import { LightSurface } from '@/components/blocks/LightSurface';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { ConnectionsList } from '@/components/contacts/ConnectionsList';
import { Icon } from '@/components/icons/Icon';
import type { HeaderBindings } from '@/components/screen/AnimatedScreen';
import { OfflineSnackbarSpacer } from '@/components/snackbar/OfflineSnackbar';
import { PaginatedListSpinner } from '@/components/spinners/PaginatedListSpinner';
import { ErrorState } from '@/components/states/ErrorState';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/LocaleContext';
import type { ConnectionListItem } from '@/shared/connections/connectionLists';
import { useStylesContext } from '@/theme';
import type { InvitationHandlers } from './PendingRequestCard';
import { PendingRequestCardList } from './PendingRequestCardList';

interface Props extends InvitationHandlers {
  bindings: HeaderBindings;
  pendingRequests: readonly ConnectionListItem[];
  connectedAttendees: readonly ConnectionListItem[];
  /** Whether one of the lists failed to load. An empty list then doesn't mean that there are no connections. */
  isIncomplete: boolean;
  isReloading: boolean;
  onAttendeePress: (attendeeId: string) => void;
  /** Opens the list of attendees. Undefined if the event has none. */
  onViewAttendeesPress?: () => void;
  onLoadMorePendingRequests: () => void;
  onLoadMoreConnectedAttendees: () => void;
  pendingRequestsFooter: ReactElement | null;
  connectedAttendeesFooter: ReactElement | null;
  onRefresh: () => Promise<unknown>;
  testID?: string;
}

function NoConnections({ onViewAttendeesPress }: { onViewAttendeesPress?: () => void }) {
  const { translate } = useLocale();
  const { emptyList } = useStylesContext().styles.screens.connections;
  return (
    <>
      <View style={emptyList.container}>
        <Icon name="connected_pair" useOriginalColor style={emptyList.icon} />
        <View style={emptyList.textContainer}>
          <Text {...injectTestId('connections-list-empty-state-title')} style={emptyList.titleText}>
            {translate('Connections-List-Empty-Title')}
          </Text>
        </View>
      </View>
      <View style={emptyList.subContainer}>
        <Text style={emptyList.subtitleText}>{translate('Connections-List-Empty-Subtitle')}</Text>
      </View>
      {onViewAttendeesPress && (
        <View style={emptyList.buttonContainer}>
          <ContainedButton
            label={translate('Connections-Empty-Attendees-ButtonText')}
            onPress={() => onViewAttendeesPress()}
            testID="connections-list-empty-state-attendees-button"
          />
        </View>
      )}
    </>
  );
}

function InPlaceOfConnections(props: Props) {
  const { isIncomplete, isReloading, pendingRequests, onRefresh, onError, onViewAttendeesPress } = props;
  if (isIncomplete && isReloading) return <PaginatedListSpinner />;
  if (isIncomplete) return <ErrorState onRetry={() => onRefresh().catch(() => onError(true))} />;
  return <NoConnections onViewAttendeesPress={pendingRequests.length ? undefined : onViewAttendeesPress} />;
}

export function ConnectionsScreenView(props: Props) {
  const { pendingRequests, onAttendeePress, testID = 'connections' } = props;
  const { translate } = useLocale();
  const styles = useStylesContext().styles.screens.connections;

  const heading = (text: string, id: string) => (
    <Text {...injectTestId(`${testID}-${id}`)} role="heading" style={styles.headerText}>
      {text}
    </Text>
  );

  const header = (
    <View style={{ backgroundColor: styles.backgroundColor }}>
      {pendingRequests.length > 0 && (
        <View style={styles.invitationsContainer}>
          <View style={styles.invitationsHeader}>
            {heading(translate('Connections-Invitations-Header'), 'Invitations-Header')}
          </View>
          <PendingRequestCardList
            items={pendingRequests}
            onLoadMore={props.onLoadMorePendingRequests}
            footer={props.pendingRequestsFooter}
            onItemPress={onAttendeePress}
            onAcceptPress={props.onAcceptPress}
            onIgnorePress={props.onIgnorePress}
            onError={props.onError}
            testID={`${testID}-Pending-Request-Card-List`}
          />
        </View>
      )}
      <View style={styles.listHeader}>{heading(translate('Connections-List-Header'), 'List-Header')}</View>
    </View>
  );

  return (
    <LightSurface>
      <ConnectionsList
        {...props.bindings}
        items={props.connectedAttendees}
        onItemPress={onAttendeePress}
        onLoadMore={props.onLoadMoreConnectedAttendees}
        onRefresh={props.onRefresh}
        ListHeaderComponent={header}
        ListFooterComponent={
          <>
            {props.connectedAttendeesFooter}
            <OfflineSnackbarSpacer />
          </>
        }
        ListEmptyComponent={<InPlaceOfConnections {...props} />}
        testID={`${testID}-Connected-Attendee-List`}
      />
    </LightSurface>
  );
}
