/*
 * Draws one banner as a column of picture, texts and link button, and leaves out the picture or
 * the button when its data is missing. The outer component only supplies the theme, and the inner
 * one reads colors and text styles from it. A press on the button hands the banner's own props to
 * the callback.
 */
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeContext } from '@/theme';
import { PrimaryThemeProvider } from '../blocks/BlockThemeProvider';
import { TextButton } from '../buttons/TextButton';
import { OptionalText } from '../OptionalText';
import { type BannerContent, getAlignment, hasText } from './banner';
import { ContainBannerImage } from './bannerImages';
import { PositionLabel } from './PositionLabel';

interface Props extends BannerContent {
  /**
   * Receives all props of the banner, including this callback and the layout values, not just the
   * content fields.
   */
  ctaCallback?: (banner: Props) => void;
  /**
   * Without it, the content decides the height.
   */
  bannerHeight?: number;
  /**
   * Counts from zero. It is also part of the test ids, so the defaults give page-banner-0-title.
   */
  pageIndex?: number;
  totalBanners?: number;
  testID?: string;
}

/** A single banner: its picture above its text, in the event's primary color. Only the component gallery shows it. */
export function PageBanner(props: Props) {
  return (
    <PrimaryThemeProvider>
      <Content {...props} />
    </PrimaryThemeProvider>
  );
}

/**
 * Must stay a component of its own below the provider. useContext reads from the providers above
 * the calling component, so a call in PageBanner would miss the theme that PrimaryThemeProvider
 * sets.
 */
function Content(banner: Props) {
  const { imageAsset, bannerHeight, pageIndex = 0, totalBanners = 1, testID = 'page-banner' } = banner;
  const { colors, text } = useContext(ThemeContext).theme;
  const { alignItems, textAlign } = getAlignment(banner);
  const textLook = { color: colors.fontBase, textAlign };
  const id = `${testID}-${pageIndex}`;
  return (
    <View style={[styles.container, { backgroundColor: colors.base, height: bannerHeight }]}>
      <PositionLabel pageIndex={pageIndex} totalPages={totalBanners} />
      {imageAsset?.assetUri ? (
        <View
          {...(imageAsset.altText && {
            accessible: true,
            role: 'img',
            'aria-label': `${imageAsset.altText} `,
          })}
          testID={`${id}-image`}
        >
          <ContainBannerImage imageAsset={imageAsset} />
        </View>
      ) : null}
      {hasText(banner) && (
        <View style={[styles.content, { alignItems }]} testID={`${id}-content`}>
          <OptionalText style={[text.h4, styles.title, textLook]} testID={`${id}-title`}>
            {banner.title}
          </OptionalText>
          <OptionalText style={[text.body1, textLook]} testID={`${id}-body`}>
            {banner.body}
          </OptionalText>
          {banner.buttonText ? (
            <TextButton
              leftAlign
              uppercase={false}
              label={banner.buttonText}
              textCustomStyle={[text.h6, styles.link, { color: colors.action }]}
              onPress={() => banner.ctaCallback?.(banner)}
              testID={`${id}-button`}
            />
          ) : null}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { width: '100%', justifyContent: 'center' },
  content: { flexGrow: 1, justifyContent: 'center', padding: 24, gap: 8 },
  title: { fontWeight: '800', fontSize: 24, lineHeight: 30 },
  link: { textDecorationLine: 'underline' },
});
