/*
 * Renders the buttons of this folder inside the theme providers and checks them from the outside:
 * by role, accessible name, test ID, checked state and style. The tests share one render helper
 * and no other state of their own, so their order doesn't matter to it. Presses go through
 * `fireEvent`, and mock handlers record what a button passes to its caller. Several tests pin down
 * rules that callers rely on, such as who owns the value of a check box and which arguments
 * `onPress` receives.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { BlockThemeTemplatesProvider, getRuntimeConfig, StylesProvider, ThemeProvider } from '@/theme';
import { CheckBox } from './CheckBox';
import { ContainedButton } from './ContainedButton';
import { IconButton } from './IconButton';
import { RadioButtonGroup } from './RadioButtonGroup';
import { SocialMediaButtonGroup } from './SocialMediaButtonGroup';
import { TextButton } from './TextButton';

/**
 * The providers are passed as `wrapper`, not put around the element, so that `screen.rerender`
 * applies them again to the bare element it is given.
 */
const renderThemed = (element: ReactElement) =>
  render(element, {
    wrapper: ({ children }) => (
      <BlockThemeTemplatesProvider>
        <ThemeProvider>
          <StylesProvider>{children}</StylesProvider>
        </ThemeProvider>
      </BlockThemeTemplatesProvider>
    ),
  });

// The last column is the number of calls expected after one press, so the two states that block
// the button expect 0.
test.each([
  ['ready', {}, 1],
  ['disabled', { disabled: true }, 0],
  ['loading', { loading: true }, 0],
])('a button calls `onPress` only if it is ready: %s', (_, state, presses) => {
  const onPress = jest.fn();
  renderThemed(<ContainedButton label="Send" onPress={onPress} {...state} />);
  fireEvent.press(screen.getByRole('button', { name: 'Send' }));
  expect(onPress).toHaveBeenCalledTimes(presses);
});

test('screen readers read out the accessibility label of a button in place of its label', () => {
  renderThemed(<ContainedButton label="Add" accessibilityLabel="Add the session to your schedule" />);
  expect(screen.getByRole('button', { name: 'Add the session to your schedule' })).toBeTruthy();
});

test('a disabled button without a fill requires the color behind it', () => {
  // React logs errors that are thrown while rendering. The mock keeps the two expected ones out of
  // the test output.
  jest.spyOn(console, 'error').mockImplementation();
  const message = 'For disabled button, background color is required.';
  expect(() => renderThemed(<IconButton iconName="close_medium" disabled />)).toThrow(message);
  expect(() => renderThemed(<TextButton label="More" disabled backgroundColor="" />)).toThrow(message);
  // Leaving the property out is allowed for a text button: it must render without the error above.
  renderThemed(<TextButton label="More" disabled />);
  expect(screen.getByRole('button', { name: 'More' })).toBeDisabled();
});

test('a check box shows the value from its properties, and keeps its own state without one', () => {
  const onValueChange = jest.fn();
  renderThemed(
    <>
      <CheckBox testID="owned" value={false} onValueChange={onValueChange} />
      <CheckBox testID="free" />
      <CheckBox testID="disabled" disabled />
    </>,
  );
  // Each box is pressed once. The call count of 1 below belongs to the first box, since the others
  // have no handler.
  for (const testID of ['owned', 'free', 'disabled']) fireEvent.press(screen.getByTestId(testID));
  expect(onValueChange).toHaveBeenCalledTimes(1);
  // The press reported a new value, but the parent still passes `false`, so the box must not check
  // itself.
  expect(screen.getByTestId('owned')).not.toBeChecked();
  expect(screen.getByTestId('free')).toBeChecked();
  expect(screen.getByTestId('disabled')).not.toBeChecked();
});

test('radio buttons compare values together with their types', () => {
  const onSelect = jest.fn();
  const options = [
    { label: 'One', value: '1', hint: 'Seats' },
    { label: 'Two', value: 2 },
  ];
  renderThemed(<RadioButtonGroup<string | number> options={options} selectedValue={1} onSelect={onSelect} />);
  // The number 1 equals neither the string '1' nor the number 2, so no option is checked. A loose
  // comparison would check "One".
  expect(screen.queryAllByRole('radio', { checked: true })).toHaveLength(0);
  // The accessible name joins the hint and the label. The handler must then get the value with its
  // original type, the string '1'.
  fireEvent.press(screen.getByRole('radio', { name: 'Seats: One' }));
  expect(onSelect).toHaveBeenCalledWith('1');
});

test.each([
  ['gather', 'fontSoft'],
  ['cordial', 'fontBase'],
  ['vigor', 'fontBase'],
] as const)('on the primary color of %s, radio labels have the readable color %s', (name, color) => {
  // The expected color is read from the theme's own table, so the test checks which color is
  // chosen and not its exact shade. `as const` above keeps the names literal, so that they can
  // index `colors`.
  const { primary } = getRuntimeConfig({ themeTemplate: name }).blockThemes;
  renderThemed(
    <ThemeProvider theme={primary}>
      <RadioButtonGroup options={[{ label: 'Yes', value: 1 }]} onSelect={jest.fn()} />
    </ThemeProvider>,
  );
  expect(screen.getByText('Yes')).toHaveStyle({ color: primary.colors[color] });
});

test('a disabled social media button looks disabled, but still calls `onPress`', () => {
  const onPress = jest.fn();
  const items = [
    { type: 'link', accessibilityLabel: 'Website' },
    { type: 'email', accessibilityLabel: 'Mail', disabled: true },
  ] as const;
  renderThemed(<SocialMediaButtonGroup items={items} onPress={onPress} />);
  // The test ID contains the type of the item. The handler gets that type and the position in
  // `items`, which is 1 for the second item.
  fireEvent.press(screen.getByTestId('social-media-button-group-email-button'));
  expect(onPress).toHaveBeenCalledWith('email', 1);
});

test('the button of a removed link disappears, even if the attendee has several websites', () => {
  const websites = [
    { type: 'link', accessibilityLabel: 'Studio' },
    { type: 'link', accessibilityLabel: 'Blog' },
  ] as const;
  renderThemed(
    <SocialMediaButtonGroup items={[{ type: 'email', accessibilityLabel: 'Mail' }, ...websites]} />,
  );
  // Both remaining items have the type 'link'. If the type alone were the React key, the keys
  // would collide and a stale button could stay behind. Three buttons must become two.
  screen.rerender(<SocialMediaButtonGroup items={websites} />);
  expect(screen.toJSON()).toHaveProperty('children.length', websites.length);
});
