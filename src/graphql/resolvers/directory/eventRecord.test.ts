import { gql } from '@apollo/client';
import { systemDatabase } from '@/database/systemDatabase';
import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { createTestEvent } from '../../../../sandbox/testEvent';
import {
  GET_EVENT_INFO,
  GET_EVENT_REPLICATION_SUMMARY,
  GET_LAST_OPENED_EVENT,
  SET_EVENT_RECORD,
  UPDATE_LAST_OPENED_EVENT,
} from '../../operations/eventRecords';

const GET_EVENT_RECORDS = gql`
  query getEventRecords($environment: String, $eventId: ID) {
    eventRecords(environment: $environment, eventId: $eventId) @client {
      id environment downloadStatus accessCode searchResult isPreviewDownloaded isEventDownloaded
      event { id title }
    }
  }
`;

const GET_MY_EVENTS = gql`
  query getDownloadedEvents {
    myEvents @client {
      upcoming { id }
      current { id }
      past { id }
    }
  }
`;

const event = createTestEvent();
const { id: eventId, environment } = event;
const DAY = 24 * 60 * 60 * 1000;

let phone: TestPhone;

beforeAll(async () => {
  phone = await openOnTestPhone(event);
});

afterAll(() => phone.switchOff());

const setRecord = (id: string, eventRecord: object) =>
  phone.execute(SET_EVENT_RECORD, { environment, eventId: id, eventRecord });
const readRecord = async (id: string) =>
  (await phone.execute<{ eventRecords: object[] }>(GET_EVENT_RECORDS, { environment, eventId: id }))
    .eventRecords[0];

test('an unknown event has a record with default values, and a change keeps all other fields', async () => {
  expect(await readRecord(eventId)).toMatchObject({
    id: eventId,
    environment,
    downloadStatus: 'NOT_DOWNLOADED',
    accessCode: '',
    isPreviewDownloaded: false,
    event: { title: 'Café Society Meetup' },
  });

  await setRecord(eventId, { accessCode: 'BEAN' });
  await setRecord(eventId, { downloadStatus: 'DOWNLOADING_EVENT' });

  expect(await readRecord(eventId)).toMatchObject({
    downloadStatus: 'DOWNLOADING_EVENT',
    accessCode: 'BEAN',
    isPreviewDownloaded: true,
    isEventDownloaded: false,
  });
});

test('the details of an event come from its documents, else from the search, else from the app configuration', async () => {
  const readInfo = async () =>
    (await phone.execute<{ eventRecords: { info: object }[] }>(GET_EVENT_INFO, { environment, eventId }))
      .eventRecords[0]?.info;
  const settings = { eventImageUrl: 'designed.png' };
  await phone.context.eventDatabase.updateDocument('EventAppConfig', eventId, { settings });
  const searchResult = { title: 'Found', downloadSize: 7 };
  await setRecord(eventId, { searchResult });
  const title = 'Café Society Meetup';
  expect(await readInfo()).toMatchObject({ title, downloadSize: 7, eventImageUrl: 'designed.png' });

  await setRecord(eventId, { searchResult: { ...searchResult, eventImageUrl: 'found.png' } });
  expect(await readInfo()).toMatchObject({ eventImageUrl: 'found.png' });
});

test('downloaded events are grouped into upcoming, current and past events', async () => {
  await setRecord(eventId, { downloadStatus: 'PREVIEW_DOWNLOADED' });
  expect(await phone.execute(GET_MY_EVENTS)).toEqual({ myEvents: null });

  const dates: [string, number, number][] = [
    ['next year', 365, 366],
    ['tomorrow', 1, 2],
    ['now', -1, 1],
    ['yesterday', -2, -1],
    ['last year', -366, -365],
  ];
  const inDays = (days: number) => new Date(Date.now() + days * DAY).toISOString();
  for (const [id, start, end] of dates) {
    const searchResult = { startDate: inDays(start), endDate: inDays(end) };
    await setRecord(id, { downloadStatus: 'DOWNLOADING_EVENT', searchResult });
  }

  expect(await phone.execute(GET_MY_EVENTS)).toMatchObject({
    myEvents: {
      upcoming: [{ id: 'tomorrow' }, { id: 'next year' }],
      current: [{ id: 'now' }],
      past: [{ id: 'yesterday' }, { id: 'last year' }],
    },
  });
});

test('anonymous users need the complete download of an event, attendees only its document', async () => {
  const readSummary = async () => {
    const { eventRecords } = await phone.execute<{ eventRecords: { replicationSummary: object }[] }>(
      GET_EVENT_REPLICATION_SUMMARY,
      { environment, eventId },
    );
    return eventRecords[0]?.replicationSummary;
  };
  expect(await readSummary()).toMatchObject({ isPreviewDownloaded: true, isDownloaded: false });

  await phone.context.eventDatabase.saveDocument('UserData', eventId, { attendeeId: 'ada' });
  expect(await readSummary()).toMatchObject({ isAuthenticated: true, isDownloaded: true });

  await phone.context.eventDatabase.deleteDocument('UserData');
  await setRecord(eventId, { downloadStatus: 'DOWNLOADED' });
  expect(await readSummary()).toMatchObject({ isAuthenticated: false, isDownloaded: true });
});

test('the last opened event is stored until it is reset', async () => {
  await phone.execute(UPDATE_LAST_OPENED_EVENT, { environment, eventId });
  expect(await phone.execute(GET_LAST_OPENED_EVENT)).toMatchObject({
    lastOpenedEvent: { environment, eventId },
  });
  await phone.execute(UPDATE_LAST_OPENED_EVENT, { environment: null, eventId: null });
  expect(await systemDatabase.getAppDocument('AppState', '1')).toMatchObject({
    lastOpenedEvent: { environment: null, eventId: null, timestamp: null },
  });
});

const GET_SEARCH_RESULT = gql`
  query getSearchResult {
    eventSearchResult(eventId: $eventId, environment: $environment) @client { title isLoginRequired }
  }
`;

test('the event search returns the title of an event, and whether it requires a login', async () => {
  expect(await phone.execute(GET_SEARCH_RESULT, { eventId, environment })).toMatchObject({
    eventSearchResult: { title: 'Café Society Meetup', isLoginRequired: false },
  });
});
