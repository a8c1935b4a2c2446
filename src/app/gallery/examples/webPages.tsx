/*
 * Shows a list of links, a modal page and an embedded page, the latter two with addresses that
 * don't lead to a public website.
 */
import { View } from 'react-native';
import { SimpleWebView } from '@/components';
import { ModalWebView } from '@/components/webView/ModalWebView';
import { WeblinksScreenView } from '@/components/webView/WeblinksScreenView';
import type { Examples } from '../example';
import { SampleScreen } from '../SampleScreen';

/**
 * Both links have this address, so their ids tell them apart. The second has no name, which shows
 * how the list presents a bare URL.
 */
const SITE = 'https://example.org/offers';
const stage = { height: 320 };

export const webPages: Examples = {
  'A list of links': ({ texts }) => (
    <SampleScreen>
      <WeblinksScreenView
        links={[
          { id: 'named', name: texts.session, url: SITE },
          { id: 'bare', url: SITE },
        ]}
      />
    </SampleScreen>
  ),
  'A modal page whose URL is not on the web': () => (
    <SampleScreen>
      <ModalWebView title="Terms" url="file:///terms" />
    </SampleScreen>
  ),
  'A page out of reach': () => (
    <View style={stage}>
      <SimpleWebView uri="http://localhost:1" />
    </View>
  ),
};
