/*
 * Shows rows for menus, filters and settings, along with tiles and switches. The menus are static,
 * while filters and settings keep their choices in local state, so that pressing a row has a
 * visible effect. Several controls share one state value on purpose: a change made in one of them
 * shows in the others. Options from the sample texts serve as both id and label, so they have to
 * be distinct.
 */
import { useContext, useState } from 'react';
import { View } from 'react-native';
import {
  CollapsibleMenuList,
  LinkListItem,
  MenuList,
  MenuListItem,
  MenuListParentItem,
  MenuListSelectItem,
  RadioGroupListItem,
  SortLabel,
  ThemeContext,
  TileList,
  ToggleListItem,
  ToggleSwitch,
  WeblinkListItem,
} from '@/components';
import type { Examples } from '../example';

/**
 * Indexed by the tile's position. Position 0 shows a date text instead, so positions 1 and 2 get
 * the afternoon and evening icons; a fourth option would have no icon.
 */
const TILE_ICONS = ['morning_large', 'afternoon_large', 'evening_large'] as const;

export const rows: Examples = {
  // The nested MenuList has its own scrolling turned off, since it sits among other rows and
  // should take its full height.
  Menus: ({ texts: { event, session, place, action } }) => (
    <View>
      <CollapsibleMenuList
        listTitle={event}
        data={[
          { id: 'polls', text: session, icon: 'poll_medium', notificationCount: 3 },
          { id: 'survey', text: place, icon: 'survey_medium', data: { isProtected: true } },
        ]}
      />
      <MenuList
        scrollEnabled={false}
        data={[
          { id: 'file', text: session, icon: 'file_large', trailingIcon: 'download_medium' },
          { id: 'settings', text: action, icon: 'settings_large' },
        ]}
      />
      <MenuListItem text={place} value="12" />
    </View>
  ),
  Filters: function Filters({ texts: { event, place, options } }) {
    const { base } = useContext(ThemeContext).theme.colors;
    // Holds one id for both the select rows and the tiles. Choosing the second option in either
    // place selects it in both, and deselects the first.
    const [chosen, setChosen] = useState(options[0]);
    // Shared by the parent item, the rows and the tiles. An id that isn't among the options would
    // leave no row and no tile selected.
    const onPress = ({ id }: { id: string }) => setChosen(id);
    return (
      <View>
        <SortLabel text={place} backgroundColor={base} />
        <MenuListParentItem item={{ id: event, text: event, subMenuItems: options, onPress }} />
        {options.map((id, position) => (
          <MenuListSelectItem
            key={id}
            item={{ id, text: id, selected: id === chosen, disabled: position === 2, onPress }}
          />
        ))}
        <TileList
          onPress={onPress}
          tiles={options.map((id, position) => ({
            id,
            label: id,
            ...(position === 0 ? { dateText: '14' } : { icon: TILE_ICONS[position] }),
            isSelected: id === chosen,
            disabled: position === 2,
            accessibilityRole: 'checkbox',
          }))}
        />
      </View>
    );
  },
  // The radio options use the label as the value too, so chosen can be compared with either.
  Settings: function Settings({ texts: { place, sentence, paragraph, action, options } }) {
    // Drives two switches in opposite directions. While it is true, the toggle row is on and the
    // lower switch is off; turning the lower one on passes true as isOff, which sets this to false
    // and turns the row off.
    const [isOn, setIsOn] = useState(true);
    // Starts with the first option, so the radio group has a selection from the outset.
    const [chosen, setChosen] = useState(options[0]);
    return (
      <View>
        <ToggleListItem text={place} description={paragraph} value={isOn} onToggle={setIsOn} />
        <RadioGroupListItem
          column
          text={place}
          description={sentence}
          options={options.map((label) => ({ label, value: label }))}
          selectedValue={chosen}
          onSelect={setChosen}
        />
        <LinkListItem text={place} linkText={action} />
        <View style={{ paddingHorizontal: 24, gap: 16 }}>
          <ToggleSwitch textLabel={sentence} value={!isOn} onValueChange={(isOff) => setIsOn(!isOff)} />
          <ToggleSwitch textLabel={sentence} disabled />
        </View>
      </View>
    );
  },
  'Web link': ({ texts: { session } }) => <WeblinkListItem name={session} url="https://example.com/slides" />,
};
