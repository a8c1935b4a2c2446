/*
 * Renders a session's speakers under a heading, or a login prompt in their place while they are
 * locked. The speakers are first turned into card data, and their number then decides between a
 * PhotoCardList and cards stacked below each other. Both layouts report a press with the speaker's
 * id, and the caller decides what follows.
 */
import { Fragment } from 'react';
import { Text, View } from 'react-native';
import { PhotoCard } from '@/components/photoCards/PhotoCard';
import { PhotoCardList } from '@/components/photoCards/PhotoCardList';
import { EmptyStateInline } from '@/components/states/EmptyStateInline';
import { injectTestId } from '@/components/testIds';
import { joinTexts } from '@/components/utilities/texts';
import { useLocale } from '@/localization/LocaleContext';
import { formatPerson } from '@/shared/people/formatPerson';
import { useStylesContext } from '@/theme';
import type { DetailedSession } from '../sessionQuery';
import { sessionTestIds } from '../testIds';

interface Props {
  speakers: DetailedSession['speakers'];
  /**
   * Replaces the cards with the login prompt. The heading stays, and the speakers aren't read.
   */
  isLocked: boolean;
  onPress: (speakerId: string) => void;
  onPressLogin: () => void;
}

/** More speakers than this are shown in a horizontal list. */
const MAX_STACKED_SPEAKERS = 2;

/**
 * With no speakers, the heading still renders above an empty container, so leaving out the section
 * is up to the caller.
 */
export function SessionDetailSpeakers({ speakers, isLocked, onPress, onPressLogin }: Props) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.detailScreens.sessionDetail;
  return (
    <View style={styles.sectionContainer}>
      <Text role="heading" {...injectTestId(sessionTestIds.SPEAKER_SECTION)} style={styles.sectionHeader}>
        {translate('Universal-Speakers')}
      </Text>
      {isLocked ? (
        <EmptyStateInline
          iconName="lock_medium"
          title={translate('EventAccessCode-LoginPrompt-Title')}
          subtitle={translate('SpeakerList-LoginPrompt-Body')}
          action={{ label: translate('SpeakerList-LoginPrompt-Link'), onPress: onPressLogin }}
          testID={sessionTestIds.LOCKED_SPEAKERS}
        />
      ) : (
        <SpeakerCards speakers={speakers} onPress={onPress} />
      )}
    </View>
  );
}

function SpeakerCards({ speakers, onPress }: Pick<Props, 'speakers' | 'onPress'>) {
  const { translate } = useLocale();
  const { detailScreens, lists } = useStylesContext().styles;
  const { speakerContent } = detailScreens.sessionDetail;
  // The query can return null for these fields, so missing texts become empty strings for
  // joinTexts and a missing image becomes undefined.
  const cards = speakers.map((person) => ({
    id: person.id,
    title: formatPerson.fullName({ person, translate }),
    subtitle1: joinTexts(person.title ?? '', person.company ?? ''),
    imageURL: person.profileImage ?? undefined,
  }));

  // Two speakers are still stacked, and a third one switches to the list.
  if (cards.length > MAX_STACKED_SPEAKERS) {
    return (
      <PhotoCardList
        items={cards}
        placeholderName="temporary_speaker_eventStaff_placeholder"
        itemPressed={({ id }) => onPress(id)}
        customContentStyle={speakerContent}
        testID={sessionTestIds.SPEAKER_LIST}
      />
    );
  }
  // A separator goes before each card but the first, so two cards have one between them and a
  // single card has none. The key sits on the Fragment because separator and card together form
  // one list entry.
  return (
    <View style={speakerContent}>
      {cards.map((card, index) => (
        <Fragment key={card.id}>
          {index > 0 && <View style={[lists.miniPhotoCardList.horizontalItemSeparator, { width: '100%' }]} />}
          <PhotoCard
            {...card}
            horizontal
            isMiniature
            growsWithText
            placeholderName="speaker_card_placeholder"
            onPress={({ id }) => onPress(id)}
          />
        </Fragment>
      ))}
    </View>
  );
}
