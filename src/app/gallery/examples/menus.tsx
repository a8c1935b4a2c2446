import { useState } from 'react';
import { View } from 'react-native';
import { DropDownMenu, SortMenu } from '@/components';
import type { Examples } from '../example';
import type { SampleTexts } from '../sampleTexts';

const screen = { height: 640, overflow: 'hidden' } as const;
const nothing = () => undefined;

const toItems = (options: SampleTexts['options']) =>
  options.map((label, index) => ({ key: String(index), label, disabled: index === 2 }));

export const menus: Examples = {
  Sorting: function Sorting({ texts: { options } }) {
    const [chosen, setChosen] = useState('0');
    return (
      <View style={screen}>
        <SortMenu
          menuItems={toItems(options)}
          selectedItem={chosen}
          onSelectOption={({ key }) => setChosen(key)}
          onCloseMenu={nothing}
        />
      </View>
    );
  },
  "In the colour of a screen's header": ({ texts: { event, options } }) => (
    <View style={screen}>
      <DropDownMenu
        title={event}
        styleOverrideKey="Gallery"
        menuItems={toItems(options)}
        selectedItem="1"
        onSelectOption={nothing}
        onCloseMenu={nothing}
      />
    </View>
  ),
};
