import type { ReactNode } from 'react';
import type { SampleTexts } from './sampleTexts';

/** Each example is a component, by the title that it stands under. */
export type Examples = Record<string, (props: { texts: SampleTexts }) => ReactNode>;
