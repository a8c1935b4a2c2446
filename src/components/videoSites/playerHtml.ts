const LAYOUTS = {
  /** A box of 16:9, below an empty area of the same height. */
  phone: 'body { position: relative; height: 0; padding-bottom: 56.25% } iframe { top: 100%; bottom: 0 }',
  filling: 'body { display: flex; margin: 0; justify-content: center } iframe { margin: 0 }',
};

export type PlayerLayout = keyof typeof LAYOUTS;

const escapeAttribute = (text: string) => text.replace(/[&"'<>]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** Returns an HTML page that only contains the `<iframe>` of a player. `url` must be a web address. */
export const createPlayerHtml = (url: string, layout: PlayerLayout) => `<!doctype html>
<html lang="en">
  <head>
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <style>
      body { background: transparent }
      iframe { position: absolute; width: 100%; height: 100%; border: 0 }
      ${LAYOUTS[layout]}
    </style>
  </head>
  <body>
    <iframe
      title="Video"
      src="${escapeAttribute(url)}"
      allow="accelerometer; autoplay; encrypted-media; gyroscope; picture-in-picture"
      allowfullscreen
    ></iframe>
  </body>
</html>`;
