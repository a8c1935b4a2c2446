/*
 * Tests the speaker list and the speaker page with an event that has two speakers and one session.
 * The groups differ in whether an attendee is logged in and in which parts of the event require a
 * login. Each group builds its own event and phone, so the extra speakers of one group don't
 * appear in another.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent, testSession } from '../../../sandbox/testEvent';
import { SpeakerInfoScreen } from './SpeakerInfoScreen';
import { SpeakerListScreen } from './SpeakerListScreen';

/**
 * The given settings replace those of the app configuration entirely. Ines has order 9 and Bo 10,
 * so she comes first by number, though she would come last if the values were compared as text.
 * One of her websites lacks a URL, to show that it is left out.
 */
function eventWithSpeakers(settings = {}) {
  const event = createTestEvent();
  const speaker = { type: 'Speaker', eventId: event.id };
  event.documents = [
    ...event.documents.map((one) => (one.type === 'EventAppConfig' ? { ...one, settings } : one)),
    { ...speaker, id: 'bo', firstName: 'Bo', lastName: 'Lund', order: 10 },
    {
      ...speaker,
      id: 'ines',
      firstName: 'Ines',
      lastName: 'Vidal',
      designation: 'PhD',
      title: 'Roaster',
      company: 'Beans',
      order: 9,
      isFeaturedSpeaker: true,
      documents: [{ id: 'slides' }, { id: 'notes' }],
      relatedWebsites: [{ name: 'Blog', url: 'https://beans.example' }, { name: 'Nowhere' }],
    },
    {
      ...testSession('panel'),
      eventId: event.id,
      startTime: '2030-05-01T08:00:00.000Z',
      endTime: '2030-05-01T09:00:00.000Z',
      speakers: ['ines'],
      displayOnAgenda: true,
      isIncluded: true,
    },
  ];
  return event;
}

const pageOf = (speakerId: string) => ({ route: 'SpeakerDetail', params: { speakerId } }) as const;
/**
 * Returns the names in the order shown, and an empty array rather than an error if there are none,
 * so tests can expect an empty list.
 */
const listedNames = () =>
  screen.queryAllByTestId('contact-list-screen-list-item-info-text').map(({ props }) => props.children);

describe('an attendee', () => {
  const phone = setUpPhone(eventWithSpeakers(), ada);

  test('can filter the list by featured speakers, even while searching', async () => {
    await phone.renderScreen(SpeakerListScreen, { route: 'SpeakerListScreen' });
    await waitFor(() => expect(listedNames()).toEqual(['Ines Vidal', 'Bo Lund']));
    fireEvent.press(screen.getByLabelText('Featured'));
    await waitFor(() => expect(listedNames()).toEqual(['Ines Vidal']));

    fireEvent.press(screen.getByLabelText('Search speakers'));
    fireEvent.changeText(screen.getByPlaceholderText('Search speakers'), 'lund');
    // The search and the filter apply together: 'lund' matches only Bo, who isn't featured.
    await waitFor(() => expect(listedNames()).toEqual([]));
    // The chip must remain available without any results. Clearing it leaves the search in place,
    // so Bo appears, but not Ines.
    fireEvent.press(screen.getByLabelText('Clear filters'));
    await waitFor(() => expect(listedNames()).toEqual(['Bo Lund']));
  });

  test("sees a speaker's sessions, attachments and valid links", async () => {
    await phone.renderScreen(SpeakerInfoScreen, pageOf('ines'));
    // The page adds the designation to the name, unlike the list, and shows the name in two
    // places.
    expect(await screen.findAllByText('Ines Vidal, PhD')).toHaveLength(2);
    expect(screen.getByText('Roaster, Beans')).toBeOnTheScreen();
    expect(screen.getByText('Session panel', { includeHiddenElements: true })).toBeOnTheScreen();
    expect(screen.getByLabelText('2 attachments')).toBeEnabled();
    expect(screen.getByLabelText('Blog')).toBeOnTheScreen();
    expect(screen.queryByLabelText('Nowhere')).toBeNull();
  });

  test('sees a message if the speaker does not exist', async () => {
    await phone.renderScreen(SpeakerInfoScreen, pageOf('nobody'));
    expect(await screen.findByText('No speakers found')).toBeOnTheScreen();
  });
});

describe('with many speakers', () => {
  const event = eventWithSpeakers();
  // These speakers have order 1 and so precede Ines with 9. At 25 speakers a page they fill the
  // first four pages, which keeps her off the first one.
  for (let index = 0; index < 100; index += 1) {
    event.documents.push({ type: 'Speaker', eventId: event.id, id: `early-${index}`, order: 1 });
  }
  const phone = setUpPhone(event);

  test('featured speakers can be found before their page has loaded', async () => {
    await phone.renderScreen(SpeakerListScreen, { route: 'SpeakerListScreen' });
    // The chip has to appear although none of the speakers loaded so far is featured, which is why
    // the query selects the first featured speaker separately.
    fireEvent.press(await screen.findByLabelText('Featured'));
    await waitFor(() => expect(listedNames()).toEqual(['Ines Vidal']));
  });
});

describe('a visitor, if the schedule requires a login', () => {
  // No attendee is passed, so nobody is logged in on this phone.
  const phone = setUpPhone(eventWithSpeakers({ isScheduleLoginRequired: true }));

  test("can open neither a speaker's sessions nor attachments", async () => {
    await phone.renderScreen(SpeakerInfoScreen, pageOf('ines'));
    // A visitor still learns how many attachments there are, but can't open them.
    expect(await screen.findByLabelText('Log in to access 2 attachments')).toBeDisabled();
    expect(screen.queryByText('Session panel', { includeHiddenElements: true })).toBeNull();
  });
});

describe('a visitor, if the speakers require a login', () => {
  const phone = setUpPhone(eventWithSpeakers({ isSpeakerLoginRequired: true }));

  // Both screens use the same gate and the same locked screen, so the same text is expected for
  // each.
  test.each([
    ['list', SpeakerListScreen, { route: 'SpeakerListScreen' }],
    ['page', SpeakerInfoScreen, pageOf('ines')],
  ] as const)('has to log in to see the %s', async (_name, Screen, place) => {
    await phone.renderScreen(Screen, place);
    expect(await screen.findByText(/You need to be logged in/)).toBeOnTheScreen();
  });
});
