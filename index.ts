import { developmentPage } from '@/app/developmentPage';
import { Root } from '@/app/Root';
import { runApp } from '@/platform/runApp';
import { keepSplashScreen } from '@/platform/splashScreen';

keepSplashScreen().catch((error) => console.warn('Could not keep the splash screen', error));

runApp('ZizaziVizeri', developmentPage ?? Root);
