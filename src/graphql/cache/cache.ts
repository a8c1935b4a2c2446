import { defaultDataIdFromObject, InMemoryCache, type StoreObject } from '@apollo/client';

/** The type of a nested record that has none of its own: it belongs to its parent and stays inside it. */
export const EMBEDDED_TYPE = 'Embedded';

const KEY_FIELDS: Record<string, string> = {
  // The ids are those of the connections, of which each stands in the lists of two people and names the other one.
  AttendeeMutualConnection: 'attendeeId',
  AttendeePoll: 'pollId',
  PollQuestion: 'questionId',
  PollQuestionChoice: 'choiceId',
  PollQuestionChoiceResult: 'choiceId',
};

/** The ids of a page of locations don't tell which were asked for: under them, two lists would become one. */
const isOfLocationPage = ({ __typename, id }: Readonly<StoreObject>) =>
  __typename === 'LocationsPaginated' || (__typename === 'PageInfo' && String(id).startsWith('PageInfo::'));

/** Live screens and the resolver framework write entries under these keys by hand. */
export function getCacheKey(entity: Readonly<StoreObject>): string | undefined {
  const typename = entity.__typename;
  if (!typename || typename === EMBEDDED_TYPE) return undefined;

  if (isOfLocationPage(entity)) return undefined;

  if (typename === 'FloorPlanMarkerLocation') {
    const { type, id, name } = entity;
    // Places typed in by hand have no id.
    return `${typename}:${type}:${id || String(name ?? '').replace(' ', '')}`;
  }

  const keyField = KEY_FIELDS[typename];
  if (!keyField) return defaultDataIdFromObject(entity);
  const key = entity[keyField];
  return key === undefined || key === null ? undefined : `${typename}:${key}`;
}

export const createCache = (): InMemoryCache =>
  new InMemoryCache({
    dataIdFromObject: getCacheKey,
    // Two screens may each select another part of a nested record: neither is to lose its own.
    typePolicies: {
      [EMBEDDED_TYPE]: { merge: true },
      LocationsPaginated: { merge: true },
      // The service's one record of the attendee, which some ask for without its id.
      Me: { keyFields: false, merge: true },
      MyEvent: { merge: true },
      PollQuestionStatus: { merge: true },
    },
  });
