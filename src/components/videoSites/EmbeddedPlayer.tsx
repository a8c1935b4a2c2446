import { PlayerPage } from '@/platform/content/playerPage';
import type { PlayerPageProps } from '@/platform/content/playerPageProps';
import { isWebAddress } from '@/services/addresses/webAddresses';
import { useExternalWebview } from '../links/useExternalWebview';
import { useLinkPress } from '../links/useLinkPress';
import { WebViewError } from '../webView/WebViewError';
import { createPlayerHtml, type PlayerLayout } from './playerHtml';

interface Props extends Pick<PlayerPageProps, 'autoplay' | 'style'> {
  address: string;
  layout: PlayerLayout;
}

/** The player of a video site. Its links lead outside the app. */
export function EmbeddedPlayer({ address, layout, ...page }: Props) {
  const openOutside = useExternalWebview();
  const pressLink = useLinkPress();
  if (!isWebAddress(address)) return <WebViewError />;
  return (
    <PlayerPage
      {...page}
      html={createPlayerHtml(address, layout)}
      onOpenWindow={(url) => pressLink(() => openOutside(url))}
    />
  );
}
