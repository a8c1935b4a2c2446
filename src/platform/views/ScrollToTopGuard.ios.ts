import { requireNativeView } from 'expo';
import type { ViewProps } from 'react-native';

export const ScrollToTopGuard = requireNativeView<ViewProps>('ZizaziVizeriNative', 'ScrollToTopGuard');
