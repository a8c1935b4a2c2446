import { developmentPage } from '@/app/developmentPage';
import { Root } from '@/app/Root';
import { runApp } from '@/platform/shell/runApp';
import { keepSplashScreen } from '@/platform/shell/splashScreen';

keepSplashScreen().catch((error) => console.warn('Could not keep the splash screen', error));

runApp('ZizaziVizeri', developmentPage ?? Root);
