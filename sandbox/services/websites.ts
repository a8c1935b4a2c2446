import { drawScenery } from '../drawing/scenery';
import { escapeHtml } from '../markup';
import { html, type Service } from '../service';
import type { World } from '../world';

/**
 * Simulates the websites that the events' documents link to. `/websites/spoke-and-sons/offers` is the page "Offers"
 * of the website "Spoke and sons".
 */
export function createWebsiteService({ origin }: World): Service {
  const renderPage = (site = '', page = 'welcome') => {
    const subject = `${site}-${page}`;
    const picture = `${origin}/pictures/websites/${encodeURIComponent(subject)}.png`;
    // In a browser, the app shows web pages in a frame without an origin, which can't load pictures from the sandbox.
    // So the picture is embedded in the page.
    const drawing = `data:image/svg+xml,${encodeURIComponent(drawScenery(subject, 1600, 900))}`;
    return html(`<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width">
    <meta property="og:image" content="${picture}">
    <title>${toWords(page)} | ${toWords(site)}</title>
    <style>
      body { margin: 0; font: 17px/1.5 system-ui, sans-serif; color: #17322f }
      img { display: block; width: 100%; height: 40vh; object-fit: cover }
      main { max-width: 36rem; margin: auto; padding: 1.5rem }
    </style>
  </head>
  <body>
    <img src="${drawing}" alt="">
    <main>
      <p>${toWords(site)}</p>
      <h1>${toWords(page)}</h1>
      <p>Out there, this page would have a lot to say.</p>
    </main>
  </body>
</html>`);
  };

  return {
    name: 'websites',
    routes: {
      'GET /websites/:site': ({ params }) => renderPage(params.site),
      'GET /websites/:site/:page': ({ params }) => renderPage(params.site, params.page),
    },
  };
}

function toWords(name: string): string {
  const words = name.replaceAll('-', ' ');
  return escapeHtml(words.charAt(0).toUpperCase() + words.slice(1));
}
