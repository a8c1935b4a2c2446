import { localGql } from '@/services/gql';

export const GET_PAGE_BANNER_CONFIG = localGql(`
  query GET_PAGE_BANNER_CONFIG($locale: String, $eventId: ID!, $localeId: ID) {
    exhibitorBanners(locale: $locale, eventId: $eventId, localeId: $localeId) @client {
      allBanners {
        id bannerId template title body buttonText buttonDestination buttonDestinationType
        exhibitorAttribution textAlignment fontColor
        imageAsset { assetUriOptimized assetUri }
      }
      bannerCarouselPlacementSettings {
        id location locationId
        placements {
          placementId bannerId visibility
          activeTimes { startTime endTime }
        }
        placementOrder
      }
    }
    event(eventId: $eventId) @client {
      startDate endDate
    }
  }
`);
