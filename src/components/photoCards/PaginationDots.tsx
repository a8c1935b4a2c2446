import { useContext } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { ThemeContext, useStylesContext } from '@/theme';
import { resolveTestId } from '../testIds';

export interface PaginationDotsProps {
  count: number;
  activeIndexes: readonly number[];
  testID?: string;
  styles?: {
    container?: StyleProp<ViewStyle>;
    dot?: { base?: StyleProp<ViewStyle>; active?: StyleProp<ViewStyle>; inactive?: StyleProp<ViewStyle> };
  };
}

/** One dot for each card of a horizontal list. The dots of the visible cards are highlighted. */
export function PaginationDots({
  count,
  activeIndexes,
  testID = 'pagination-dots',
  styles: overrides,
}: PaginationDotsProps) {
  const { container, dot } = useStylesContext().styles.lists.paginationDots;
  const { baseIsDark, fontBase, fontDisabled } = useContext(ThemeContext).theme.colors;
  // The dots from the style table are dark, and would be invisible in dark blocks.
  const onDarkBlock = { active: { backgroundColor: fontBase }, inactive: { backgroundColor: fontDisabled } };
  const positions = Array.from({ length: count }, (_, index) => index);
  return (
    <View {...resolveTestId({ testID })} style={[container, overrides?.container]}>
      {positions.map((position) => {
        const state = activeIndexes.includes(position) ? 'active' : 'inactive';
        return (
          <View
            key={position}
            {...resolveTestId({ testID }, `-${state}-dot`)}
            style={[
              dot.base,
              overrides?.dot?.base,
              dot[state],
              baseIsDark && onDarkBlock[state],
              overrides?.dot?.[state],
            ]}
          />
        );
      })}
    </View>
  );
}
