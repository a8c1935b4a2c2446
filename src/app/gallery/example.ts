import type { ReactNode } from 'react';
import type { SampleTexts } from './sampleTexts';

/** Example components by their titles in the gallery. */
export type Examples = Record<string, (props: { texts: SampleTexts }) => ReactNode>;
