/*
 * Hands the gallery's component to the app runner under the name Gallery.
 */
import { runApp } from '@/platform/shell/runApp';
import { Gallery } from './Gallery';

runApp('Gallery', Gallery);
