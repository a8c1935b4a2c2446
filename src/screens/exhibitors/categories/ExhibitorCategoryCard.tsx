import { memo, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { LightSurfaceThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { IconButton } from '@/components/buttons/IconButton';
import { CardPressTarget } from '@/components/cards/CardPressTarget';
import { Carousel } from '@/components/carousel/Carousel';
import { Photo } from '@/components/images/Photo';
import { OptionalText } from '@/components/OptionalText';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import type { ListedCategory } from '../exhibitorOperations';

interface Props {
  category: ListedCategory;
  onSelect: (category: ListedCategory) => void;
  logoOnPress: (exhibitorId: string) => void;
  testID: string;
}

export const ExhibitorCategoryCard = memo(function ExhibitorCategoryCard({
  category,
  onSelect,
  logoOnPress,
  testID,
}: Props) {
  const styles = useStylesContext().styles.cards.exhibitorCategoryCard;
  const { translate } = useLocale();
  const [isPressed, setIsPressed] = useState(false);
  const { name, description, totalAssigned, bannerImage, previewExhibitorsDetails: logos } = category;
  const title = name ?? '';
  // Without a color, a banner that is still loading would look like a gap above the title.
  const background = { backgroundColor: styles.subtitleContainer.backgroundColor };
  const onPress = () => onSelect(category);

  return (
    <LightSurfaceThemeProvider>
      <View style={[styles.container, styles.roundCorner, isPressed && styles.pressed]}>
        {bannerImage ? (
          <Pressable
            role="img"
            aria-label={translate('Category-Banner-Image', { exhibitorName: title })}
            onPress={onPress}
            style={layout.across}
          >
            <Photo uri={bannerImage} style={[background, styles.image]} />
          </Pressable>
        ) : null}
        <View style={[styles.contentContainer, layout.across]}>
          <View style={styles.textContainer}>
            <Text {...injectTestId(`${testID}-title`)} numberOfLines={2} style={styles.title}>
              {title}
            </Text>
            <View style={styles.subtitleContainer}>
              <Text {...injectTestId(`${testID}-subtitle`)} style={styles.subtitleText}>
                {translate('ExhibitorCategory-Exhibitor-Count', { exhibitors: totalAssigned ?? 0 })}
              </Text>
            </View>
            <OptionalText testID={`${testID}-description`} numberOfLines={10} style={styles.description}>
              {description}
            </OptionalText>
          </View>
          <View aria-hidden style={styles.buttonContainer}>
            <IconButton
              iconName="forward_medium"
              size="medium"
              tabIndex={-1}
              onPress={onPress}
              testID={`${testID}-button`}
            />
          </View>
          <CardPressTarget
            aria-label={translate('ExhibitorCategory-ExhibitorCard-AccessibilityLabel', { title })}
            onPress={onPress}
            onPressIn={() => setIsPressed(true)}
            onPressOut={() => setIsPressed(false)}
            testID={testID}
          />
        </View>
        {logos.length > 0 && <CategoryLogos category={category} logoOnPress={logoOnPress} />}
      </View>
    </LightSurfaceThemeProvider>
  );
});

/** The logos of a category's exhibitors. They measure their width themselves, so that the card doesn't render again. */
function CategoryLogos({ category, logoOnPress }: Pick<Props, 'category' | 'logoOnPress'>) {
  const { widthOffset } = useStylesContext().styles.cards.exhibitorCategoryCard.carouselContainer;
  const [width, setWidth] = useState(0);
  return (
    <View
      style={[layout.across, layout.middle]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {width > 0 && (
        <Carousel
          // The list reuses its cards for other categories, which have to begin with their first page.
          key={category.id}
          items={category.previewExhibitorsDetails}
          logoUrlKey="logoUrl"
          ctaCallback={logoOnPress}
          width={width - widthOffset}
        />
      )}
    </View>
  );
}

const layout = StyleSheet.create({ across: { alignSelf: 'stretch' }, middle: { alignItems: 'center' } });
