/*
 * Renders menu entries as a list, with the profile above them once the user is logged in and
 * loaded. `describeEntry` turns each entry and the counters into a badge number and a spoken
 * label, and a press hands the whole entry back to the caller. There is no state here, so lists
 * can be shown side by side for different entries.
 */
import { Fragment, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ItemSeparator } from '@/components/contacts/separators';
import { MenuListItem } from '@/components/menus/MenuListItem';
import type { AttendeeProfile } from '@/graphql/resolvers/people/attendeeMapping';
import { useLocale } from '@/localization/LocaleContext';
import { type Counters, describeEntry, type MenuEntry } from './menu';
import { ProfileSubheader } from './ProfileSubheader';
import { meTestIds } from './testIds';

interface Props extends Counters {
  pages: readonly MenuEntry[];
  isLoggedIn: boolean;
  profile?: Partial<Pick<AttendeeProfile, 'firstName' | 'lastName' | 'profileImageUrl'>> | null;
  onPagePress?: (page: MenuEntry) => void;
  onViewAndEditProfile?: () => void;
}

export const MeScreenView = memo(
  ({ pages, isLoggedIn, profile, onPagePress, onViewAndEditProfile, ...counters }: Props) => {
    const { translate } = useLocale();
    // Missing names become empty strings, and the translated full name is trimmed below, so a
    // missing first or last name leaves no space at the edge.
    const names = { firstName: profile?.firstName ?? '', lastName: profile?.lastName ?? '' };
    // Three entries get two separators when logged in. While logged out the last entry has one as
    // well, because the login card or the foot follows it.
    return (
      <View>
        {isLoggedIn && profile && (
          <ProfileSubheader
            name={translate('Universal-FullName', names).trim()}
            imageUrl={profile.profileImageUrl}
            onViewAndEditProfile={onViewAndEditProfile}
          />
        )}
        {pages.map((page, position) => (
          <Fragment key={page.id}>
            <MenuListItem
              {...describeEntry(page, counters, isLoggedIn, translate)}
              data={page}
              text={page.text}
              icon={page.icon}
              isLocked={!isLoggedIn && page.isProtected}
              onPress={onPagePress}
              testID={meTestIds.menuEntry(page.id)}
            />
            {(!isLoggedIn || position < pages.length - 1) && (
              <ItemSeparator style={(isLoggedIn || page.isProtected) && styles.indented} />
            )}
          </Fragment>
        ))}
      </View>
    );
  },
);

const styles = StyleSheet.create({ indented: { marginLeft: 75, marginVertical: 5 } });
