/*
 * Shows the user's picture and name with a link to their profile. The picture lies over a
 * placeholder icon, and the component remembers which URL has loaded so that the retry hook knows
 * whether another attempt may be needed.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { useImageRetryKey } from '@/components/images/useImageRetryKey';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import type { AppTheme } from '@/theme';
import { meTestIds } from './testIds';

interface Props {
  name: string;
  imageUrl?: string | null;
  onViewAndEditProfile?: () => void;
}

const themedStyles = ({ colors, text }: AppTheme) => ({
  photo: { backgroundColor: colors.container },
  icon: { tintColor: colors.fontSoft },
  name: { ...text.h4, color: colors.fontBase },
  link: { ...text.body2, color: colors.action },
});

const { SUBHEADER } = meTestIds;

export function ProfileSubheader({ name, imageUrl, onViewAndEditProfile }: Props) {
  const themed = useThemedStyles(themedStyles);
  // This holds the loaded URL instead of a flag. When `imageUrl` changes, the comparison below
  // becomes false by itself, so the new picture counts as not loaded without any reset.
  const [loadedUrl, setLoadedUrl] = useState<string>();
  // The result is the image's `key`: a new value makes React mount the image afresh, which starts
  // the loading again.
  const retryKey = useImageRetryKey(loadedUrl === imageUrl);
  const label = useLocale().translate('Profile-ProfileSubheader-ViewAndEditProfile');
  // The icon is always rendered and the image fills the same box above it, so the icon stays
  // visible while there is no URL or nothing has loaded. The picture is hidden from screen
  // readers, as the name beside it is read out.
  return (
    <View {...injectTestId(SUBHEADER)} style={styles.row}>
      <View {...injectTestId(`${SUBHEADER}-image`)} aria-hidden style={[styles.photo, themed.photo]}>
        <Icon name="profile_medium" style={themed.icon} />
        {imageUrl ? (
          <Image
            key={retryKey}
            source={imageUrl}
            accessibilityIgnoresInvertColors
            onLoad={() => setLoadedUrl(imageUrl)}
            style={StyleSheet.absoluteFill}
          />
        ) : null}
      </View>
      <View style={styles.texts}>
        <Text {...injectTestId(`${SUBHEADER}-name`)} role="heading" numberOfLines={2} style={themed.name}>
          {name}
        </Text>
        <Pressable
          {...injectTestId(`${SUBHEADER}-editAndViewProfile`)}
          role="button"
          aria-label={label}
          hitSlop={14}
          onPress={onViewAndEditProfile}
        >
          <Text style={themed.link}>{label}</Text>
        </Pressable>
      </View>
    </View>
  );
}

/**
 * The radius of 22 is half of the 44 sides, which makes a circle, and `overflow` clips the image
 * to it.
 */
const styles = StyleSheet.create({
  row: { minHeight: 96, flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16 },
  photo: {
    width: 44,
    height: 44,
    borderRadius: 22,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1, alignItems: 'flex-start' },
});
