/*
 * Puts the gallery in place of the app at the path `/gallery`, and loads its code when first
 * rendered.
 */
import { type ComponentType, lazy, Suspense } from 'react';

const Gallery = lazy(async () => ({ default: (await import('./gallery/Gallery')).Gallery }));

const GalleryPage = () => (
  <Suspense>
    <Gallery />
  </Suspense>
);

export const developmentPage: ComponentType | undefined =
  globalThis.location?.pathname === '/gallery' ? GalleryPage : undefined;
