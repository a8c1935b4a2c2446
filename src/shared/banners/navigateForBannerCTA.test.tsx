/*
 * Presses a banner that is attributed to an exhibitor, then checks the name sent to analytics and
 * the name left in the cache. Only `track` is mocked; the rest of the analytics module is real.
 */
import { waitFor } from '@testing-library/react-native';
import { track } from '@/account/analytics';
import { localGql } from '@/services/gql';
import { setUpPhone } from '@/testing/setUpPhone';
import { createTestEvent } from '../../../sandbox/testEvent';
import { navigateForBannerCTA } from './navigateForBannerCTA';

jest.mock('@/account/analytics', () => ({ ...jest.requireActual('@/account/analytics'), track: jest.fn() }));

const event = createTestEvent();
const exhibitor = { type: 'Exhibitor', id: 'acme', name: 'Acme' };
const phone = setUpPhone({ ...event, documents: [...event.documents, exhibitor] });

test("a press reports the exhibitor's original name, and keeps the translated one in the cache", async () => {
  const { client } = phone;
  const fragment = localGql('fragment ExhibitorName on Exhibitor { __typename name }');
  const shown = { id: 'Exhibitor:acme', fragment };
  // The cached name differs from the stored "Acme". Reading the name from the cache would fail the
  // first assertion, and writing the fetched one to it would fail the second.
  client.writeFragment({ ...shown, data: { __typename: 'Exhibitor', name: 'Gipfel' } });

  const banner = { bannerId: 'b', template: 'TEXT_AND_COLOR', exhibitorAttribution: 'acme' };
  navigateForBannerCTA(event.environment, event.id, jest.fn(), banner, client);

  const fact = expect.objectContaining({ id: 'Clicked banner link', associatedExhibitorName: 'Acme' });
  // The report is still running when the function returns, so the test has to wait for it.
  await waitFor(() => expect(track).toHaveBeenCalledWith(fact, event.id));
  expect(client.readFragment(shown)).toMatchObject({ name: 'Gipfel' });
});
