/*
 * Draws the play mark of video pictures as an icon centered on a colored disc, in three sizes that
 * differ in placement too.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { applyColorManipulations } from '@/theme';
import { Icon } from '../icons/Icon';

export const getVideoIconStyles = () => ({
  containerColor: applyColorManipulations('#1A2026', { opacity: 75 }),
  iconColor: '#FFFFFF',
});

const { containerColor, iconColor } = getVideoIconStyles();

const SMALL_DISC = { width: 40, height: 40, borderRadius: 40, position: 'absolute' } as const;

/**
 * `small` is centered on a picture of 96 by 128: 28 + 20 = 48 and 44 + 20 = 64. `medium` is
 * centered horizontally, with its center 44 above the middle, since -64 + 20 = -44. `large` has no
 * position of its own, so the parent's layout places it.
 */
const discs = {
  small: { ...SMALL_DISC, top: 44, left: 28 },
  medium: { ...SMALL_DISC, top: '50%', left: '50%', marginTop: -64, marginLeft: -20 },
  large: { width: 48, height: 48, borderRadius: 48 },
} as const;

const icons = {
  small: { width: 14, height: 18 },
  medium: { width: 14, height: 18 },
  large: { width: 24, height: 24 },
};

export interface VideoPlayIconProps {
  showPlayIcon?: boolean;
  containerStyle?: keyof typeof discs;
  styles?: StyleProp<ViewStyle>;
}

/** A play icon on a disc, which marks a picture as a video. */
export function VideoPlayIcon({ showPlayIcon, containerStyle = 'small', styles }: VideoPlayIconProps) {
  if (!showPlayIcon) return null;
  return (
    <View
      style={[
        discs[containerStyle],
        { alignItems: 'center', justifyContent: 'center', backgroundColor: containerColor },
        styles,
      ]}
    >
      <Icon name="play" color={iconColor} style={icons[containerStyle]} />
    </View>
  );
}
