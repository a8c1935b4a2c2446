/*
 * Lays out one page of logos as a grid and turns each logo into a button. The column count follows
 * from the width and the row count comes with the page, so the grid walks over cells instead of
 * over the logos. A press travels back to the caller as the id of the logo.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Photo } from '../images/Photo';
import { AccessibilityNavigationWrapper } from '../utilities/AccessibilityNavigationWrapper';
import type { PagePosition } from './banner';
import { countColumns, type IconPage, isNarrow, LOGO_GAP, LOGO_SIZE, type Logo } from './iconPages';
import { PositionLabel } from './PositionLabel';

interface Props extends IconPage, PagePosition {
  width: number;
  onPress?: (id: string) => void;
  testID?: string;
}

const upTo = (length: number) => Array.from({ length }, (_, index) => index);

/** One page of logos. Blank cells keep the logos of an incomplete row in their columns. */
export function IconCarousel({
  icons,
  numRows,
  width,
  onPress,
  testID = 'IconCarousel',
  ...position
}: Props) {
  // The width must be the one that decided numRows, or the grid loses logos. Twelve logos divided
  // for four columns have three rows, and with three columns those would hold only nine.
  const columns = countColumns(isNarrow(width));
  return (
    <AccessibilityNavigationWrapper>
      <View style={[styles.page, { width, height: (LOGO_SIZE + LOGO_GAP) * numRows }]} testID={testID}>
        <PositionLabel {...position} />
        {upTo(numRows).map((row) => (
          <View key={row} style={styles.row}>
            {upTo(columns).map((column) => {
              // With three columns, row 1 and column 0 give index 3. Past the last logo the result
              // is undefined, which makes a blank cell.
              const logo = icons[row * columns + column];
              const logoId = `${testID}-row-${row}-logo-${column}`;
              if (!logo) return <View key={column} aria-hidden style={styles.logo} />;
              return <IconCarouselLogo key={column} {...logo} onPress={onPress} testID={logoId} />;
            })}
          </View>
        ))}
      </View>
    </AccessibilityNavigationWrapper>
  );
}

function IconCarouselLogo({ id, name, logoUrl, onPress, testID }: Logo & Pick<Props, 'onPress' | 'testID'>) {
  return (
    <Pressable
      role="button"
      aria-label={`Go to exhibitor: ${name ?? ''}`}
      onPress={() => onPress?.(id)}
      testID={testID}
    >
      <Photo
        uri={logoUrl}
        placeholderName="exhibitor_placeholder"
        contentFit="contain"
        enforceEarlyResizing
        style={styles.logo}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { justifyContent: 'space-around' },
  row: { flexDirection: 'row', justifyContent: 'space-evenly', gap: LOGO_GAP },
  logo: { width: LOGO_SIZE, height: LOGO_SIZE, borderRadius: 8 },
});
