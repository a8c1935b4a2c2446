import { View } from 'react-native';
import { SimpleWebView } from '@/components';
import type { Examples } from '../example';

const stage = { height: 320 };

const page = 'data:text/html,<h1>A page</h1><p>With <a href="data:text/html,Another page">a link</a>.</p>';

export const webPages: Examples = {
  'A page': () => (
    <View style={stage}>
      <SimpleWebView uri={page} />
    </View>
  ),
  'A page out of reach': () => (
    <View style={stage}>
      <SimpleWebView uri="http://localhost:1" />
    </View>
  ),
};
