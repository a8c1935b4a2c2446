/*
 * Checks when the chips for days and other filters appear, using plain schedule objects without
 * rendering anything.
 */
import { createTranslate } from '@/localization/translate';
import { getFilterChips } from './filterChips';

/**
 * String ignores the formatting options, so a formatted day is simply its ISO text.
 */
const toolkit = { translate: createTranslate('en-US', {}), formatDate: String };

/**
 * Works for single digits only: 2 gives 2030-05-02.
 */
const day = (date: number) => `2030-05-0${date}T00:00:00.000Z`;

// Columns are the title, the offered days, the chosen days and the expected visibility. In the
// last row day 2 isn't offered, so its chip must stay to allow clearing.
test.each([
  ['a choice of days', [1, 2], [], true],
  ['one day only', [1], [], false],
  ['one day only, which is chosen', [1], [1], false],
  ['one day only, while another is chosen', [1], [2], true],
])('whether the chip for days is shown with %s', (_, dates, chosen, isShown) => {
  const schedule = {
    filters: { date: chosen.map(day) },
    timezone: 'UTC',
    dateOptions: { dates: dates.map(day), showBefore: false, showAfter: false },
  };
  const chips = getFilterChips(schedule, false, toolkit);
  expect(chips.map(({ id }) => id)).toEqual(isShown ? ['date', 'time'] : ['time']);
});

// No other filters are offered here, so the chip appears solely because one category is selected.
// It is expected last.
test('a selected filter can be cleared even if all filters have lost their last option', () => {
  const schedule = {
    filters: { category: [{ id: 'craft', text: 'Craft' }] },
    timezone: 'UTC',
    dateOptions: { dates: [], showBefore: false, showAfter: false },
  };
  expect(getFilterChips(schedule, false, toolkit).at(-1)).toMatchObject({ id: 'other', selected: true });
});
