/*
 * Defines the icons of the tabs, each as a pair of an outlined and a filled drawing. The tab bar
 * passes in focus and color, and the theme's mode decides whether focus changes the drawing. Two
 * of the icons can also carry a badge, which is drawn beside the memoized icon in a common view.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useStylesContext } from '@/theme';
import { NotificationBadge } from '../badges/NotificationBadge';
import { Icon, type IconName } from '../icons/Icon';

export interface TabIconProps {
  focused: boolean;
  color: string;
  showBadge?: boolean;
}

type NamedIconProps = TabIconProps & { iconName: IconName; filledIconName: IconName };

/** Memoized, since the tab bar renders each icon twice, and again with each navigation. */
const TabIcon = memo(function TabIcon({ iconName, filledIconName, focused, color }: NamedIconProps) {
  const { mode } = useStylesContext().styles.navigation.bottom;
  // In the mode "primaryAsIcons", a focused tab keeps its outlined drawing, so only the color can
  // set it apart.
  return <Icon name={focused && mode !== 'primaryAsIcons' ? filledIconName : iconName} color={color} />;
});

/**
 * `dot` selects the theme's style for the badge. The badge's test identifier is the outlined
 * icon's name, even while the filled icon shows.
 */
function BadgedTabIcon({ dot, ...icon }: NamedIconProps & { dot: 'profileBadgeDot' | 'scheduleBadgeDot' }) {
  const dots = useStylesContext().styles.badges.notificationBadge;
  return (
    <View>
      <TabIcon {...icon} />
      {icon.showBadge && <NotificationBadge testId={icon.iconName} customStyles={dots[dot]} />}
    </View>
  );
}

/**
 * `showBadge` has no effect here, because TabIcon doesn't read it.
 */
export const TabIconHome = (props: TabIconProps) => (
  <TabIcon iconName="home_medium" filledIconName="home_filled_medium" {...props} />
);

export const TabIconScheduleBadged = (props: TabIconProps) => (
  <BadgedTabIcon
    iconName="schedule_medium"
    filledIconName="schedule_filled_medium"
    dot="scheduleBadgeDot"
    {...props}
  />
);

export const TabIconCommunity = (props: TabIconProps) => (
  <TabIcon iconName="community_medium" filledIconName="community_filled_medium" {...props} />
);

export const TabIconProfileBadged = (props: TabIconProps) => (
  <BadgedTabIcon
    iconName="profile_medium"
    filledIconName="profile_filled_medium"
    dot="profileBadgeDot"
    {...props}
  />
);

export const TabIconMore = (props: TabIconProps) => (
  <TabIcon iconName="more_medium" filledIconName="more_filled_medium" {...props} />
);
