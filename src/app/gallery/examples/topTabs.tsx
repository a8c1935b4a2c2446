/*
 * Renders animated top tabs in a sample screen. Tabs keeps the selected index, which the tab view
 * reads and changes through onIndexChange, and gives all tabs the same body.
 */
import { useState } from 'react';
import { AnimatedTopTabView, type TabBindings } from '@/components/topTabs/AnimatedTopTabView';
import type { Examples } from '../example';
import { SampleBody, SampleScreen } from '../SampleScreen';
import type { SampleTexts } from '../sampleTexts';

function Tabs({ texts, titles }: { texts: SampleTexts; titles: readonly string[] }) {
  const [index, setIndex] = useState(0);
  const component = (bindings: TabBindings) => <SampleBody {...bindings} texts={texts} />;
  return (
    <SampleScreen height={360}>
      <AnimatedTopTabView
        headerProps={{ title: texts.event }}
        tabs={titles.map((title, position) => ({ title, component, badged: position === 1 }))}
        index={index}
        onIndexChange={setIndex}
      />
    </SampleScreen>
  );
}

export const topTabs: Examples = {
  Two: ({ texts }) => <Tabs texts={texts} titles={texts.options.slice(0, 2)} />,
  // The samples have three options in each language, so the cancel text makes the fourth tab. The
  // second tab has the badge.
  Four: ({ texts }) => <Tabs texts={texts} titles={[...texts.options, texts.cancel]} />,
};
