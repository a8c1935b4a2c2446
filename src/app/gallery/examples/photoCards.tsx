/*
 * Shows lists of photo and video cards in their layouts: full or miniature, upright or horizontal,
 * with round-trip dismissal in one case. Two helpers turn the sample texts into items, with hues
 * both coloring the pictures and serving as ids. Most examples only vary the props around the same
 * speakers; the dismissible one copies them into state so that cards can be removed.
 */
import { useState } from 'react';
import { PhotoCardList, useStylesContext, VideoCardList } from '@/components';
import type { Examples } from '../example';
import { samplePortrait, sampleScenery } from '../samplePhotos';
import type { SampleTexts } from '../sampleTexts';

/** The second card has no photo. */
const speakers = ({ person, place }: SampleTexts) =>
  [200, 20, 90, 300].map((hue, index) => ({
    id: String(hue),
    title: `${person.firstName} ${person.lastName}`,
    subtitle1: person.title,
    subtitle2: index === 2 ? place : undefined,
    imageURL: index === 1 ? undefined : samplePortrait(hue),
  }));

/**
 * The ids come from the hues, so a hue may appear just once in the array. The first item, hue 200,
 * gets the play icon and so stands for a video among links.
 */
const links = ({ session, place }: SampleTexts) =>
  [200, 20, 90].map((hue) => ({
    id: String(hue),
    title: session,
    subtitle1: place,
    subtitleIcon: 'link_small' as const,
    subtitleNumberOfLines: 1,
    imageURL: sampleScenery(hue),
    showPlayIcon: hue === 200,
  }));

/**
 * The speaker cards vary on purpose: the second lacks a picture and shows the placeholder case,
 * and the third alone has a second subtitle, which tests uneven heights.
 */
export const photoCards: Examples = {
  'Picture behind the name': ({ texts }) => <PhotoCardList items={speakers(texts)} showPageIndicators />,
  'Picture beside the texts': ({ texts }) => <PhotoCardList items={speakers(texts)} horizontal />,
  'Square pictures': ({ texts }) => (
    <PhotoCardList
      items={speakers(texts)}
      horizontal
      showSquareImage
      placeholderName="exhibitor_card_placeholder"
    />
  ),
  'Links and videos': function Links({ texts }) {
    // Styles of the event guide's link gallery, passed in so that the cards look as they do there
    // and not as the default list.
    const { photoCardList } = useStylesContext().styles.screens.eventGuide.linkGallery;
    return (
      <PhotoCardList
        items={links(texts)}
        horizontal
        showPageIndicators
        placeholderName="group_3"
        styles={photoCardList}
      />
    );
  },
  Small: ({ texts }) => <PhotoCardList items={speakers(texts)} isMiniature />,
  'Small, beside the texts': function Dismissible({ texts }) {
    // The initializer function runs on the first render only, so dismissed cards don't return when
    // the component renders again. Texts that change later don't reach the list for the same
    // reason. Dismissing id '20' leaves '200', '90' and '300'.
    const [items, setItems] = useState(() => speakers(texts));
    return (
      <PhotoCardList
        items={items}
        isMiniature
        horizontal
        onDismiss={({ id }) => setItems(items.filter((item) => item.id !== id))}
      />
    );
  },
  // These items have no id, unlike those for PhotoCardList, and carry the duration as ready-made
  // text.
  Videos: ({ texts: { session } }) => (
    <VideoCardList
      showPageIndicators
      items={[200, 20, 90].map((hue) => ({
        title: session,
        imageURL: sampleScenery(hue),
        duration: '12:40',
      }))}
    />
  ),
};
