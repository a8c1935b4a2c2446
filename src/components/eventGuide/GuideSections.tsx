/*
 * Turns the guide's content into a column of sections, in the order that `placeSections` returns.
 * An element is first prepared for each kind of section that has content. Each placed entry then
 * picks its element by name, wraps it in a scheduler, or draws a single custom card from the
 * content of the links. A fixed time in `curTime` reaches the scheduled and custom entries, but
 * not the fixed ones.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { type CustomCardsProps, LinkSection, LinkSectionContainer } from '../customCards/LinkSection';
import type { PhotoCardContent } from '../photoCards/PhotoCard';
import { PhotoCardListSection } from './PhotoCardListSection';
import { SectionScheduler } from './SectionScheduler';
import type { FeaturedSession } from './schedule/FeaturedSessionListItem';
import {
  type HappeningNowProps,
  HappeningNowSection,
  type UpNextProps,
  UpNextSection,
} from './schedule/timeSections';
import { type PlacedSection, placeSections, type SystemCard } from './sectionOrder';
import { DiscussionsSection, type DiscussionsSectionProps } from './sections/DiscussionsSection';
import { GamesSection, type GamesSectionProps } from './sections/GamesSection';
import {
  type AppointmentBannerProps,
  AppointmentBannerSection,
  CheckInSection,
  SurveySection,
  type SurveySectionProps,
} from './sections/promptSections';
import { SessionsSection, type SessionsSectionProps } from './sections/SessionsSection';
import { VenueMapSection, type VenueMapSectionProps } from './sections/VenueMapSection';

/**
 * Speakers and sponsors share this shape. The list also hands the index of the card to
 * `onItemPressed`, which handlers of this type ignore.
 */
export interface FeaturedCards {
  items: readonly PhotoCardContent[];
  onItemPressed: (item: PhotoCardContent) => void;
  showViewAllButton?: boolean;
  onViewAllPressed?: () => void;
}

/**
 * The content of each section, by the name with which organisers place the section. Sections without content aren't
 * rendered.
 */
interface GuideContent<Session extends FeaturedSession> {
  digitalBadge?: { onPress: () => void };
  happeningNow?: HappeningNowProps;
  upNext?: UpNextProps;
  surveys?: SurveySectionProps;
  game?: GamesSectionProps;
  featuredSessions?: SessionsSectionProps<Session>;
  featuredSpeakers?: FeaturedCards;
  discussions?: DiscussionsSectionProps;
  appointments?: AppointmentBannerProps;
  featuredSponsors?: FeaturedCards;
  /**
   * Feeds both the `links` section and the custom cards that are placed on their own, so without
   * it neither is drawn.
   */
  links?: CustomCardsProps;
  venueMap?: VenueMapSectionProps;
}

export interface GuideSectionsProps<Session extends FeaturedSession> {
  content: GuideContent<Session>;
  /**
   * Used twice: to place the sections, and by the `links` section, which receives it together with
   * its cards.
   */
  cardsOrder: string[];
  /**
   * Sections that the organiser has placed and scheduled. Without this list, all sections are always visible, in their
   * default order.
   */
  systemCards?: readonly SystemCard[];
  /** A fixed time to use instead of the current one. */
  curTime?: Date;
}

export function GuideSections<Session extends FeaturedSession>({
  content,
  cardsOrder,
  systemCards,
  curTime,
}: GuideSectionsProps<Session>) {
  const { translate } = useLocale();
  // The `Record` type demands an entry for each key of `GuideContent`, so a new kind of content
  // doesn't compile until it is drawn here. Creating an element doesn't mount it yet: a section
  // that is never placed costs no render of its own. Absent content stays `undefined`, which React
  // renders as nothing.
  const sections: Record<keyof GuideContent<Session>, ReactNode> = {
    digitalBadge: content.digitalBadge && <CheckInSection {...content.digitalBadge} />,
    happeningNow: content.happeningNow && <HappeningNowSection {...content.happeningNow} />,
    upNext: content.upNext && <UpNextSection {...content.upNext} />,
    surveys: content.surveys && <SurveySection {...content.surveys} />,
    game: content.game && <GamesSection {...content.game} />,
    featuredSessions: content.featuredSessions && <SessionsSection {...content.featuredSessions} />,
    featuredSpeakers: content.featuredSpeakers && (
      <PhotoCardListSection
        {...content.featuredSpeakers}
        title={translate('Home-FeaturedSpeakers')}
        placeholderName="speaker_card_placeholder"
      />
    ),
    discussions: content.discussions && <DiscussionsSection {...content.discussions} />,
    appointments: content.appointments && <AppointmentBannerSection {...content.appointments} />,
    featuredSponsors: content.featuredSponsors && (
      <PhotoCardListSection
        {...content.featuredSponsors}
        showSquareImage
        title={translate('Home-FeaturedExhibitors')}
        placeholderName="exhibitor_card_placeholder"
      />
    ),
    links: content.links && <LinkSectionContainer {...content.links} cardsOrder={cardsOrder} />,
    venueMap: content.venueMap && <VenueMapSection {...content.venueMap} />,
  };
  // A map can be asked for any string. A name without a section gives `undefined`, so that entry
  // stays blank instead of failing.
  const byName = new Map(Object.entries(sections));

  // A plain function that is called while rendering, not a component, so it must not use hooks.
  function draw(placed: PlacedSection): ReactNode {
    switch (placed.is) {
      case 'fixed':
        return byName.get(placed.id);
      // Here `section` names the content and `id` only identifies the placement in the key below.
      // A scheduled section without content still gets a scheduler, but one with nothing to show.
      case 'scheduled':
        return (
          <SectionScheduler range={placed.range} curTime={curTime}>
            {byName.get(placed.section)}
          </SectionScheduler>
        );
      case 'custom':
        return content.links && <LinkSection {...content.links} id={placed.id} curTime={curTime} />;
    }
  }

  // The key joins kind and id, so a fixed and a custom entry with the same id don't clash; within
  // one kind, ids have to be unique. Because the key doesn't contain the position, a section keeps
  // its state when the order changes. The wrapping view stays even if `draw` returns nothing, so
  // spacing belongs in the sections and not on this view.
  return placeSections(cardsOrder, systemCards).map((placed) => (
    <View key={`${placed.is} ${placed.id}`}>{draw(placed)}</View>
  ));
}
