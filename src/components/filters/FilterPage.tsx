/*
 * Supplies the frame and controls shared by filter screens: a full-screen surface, a header with a
 * close button, and the button that leads to the results. The page draws its children as they are,
 * so a screen places the header and button itself. Closing is left to the caller's onClose, and
 * nothing here holds the chosen filters.
 */
import { type ReactNode, useContext } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocale } from '@/localization/LocaleContext';
import { ThemeContext, useStylesContext } from '@/theme';
import { LightSurface } from '../blocks/LightSurface';
import type { ButtonProps } from '../buttons/Button';
import { ContainedButton } from '../buttons/ContainedButton';
import { IconButton } from '../buttons/IconButton';
import { ThemedStatusBar } from '../headers/ThemedStatusBar';
import { centeredColumn } from '../tabletLayout';
import { injectTestId } from '../testIds';

/** A page for filters that covers the whole screen. */
export function FilterPage({ children }: { children?: ReactNode }) {
  // The insets become padding, which keeps the content clear of notches and system bars while the
  // surface's background still reaches the screen's edges.
  const { top, bottom } = useSafeAreaInsets();
  const { background1 } = useContext(ThemeContext).theme.colors.platform;
  return (
    <LightSurface style={{ paddingTop: top, paddingBottom: bottom }}>
      <ThemedStatusBar backgroundColor={background1} />
      {children}
    </LightSurface>
  );
}

interface CloseProps {
  onClose: () => void;
  /** The prefix of the page's test identifiers. */
  testID: string;
}

export function CloseFiltersButton({ onClose, testID }: CloseProps) {
  const { translate } = useLocale();
  return (
    <IconButton
      iconName="close_medium"
      accessibilityLabel={translate('Filters-Close-Accessibility')}
      onPress={onClose}
      testID={`${testID}-close`}
    />
  );
}

/**
 * The rest object holds onClose and the test prefix, so one prefix names both parts: "topics"
 * gives "topics-header" and "topics-close".
 */
export function FilterListHeader({ title, ...close }: CloseProps & { title: string }) {
  const look = useStylesContext().styles.screens.filters.checkboxFilter;
  return (
    <View style={look.headerContainer}>
      <Text {...injectTestId(`${close.testID}-header`)} role="heading" style={[look.header, styles.title]}>
        {title}
      </Text>
      <View style={look.closeButtonContainer}>
        <CloseFiltersButton {...close} />
      </View>
    </View>
  );
}

/** The button below a list of filters. */
export function ViewResultsButton(props: ButtonProps) {
  // The order of the props sets what a caller can change: multiline is a default that can be
  // switched off, while the centred column replaces any style passed in.
  const { viewResultsButton } = useStylesContext().styles.screens.filters.checkboxFilter;
  return (
    <View style={[viewResultsButton, styles.ownHeight]}>
      <ContainedButton multiline {...props} style={centeredColumn} />
    </View>
  );
}

/**
 * The title's margin applies on both sides, which leaves room for the close button and keeps the
 * title's space symmetrical.
 */
const styles = StyleSheet.create({
  title: { marginHorizontal: 56 },
  // Overrides the `flex` of the style table, with which phones would ignore the height of the button.
  ownHeight: { flex: 0, flexShrink: 0, flexBasis: 'auto' },
});
