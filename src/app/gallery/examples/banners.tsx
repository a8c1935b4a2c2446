/*
 * Shows the carousel with its two banner templates, with text laid on a picture and with a row of
 * logos, then one banner outside a carousel. The entries combine the same offer and picture, so
 * that the template and alignment make the difference.
 */
import { FULL_IMAGE, TEXT_AND_COLOR } from '@/components/carousel/banner';
import { Carousel } from '@/components/carousel/Carousel';
import { PageBanner } from '@/components/carousel/PageBanner';
import type { Examples } from '../example';
import { samplePortrait, sampleScenery } from '../samplePhotos';

const offer = { title: 'Borrow a bike', body: 'Free all week, at the north gate.', buttonText: 'Book one' };
const imageAsset = { assetUri: sampleScenery(150), altText: 'Hills' };
/**
 * Fourteen entries with ids "0" to "13". Index 2, named "Sponsor 3", has a null logo to show an
 * entry without a picture.
 */
const sponsors = Array.from({ length: 14 }, (_, index) => ({
  id: String(index),
  name: `Sponsor ${index + 1}`,
  logo: index === 2 ? null : samplePortrait(index * 40),
}));
const nothing = () => undefined;

export const banners: Examples = {
  'Banners of text and of pictures': () => (
    <Carousel
      ctaCallback={nothing}
      items={[
        { ...offer, template: TEXT_AND_COLOR },
        { imageAsset, template: FULL_IMAGE },
      ]}
    />
  ),
  'Text on a picture': () => (
    <Carousel
      ctaCallback={nothing}
      items={[{ ...offer, imageAsset, template: FULL_IMAGE, textAlignment: 'CENTER' }]}
    />
  ),
  // The key must match the field of the sponsors that holds the picture.
  Logos: () => <Carousel items={sponsors} logoUrlKey="logo" />,
  'A banner by itself': () => <PageBanner {...offer} imageAsset={imageAsset} />,
};
