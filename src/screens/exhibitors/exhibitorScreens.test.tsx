import { fireEvent, screen } from '@testing-library/react-native';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { CategoriesEnabledExhibitorListScreen } from './categories/CategoriesEnabledExhibitorListScreen';
import { ContactUsScreen } from './contact/ContactUsScreen';
import { ExhibitorInfoScreen } from './detail/ExhibitorInfoScreen';
import { ExhibitorListWrapperScreen } from './ExhibitorListWrapperScreen';
import { ExhibitorSearchScreen } from './list/ExhibitorSearchScreen';
import { SponsorListScreen } from './sponsors/SponsorListScreen';

function eventWithExhibitors() {
  const event = createTestEvent();
  const exhibitor = { type: 'Exhibitor', eventId: event.id, sponsorOnlyExhibitor: false };
  const category = { type: 'ExhibitorCategory', eventId: event.id, totalAssigned: 0 };
  event.documents.push(
    { ...exhibitor, id: 'spoke', name: 'Spoke Works', eventSponsor: true },
    { ...exhibitor, id: 'wool', name: 'Wool Works' },
    { ...exhibitor, id: 'bank', name: 'Bank', eventSponsor: true, sponsorOnlyExhibitor: true },
    { ...category, id: 'empty', name: 'Empty', assignedExhibitors: [] },
    { type: 'ExhibitorStaff', id: 'staff', eventId: event.id, exhibitorId: 'spoke', attendeeId: ada.id },
  );
  return event;
}

describe('an attendee', () => {
  const phone = setUpPhone(eventWithExhibitors(), ada);

  test('finds a plain list without mere sponsors where no category has exhibitors', async () => {
    await phone.show(ExhibitorListWrapperScreen, { route: 'ExhibitorListScreen' });
    expect(await screen.findByText('Wool Works')).toBeOnTheScreen();
    expect(screen.getByText('Sponsor')).toBeOnTheScreen();
    expect(screen.queryByText('Bank')).toBeNull();
  });

  test.each(['empty', 'deleted'])('finds nobody in the %s category', async (categoryId) => {
    await phone.show(CategoriesEnabledExhibitorListScreen, {
      route: 'CategoryExhibitors',
      params: { categoryId, categoryName: 'Empty' },
    });
    expect(await screen.findByText('Exhibitor list coming soon')).toBeOnTheScreen();
  });

  test('is told which results lie outside the category', async () => {
    await phone.show(ExhibitorSearchScreen, { route: 'ExhibitorSearch', params: { categoryId: 'empty' } });
    fireEvent.changeText(await screen.findByPlaceholderText('Search exhibitors'), 'works');
    expect(await screen.findAllByText('We found 2 results in other categories.')).not.toHaveLength(0);
    expect(screen.getAllByText('We found 0 results in this category.')).not.toHaveLength(0);
  });

  test('keeps a message that was refused, and is warned before losing it', async () => {
    await phone.show(ContactUsScreen, { route: 'ContactExhibitor', params: { exhibitorId: 'wool' } });
    fireEvent.changeText(await screen.findByLabelText('Contact Us'), 'Hello');
    fireEvent.press(await screen.findByRole('button', { name: 'Send', disabled: false }));
    expect(await screen.findByText('Try again')).toBeOnTheScreen();
    expect(screen.getByDisplayValue('Hello')).toBeOnTheScreen();

    fireEvent.press(screen.getByRole('button', { name: /back/i }));
    expect(await screen.findByText('Want to leave?')).toBeOnTheScreen();
  });
});

describe('a visitor', () => {
  const event = eventWithExhibitors();
  event.documents.push({
    type: 'EventAppConfig',
    id: event.id,
    settings: { isExhibitorLoginRequired: true },
  });
  const phone = setUpPhone(event);

  test('is asked to log in for the staff', async () => {
    await phone.show(ExhibitorInfoScreen, { route: 'ExhibitorDetail', params: { exhibitorId: 'spoke' } });
    expect(await screen.findByText('Log in to view')).toBeOnTheScreen();
  });

  test.each([
    ['ExhibitorListScreen', ExhibitorListWrapperScreen],
    ['CategoryExhibitors', CategoriesEnabledExhibitorListScreen],
    ['ExhibitorSearch', ExhibitorSearchScreen],
    ['SponsorListScreen', SponsorListScreen],
    ['ContactExhibitor', ContactUsScreen],
  ])('finds %s locked', async (route, Screen) => {
    await phone.show(Screen, { route });
    expect(await screen.findByText(/^You need to be logged in/)).toBeOnTheScreen();
  });
});
