import type { ComponentType } from 'react';

/** What the address asks for in the app's place. Phones only ever show the app. */
export const developmentPage: ComponentType | undefined = undefined;
