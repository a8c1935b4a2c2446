import { PlayerWebView } from '@/platform/content/PlayerWebView';
import type { PlayerWebViewProps } from '@/platform/content/PlayerWebViewProps';
import { isWebUrl } from '@/services/urls/webUrls';
import { useExternalWebview } from '../links/useExternalWebview';
import { useLinkPress } from '../links/useLinkPress';
import { WebViewError } from '../webView/WebViewError';
import { createPlayerHtml, type PlayerLayout } from './playerHtml';

interface Props extends Pick<PlayerWebViewProps, 'autoplay' | 'style'> {
  url: string;
  layout: PlayerLayout;
}

/** Embeds the player of a video site. Links in the player open outside the app. */
export function EmbeddedPlayer({ url, layout, ...page }: Props) {
  const openOutside = useExternalWebview();
  const pressLink = useLinkPress();
  if (!isWebUrl(url)) return <WebViewError />;
  return (
    <PlayerWebView
      {...page}
      html={createPlayerHtml(url, layout)}
      onOpenWindow={(linkUrl) => pressLink(() => openOutside(linkUrl))}
    />
  );
}
