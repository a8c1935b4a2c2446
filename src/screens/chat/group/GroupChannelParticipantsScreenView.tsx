import { FlatList, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { IconButton } from '@/components/buttons/IconButton';
import { ContactListItem } from '@/components/contacts/ContactListItem';
import { ItemSeparator } from '@/components/contacts/separators';
import { ThemedStatusBar } from '@/components/headers/ThemedStatusBar';
import { ContactListPlaceholder } from '@/components/placeholders/contactPlaceholders';
import { LoadableContent } from '@/components/states/LoadableContent';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import type { Loadable } from '@/services/loadable';
import type { SearchResponse } from '@/shared/attendeeSearch/attendeeRows';
import { formatPerson } from '@/shared/people/formatPerson';
import type { AppTheme } from '@/theme';
import { GROUP_PARTICIPANT_LIMIT } from '../channelMembers';

interface Props {
  participants: Loadable<NonNullable<NonNullable<SearchResponse['searchAttendees']>['data']>>;
  isAttendeeConnectionsEnabled: boolean;
  onPressItem: (id: string) => void;
  onClose: () => void;
}

const TEST_ID = 'group-messaging-channel-participants';

const themedStyles = ({ colors, text }: AppTheme) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.base },
    close: { alignSelf: 'flex-end', margin: 8 },
    title: { ...text.h1, marginHorizontal: 24, color: colors.fontBase },
    counter: { ...text.body2, marginHorizontal: 24, marginVertical: 8, color: colors.fontSoft },
    start: { width: 24 },
    separator: { marginLeft: 24 },
  });

export function GroupChannelParticipantsScreenView(props: Props) {
  const { participants, isAttendeeConnectionsEnabled, onPressItem, onClose } = props;
  const { translate } = useLocale();
  const styles = useThemedStyles(themedStyles);
  return (
    <SafeAreaView testID={TEST_ID} style={styles.screen}>
      <ThemedStatusBar backgroundColor={styles.screen.backgroundColor} />
      <View style={styles.close}>
        <IconButton
          iconName="close_medium"
          textColor={styles.title.color}
          accessibilityLabel={translate('Modal-Close-Button-Accessibility')}
          onPress={onClose}
        />
      </View>
      <Text role="heading" maxFontSizeMultiplier={1.3} style={styles.title}>
        {translate('GroupMessaging-PariticipantListScreen-Title')}
      </Text>
      <LoadableContent
        state={participants}
        placeholder={<ContactListPlaceholder testID="attendee-list-placeholder" />}
      >
        {(people) => (
          <>
            <Text style={styles.counter}>
              {translate('GroupMessaging-NewMessage-Counter', {
                selectedNumber: people.length,
                totalNumber: GROUP_PARTICIPANT_LIMIT,
              })}
            </Text>
            <FlatList
              data={people}
              showsVerticalScrollIndicator={false}
              ItemSeparatorComponent={Separator}
              renderItem={({ item: person }) => (
                <ContactListItem
                  id={person.id}
                  firstName={person.firstName ?? undefined}
                  lastName={person.lastName ?? undefined}
                  listItemText={formatPerson.fullName({ person, translate })}
                  listItemTextOptional1={person.title ?? undefined}
                  listItemTextOptional2={person.company ?? undefined}
                  profileImage={person.profilePicture ?? undefined}
                  connectionStatus={(isAttendeeConnectionsEnabled && person.connectionStatus) || undefined}
                  startElementStyle={styles.start}
                  onPress={onPressItem}
                  testID={`${TEST_ID}-item`}
                />
              )}
            />
          </>
        )}
      </LoadableContent>
    </SafeAreaView>
  );
}

function Separator() {
  const styles = useThemedStyles(themedStyles);
  return <ItemSeparator style={styles.separator} />;
}
