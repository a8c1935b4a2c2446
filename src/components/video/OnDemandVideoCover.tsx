import { StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import type { AppTheme } from '@/theme';
import { ButtonSize } from '../buttons/buttonStyles';
import { ContainedButton } from '../buttons/ContainedButton';
import { IconButton } from '../buttons/IconButton';
import { Photo } from '../images/Photo';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import { formatTime } from './playbackTime';
import { useGrowingHeight } from './useGrowingHeight';
import { IVS_PLAYER_CONTAINER_HEIGHT } from './videoConstants';

const themedStyles = ({ colors, text }: AppTheme) =>
  ({
    cover: {
      backgroundColor: 'black',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 12,
      overflow: 'hidden',
    },
    replay: { minWidth: 125, maxHeight: 40, alignSelf: 'center' },
    hide: {
      width: 'auto',
      minWidth: 125,
      height: 30,
      paddingHorizontal: 8,
      borderRadius: 15,
      justifyContent: 'center',
      alignSelf: 'center',
      backgroundColor: colors.base,
    },
    hideText: text.caption1,
    duration: {
      ...text.caption1,
      position: 'absolute',
      right: 8,
      bottom: 8,
      padding: 4,
      borderRadius: 4,
      color: colors.fontSoft,
      backgroundColor: colors.base,
    },
  }) as const;

interface Props {
  videoThumbnailUrl?: string;
  /** In seconds. */
  videoDuration: number;
  loading?: boolean;
  onPrimaryButtonPress: () => void;
  onSecondaryButtonPress: () => void;
}

/**
 * The preview of a recorded video, with buttons to play the video and to hide the preview. Only the component gallery
 * shows this component.
 */
export function OnDemandVideoCover({
  videoThumbnailUrl,
  videoDuration,
  loading,
  onPrimaryButtonPress,
  onSecondaryButtonPress,
}: Props) {
  const { translate } = useLocale();
  const styles = useThemedStyles(themedStyles);
  const height = useGrowingHeight(IVS_PLAYER_CONTAINER_HEIGHT);
  return (
    <View style={[styles.cover, { height }]}>
      <Photo
        uri={videoThumbnailUrl}
        contentFit="contain"
        style={StyleSheet.absoluteFill}
        testID="SessionVideos-SessionDetails-BackgroundImage"
      />
      <ContainedButton
        iconName="videos"
        label={translate('SessionVideos-SessionDetails-ReplayButton')}
        loading={loading}
        onPress={onPrimaryButtonPress}
        style={styles.replay}
        testID="SessionVideos-SessionDetails-ReplayButton"
      />
      <IconButton
        size={ButtonSize.SMALL}
        rightIconName="closed_eye"
        label={translate('SessionVideos-SessionDetails-HidePreviewButton')}
        accessibilityLabel={translate('SessionVideos-SessionDetails-HidePreviewButton-AccessibilityLabel')}
        onPress={onSecondaryButtonPress}
        style={styles.hide}
        textCustomStyle={styles.hideText}
        testID="SessionVideos-SessionDetails-HidePreviewButton"
      />
      <Text {...injectTestId('SessionVideos-SessionDetails-VideoDuration')} style={styles.duration}>
        {formatTime(videoDuration)}
      </Text>
    </View>
  );
}
