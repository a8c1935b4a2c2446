import { memo, type ReactElement, type ReactNode, useMemo, useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { PaginationDots } from '../photoCards/PaginationDots';
import type { BannerContent, PagePosition } from './banner';
import { BannerCarouselItem } from './bannerPages';
import { IconCarousel } from './IconCarousel';
import { createItemsForIconCarousel, isNarrow, type LogoItem } from './iconPages';

interface BannerProps<Banner> {
  items: readonly Banner[];
  logoUrlKey?: undefined;
  ctaCallback?: (banner: Banner) => void;
  isDevelop?: boolean;
  testID?: string;
}

interface LogoProps<Item> {
  items: readonly Item[];
  /** The field of an item that contains the URL of its logo. */
  logoUrlKey: keyof Item;
  ctaCallback?: (id: string) => void;
  /** The width of a page in points. Until it is known, pages are as wide as the window. */
  width?: number;
  testID?: string;
}

type AnyBanner = BannerContent & { template: string };

const TEST_ID = 'banner-carousel';

const BannersOrLogos = (props: LogoProps<LogoItem> | BannerProps<AnyBanner>): ReactNode =>
  props.logoUrlKey ? <Logos {...props} /> : <Banners {...props} />;

/** A row of pages that the user swipes through. Each page has one banner, or up to twelve logos. */
export const Carousel = memo(BannersOrLogos) as <Item extends LogoItem, Banner extends AnyBanner>(
  props: LogoProps<Item> | BannerProps<Banner>,
) => ReactNode;

function Banners({ items, ctaCallback, isDevelop, testID = TEST_ID }: BannerProps<AnyBanner>) {
  const { width } = useWindowDimensions();
  return (
    <Pager pages={items} pageWidth={width} testID={testID}>
      {(banner, position) => (
        <BannerCarouselItem
          {...position}
          banner={banner}
          isDevelop={isDevelop}
          onPress={ctaCallback && (() => ctaCallback(banner))}
          testID={`${testID}-banner-${position.pageIndex}`}
        />
      )}
    </Pager>
  );
}

function Logos({ items, logoUrlKey, ctaCallback, width, testID = TEST_ID }: LogoProps<LogoItem>) {
  const windowWidth = useWindowDimensions().width;
  const pageWidth = width || windowWidth;
  const narrow = isNarrow(pageWidth);
  const pages = useMemo(
    () => createItemsForIconCarousel(items, logoUrlKey, narrow),
    [items, logoUrlKey, narrow],
  );
  return (
    <Pager pages={pages} pageWidth={pageWidth} testID={testID}>
      {(page, position) => (
        <IconCarousel
          {...page}
          {...position}
          width={pageWidth}
          onPress={ctaCallback}
          testID={`${testID}-page-${position.pageIndex}`}
        />
      )}
    </Pager>
  );
}

interface PagerProps<Page> {
  pages: readonly Page[];
  pageWidth: number;
  testID: string;
  children: (page: Page, position: PagePosition) => ReactElement;
}

function Pager<Page>({ pages, pageWidth, testID, children }: PagerProps<Page>) {
  const [currentPage, setCurrentPage] = useState(0);
  const totalPages = pages.length;
  return (
    <View>
      <FlatList
        horizontal
        scrollsToTop={false}
        pagingEnabled
        data={pages}
        renderItem={({ item, index }) => children(item, { pageIndex: index, totalPages })}
        keyExtractor={(_, index) => `banner-carousel-page-${index}`}
        // Mounts one page after the other. By default, ten pages with up to 120 logos would mount at once, which delays
        // the rest of the screen.
        initialNumToRender={1}
        maxToRenderPerBatch={1}
        scrollEnabled={totalPages !== 1}
        showsHorizontalScrollIndicator={false}
        onScroll={({ nativeEvent }) => setCurrentPage(Math.round(nativeEvent.contentOffset.x / pageWidth))}
        // Phones turn the pages by the list's width.
        style={[styles.list, { width: pageWidth }]}
        testID={TEST_ID}
      />
      {totalPages > 1 && (
        <PaginationDots
          count={totalPages}
          activeIndexes={[currentPage]}
          styles={{ container: styles.dots }}
          testID={`${testID}-pagination-dots`}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  dots: { alignSelf: 'center', marginVertical: 12 },
});
