import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { LightSurfaceThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { IconButton } from '@/components/buttons/IconButton';
import { CardPressTarget } from '@/components/cards/CardPressTarget';
import { Carousel } from '@/components/carousel/Carousel';
import { Photo } from '@/components/images/Photo';
import { OptionalText } from '@/components/OptionalText';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/localeContext';
import { useStylesContext } from '@/theme';
import type { ListedCategory } from '../exhibitorQueries';

interface Props {
  category: ListedCategory;
  onPress: () => void;
  logoOnPress: (exhibitorId: string) => void;
  testID: string;
}

export function ExhibitorCategoryCard({ category, onPress, logoOnPress, testID }: Props) {
  const look = useStylesContext().styles.cards.exhibitorCategoryCard;
  const { translate } = useLocale();
  const [width, setWidth] = useState(0);
  const [isPressed, setIsPressed] = useState(false);
  const { name, description, totalAssigned, bannerImage, previewExhibitorsDetails: logos } = category;
  const title = name ?? '';

  return (
    <LightSurfaceThemeProvider>
      <View
        style={[look.container, look.roundCorner, isPressed && look.pressed]}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        {bannerImage ? (
          <Pressable
            role="img"
            aria-label={translate('Category-Banner-Image', { exhibitorName: title })}
            onPress={onPress}
            style={layout.across}
          >
            <Photo uri={bannerImage} style={look.image} />
          </Pressable>
        ) : null}
        <View style={[look.contentContainer, layout.across]}>
          <View style={look.textContainer}>
            <Text {...injectTestId(`${testID}-title`)} numberOfLines={2} style={look.title}>
              {title}
            </Text>
            <View style={look.subtitleContainer}>
              <Text {...injectTestId(`${testID}-subtitle`)} style={look.subtitleText}>
                {translate('ExhibitorCategory-Exhibitor-Count', { exhibitors: totalAssigned ?? 0 })}
              </Text>
            </View>
            <OptionalText testID={`${testID}-description`} numberOfLines={10} style={look.description}>
              {description}
            </OptionalText>
          </View>
          <View aria-hidden style={look.buttonContainer}>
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
        {width > 0 && logos.length > 0 && (
          <Carousel
            items={logos}
            logoUrlKey="logoUrl"
            ctaCallback={logoOnPress}
            width={width - look.carouselContainer.widthOffset}
          />
        )}
      </View>
    </LightSurfaceThemeProvider>
  );
}

const layout = StyleSheet.create({ across: { alignSelf: 'stretch' } });
