/*
 * Lays out a custom page as an optional picture above its description, in a scroll view that takes
 * the header bindings and the refresh callback. The picture's frame depends on a size that is
 * measured first, so the text can appear before the picture does.
 */
import { Image } from 'expo-image';
import { useContext } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { CollapsibleScrollView } from '@/components/collapsible/CollapsibleScrollView';
import { usePhotoSize } from '@/components/overlays/usePhotoSize';
import { handleRTRLink } from '@/components/richText/handleRTRLink';
import { RichTextRenderer } from '@/components/richText/RichTextRenderer';
import type { HeaderBindings } from '@/components/screen/AnimatedScreen';
import type { CustomPage } from '@/graphql/resolvers/event/appConfig';
import { ThemeContext } from '@/theme';
import { contentTestIds } from './testIds';

interface Props extends HeaderBindings {
  customPage: CustomPage;
  onRefresh: () => Promise<unknown>;
}

/**
 * The description comes in two forms: a non-empty value that isn't a string goes to the rich text
 * renderer as editor data, while a string is shown as plain text. Null or undefined becomes an
 * empty text, not the word "null".
 */
export function CustomPageScreenView({ customPage: { imageAsset, description }, ...scrolling }: Props) {
  const { text, colors } = useContext(ThemeContext).theme;
  return (
    <CollapsibleScrollView {...scrolling}>
      <View style={styles.page}>
        {imageAsset?.assetUri ? <Picture uri={imageAsset.assetUri} altText={imageAsset.altText} /> : null}
        {description && typeof description !== 'string' ? (
          <RichTextRenderer editorData={description} handleEntity={handleRTRLink} />
        ) : (
          <Text style={[text.body1, { color: colors.fontBase, textAlign: 'left' }]}>
            {String(description ?? '')}
          </Text>
        )}
      </View>
    </CollapsibleScrollView>
  );
}

function Picture({ uri, altText = '' }: { uri: string; altText?: string }) {
  const photo = usePhotoSize(uri);
  const maxHeight = useWindowDimensions().height / 2;
  // Nothing is rendered until the measuring has ended, so the picture doesn't jump from one frame
  // to another.
  if (photo.is === 'loading') return null;
  // In a window 800 high the limit is 400. With 358 of width, a 1600 x 900 picture gets a height
  // of about 201, while one of 600 x 1200 would need 716 and is capped. If the size stays unknown,
  // a fixed frame is used.
  const frame =
    photo.is === 'known'
      ? ({ width: '100%', aspectRatio: photo.size.width / photo.size.height, maxHeight } as const)
      : styles.unmeasured;
  return (
    <Image
      // Loads a picture again whose first request has failed.
      key={photo.is}
      source={uri}
      contentFit="contain"
      accessible={Boolean(altText)}
      accessibilityLabel={altText}
      style={[styles.picture, frame]}
      testID={contentTestIds.CUSTOM_PAGE_IMAGE}
    />
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingVertical: 24, gap: 24 },
  picture: { alignSelf: 'center' },
  unmeasured: { width: 232, height: 160 },
});
