import { screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { NavigationActions } from '@/navigation/navigationActions';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { PageVisibilityGuard } from './PageVisibilityGuard';

const event = createTestEvent();
const profile = { id: ada.id, registrationTypeId: 'student', lastUpdatedTimestamp: Date.now() };
event.documents.push({ type: 'AttendeeLocal', ...profile });
const phone = setUpPhone(event, ada);

const forPress = { registrationTypeIds: ['press'] };

test.each([
  ['speakers', { speakers: forPress }],
  ['faq', { customPages: [{ id: 'faq', ...forPress }] }],
  ['community', { attendees: forPress }],
  ['speakers', { speakers: { registrationTypeIds: 5 } }],
  ['faq', { customPages: 5 }],
])('a student is redirected from %s under the rules %j, and from no other page', async (type, rules) => {
  await phone.context.eventDatabase.updateDocument('EventAppConfig', event.id, {
    features: { ATTENDEE_LIST: { isEnabled: true } },
    contentVisibility: { exhibitors: { registrationTypeIds: ['STUDENT'] }, ...rules },
  });
  const redirect = jest.spyOn(NavigationActions, 'pageVisibilityRedirect').mockReset().mockImplementation();

  await phone.renderScreen(() =>
    ['exhibitors', type].map((content) => (
      <PageVisibilityGuard key={content} type={content}>
        <Text>{content}</Text>
      </PageVisibilityGuard>
    )),
  );

  await waitFor(() => expect(redirect).toHaveBeenCalledTimes(1));
  expect(screen.queryByText(type)).toBeNull();
  expect(screen.getByText('exhibitors')).toBeOnTheScreen();
});
