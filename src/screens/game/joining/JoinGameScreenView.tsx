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
  const styles = useStylesContext().styles.screens.games.joinGame;
  return (
    <View style={layout.notice}>
      <View style={styles.profileImagesWrapper}>
        <PlaceholderImage
          name="profile_image_placeholder"
          style={[styles.profilePlaceholder, layout.round]}
          testID="join-game-profile-image-placeholder"
        />
        <View style={styles.arrowIcon}>
          <Icon {...injectTestId('join-game-arrow-icon')} name="submit_medium" />
        </View>
        <PlayerAvatar attendee={attendee} size={72} testID="join-game-avatar" />
      </View>
      <Text style={styles.visibilityNoticeText}>{translate('JoinGameScreen-VisibilityNotice')}</Text>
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
  const styles = useStylesContext().styles.screens.games.joinGame;
  const { firstName = '', lastName = '' } = attendee;
  return (
    <LightSurface>
      <CollapsibleScrollView {...bindings}>
        <View style={[styles.container, layout.page]}>
          <Text
            {...injectTestId('JoinGameScreen-Title')}
            role="heading"
            style={[styles.title, styles.baseText]}
          >
            {translate('JoinGameScreen-Title', { firstName, lastName })}
          </Text>
          {goals.length > 0 && (
            <>
              <Text style={[styles.baseText, styles.body, layout.greeting]}>
                {translate('JoinGameScreen-Body')}
              </Text>
              <Text
                {...injectTestId('join-game-screen-points')}
                style={[styles.body, styles.baseText, styles.pointsText, layout.points]}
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
            style={layout.rules}
            testID="join-game-rules-button"
          />
          <ContainedButton
            label={translate('JoinGameScreen-JoinGameButton')}
            loading={status === 'sending'}
            onPress={onJoinPress}
            style={[styles.containedButton, layout.join]}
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

const layout = StyleSheet.create({
  page: { ...cardColumn, height: 'auto' },
  greeting: { textAlign: 'center' },
  points: { lineHeight: 26 },
  notice: { paddingTop: 16 },
  round: { borderRadius: 36 },
  rules: { alignSelf: 'center', marginTop: 16 },
  join: { marginTop: 8 },
});
