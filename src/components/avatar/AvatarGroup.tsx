import { Children, cloneElement, isValidElement, type ReactNode, useContext } from 'react';
import { type DimensionValue, StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { ThemeContext } from '@/theme';
import { resolveTestId } from '../testIds';
import { Avatar, type AvatarProps, type AvatarStyles } from './Avatar';

interface Props extends Pick<AvatarProps, 'showSquareImage' | 'showBorder' | 'testID'> {
  /** The `Avatar` elements. */
  children?: ReactNode;
  avatarSize?: number;
  maxAvatars?: number;
  /** The number of people in the group, if there are more than the given avatars. */
  totalCount?: number;
  /** Shows the number of remaining people as a text after the avatars, instead of in the last avatar. */
  displayAvatarOverflowText?: boolean;
  /** The width of the text for the remaining people. */
  groupWidth?: DimensionValue;
  /** The style of the avatar that shows the number of remaining people. */
  avatarStyle?: AvatarStyles;
}

/** Overlapping avatars, and the number of people who don't fit. */
export function AvatarGroup({
  children,
  avatarSize = 48,
  maxAvatars = 4,
  totalCount,
  displayAvatarOverflowText = false,
  groupWidth,
  avatarStyle = {},
  testID,
  ...shape
}: Props) {
  const { translate } = useLocale();
  const { text, colors } = useContext(ThemeContext).theme;
  const avatars = Children.toArray(children).filter(isValidElement<AvatarProps>);
  const overflows = avatars.length > maxAvatars;
  const visibleCount = overflows && !displayAvatarOverflowText ? maxAvatars - 1 : maxAvatars;
  const overflowCount = (totalCount || avatars.length) - visibleCount;
  const overlap = { marginLeft: -avatarSize / 3 };
  return (
    <View {...resolveTestId({ testID }, '-group-container')} style={styles.row}>
      {avatars.slice(0, visibleCount).map((avatar, position) => (
        <View key={avatar.key} style={position > 0 && overlap}>
          {cloneElement(avatar, { size: avatarSize })}
        </View>
      ))}
      {overflows && displayAvatarOverflowText && (
        <Text
          {...resolveTestId({ testID }, '-avatar-more-text')}
          numberOfLines={1}
          maxFontSizeMultiplier={1.5}
          style={[text.caption1, styles.more, { color: colors.fontBase, width: groupWidth }]}
        >
          {translate('AvatarGroup-MoreAttendees-Number', { overflowCount })}
        </Text>
      )}
      {overflows && !displayAvatarOverflowText && (
        <View {...resolveTestId({ testID }, '-avatar-more')} style={overlap}>
          <Avatar
            {...shape}
            size={avatarSize}
            contactItemStyle={avatarStyle}
            formatTextOverride={`+${overflowCount}`}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  more: { fontWeight: '700', marginLeft: 8, flexShrink: 1 },
});
