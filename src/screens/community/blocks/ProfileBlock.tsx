import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useBlockContext } from '@/components/blocks/BlockContext';
import { BriefProfileCard } from '@/components/profileBlockCards/BriefProfileCard';
import { type HiddenAttendee, HiddenAttendeeCard } from '@/components/profileBlockCards/HiddenAttendeeCard';
import { IncompleteProfileCard } from '@/components/profileBlockCards/IncompleteProfileCard';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/LocaleContext';
import {
  AnimationViewWrapper,
  BlockBody,
  BlockButton,
  type BlockProps,
  BlockTitle,
  blockLayout,
  useBlockEntryAnimation,
} from './blockComponents';

export interface ProfileOptions {
  attendee: HiddenAttendee &
    ComponentProps<typeof BriefProfileCard>['item'] &
    ComponentProps<typeof IncompleteProfileCard>['attendee'];
  openProfile: () => void;
  openEditProfile: () => void;
  editProfileVisibility: () => void;
  isAttendeeHidden: boolean;
  allFieldGroupNames?: readonly string[] | null;
}

/**
 * Asks hidden users to become visible, and others to add a photo or complete their profile. Only the gallery shows this
 * block, since `useProfileOptions` switches it off.
 */
export function ProfileBlock(props: ProfileOptions & BlockProps & { testID?: string }) {
  const { attendee, isAttendeeHidden, openEditProfile, testID = 'profile-block' } = props;
  const { translate } = useLocale();
  const isFirst = useBlockContext().index === 0;
  const entryAnimation = useBlockEntryAnimation(props, 'upwards');
  const mode = isAttendeeHidden ? 'Hidden' : attendee.profileImageUrl ? 'Incomplete' : 'NoPhoto';

  return (
    <View {...injectTestId(testID)} style={blockLayout.block}>
      <BlockTitle testID={`${testID}-header`}>{translate(`Community-ProfileBlock-${mode}Header`)}</BlockTitle>
      <BlockBody isLarge={isFirst} testID={`${testID}-body`}>
        {translate(`Community-ProfileBlock-${mode}Body`)}
      </BlockBody>
      {!isAttendeeHidden && (
        <BlockButton
          isCentered
          label={translate('Community-ProfileBlock-EditProfileButton')}
          onPress={openEditProfile}
          testID={`${testID}-button`}
        />
      )}
      <AnimationViewWrapper style={entryAnimation}>
        <View style={styles.card}>
          {mode === 'Hidden' && <HiddenAttendeeCard attendee={attendee} />}
          {mode === 'NoPhoto' && <BriefProfileCard item={attendee} onItemPress={() => props.openProfile()} />}
          {mode === 'Incomplete' && (
            <IncompleteProfileCard
              attendee={attendee}
              allFieldGroupNames={props.allFieldGroupNames ?? []}
              viewed={props.viewed}
              onItemPress={openEditProfile}
            />
          )}
        </View>
      </AnimationViewWrapper>
      {isAttendeeHidden && (
        <BlockButton
          isCentered
          label={translate('Community-ProfileBlock-HiddenProfileButton')}
          onPress={props.editProfileVisibility}
          testID={`${testID}-button`}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ card: { alignItems: 'center', marginTop: 24, marginHorizontal: 24 } });
