/*
 * Shows two menus as overlays, one that remembers the choice and one with a fixed choice and the
 * header style of a named screen. OverlayDemo hands each menu an onDismiss callback, which serves
 * both for closing the menu and for finishing a selection.
 */
import { useState } from 'react';
import { DropDownMenu, SortMenu } from '@/components';
import type { Examples } from '../example';
import { OverlayDemo } from '../OverlayDemo';
import type { SampleTexts } from '../sampleTexts';

const HEIGHT = 640;

/**
 * Keys are the positions as strings, so the selected values '0' and "1" below refer to the first
 * and second option. The third item, index 2, is disabled to show that state.
 */
const toItems = (options: SampleTexts['options']) =>
  options.map((label, index) => ({ key: String(index), label, disabled: index === 2 }));

export const menus: Examples = {
  Sorting: function Sorting({ texts }) {
    // Held outside OverlayDemo's render function, so the choice doesn't depend on the menu staying
    // mounted.
    const [chosen, setChosen] = useState('0');
    return (
      <OverlayDemo texts={texts} height={HEIGHT}>
        {({ onDismiss }) => (
          <SortMenu
            menuItems={toItems(texts.options)}
            selectedItem={chosen}
            onSelectOption={({ key }) => {
              // Records the choice before dismissing, so that a menu opened again starts with the
              // new selection.
              setChosen(key);
              onDismiss();
            }}
            onCloseMenu={onDismiss}
          />
        )}
      </OverlayDemo>
    );
  },
  "In the color of a screen's header": ({ texts }) => (
    <OverlayDemo texts={texts} height={HEIGHT}>
      {({ onDismiss }) => (
        <DropDownMenu
          title={texts.event}
          styleOverrideKey="Gallery"
          menuItems={toItems(texts.options)}
          selectedItem="1"
          onSelectOption={onDismiss}
          onCloseMenu={onDismiss}
        />
      )}
    </OverlayDemo>
  ),
};
