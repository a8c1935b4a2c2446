import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { ContactList } from './ContactList';
import { MultiLevelContactList } from './MultiLevelContactList';

// Jest has no layout, and FlashList 2 renders only rows that it can measure.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const layout = (height: number) => () => ({ x: 0, y: 0, width: 400, height });
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: layout(900),
    measureFirstChildLayout: layout(900),
    measureItemLayout: layout(60),
  };
});

beforeEach(() => jest.useFakeTimers());

function showList(list: ReactElement) {
  renderWithTheme(list);
  act(() => jest.advanceTimersByTime(1000));
}

const contact = (name: string) => ({ id: name, firstName: name, listItemText: name });
const textsOf = (testID: string) =>
  screen.queryAllByTestId(testID, { includeHiddenElements: true }).map(({ props }) => props.children);

test('the letter of a section is beside its first row', () => {
  const onItemPress = jest.fn();
  showList(
    <ContactList
      headerHeight={0}
      onItemPress={onItemPress}
      data={[
        { title: 'a', data: [contact('Abara'), contact('Ahlgren')] },
        { data: [contact('chen')] },
        { data: [contact('')] },
      ]}
    />,
  );
  expect(textsOf('contact-list-item-header')).toEqual(['A', 'C', ' ']);
  fireEvent.press(screen.getByRole('button', { name: 'Ahlgren' }));
  expect(onItemPress).toHaveBeenCalledWith('Ahlgren', expect.objectContaining(contact('Ahlgren')));
});

test.each([
  ['titled sections', [{ title: 'Gold', data: [contact('Abara')] }], {}, ['Gold'], [' (1)']],
  [
    'an exhibitor search',
    [{ title: 'Gold', data: [contact('Abara')] }],
    { isExhibitorSearch: true },
    ['Gold'],
    [],
  ],
  ['one section without a title', [{ data: [contact('Abara')] }], {}, [], []],
  ['an empty list', [], {}, [], []],
])('shows the section titles and counts of %s', (_, data, settings, titles, counts) => {
  showList(<MultiLevelContactList headerHeight={0} data={data} {...settings} />);
  expect([...new Set(textsOf('section-header'))]).toEqual(titles);
  expect([...new Set(textsOf('section-header-count'))]).toEqual(counts);
});
