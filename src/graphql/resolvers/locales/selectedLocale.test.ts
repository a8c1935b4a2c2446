import { openOnTestPhone } from '@/testing/testPhone';
import { createWattentage } from '../../../../sandbox/events/wattentage';
import { SELECTED_LOCALE_FRAGMENT_QUERY } from '../../operations/selectedLocale';

test('the language chosen for the preview of an event gives way once the event offers a better one', async () => {
  const event = createWattentage({ now: new Date(), origin: 'http://localhost' });
  const isLocale = ({ type }: { type: string }) => type === 'EventLocale';
  const phone = await openOnTestPhone({
    ...event,
    documents: event.documents.filter((one) => !isLocale(one)),
  });
  const read = async () => {
    const answer = await phone.execute(SELECTED_LOCALE_FRAGMENT_QUERY, { eventId: event.id });
    return answer.event?.selectedLocale?.cultureCode;
  };
  expect(await read()).toBe('de-DE');

  for (const locale of event.documents.filter(isLocale)) {
    await phone.context.eventDatabase.saveDocument(locale.type, locale.id, locale);
  }
  expect(await read()).toBe('en-US');
  await phone.switchOff();
});
