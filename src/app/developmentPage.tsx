import type { ComponentType } from 'react';

/** Page that the URL opens in place of the app. Phones always show the app. */
export const developmentPage: ComponentType | undefined = undefined;
