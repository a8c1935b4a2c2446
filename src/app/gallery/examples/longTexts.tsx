/*
 * Demonstrates how long texts are cut, expanded and formatted, from plain strings through rich
 * text to HTML. The sample texts are turned into input by three helpers: repeat lengthens plain
 * text, buildRichText makes a Draft.js-style document and buildHtml makes markup. The same rich
 * document goes to both the truncating and the full renderer, so the two results can be compared.
 * TruncatedRTRText also receives the HTML string, which shows that it takes either form of input.
 */
import { useContext } from 'react';
import { View } from 'react-native';
import {
  HtmlStrippedText,
  RichTextRenderer,
  ThemeContext,
  TruncatedRTRText,
  TruncatedText,
} from '@/components';
import type { Examples } from '../example';
import type { SampleTexts } from '../sampleTexts';

const inset = { marginHorizontal: 24 };
/**
 * Spread into the examples that name their expand and collapse labels; the one with useIcon goes
 * without them.
 */
const labels = { expandLabel: 'Show more', collapseLabel: 'Show less' };

/**
 * The const assertion keeps type as the literal 'LINK' instead of widening it to string.
 */
const link = { type: 'LINK', data: { url: 'https://example.org', type: 'WEB_ADDRESS' } } as const;

/**
 * Builds blocks whose styles and links are given as offset and length into the block's text. The
 * ranges are fixed while the texts vary, so the paragraph needs at least 65 characters for the
 * link at 45 to 64 to fit whole. Bold covers 0 to 11 and underline 6 to 23, so characters 6 to 11
 * carry both and exercise overlapping ranges.
 */
const buildRichText = ({ headline, session, paragraph, options }: SampleTexts) => {
  // Makes one list item per depth and cycles through the options: with three options, the depths
  // 0, 1, 1, 0 take options 0, 1, 2 and 0 again. An empty options array gives the index NaN, and
  // the fallback then yields an empty text.
  const items = (type: string, depths: number[]) =>
    depths.map((depth, index) => ({ type, depth, text: options[index % options.length] ?? '' }));
  // The key 0 in entityRanges refers to the entry 0 of entityMap; the two have to change together
  // or the link loses its target.
  return {
    format: 'draftjs-quorvin',
    version: 1,
    content: {
      entityMap: { 0: link },
      blocks: [
        {
          type: 'header-three',
          text: headline,
          inlineStyleRanges: [{ offset: 0, length: 6, style: 'color-rgb(200,30,60)' }],
        },
        {
          type: 'unstyled',
          text: paragraph,
          inlineStyleRanges: [
            { offset: 0, length: 12, style: 'bold' },
            { offset: 6, length: 18, style: 'underline' },
            { offset: 30, length: 10, style: 'bgcolor-yellow' },
          ],
          entityRanges: [{ offset: 45, length: 20, key: 0 }],
        },
        { type: 'header-five', text: session },
        ...items('ordered-list-item', [0, 1, 1, 0]),
        ...items('unordered-list-item', [0, 1, 2]),
        { type: 'unstyled', text: session, data: { 'text-align': 'center' } },
      ],
    },
  };
};

/**
 * The join('') calls matter because an array placed directly in a template string would be joined
 * with commas. In the ordered list each item holds a bulleted list of its own, which tests nesting
 * across the two kinds of list.
 */
const buildHtml = ({ headline, session, paragraph, options }: SampleTexts) => `
  <h2>${headline}</h2>
  <p>${paragraph} <b>${session}</b> &amp; <a href="https://example.org">example.org</a></p>
  <ul>${options.map((option) => `<li>${option}</li>`).join('')}</ul>
  <ol>${options.map((option) => `<li>${option}<ul><li>${session}</li></ul></li>`).join('')}</ol>
  <blockquote>${paragraph}</blockquote>`;

/**
 * Four copies with a space between them, so "ab" becomes "ab ab ab ab"; this makes the paragraph
 * long enough to be worth cutting.
 */
const repeat = (text: string) => Array.from({ length: 4 }, () => text).join(' ');

/** Returns the color for plain texts, which have none of their own. */
const useTextColor = () => ({ color: useContext(ThemeContext).theme.colors.fontBase });

export const longTexts: Examples = {
  'Plain, cut to three lines': ({ texts }) => {
    // Calls useContext inside, so it has to stay at the top of the component and outside any
    // condition.
    const textColor = useTextColor();
    return (
      <View style={inset}>
        <TruncatedText {...labels} text={repeat(texts.paragraph)} textStyle={textColor} numberOfLines={3} />
      </View>
    );
  },
  'Plain, with side bar, links and icon': ({ texts }) => {
    // The text below starts with a bare web address so that enableClickableLinks has something to
    // find.
    const textColor = useTextColor();
    return (
      <View style={inset}>
        <TruncatedText
          useIcon
          showSideBar
          enableClickableLinks
          text={`www.example.org: ${repeat(texts.paragraph)}`}
          textStyle={textColor}
        />
      </View>
    );
  },
  'Plain, short enough': ({ texts }) => {
    // Passed as style here, whereas TruncatedText takes the same object as textStyle.
    const textColor = useTextColor();
    return (
      <View style={inset}>
        <HtmlStrippedText text={`<b>${texts.sentence}</b>`} style={textColor} />
      </View>
    );
  },
  'Rich text, cut': ({ texts }) => (
    <View style={inset}>
      <TruncatedRTRText {...labels} text={buildRichText(texts)} />
    </View>
  ),
  'Rich text': ({ texts }) => (
    <View style={inset}>
      <RichTextRenderer editorData={buildRichText(texts)} />
    </View>
  ),
  'HTML, open': ({ texts }) => (
    <View style={inset}>
      <TruncatedRTRText {...labels} text={buildHtml(texts)} initiallyExpanded />
    </View>
  ),
};
