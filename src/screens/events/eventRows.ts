import type { GET_MY_EVENTS } from '@/graphql/operations/myEvents';
import type { TextKey } from '@/localization/textKey';
import type { ResultOf } from '@/services/gql';
import type { FoundEvent } from './eventSearch';

type MyEvents = ResultOf<typeof GET_MY_EVENTS>['myEvents'];

export interface EventRow {
  kind: 'event';
  key: string;
  environment: string;
  eventId: string;
  title: string;
  startDate?: string | null;
  endDate?: string | null;
  location?: string | null;
  imageUrl?: string | null;
  /** On the phone, and so it can be deleted from there. */
  isMine: boolean;
  /** As the search answered it: what is known of the event until it is on the phone. */
  searchResult?: FoundEvent;
}

export interface TitleRow {
  kind: 'title';
  key: string;
  /** A key of the catalogue. */
  textKey: TextKey;
}

type Details = Partial<Pick<FoundEvent, 'title' | 'startDate' | 'endDate' | 'location' | 'eventImageUrl'>>;

const toRow = (environment: string, eventId: string, details: Details, isMine: boolean): EventRow => ({
  kind: 'event',
  key: `${environment}/${eventId}/${isMine}`,
  environment,
  eventId,
  title: details.title ?? '',
  startDate: details.startDate,
  endDate: details.endDate,
  location: details.location,
  imageUrl: details.eventImageUrl,
  isMine,
});

const section = (textKey: TextKey, rows: EventRow[]): (TitleRow | EventRow)[] =>
  rows.length ? [{ kind: 'title', key: textKey, textKey }, ...rows] : [];

/** First the events on the phone, then what was found beside them. */
export function toEventRows(mine: MyEvents | undefined, found: FoundEvent[]): (TitleRow | EventRow)[] {
  const myRows = [mine?.current, mine?.upcoming, mine?.past]
    .flatMap((records) => records ?? [])
    .map(({ environment, id, info }) => toRow(environment, id, info, true));
  const isOnPhone = new Set(myRows.map(({ eventId }) => eventId));
  const foundRows = found
    .filter(({ id }) => !isOnPhone.has(id))
    .map((event) => ({ ...toRow(event.environment, event.id, event, false), searchResult: event }));
  return [...section('EventSearch-MyEvents', myRows), ...section('EventSearch-PromptHeader', foundRows)];
}
