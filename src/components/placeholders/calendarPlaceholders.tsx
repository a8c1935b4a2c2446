import { View } from 'react-native';
import { useStylesContext } from '@/theme';
import { injectTestId } from '../testIds';
import { PlaceholderList, type PlaceholderListProps } from './PlaceholderList';

function CalendarListItemPlaceHolder() {
  const { lists } = useStylesContext().styles;
  const row = lists.default.item;
  const styles = lists.calendar.placeHolderItem;
  const bar = [row.placeholderText, styles.placeholderTextContainer];
  return (
    <View
      {...injectTestId('calendar-list-item-placeholder')}
      aria-hidden
      style={[row.container, styles.container]}
    >
      <View style={row.placeholderTextContainer}>
        <View style={[bar, styles.placeholderPrimaryText]} />
        <View style={[bar, row.placeholderTextExtraLong, styles.placeholderSecondaryText]} />
        <View style={[bar, row.placeholderTextExtraLong, styles.placeholderTertiaryText]} />
      </View>
    </View>
  );
}

export const CalendarListPlaceHolder = (props: Partial<PlaceholderListProps>) => (
  <PlaceholderList item={<CalendarListItemPlaceHolder />} testID="calendar-list-placeholder" {...props} />
);
