/*
 * Shows link cards, video cards and galleries of both in one container. The cards lie in records
 * by id, cardsOrder sets their sequence, and the galleries refer to their members by the same ids.
 */
import { LinkSectionContainer } from '@/components/customCards/LinkSection';
import type { Examples } from '../example';
import { sampleScenery } from '../samplePhotos';

const nothing = () => undefined;

export const customCards: Examples = {
  'Links, videos and their galleries': ({ texts }) => {
    // The id must equal the card's key in its record. Without a thumbnail the field is undefined,
    // which shows a card with no picture given.
    const card = (id: string, thumbnail?: string) => ({
      id,
      name: texts.headline,
      linkText: texts.session,
      url: 'https://www.example.org/page',
      displayOnHome: true,
      thumbnail,
    });
    return (
      <LinkSectionContainer
        cardsOrder={['bare', 'links', 'clip', 'films', 'film', 'pictured']}
        links={{ pictured: card('pictured', sampleScenery(30)), bare: card('bare') }}
        linkGalleries={{ links: { ...card('links'), associatedLinks: ['pictured', 'bare'] } }}
        videos={{ film: card('film', sampleScenery(200)), clip: card('clip') }}
        videoGalleries={{ films: { ...card('films'), associatedVideos: ['film', 'clip'] } }}
        getImageFromUrl={async () => ''}
        onLinkCardPressed={nothing}
        onVideoCardPressed={nothing}
      />
    );
  },
};
