import { localGql } from '@/services/gql';
import { openOnTestPhone } from '@/testing/testPhone';
import { createWattentage } from '../../../../sandbox/events/wattentage';

const event = createWattentage({ now: new Date(), origin: 'http://localhost' });
const { id: eventId } = event;

const GET_POLICIES = localGql(`
  query getPolicies($eventId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      privacyPolicy(locale: $locale) @client { link policyType }
      privacyCompliancePolicy(locale: $locale) @client { ccpaLinkText }
    }
  }
`);

test('a privacy policy without a link text is left out, and the other texts are translated', async () => {
  const phone = await openOnTestPhone(event);
  const { eventDatabase } = phone.context;
  await eventDatabase.updateDocument('Event', eventId, {
    showPrivacyPolicy: true,
    privacyPolicyLink: 'https://a.example',
    privacyPolicyLinkText: ' ',
    showZoziraPrivacyPolicy: true,
  });
  await eventDatabase.updateDocument('EventTranslation', `${eventId}/en-US`, {
    'en-US': { [eventId]: { event_ccpa_button_text_065: 'Keep my data' } },
  });

  const { event: shown } = await phone.execute(GET_POLICIES, { eventId, locale: 'en-US' });

  expect(shown).toMatchObject({
    privacyPolicy: [{ policyType: 'zozira', link: expect.stringContaining('privacy-policy') }],
    privacyCompliancePolicy: { ccpaLinkText: 'Keep my data' },
  });
  await phone.switchOff();
});
