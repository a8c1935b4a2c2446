import { View } from 'react-native';
import { useStylesContext } from '@/theme';
import { injectTestId } from '../testIds';
import { PlaceholderList, type PlaceholderListProps } from './PlaceholderList';

function CalendarListItemPlaceHolder() {
  const { lists } = useStylesContext().styles;
  const row = lists.default.item;
  const look = lists.calendar.placeHolderItem;
  const bar = [row.placeholderText, look.placeholderTextContainer];
  return (
    <View
      {...injectTestId('calendar-list-item-placeholder')}
      aria-hidden
      style={[row.container, look.container]}
    >
      <View style={row.placeholderTextContainer}>
        <View style={[bar, look.placeholderPrimaryText]} />
        <View style={[bar, row.placeholderTextExtraLong, look.placeholderSecondaryText]} />
        <View style={[bar, row.placeholderTextExtraLong, look.placeholderTertiaryText]} />
      </View>
    </View>
  );
}

export const CalendarListPlaceHolder = (props: Partial<PlaceholderListProps>) => (
  <PlaceholderList item={<CalendarListItemPlaceHolder />} testID="calendar-list-placeholder" {...props} />
);
