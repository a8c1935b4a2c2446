import type { ComponentType } from 'react';
import { Text, View } from 'react-native';
import { SmallSpinner } from '@/components/spinners/SmallSpinner';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { PlayerCloseButton } from '@/components/video/player/PlayerControls';
import { IVS_PLAYER_CONTAINER_HEIGHT } from '@/components/video/videoConstants';
import type { IllustrationProps } from '@/components/video/videoIllustrations';
import { type AppTheme, applyColorManipulations, getTextColor } from '@/theme';

const box = { height: IVS_PLAYER_CONTAINER_HEIGHT, alignItems: 'center', justifyContent: 'center' } as const;

function themedStyles(theme: AppTheme) {
  const { colors, text } = theme;
  const backgroundColor = getTextColor(theme, colors.primary);
  const color = getTextColor(theme, backgroundColor);
  return {
    overlay: {
      ...box,
      gap: 4,
      paddingHorizontal: 24,
      backgroundColor,
      borderBottomWidth: 1,
      borderBottomColor: applyColorManipulations(getTextColor(theme, colors.base), { opacity: 10 }),
    },
    illustrationColor: colors.secondary,
    title: { ...text.h4, color, marginTop: 8, textAlign: 'center' },
    subtitle: { ...text.body2, color, textAlign: 'center' },
  } as const;
}

interface Props {
  illustration: ComponentType<IllustrationProps>;
  title: string;
  subtitle: string;
  testID: string;
  onClose: () => void;
}

/** Shown instead of the player to explain why there is no video. */
export function SessionVideoOverlay({ illustration: Illustration, title, subtitle, testID, onClose }: Props) {
  const styles = useThemedStyles(themedStyles);
  return (
    <View {...injectTestId(testID)} style={styles.overlay}>
      <Illustration color={styles.illustrationColor} />
      <Text {...injectTestId(`title-${testID}`)} maxFontSizeMultiplier={1.3} style={styles.title}>
        {title}
      </Text>
      <Text {...injectTestId(`subtitle-${testID}`)} maxFontSizeMultiplier={1.3} style={styles.subtitle}>
        {subtitle}
      </Text>
      <PlayerCloseButton testId={testID} onClose={onClose} />
    </View>
  );
}

/**
 * Shown instead of the player while it loads, even in full screen. It needs its own close button, since the page's
 * header is hidden.
 */
export const SessionVideoLoading = ({ onClose }: { onClose: () => void }) => (
  <View style={[box, { flex: 1, backgroundColor: '#1A2026' }]}>
    <SmallSpinner color="white" />
    <PlayerCloseButton testId="session-video-loading" onClose={onClose} />
  </View>
);
