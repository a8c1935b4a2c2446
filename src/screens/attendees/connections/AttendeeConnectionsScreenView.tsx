import type { ReactElement } from 'react';
import { Text, View } from 'react-native';
import { LightSurface } from '@/components/blocks/LightSurface';
import { ConnectionsList } from '@/components/contacts/ConnectionsList';
import type { ContactRow } from '@/components/contacts/ContactList';
import { Icon } from '@/components/icons/Icon';
import type { HeaderBindings } from '@/components/screen/AnimatedScreen';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';

interface Props extends HeaderBindings {
  connections: readonly ContactRow[];
  onAttendeePress: (attendeeId: string) => void;
  onLoadMore: () => void;
  footer?: ReactElement | null;
  testID?: string;
}

export function AttendeeConnectionsScreenView({
  connections,
  onAttendeePress,
  footer,
  testID = 'AttendeeConnections',
  ...list
}: Props) {
  const { translate } = useLocale();
  const { listHeader, headerText, emptyList } = useStylesContext().styles.screens.connections;
  return (
    <LightSurface>
      <ConnectionsList
        {...list}
        items={connections}
        onItemPress={onAttendeePress}
        ListHeaderComponent={
          <View style={listHeader}>
            <Text role="heading" style={headerText} testID={`${testID}-List-Header`}>
              {translate('Profile-Menu-Connections')}
            </Text>
          </View>
        }
        ListEmptyComponent={
          <View style={emptyList.container}>
            <Icon name="connected_pair" useOriginalColor style={emptyList.icon} />
            <Text
              style={[emptyList.textContainer, emptyList.titleText]}
              testID="connections-list-empty-state-title"
            >
              {translate('Connections-List-Empty-Title')}
            </Text>
          </View>
        }
        ListFooterComponent={footer}
        testID={`${testID}-Connected-Attendee-List`}
      />
    </LightSurface>
  );
}
