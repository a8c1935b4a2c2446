import { screen, waitFor } from '@testing-library/react-native';
import { SET_EVENT_RECORD } from '@/graphql/operations/eventRecords';
import { GET_MY_EVENTS } from '@/graphql/operations/myEvents';
import { EventGuideScreen } from '@/screens/guide/EventGuideScreen';
import { AllSessionsScreen } from '@/screens/schedule/allSessions/AllSessionsScreen';
import { PageVisibilityGuard } from '@/shared/contentVisibility/PageVisibilityGuard';
import { useProfileSettings } from '@/shared/people/useProfileSettings';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent, testSession } from '../../../sandbox/testEvent';
import { useEventSplashImage } from './useEventSplashImage';

const event = createTestEvent();
const { id: eventId, environment } = event;
const hours = { startTime: new Date().toISOString(), endTime: '2099-01-01T00:00:00.000Z' };
event.documents.push(
  { ...testSession('opening'), ...hours, eventId, isIncluded: true },
  { ...testSession('tasting'), ...hours, eventId, isIncluded: true },
  { type: 'AttendeeLocal', id: ada.id, admissionItemId: 'pass', lastUpdatedTimestamp: Date.now() },
);
const phone = setUpPhone(event, ada);

const RECORD = { en: 'A text in a record' };

const change = (type: string, id: string, fields: object) =>
  phone.context.eventDatabase.updateDocument(type, id, { id, ...fields });

function Screens() {
  return (
    <PageVisibilityGuard type="allSessions">
      <EventGuideScreen />
      <AllSessionsScreen headerHeight={0} activeRoute />
    </PageVisibilityGuard>
  );
}

/** Expects the guide and the list to be shown, and to update when a document changes. */
async function expectScreensToGoOn(name: string) {
  await change('Event', eventId, { title: `Hall ${name}` });
  await change('Session', 'opening', { locationName: `Room ${name}` });
  expect(await screen.findByText(`Hall ${name}`)).toBeOnTheScreen();
  expect(await screen.findAllByText(`Room ${name}`)).not.toEqual([]);
  expect(await screen.findByTestId('chip-time')).toBeOnTheScreen();
  expect(screen.queryByText('Try again')).toBeNull();
}

test.each([
  ['Event', eventId, { zoneId: 'Mars/Olympus', cultureCode: 'en_US!', startDate: 'soon' }],
  ['Event', eventId, { id: RECORD, zoneId: RECORD, cultureCode: 5, title: RECORD, languageId: 'one' }],
  ['EventAppConfig', eventId, { frameworkVersion: 99, settings: { moreTab: { pageGroups: 5 } }, theme: 5 }],
  ['EventAppConfig', eventId, { customPages: { faq: null }, contentVisibility: 5, settings: 'none' }],
  ['EventLocale', 'english', { isDefault: true, cultureCode: 'en-US', localeId: RECORD }],
  ['LanguageOverrides', 'title', { locale: 1033, resourceId: 'Schedule-AllSessions-Title', text: RECORD }],
  ['AdmissionItem', 'pass', { associatedOptionalSessions: 5, availableOptionalSessions: 'all' }],
  ['Session', 'tasting', { startTime: 'soon', endTime: null, speakers: 5 }],
  ['Session', 'tasting', { startTime: RECORD, name: RECORD, locationName: [RECORD] }],
])('the screens still work if the document %s %s has the fields %j', async (type, id, fields) => {
  await phone.renderScreen(Screens);
  await screen.findAllByText('Session tasting');
  await change(type, id, fields);
  await expectScreensToGoOn('while it arrives');

  screen.unmount();
  await phone.client.clearStore();
  await phone.renderScreen(Screens);
  await expectScreensToGoOn('at the next start');
});

test.each([[RECORD], ['']])(
  'an event with %j as its image URL and its title opens, and is listed',
  async (text) => {
    await change('EventAppConfig', eventId, { settings: { eventSplashImageUrl: text } });
    await change('Event', eventId, { title: text, location: 5 });
    const eventRecord = { downloadStatus: 'DOWNLOADED' } as const;
    await phone.execute(SET_EVENT_RECORD, { environment, eventId, eventRecord });

    const { myEvents } = await phone.execute(GET_MY_EVENTS);
    expect(myEvents?.current[0]?.info).toMatchObject({ title: '', location: '5' });
    const { result } = await phone.renderHook(() => useEventSplashImage(eventId, true));
    await waitFor(() => expect(result.current).toBeNull());
  },
);

test('malformed groups and fields in the profile settings are skipped', async () => {
  const profileFieldGroupsList = [null, { name: 'company', fields: 5 }, { name: 'bio', fields: [null] }];
  await change('EventProfileSettings', eventId, {
    eventProfileSettings: { fieldGroupSettings: { profileFieldGroupsList } },
  });
  const { result } = await phone.renderHook(useProfileSettings);
  await waitFor(() =>
    expect(result.current.formattedProfileSettings).toEqual({
      company: { name: 'company', fields: {} },
      bio: { name: 'bio', fields: {} },
    }),
  );
});
