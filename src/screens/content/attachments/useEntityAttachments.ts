import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { ATTACHMENT_FRAGMENT } from '@/graphql/operations/attachments';
import { useLocale } from '@/localization/LocaleContext';
import { localGql } from '@/services/gql';
import { toLoadable } from '@/services/loadable';
import { useRefetch } from '@/shared/refetch/useRefetch';
import type { AttachmentOwner } from './attachment';

const GET_SESSION = localGql(
  `query getSession($eventId: ID!, $entityId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      entity: session(id: $entityId, locale: $locale) @client { id name attachments @client { ...AttachmentFields } }
    }
  }`,
  [ATTACHMENT_FRAGMENT],
);

const GET_SPEAKER = localGql(
  `query getSpeaker($eventId: ID!, $entityId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      entity: speaker(id: $entityId, locale: $locale) @client {
        id firstName lastName isFeaturedSpeaker attachments @client { ...AttachmentFields }
      }
    }
  }`,
  [ATTACHMENT_FRAGMENT],
);

const GET_EXHIBITOR = localGql(
  `query getExhibitor($eventId: ID!, $entityId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      entity: exhibitor(id: $entityId, locale: $locale) @client {
        id name eventSponsor featured attachments @client { ...AttachmentFields }
      }
    }
  }`,
  [ATTACHMENT_FRAGMENT],
);

/** Returns the files of a session, speaker or exhibitor, and the data about that owner for analytics. */
export function useEntityAttachments(entityType: AttachmentOwner['entityType'], entityId: string) {
  const { eventId } = useEventContext();
  const { locale } = useLocale();
  const options = { variables: { eventId, entityId, locale }, fetchPolicy: 'cache-and-network' } as const;
  const session = useQuery(GET_SESSION, { ...options, skip: entityType !== 'session' });
  const speaker = useQuery(GET_SPEAKER, { ...options, skip: entityType !== 'speaker' });
  const exhibitor = useQuery(GET_EXHIBITOR, { ...options, skip: entityType !== 'exhibitor' });
  const query = { session, speaker, exhibitor }[entityType];
  const refresh = async () => query.refetch();
  useRefetch(refresh, query.loading);

  const sessionEntity = session.data?.event?.entity;
  const speakerEntity = speaker.data?.event?.entity;
  const exhibitorEntity = exhibitor.data?.event?.entity;
  const info: AttachmentOwner = {
    entityType,
    entityId,
    ...(sessionEntity && { sessionName: sessionEntity.name ?? '' }),
    ...(speakerEntity && {
      speakerName: `${speakerEntity.firstName ?? ''} ${speakerEntity.lastName ?? ''}`,
      featuredSpeaker: Boolean(speakerEntity.isFeaturedSpeaker),
    }),
    ...(exhibitorEntity && {
      exhibitorName: exhibitorEntity.name ?? '',
      sponsoredExhibitor: Boolean(exhibitorEntity.eventSponsor),
      featuredExhibitor: Boolean(exhibitorEntity.featured),
    }),
  };
  const files = (sessionEntity ?? speakerEntity ?? exhibitorEntity)?.attachments ?? [];
  return { state: toLoadable<object, typeof files>(query, () => files), info, refresh };
}
