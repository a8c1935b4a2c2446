/*
 * Draws the top of an exhibitor's page as up to two images, either of which can be missing. With a
 * banner, the logo card moves up 14 points to overlap it; without one, it gets 25 points of space
 * above instead. Pressing the logo hands the same image to `openPhoto`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useOpenPhoto } from '@/components/headers/useOpenPhoto';
import { Photo } from '@/components/images/Photo';
import { injectTestId } from '@/components/testIds';

interface Props {
  /**
   * Not drawn as text here: it labels the logo for screen readers and the photo that a press
   * opens.
   */
  name: string;
  /**
   * Without an image the whole card is left out, so the photo's placeholder doesn't stand in for a
   * missing logo.
   */
  profileImage: string | null;
  bannerImage: string | null;
  isTablet: boolean;
}

/** An exhibitor's banner, and its logo over the banner's edge. */
export function NonAnimatedHeader({ name, profileImage, bannerImage, isTablet }: Props) {
  const openPhoto = useOpenPhoto();
  return (
    <View>
      {bannerImage ? (
        <Photo
          uri={bannerImage}
          style={{ width: '100%', height: isTablet ? 154 : 64 }}
          testID="non-animated-header-banner-image"
        />
      ) : null}
      {profileImage ? (
        <Pressable
          {...injectTestId('non-animated-header-image')}
          role="img"
          aria-label={name}
          onPress={() => openPhoto({ imageUri: profileImage, imageAccessibilityLabel: name })}
          style={[styles.card, { marginTop: bannerImage ? -14 : 25 }]}
        >
          <Photo
            uri={profileImage}
            placeholderName="exhibitor_profile_placeholder"
            contentFit="contain"
            enforceEarlyResizing
            style={styles.logo}
          />
        </Pressable>
      ) : null}
    </View>
  );
}

/**
 * A logo of 128 points in a card of 133 leaves a white rim of 2.5 points on each side.
 */
const styles = StyleSheet.create({
  // Logos are designed for a white background, whatever the event's colors are.
  card: {
    width: 133,
    height: 133,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: 'white',
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.2)',
  },
  logo: { width: 128, height: 128, borderRadius: 8 },
});
