/*
 * Draws a two-page A5 handout and returns the saved PDF as a Buffer. The inner addPage gives both
 * pages the same green band with a heading. lineAt sets the rows for the numbered steps on the
 * first page and for the link labels on the second. PDF coordinates start at the bottom left, so
 * positions are subtracted from the page height.
 */
import { PageSizes, PDFDocument, PDFString, rgb, StandardFonts } from 'pdf-lib';

const MARGIN = 40;
const GREEN = rgb(0.09, 0.27, 0.24);
const WHITE = rgb(1, 1, 1);

const STEPS = [
  'Walk the place at three times of the day.',
  'Count who stays, not only who passes.',
  'Ask the people who are not in the room.',
  'Try it with paint and pots for one summer.',
  'Count again, and publish both numbers.',
];

/** Creates a PDF with two pages. The second page has a link to a website and one to a mail address. */
export async function drawHandout(title: string, website: string): Promise<Buffer> {
  const pdf = await PDFDocument.create();
  pdf.setTitle(title);
  const font = await pdf.embedFont(StandardFonts.Helvetica);
  const [width, height] = PageSizes.A5;
  // Rows count from 0. A5 is about 595 points high, so row 0 has its baseline at 385 and row 4 at
  // 241.
  const lineAt = (index: number) => ({
    x: MARGIN,
    y: height - 210 - index * 36,
    size: 15,
    font,
    color: GREEN,
  });

  function addPage(heading: string) {
    const page = pdf.addPage(PageSizes.A5);
    page.drawRectangle({ x: 0, y: height - 160, width, height: 160, color: GREEN });
    // The built-in PDF fonts support only Latin letters.
    const text = heading.replace(/[^ -~\xa0-\xff]/g, '?');
    const maxWidth = width - 2 * MARGIN;
    // A long heading wraps to baselines 80, 112 and 144 points below the top, so three lines fit
    // in the band.
    page.drawText(text, {
      x: MARGIN,
      y: height - 80,
      size: 26,
      lineHeight: 32,
      font,
      color: WHITE,
      maxWidth,
    });
    return page;
  }

  const front = addPage(title);
  for (const [index, step] of STEPS.entries()) front.drawText(`${index + 1}.  ${step}`, lineAt(index));

  const back = addPage('Where to go from here');
  const links = Object.entries({ 'All handouts': website, 'Write to us': 'mailto:hello@fernlight.example' });
  for (const [index, [label, url]] of links.entries()) {
    const line = lineAt(index);
    back.drawText(label, line);
    // drawText adds no link, so each label gets an annotation over it. Rect holds the lower left
    // and upper right corners, and starts 4 points below the baseline to include letters such as
    // g.
    const link = pdf.context.obj({
      Type: 'Annot',
      Subtype: 'Link',
      Rect: [line.x, line.y - 4, line.x + font.widthOfTextAtSize(label, line.size), line.y + line.size],
      BS: { S: 'U', W: 1 },
      A: { S: 'URI', URI: PDFString.of(url) },
    });
    back.node.addAnnot(pdf.context.register(link));
  }
  return Buffer.from(await pdf.save());
}
