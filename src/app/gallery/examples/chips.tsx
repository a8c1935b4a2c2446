/*
 * Shows lists of chips with two kinds of selection. Choice keeps a single id, so a press replaces
 * the last one, while the filters keep an array that presses extend and icon presses shorten. In
 * both, the state lives here and the list gets its selected flags afresh on each render.
 */
import { useState } from 'react';
import { type ChipRecord, ChipsList } from '@/components';
import type { Examples } from '../example';

function Choice({ chips }: { chips: readonly ChipRecord[] }) {
  // An empty list gives undefined instead of failing, and findIndex below then returns -1.
  const [chosen, setChosen] = useState(chips[0]?.id);
  return (
    <ChipsList
      chips={chips.map((chip) => ({ ...chip, selected: chip.id === chosen }))}
      onPress={({ id }) => setChosen(id)}
      initialSelectedIndex={chips.findIndex(({ id }) => id === chosen)}
      autoScroll
    />
  );
}

export const chips: Examples = {
  'One of many': () => (
    <Choice
      chips={['Mon 9/14', 'Tue 9/15', 'Wed 9/16', 'Thu 9/17', 'Fri 9/18'].map((name) => ({ id: name, name }))}
    />
  ),
  'With icons': ({ texts: { options, place } }) => (
    <Choice
      chips={[
        { id: 'schedule', name: options[0] ?? '', icon: 'schedule_medium' },
        { id: 'place', name: place, icon: 'location_small' },
        { id: 'search', name: options[1] ?? '', icon: 'search_medium' },
      ]}
    />
  ),
  'To take off again': function Filters({ texts: { options } }) {
    // With options a, b and c the state starts as [a]. A press on b makes it [a, b], and the icon
    // of a then leaves [b]. The icon changes with the state, from expand to close.
    const [chosen, setChosen] = useState<readonly string[]>(options.slice(0, 1));
    return (
      <ChipsList
        chips={options.map((name) => ({
          id: name,
          name,
          icon: chosen.includes(name) ? 'close_small' : 'expand_small',
          selected: chosen.includes(name),
          iconAccessibilityLabel: name,
        }))}
        onPress={({ id }) => setChosen([...chosen, id])}
        onIconPress={({ id }) => setChosen(chosen.filter((name) => name !== id))}
      />
    );
  },
};
