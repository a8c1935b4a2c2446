/*
 * Maps the numbered shades of each color family to the roles in which a UI uses them: backgrounds,
 * borders and text in states such as hover or disabled. Three helpers hold the pattern that the
 * families share, and the returned object overrides it where a family differs. The function only
 * picks from the given shades and computes no color, so the choice of theme must already have been
 * made when the shades are passed in.
 */
import type { PaletteShades } from './colorPalette';
import type { StackShades } from './colorStack';

export interface ColorTokenOptions {
  /**
   * Adjusts single choices, such as the warning text, but doesn't select the shades. The caller
   * must pass the shades of the same theme, as nothing here can detect a mismatch.
   */
  isDark: boolean;
  /** Whether to use the older formulas, which have more shades of each color family. */
  isOlder: boolean;
}

/** Returns the shades for all states of backgrounds, borders and text. */
export function colorTokens(shades: PaletteShades, { isDark, isOlder }: ColorTokenOptions) {
  const { neutral, interactive, brand, accent, tertiary, danger, warning, success } = shades;

  // The plain states stay near the light or dark end of the stack, while fill is the strong
  // variant: background(tertiary) has step 10 on hover, but its fill goes from 45 to 70 on hover
  // and 100 when active. The base is neutral.zero for every family, so color appears only through
  // the other states. Brand and warning are written out below because they differ in many places.
  const background = (family: StackShades) => ({
    base: neutral.zero,
    active: family[15],
    focus: family[10],
    hover: family[10],
    surface: family[13],
    disabled: isOlder ? family.zero : neutral.zero,
    fill: {
      base: family[45],
      hover: family[70],
      active: family[100],
      focus: family[70],
      surface: family[15],
      disabled: family[45],
    },
  });

  // Focus uses step 30, on the other side of the base step 45 than hover with 70 and active with
  // 100. The disabled border is neutral, so it doesn't show which family it belongs to.
  const border = (family: StackShades) => ({
    base: family[45],
    active: family[100],
    focus: family[30],
    hover: family[70],
    disabled: neutral[15],
  });

  // Here fill is a neutral color and not a strong shade of the family, unlike in background.
  // Disabled text is neutral for every family.
  const text = (family: StackShades) => ({
    base: family[45],
    fill: neutral.zero,
    active: family[100],
    focus: family[30],
    hover: family[70],
    disabled: neutral[30],
  });

  // Accent keeps the plain states of this result but replaces the whole fill by one that starts
  // lower, at 30 instead of 45. Danger and success replace only single fill states.
  const accentBackground = background(accent);
  const dangerBackground = background(danger);
  const successBackground = background(success);
  // Serves as the general border at rest, active and focused; only hover changes, to the
  // interactive color.
  const plainBorder = isOlder ? neutral[30] : neutral[45];
  // Besides the base and disabled backgrounds, this is the active warning border in the light
  // theme. A change here affects both.
  const warningBackground = isOlder ? warning.zero : neutral.zero;
  // Warning text has this one color in all states except disabled, so hover and focus can't be
  // seen from the text alone.
  const warningText = isDark ? warning[100] : neutral.max;

  // The families under colors are the given objects themselves and not copies, so changing them
  // would change the palette too.
  return {
    colors: {
      neutral,
      brand,
      interactive,
      accent,
      tertiary,
      danger,
      warning,
      success,
      accessory: {
        1: shades.accessoryOne,
        2: shades.accessoryTwo,
        3: shades.accessoryThree,
        4: shades.accessoryFour,
        5: shades.accessoryFive,
      },
    },
    backgroundColor: {
      base: neutral.zero,
      active: neutral[15],
      focus: neutral[10],
      hover: neutral[10],
      surface: neutral[10],
      disabled: neutral.zero,
      neutral: {
        base: neutral.zero,
        active: neutral[30],
        focus: neutral[10],
        hover: neutral[30],
        surface: neutral[150],
        disabled: neutral[10],
        fill: {
          base: neutral[45],
          hover: neutral[100],
          active: neutral[100],
          focus: neutral[30],
          surface: isDark ? neutral.max : neutral[70],
          disabled: neutral[15],
        },
      },
      interactive: background(interactive),
      brand: {
        base: neutral.zero,
        active: brand[15],
        focus: brand[10],
        hover: brand[10],
        surface: brand[10],
        disabled: neutral[15],
        fill: {
          base: brand[45],
          hover: brand[70],
          active: brand[100],
          focus: brand[30],
          surface: brand[10],
          disabled: neutral[15],
        },
      },
      accent: {
        ...accentBackground,
        fill: {
          base: accent[30],
          hover: accent[45],
          active: accent[70],
          focus: accent[45],
          surface: accent[15],
          disabled: accent[30],
        },
      },
      tertiary: background(tertiary),
      danger: {
        ...dangerBackground,
        fill: {
          ...dangerBackground.fill,
          surface: isDark ? danger[15] : danger[30],
          disabled: isDark ? danger[45] : neutral[15],
        },
      },
      warning: {
        base: warningBackground,
        active: warning[15],
        focus: warning[10],
        hover: warning[10],
        surface: warning[10],
        disabled: warningBackground,
        fill: {
          base: warning[15],
          hover: warning[30],
          active: warning[45],
          focus: warning[30],
          surface: warning[13],
          disabled: warning[15],
        },
      },
      success: { ...successBackground, fill: { ...successBackground.fill, disabled: neutral[45] } },
    },
    borderColor: {
      base: plainBorder,
      active: plainBorder,
      focus: plainBorder,
      hover: interactive[45],
      disabled: neutral[15],
      soft: neutral[15],
      neutral: {
        base: neutral[100],
        active: neutral[100],
        focus: interactive[45],
        hover: isDark ? neutral.max : neutral[70],
        disabled: neutral[15],
        fill: {
          base: neutral.zero,
          active: neutral.zero,
          focus: neutral.zero,
          hover: neutral.zero,
          disabled: neutral.zero,
          surface: isDark ? neutral.max : neutral[70],
        },
      },
      interactive: border(interactive),
      brand: border(brand),
      accent: border(accent),
      tertiary: border(tertiary),
      danger: border(danger),
      success: border(success),
      warning: isDark
        ? { ...border(warning), base: warning[100], active: warning.max, hover: warning[150] }
        : { ...border(warning), base: warning[15], active: warningBackground, hover: warning[10] },
    },
    textColor: {
      base: neutral[150],
      fill: neutral.zero,
      active: neutral[100],
      focus: neutral[100],
      hover: neutral[100],
      disabled: neutral[30],
      soft: neutral[45],
      onLight: neutral[150],
      onDark: neutral.zero,
      neutral: { ...text(neutral), fill: isDark ? neutral[15] : neutral.zero },
      interactive: text(interactive),
      brand: text(brand),
      accent: text(accent),
      tertiary: text(tertiary),
      danger: text(danger),
      success: text(success),
      warning: {
        base: warningText,
        fill: isDark ? neutral.zero : neutral.max,
        active: warningText,
        focus: warningText,
        hover: warningText,
        disabled: neutral[30],
      },
    },
  };
}
