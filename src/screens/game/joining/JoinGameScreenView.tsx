import { Fragment } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { LightSurface } from '@/components/blocks/LightSurface';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { TextButton } from '@/components/buttons/TextButton';
import { CollapsibleScrollView } from '@/components/collapsible/CollapsibleScrollView';
import { ItemSeparator } from '@/components/contacts/separators';
import { AchievementsListItem } from '@/components/game/gameRows';
import { Icon } from '@/components/icons/Icon';
import { PlaceholderImage } from '@/components/images/PlaceholderImage';
import type { HeaderBindings } from '@/components/screen/AnimatedScreen';
import { FailureSnackbar } from '@/components/snackbar/FailureSnackbar';
import { cardColumn } from '@/components/tabletLayout';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { PlayerAvatar, type PlayingAttendee } from '../PlayerAvatar';
import type { TopGoal } from '../scoring';
import type { JoinStatus } from './useOnJoinGame';

function TopGoals({ goals }: { goals: readonly TopGoal[] }) {
  return (
    <View>
      <ItemSeparator />
      {goals.map(({ id, name, points, achievementSticker }) => (
        <Fragment key={id}>
          <AchievementsListItem
            id={id}
            name={name}
            pointsEarned={points}
            sticker={achievementSticker}
            completion={1}
            padded={false}
          />
          <ItemSeparator />
        </Fragment>
      ))}
    </View>
  );
}

function VisibilityNotice({ attendee }: { attendee: PlayingAttendee }) {
  const { translate } = useLocale();
  const look = useStylesContext().styles.screens.games.joinGame;
  return (
    <View style={styles.notice}>
      <View style={look.profileImagesWrapper}>
        <PlaceholderImage
          name="profile_image_placeholder"
          style={[look.profilePlaceholder, styles.round]}
          testID="join-game-profile-image-placeholder"
        />
        <View style={look.arrowIcon}>
          <Icon {...injectTestId('join-game-arrow-icon')} name="submit_medium" />
        </View>
        <PlayerAvatar attendee={attendee} size={72} testID="join-game-avatar" />
      </View>
      <Text style={look.visibilityNoticeText}>{translate('JoinGameScreen-VisibilityNotice')}</Text>
    </View>
  );
}

interface Props extends HeaderBindings {
  attendee: PlayingAttendee;
  isAttendeeVisible: boolean;
  numPoints: number;
  goals: readonly TopGoal[];
  status: JoinStatus;
  onJoinPress: () => void;
  onAboutPress: () => void;
}

export function JoinGameScreenView({
  attendee,
  isAttendeeVisible,
  numPoints,
  goals,
  status,
  onJoinPress,
  onAboutPress,
  ...bindings
}: Props) {
  const { translate } = useLocale();
  const look = useStylesContext().styles.screens.games.joinGame;
  const { firstName = '', lastName = '' } = attendee;
  return (
    <LightSurface>
      <CollapsibleScrollView {...bindings}>
        <View style={[look.container, styles.page]}>
          <Text {...injectTestId('JoinGameScreen-Title')} role="heading" style={[look.title, look.baseText]}>
            {translate('JoinGameScreen-Title', { firstName, lastName })}
          </Text>
          {goals.length > 0 && (
            <>
              <Text style={[look.baseText, look.body, styles.greeting]}>
                {translate('JoinGameScreen-Body')}
              </Text>
              <Text
                {...injectTestId('join-game-screen-points')}
                style={[look.body, look.baseText, look.pointsText, styles.points]}
              >
                {translate('JoinGameScreen-Body-Points', { numPoints })}
              </Text>
              {isAttendeeVisible && <TopGoals goals={goals} />}
            </>
          )}
          {!isAttendeeVisible && <VisibilityNotice attendee={attendee} />}
          <TextButton
            label={translate('JoinGameScreen-RulesButton')}
            onPress={onAboutPress}
            style={styles.rules}
            testID="join-game-rules-button"
          />
          <ContainedButton
            label={translate('JoinGameScreen-JoinGameButton')}
            loading={status === 'sending'}
            onPress={onJoinPress}
            style={[look.containedButton, styles.join]}
            testID="join-game-opt-in-button"
          />
        </View>
      </CollapsibleScrollView>
      <FailureSnackbar
        visible={status === 'failed'}
        action={{ label: translate('JoinGameScreen-Error-Retry'), onPress: onJoinPress }}
        testID="opt-in-error-notification"
      />
    </LightSurface>
  );
}

const styles = StyleSheet.create({
  page: { ...cardColumn, height: 'auto' },
  greeting: { textAlign: 'center' },
  points: { lineHeight: 26 },
  notice: { paddingTop: 16 },
  round: { borderRadius: 36 },
  rules: { alignSelf: 'center', marginTop: 16 },
  join: { marginTop: 8 },
});
