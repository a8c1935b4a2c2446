/*
 * Lays out a profile from top to bottom: the card with its main button, the state of the
 * connection, then the detailed sections. Everything comes in through properties, and presses go
 * back out through the handlers in `connections` and `appointments`. Two conditions shape the
 * result: whether the attendee is hidden, and whether the profile is the user's own, which removes
 * the button and the connection state. Turning connections off also removes that state, along with
 * the list of people.
 */
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ATTENDEE_CONNECTION_STATUS } from '@/services/connectionStatus';
import { ThemeContext } from '@/theme';
import { MoodThemeProvider } from '../blocks/BlockThemeProvider';
import type { CardDesign } from '../profile/cardDesign';
import { ProfileCard } from '../profile/ProfileCard';
import {
  GameStats,
  Headline,
  PrimaryAddress,
  type ProfileConnection,
  ProfileConnections,
  SocialMediaLinks,
  type SocialMediaLinksProps,
} from '../profile/profileBlocks';
import { cardColumn } from '../tabletLayout';
import { ActionContainer } from './ActionContainer';
import { type FilterAnswer, FilterAnswers } from './FilterAnswers';
import { ConnectionStatus, NetworkMatch } from './notices';

type Words = string | null;

interface Player {
  rank: number | null;
  totalScore: number | null;
  /**
   * Null counts as not opted out, so the game statistics are shown.
   */
  leaderboardOptOut: boolean | null;
  progress:
    | readonly { stickerName: Words; achievementName: Words; fractionCompleted: number | null }[]
    | null;
}

interface ShownAttendee {
  name: string;
  bio?: Words;
  profileImageUrl?: Words;
  company?: Words;
  title?: Words;
  attendeeIsUser?: boolean;
  userIsGuest?: boolean | null;
  attendeeIsGuest?: boolean | null;
  isRecommendedMatch?: boolean;
  socialLinks?: SocialMediaLinksProps['items'];
  player?: Player | null;
  address?: Record<'city' | 'region' | 'country', Words> | null;
  attendeeFilterAnswers?: readonly FilterAnswer[];
}

interface Connections {
  /**
   * Switches off the connection's state, the list of people and the connect button together,
   * whatever the other fields contain.
   */
  isAttendeeConnectionsEnabled: boolean;
  connectionStatus?: Words;
  connections?: readonly ProfileConnection[] | null;
  totalConnections?: number | null;
  /** Whether an invitation or its acceptance is being sent. */
  loading?: boolean;
  onPressConnect?: () => void;
  onPressAccept?: () => void;
  /**
   * Declining, cancelling and removing are not offered in this body. `AttendeeProfileScreen` calls
   * these three handlers from its header menu.
   */
  onPressDecline?: () => void;
  onPressCancel?: () => void;
  onPressRemove?: () => void;
  onPressConnectionsList?: () => void;
}

export interface AttendeeProfileBodyProps {
  attendee: ShownAttendee;
  /**
   * Has no effect on the user's own profile, which is shown in full either way.
   */
  attendeeIsVisible: boolean;
  appointments: { canMeet: boolean; onPressScheduleAppointment?: () => void };
  connections: Connections;
  eventImageUrl?: Words;
  logoImageUrl?: Words;
  onSocialPress?: SocialMediaLinksProps['onPress'];
  formattedProfileDesignSettings?: CardDesign;
  testID: string;
}

function ConnectionsAndAddress({ attendee, connections }: AttendeeProfileBodyProps) {
  const { colors } = useContext(ThemeContext).theme;
  // Ends up as an empty list if connections are off or the list is null, so the length checks
  // below need no further guard.
  const people = (connections.isAttendeeConnectionsEnabled && connections.connections) || [];
  const { city, region, country } = attendee.address ?? {};
  // One part of the address is enough to show the column.
  const hasAddress = Boolean(city || region || country);
  // Each column has `flex: 1`, so a single one takes the full width and two share it equally. The
  // dividing line and the indent appear only if both are there. If neither is, the row is empty
  // and takes no height.
  return (
    <View style={styles.columns}>
      {people.length > 0 && (
        <View style={[styles.column, hasAddress && [styles.divided, { borderColor: colors.fontDisabled }]]}>
          <ProfileConnections
            connections={people}
            totalConnections={connections.totalConnections ?? 0}
            onPressConnections={connections.onPressConnectionsList}
          />
        </View>
      )}
      {hasAddress && (
        <View style={[styles.column, people.length > 0 && styles.indented]}>
          <PrimaryAddress city={city} state={region} country={country} />
        </View>
      )}
    </View>
  );
}

function Sections(props: AttendeeProfileBodyProps) {
  const { attendee, connections, testID } = props;
  const { player } = attendee;
  // With connections off, the status is ignored. The attendee then counts as a stranger, and a
  // recommended match is still announced.
  const status = connections.isAttendeeConnectionsEnabled ? connections.connectionStatus : null;
  // A declined invitation does not count as a stranger: the match notice stays away, although
  // `isInvitable` lets the user connect again.
  const isStranger = !status || status === ATTENDEE_CONNECTION_STATUS.NOT_CONNECTED;
  // An achievement counts only if `fractionCompleted` is exactly 1: neither 0.99 nor null is
  // enough. If `progress` is null, the statistics are still shown, with an empty list of
  // achievements.
  return (
    <>
      {attendee.isRecommendedMatch && isStranger && <NetworkMatch />}
      <Headline headlineText={attendee.bio} testID={testID} />
      <ConnectionsAndAddress {...props} />
      <SocialMediaLinks items={attendee.socialLinks} onPress={props.onSocialPress} />
      <FilterAnswers items={attendee.attendeeFilterAnswers} />
      {player && !player.leaderboardOptOut && (
        <GameStats
          rank={player.rank}
          totalPoints={player.totalScore}
          playerAchievementStickerInfo={(player.progress ?? []).map((progress) => ({
            name: progress.stickerName,
            achievementName: progress.achievementName,
            isAchieved: progress.fractionCompleted === 1,
          }))}
        />
      )}
    </>
  );
}

/** An attendee's profile. If the attendee is hidden, it shows only their name and the state of the connection. */
export function AttendeeProfileBody(props: AttendeeProfileBodyProps) {
  const { attendee, appointments, connections, testID } = props;
  const { isAttendeeConnectionsEnabled, connectionStatus, loading } = connections;
  const isHidden = !props.attendeeIsVisible && !attendee.attendeeIsUser;
  // The part that both variants of the card share. The hidden variant gets nothing else about the
  // attendee, so a property added here is also shown for hidden attendees.
  const card = {
    displayName: attendee.name,
    eventIconUrl: props.eventImageUrl,
    logoImageUrl: props.logoImageUrl,
    testID,
  };
  // Connecting is ruled out if either side is a guest, but scheduling depends on `canMeet` alone.
  // A guest who can meet therefore sees the schedule button without the connect menu, and one who
  // can't sees no button, since `ActionContainer` then returns null.
  const action = !attendee.attendeeIsUser && (
    <ActionContainer
      connectionStatus={connectionStatus}
      includeConnections={isAttendeeConnectionsEnabled && !attendee.userIsGuest && !attendee.attendeeIsGuest}
      loading={loading}
      onPressConnect={connections.onPressConnect}
      includeScheduleAppointment={appointments.canMeet}
      onPressScheduleAppointment={appointments.onPressScheduleAppointment}
      testID={testID}
    />
  );
  // The connection's state does not depend on `isHidden`, so the accept handler is passed on for a
  // hidden attendee too. The sections are left out in that case, because they contain the
  // biography, address and answers.
  return (
    <View style={styles.body}>
      <View style={styles.card}>
        <MoodThemeProvider>
          {isHidden ? (
            <ProfileCard {...card} showHiddenAttendeeMsg />
          ) : (
            <ProfileCard
              {...card}
              profileImageUrl={attendee.profileImageUrl}
              company={attendee.company}
              title={attendee.title}
              primaryAction={action}
              cardDesign={props.formattedProfileDesignSettings}
            />
          )}
        </MoodThemeProvider>
      </View>
      {isAttendeeConnectionsEnabled && !attendee.attendeeIsUser && (
        <ConnectionStatus
          connectionStatus={connectionStatus}
          onPressAccept={connections.onPressAccept}
          loading={loading}
          testID={testID}
        />
      )}
      {!isHidden && <Sections {...props} />}
    </View>
  );
}

/**
 * `cardColumn` is spread first, so the margin and paddings after it take precedence.
 */
const styles = StyleSheet.create({
  body: { ...cardColumn, marginTop: 24, paddingHorizontal: 16, paddingBottom: 60 },
  card: { alignItems: 'center', marginBottom: 24 },
  columns: { flexDirection: 'row' },
  column: { flex: 1, marginBottom: 48 },
  divided: { borderRightWidth: 1 },
  indented: { paddingLeft: 16 },
});
