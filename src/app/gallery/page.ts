import { runApp } from '@/platform/runApp';
import { Gallery } from './Gallery';

runApp('Gallery', Gallery);
