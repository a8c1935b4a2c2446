/*
 * Lays an empty view over its parent that carries the page position as a translated label.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import type { PagePosition } from './banner';

/** Tells screen readers the position of a page among all pages. */
export function PositionLabel({
  pageIndex,
  totalPages,
  altText,
}: PagePosition & { altText?: string | null }) {
  const { translate } = useLocale();
  // Page index 0 of 3 is passed on as index 1 with a total of 3. A single page has its own text.
  const position = translate(
    totalPages === 1
      ? 'BannerCarousel-Selected-Single-Accessibility'
      : 'BannerCarousel-Selected-Accessibility',
    { index: pageIndex + 1, totalBanners: totalPages },
  );
  return (
    <View
      accessible
      role="group"
      aria-label={altText ? `${altText} ${position}` : position}
      style={StyleSheet.absoluteFill}
    />
  );
}
