import { useMemo, useState } from 'react';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { PhotoCardListSection } from '../eventGuide/PhotoCardListSection';
import type { PhotoCardContent } from '../photoCards/PhotoCard';

type CarouselAttendee = Pick<PhotoCardContent, 'id' | 'title' | 'subtitle1' | 'imageURL'>;

interface Props {
  attendeeList?: readonly CarouselAttendee[];
  onPressViewAll?: () => void;
  onPressAttendee?: (attendee: CarouselAttendee) => void;
  onDismiss?: (attendee: CarouselAttendee) => void;
  trackVisibilityMetrics?: (ids: string[]) => void;
  testID?: string;
}

const NOBODY: readonly CarouselAttendee[] = [];
const ONE_LINE = { titleNumberOfLines: 1, subtitleNumberOfLines: 1 };
const VIEWABILITY = { itemVisiblePercentThreshold: 80, minimumViewTime: 1000 };

/**
 * A horizontal list of recommended attendees. A dismissed card disappears at once, and comes back if the next
 * `attendeeList` still contains it. Only the component gallery shows this list.
 */
export function AttendeeCarousel({
  attendeeList = NOBODY,
  onPressViewAll,
  onPressAttendee,
  onDismiss,
  trackVisibilityMetrics,
  testID = 'attendee-match-making-carousel',
}: Props) {
  const { translate } = useLocale();
  const { photoCardList } = useStylesContext().styles.screens.attendeeList.attendeeCarousel;
  const [copy, setCopy] = useState({ of: attendeeList, shown: attendeeList });
  if (copy.of !== attendeeList) setCopy({ of: attendeeList, shown: attendeeList });
  const items = useMemo(() => copy.shown.map((attendee) => ({ ...attendee, ...ONE_LINE })), [copy.shown]);

  return (
    <PhotoCardListSection
      title={translate('AttendeeMatchMaking-Carousel-Title')}
      items={items}
      showViewAllButton
      onViewAllPressed={onPressViewAll}
      onItemPressed={(attendee) => onPressAttendee?.(attendee)}
      onDismiss={(attendee) => {
        setCopy(({ of, shown }) => ({ of, shown: shown.filter(({ id }) => id !== attendee.id) }));
        onDismiss?.(attendee);
      }}
      placeholderName="profile_image_placeholder2"
      styles={{ photoCardList }}
      trackVisibilityMetrics={trackVisibilityMetrics}
      viewabilityConfig={VIEWABILITY}
      testID={testID}
    />
  );
}
