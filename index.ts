import { developmentPage } from '@/app/developmentPage';
import { Root } from '@/app/Root';
import { runApp } from '@/platform/shell/runApp';
import { preventSplashScreenAutoHide } from '@/platform/shell/splashScreen';

preventSplashScreenAutoHide().catch((error) => console.warn('Could not keep the splash screen', error));

runApp('ZizaziVizeri', developmentPage ?? Root);
