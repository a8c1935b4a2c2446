/*
 * Runs the exhibitor screens against a simulated phone and event, and checks what the user sees
 * and which facts reach analytics. `eventWithExhibitors` supplies the data; the first group of
 * tests uses it with a logged-in attendee, the second without a user. Most tests render a screen,
 * wait for its content and then act, because data arrives asynchronously. Some change the event
 * database or make requests fail while the screen is open.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { track } from '@/account/analytics';
import { UPDATE_USER } from '@/graphql/operations/users';
import { NavigationActions } from '@/navigation/navigationActions';
import { navigationRef } from '@/navigation/navigationRef';
import { showAlert } from '@/platform/views/alert';
import { setUpPhone } from '@/testing/setUpPhone';
import { spyOnTimeouts } from '@/testing/spyOnTimeouts';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { CategoriesEnabledExhibitorListScreen } from './categories/CategoriesEnabledExhibitorListScreen';
import { ContactUsScreen } from './contact/ContactUsScreen';
import { ExhibitorInfoScreen } from './detail/ExhibitorInfoScreen';
import { ExhibitorListWrapperScreen } from './ExhibitorListWrapperScreen';
import { ExhibitorSearchScreen } from './list/ExhibitorSearchScreen';
import { SponsorListScreen } from './sponsors/SponsorListScreen';
import { WeblinksScreen } from './WeblinksScreen';

jest.mock('@/platform/views/alert');
// Replaces only `track`, so the rest of the analytics module still runs as usual.
jest.mock('@/account/analytics', () => ({ ...jest.requireActual('@/account/analytics'), track: jest.fn() }));

/**
 * Keeps the first argument of each call, which is the fact; the event id comes after it.
 */
const sentFacts = () => jest.mocked(track).mock.calls.map(([fact]) => fact);
// Calls would otherwise add up, and a test could pass on a fact from an earlier one.
beforeEach(() => jest.mocked(track).mockClear());

/**
 * Types a message and sends it. Asking for a button that isn't disabled makes the helper wait
 * until the form accepts the text, since an earlier press would do nothing.
 */
async function write(message: string) {
  fireEvent.changeText(await screen.findByLabelText('Contact Us'), message);
  fireEvent.press(await screen.findByRole('button', { name: 'Send', disabled: false }));
}

/**
 * The staff query gets an appointment selector only with a confirmation number and an event code.
 * This is the first half; the `AppointmentEvent` document below has the other.
 */
const adaWithBadge = { ...ada, confirmationNumber: 'ADA001' };

/**
 * Creates an event with three kinds of exhibitors: 'spoke' is a sponsor with staff, a website and
 * links, 'wool' is a plain exhibitor, and 'bank' is only a sponsor. The tests refer to them by
 * these ids.
 */
function eventWithExhibitors() {
  const event = { ...createTestEvent(), attendees: [adaWithBadge] };
  const exhibitor = { type: 'Exhibitor', eventId: event.id, sponsorOnlyExhibitor: false };
  // The only category has nothing assigned, which is why the first test expects a plain list and
  // not categories.
  const category = { type: 'ExhibitorCategory', eventId: event.id, totalAssigned: 0 };
  event.documents.push(
    {
      ...exhibitor,
      id: 'spoke',
      name: 'Spoke Works',
      eventSponsor: true,
      inboundLeadsEnabled: true,
      websiteUrl: 'spoke.example',
    },
    { ...exhibitor, id: 'wool', name: 'Wool Works' },
    { type: 'SponsorshipLevel', id: 'gold', eventId: event.id, name: 'Gold' },
    { ...exhibitor, id: 'bank', name: 'Bank', eventSponsor: true, sponsorOnlyExhibitor: true },
    { ...category, id: 'empty', name: 'Empty', assignedExhibitors: [] },
    { type: 'ExhibitorStaff', id: 'staff', eventId: event.id, exhibitorId: 'spoke', attendeeId: ada.id },
    { type: 'AppointmentEvent', id: event.id, eventId: event.id, apptEventCode: 'meetup' },
    ...['spoke.example:8080/offers', 'mailto:hi@spoke.example', 'javascript:alert(1)'].map((url) => ({
      type: 'Weblink',
      id: url,
      eventId: event.id,
      entityId: 'spoke',
      url,
    })),
  );
  return event;
}

describe('after the login', () => {
  const phone = setUpPhone(eventWithExhibitors(), adaWithBadge);

  test('if no category has exhibitors, there is a plain list without those who are only sponsors', async () => {
    await phone.renderScreen(ExhibitorListWrapperScreen, { route: 'ExhibitorListScreen' });
    expect(await screen.findByText('Wool Works')).toBeOnTheScreen();
    // 'spoke' is a sponsor without a level name, so its row falls back to the general label.
    expect(screen.getByText('Sponsor')).toBeOnTheScreen();
    expect(screen.queryByText('Bank')).toBeNull();
  });

  test('an alert appears if the page of a banner can’t be opened', async () => {
    const banner = { template: 'TEXT_AND_COLOR', title: 'Offers', linkText: 'Get yours' };
    // An ftp address serves as a page that can't be opened.
    const link = { linkDestination: 'ftp://spoke.example', linkDestinationType: 'EXTERNAL_URL' };
    const placements = { top: { placementId: 'top', bannerId: 'a', visibility: 'ALWAYS_VISIBLE' } };
    const { eventId, eventDatabase } = phone.context;
    // The location must match the one that `useBannerCarousel` asks for, and `placementOrder` and
    // `placements` must lead to the id of the banner.
    await eventDatabase.updateDocument('EventAppConfig', eventId, {
      pageBanners: { a: { ...banner, ...link, bannerId: 'a' } },
      pageBannerPages: { list: { location: 'EXHIBITOR_LIST', placementOrder: ['top'], placements } },
    });
    await phone.renderScreen(ExhibitorListWrapperScreen, { route: 'ExhibitorListScreen' });
    fireEvent.press(await screen.findByText('Get yours'));
    await waitFor(() => expect(showAlert).toHaveBeenCalledTimes(1));
  });

  test('a placeholder replaces the filter chip while the filters are loading', async () => {
    await phone.renderScreen(ExhibitorListWrapperScreen, { route: 'ExhibitorListScreen' });
    await screen.findByText('Filter');

    // Replacing the route mounts a new copy of the screen after the first has loaded. The next two
    // checks don't wait, so they see its state before the filters arrive; the last one waits for
    // the chip.
    act(() => navigationRef.current?.dispatch(StackActions.replace('ExhibitorListScreen')));
    expect(screen.getByTestId('quick-link-container')).toBeOnTheScreen();
    expect(screen.queryByText('Filter')).toBeNull();
    expect(await screen.findByText('Filter')).toBeOnTheScreen();
  });

  // An empty category and an id that doesn't exist must end in the same message, and not in
  // endless loading.
  test.each(['empty', 'deleted'])('the %s category has no exhibitors', async (categoryId) => {
    await phone.renderScreen(CategoriesEnabledExhibitorListScreen, {
      route: 'CategoryExhibitors',
      params: { categoryId, categoryName: 'Empty' },
    });
    expect(await screen.findByText('Exhibitor list coming soon')).toBeOnTheScreen();
  });

  test('a search in a category also tells how many results are in other categories', async () => {
    await phone.renderScreen(ExhibitorSearchScreen, {
      route: 'ExhibitorSearch',
      params: { categoryId: 'empty' },
    });
    fireEvent.changeText(await screen.findByPlaceholderText('Search exhibitors'), 'works');
    // "works" matches "Spoke Works" and "Wool Works" but not "Bank". The category has no members,
    // so both count as outside it: 2 elsewhere and 0 here.
    expect(await screen.findAllByText('We found 2 results in other categories.')).not.toHaveLength(0);
    expect(screen.getAllByText('We found 0 results in this category.')).not.toHaveLength(0);
  });

  test('a new exhibitor appears in the results of an open search', async () => {
    await phone.renderScreen(ExhibitorSearchScreen, { route: 'ExhibitorSearch' });
    fireEvent.changeText(await screen.findByPlaceholderText('Search exhibitors'), 'works');
    await screen.findByText('Wool Works');
    const { eventDatabase } = phone.context;
    const felt = { id: 'felt', name: 'Felt Works', sponsorOnlyExhibitor: false };
    // Saving straight to the database, without touching the search text, shows that the open
    // search follows changes in the data.
    await eventDatabase.saveDocument('Exhibitor', felt.id, felt);
    expect(await screen.findByText('Felt Works')).toBeOnTheScreen();
  });

  test('an exhibitor appears in a filtered list as soon as it gives the chosen answer', async () => {
    const { eventId, eventDatabase } = phone.context;
    const activeExhibitorFilters = { customFields: { material: ['wool'] } };
    // The filter is stored on the user before the screen opens. No exhibitor has answered the
    // question yet, so the list starts out empty.
    await phone.execute(UPDATE_USER, { eventId, user: { activeExhibitorFilters } });
    await phone.renderScreen(ExhibitorListWrapperScreen, { route: 'ExhibitorListScreen' });
    await screen.findByText(/Removing some filters/);
    const answers = [{ questionId: 'material', choiceId: 'wool' }];
    // The answers are saved under the exhibitor's id, which ties them to "Wool Works".
    await eventDatabase.saveDocument('ExhibitorAnswer', 'wool', { id: 'wool', answers });
    expect(await screen.findByText('Wool Works')).toBeOnTheScreen();
  });

  test('a message that could not be sent stays in the input, and leaving the screen shows a warning', async () => {
    // Unlike 'spoke', 'wool' has no `inboundLeadsEnabled`, and a message to it is expected to
    // fail.
    await phone.renderScreen(ContactUsScreen, { route: 'ContactExhibitor', params: { exhibitorId: 'wool' } });
    await write('Hello');
    expect(await screen.findByText('Try again')).toBeOnTheScreen();
    expect(screen.getByDisplayValue('Hello')).toBeOnTheScreen();
    // The swipe back is turned off while there is unsent text, since it would leave the screen
    // without the warning.
    expect(navigationRef.getCurrentOptions()).toMatchObject({ gestureEnabled: false });

    fireEvent.press(screen.getByRole('button', { name: /back/i }));
    expect(await screen.findByText('Want to leave?')).toBeOnTheScreen();
  });

  test('an unsent message is still there after the tab has returned to its first screen, until the user discards it', async () => {
    // The form for 'bank' is the first screen of the tab, and the one for 'spoke' is pushed on top
    // of it. Two forms show that a draft belongs to one exhibitor.
    await phone.renderScreen(ContactUsScreen, { route: 'ContactExhibitor', params: { exhibitorId: 'bank' } });
    await screen.findByLabelText('Contact Us');
    const open = () =>
      act(() => navigationRef.dispatch(StackActions.push('ContactExhibitor', { exhibitorId: 'spoke' })));
    open();
    fireEvent.changeText(await screen.findByLabelText('Contact Us'), 'Do you lend');
    // Returning to the first screen removes the form without asking, so the draft has to survive
    // outside of it.
    act(() => navigationRef.dispatch(StackActions.popToTop()));
    // The draft for 'spoke' must not appear in the form for 'bank'.
    expect(screen.getByLabelText('Contact Us')).toHaveDisplayValue('');
    open();
    expect(await screen.findByLabelText('Contact Us')).toHaveDisplayValue('Do you lend');
    fireEvent.press(screen.getByRole('button', { name: /back/i }));
    // Confirming the warning is what discards the draft, so the form opened next is empty.
    fireEvent.press(await screen.findByText('Leave'));
    open();
    expect(await screen.findByLabelText('Contact Us')).toHaveDisplayValue('');
  });

  test('a message sent while another screen is in front empties the form, and is reported once', async () => {
    const completedCallback = jest.fn();
    await phone.renderScreen(ContactUsScreen, {
      route: 'ContactExhibitor',
      params: { exhibitorId: 'spoke', completedCallback },
    });
    await write('Hello');
    // Opens another screen right after the press on Send, so the response arrives while the form
    // is covered.
    act(() => navigationRef.current?.navigate('ModalContent', { modalContent: <></> }));
    await waitFor(() => expect(completedCallback).toHaveBeenCalledTimes(1));
    // Success must not navigate while the form is covered, or it would close the screen in front.
    expect(navigationRef.current?.getCurrentRoute()?.name).toBe('ModalContent');

    act(() => NavigationActions.goBack());
    expect(await screen.findByLabelText('Contact Us')).toHaveDisplayValue('');
    expect(screen.queryByTestId('loading-screen')).toBeNull();
    // Counted again after the return, because showing the form once more must not repeat the
    // callback.
    expect(completedCallback).toHaveBeenCalledTimes(1);
    expect(sentFacts()).toContainEqual(expect.objectContaining({ id: 'submitted', exhibitorId: 'spoke' }));
  });

  test('sending a message fails after five seconds without a response', async () => {
    await phone.renderScreen(ContactUsScreen, {
      route: 'ContactExhibitor',
      params: { exhibitorId: 'spoke' },
    });
    // A promise that doesn't settle imitates a service that doesn't answer, so only the timeout
    // can end the sending.
    jest.spyOn(phone.client, 'mutate').mockReturnValue(new Promise(() => undefined));
    // Set up before the message is written, so it is in place when sending starts the five-second
    // timeout.
    const timers = spyOnTimeouts(5000);
    await write('Hello');
    timers.runOut();
    expect(await screen.findByText('Try again')).toBeOnTheScreen();
    expect(sentFacts()).toContainEqual(expect.objectContaining({ id: 'timeout', attendeeId: ada.id }));
  });

  test("an exhibitor's staff and the button for appointments stay if a refresh fails", async () => {
    await phone.renderScreen(ExhibitorInfoScreen, {
      route: 'ExhibitorDetail',
      params: { exhibitorId: 'spoke' },
    });
    // The button depends on the remote answer, so waiting for it proves that the staff query has
    // succeeded before requests start to fail.
    await screen.findByRole('button', { name: 'Schedule appointment' });
    phone.sandbox.faults.set('graphql', { status: 400 });
    // Calls the handler of the pull-to-refresh directly and waits for it. This also shows that a
    // failed request doesn't make the refresh reject.
    await act(() => screen.getByTestId('contact-detail-screen').props.refreshControl.props.onRefresh());
    expect(screen.getByRole('button', { name: 'Schedule appointment' })).toBeOnTheScreen();
    expect(screen.getByText('Event staff')).toBeOnTheScreen();
  });

  test("opening a sponsor's website is reported to analytics", async () => {
    // Resolves without opening anything, as a successful launch would.
    jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
    await phone.renderScreen(ExhibitorInfoScreen, {
      route: 'ExhibitorDetail',
      params: { exhibitorId: 'spoke' },
    });
    fireEvent.press(await screen.findByLabelText('Website'));
    // The website is stored without a scheme, and the fact has the complete address.
    // `socialNetwork` is "Web" because `NETWORKS` maps the type `link` to it.
    const fact = {
      id: 'opened_social_link',
      socialNetwork: 'Web',
      url: 'https://spoke.example',
      sponsoredExhibitor: true,
    };
    await waitFor(() => expect(sentFacts()).toContainEqual(expect.objectContaining(fact)));
  });

  test('web links open in the app, email links outside, and scripts are ignored', async () => {
    // Spying on a method that is already spied on returns the existing mock, so calls from the
    // previous test are cleared first.
    const outside = jest.spyOn(Linking, 'openURL').mockClear().mockResolvedValue(true);
    const inside = jest.spyOn(NavigationActions, 'openUrlInWebView').mockReturnValue();
    await phone.renderScreen(WeblinksScreen, { route: 'Weblinks', params: { exhibitorId: 'spoke' } });
    // Each of the three addresses contains a colon, while buttons such as the one for going back
    // don't, so this presses just the links.
    for (const link of await screen.findAllByRole('button', { name: /:/ })) fireEvent.press(link);
    // The exact comparison also covers the script: if it were opened either way, one of the two
    // lists would have an extra entry.
    expect(outside.mock.calls).toEqual([['mailto:hi@spoke.example']]);
    // The part before the port's colon could be mistaken for a scheme. The link must count as a
    // web page and get https in front.
    expect(inside.mock.calls.map(([url]) => url)).toEqual(['https://spoke.example:8080/offers']);
    expect(sentFacts()).toContainEqual(
      expect.objectContaining({ id: 'weblink_viewed', entity_id: 'spoke', entity_type: 'exhibitor' }),
    );
  });
});

describe('before the login', () => {
  const event = eventWithExhibitors();
  // Requires a login for exhibitors in this event. The first group doesn't have this setting, as
  // its user is logged in anyway.
  event.documents.push({
    type: 'EventAppConfig',
    id: event.id,
    settings: { isExhibitorLoginRequired: true },
  });
  // No user is passed, so the phone stays logged out.
  const phone = setUpPhone(event);

  // The page of an exhibitor still opens here, and only its staff is hidden, unlike the screens in
  // the next test.
  test("an exhibitor's staff is replaced by a login prompt", async () => {
    await phone.renderScreen(ExhibitorInfoScreen, {
      route: 'ExhibitorDetail',
      params: { exhibitorId: 'spoke' },
    });
    expect(await screen.findByText('Log in to view')).toBeOnTheScreen();
  });

  // The screens get no parameters, so the login prompt must appear even without a category or
  // exhibitor id.
  test.each([
    ['ExhibitorListScreen', ExhibitorListWrapperScreen],
    ['CategoryExhibitors', CategoriesEnabledExhibitorListScreen],
    ['ExhibitorSearch', ExhibitorSearchScreen],
    ['SponsorListScreen', SponsorListScreen],
    ['ContactExhibitor', ContactUsScreen],
    ['Weblinks', WeblinksScreen],
  ])('%s asks the user to log in', async (route, Screen) => {
    await phone.renderScreen(Screen, { route });
    expect(await screen.findByText(/^You need to be logged in/)).toBeOnTheScreen();
  });
});
