/*
 * Shows a screen whose header is tied to a stack of blocks. AnimatedScreen hands its bindings to
 * the render function, which must pass them on to Blocks to connect the two.
 */
import { Block, Blocks } from '@/components/blocks/Blocks';
import { SectionTitle } from '@/components/headerParts/SectionTitle';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import type { Examples } from '../example';
import { SampleScreen } from '../SampleScreen';

/**
 * Each title is also the key of its block, so the headline, the place and the options must differ
 * from one another.
 */
export const blocks: Examples = {
  'Five in turn': ({ texts }) => (
    <SampleScreen height={560}>
      <AnimatedScreen title={texts.event}>
        {(bindings) => (
          <Blocks headerBindings={bindings}>
            {[texts.headline, texts.place, ...texts.options].map((title) => (
              <Block key={title}>
                <SectionTitle
                  titleText={title}
                  showButton
                  buttonText={texts.action}
                  style={{ marginHorizontal: 16, marginVertical: 40 }}
                />
              </Block>
            ))}
          </Blocks>
        )}
      </AnimatedScreen>
    </SampleScreen>
  ),
};
