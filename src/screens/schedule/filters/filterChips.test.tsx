import { createTranslate } from '@/localization/translate';
import { getFilterChips } from './filterChips';

const day = (date: number) => `2030-05-0${date}T00:00:00.000Z`;

test.each([
  ['a choice of days', [1, 2], [], true],
  ['one day only', [1], [], false],
  ['one day only, which is chosen', [1], [1], false],
  ['one day only, while another is chosen', [1], [2], true],
])('the chip for days, with %s', (_, dates, chosen, isShown) => {
  const schedule = {
    filters: { date: chosen.map(day) },
    timezone: 'UTC',
    dateOptions: { dates: dates.map(day), showBefore: false, showAfter: false },
  };
  const toolkit = { translate: createTranslate('en-US', {}), formatDate: String };
  const chips = getFilterChips(schedule, false, toolkit);
  expect(chips.map(({ id }) => id)).toEqual(isShown ? ['date', 'time'] : ['time']);
});
