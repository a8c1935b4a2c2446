import { parseHtmlRows } from './parseHtmlRows';
import { stripHtml } from './stripHtml';

/** Returns each row as a text such as "•|b:Item": its marker, then its runs with their tags and links. */
const read = (html: string) =>
  parseHtmlRows(html).map(({ marker, runs }) =>
    [marker, ...runs.map(({ tags, text, href }) => [...tags, href, text].filter(Boolean).join(':'))]
      .filter(Boolean)
      .join('|'),
  );

test.each([
  ['<p>Be <b>kind</b> &amp; <i><b>curious</b></i></p>', ['Be |b:kind| & |i:b:curious']],
  ['<p> One\n  two</p>\n<p>three<br>four<br></p> five', ['One two', 'three\nfour', 'five']],
  ['<p>a</p><p><br></p><p>b</p>', ['a', '\u00A0', 'b']],
  ['<ul><li>a<li><p>b</p></ul><ol><li>c<li>d<ol><li>e</ol></ol>', ['•|a', '•|b', '1.|c', '2.|d', '1.|e']],
  ['<a href="https://a.b">this <em>page</em></a>', ['a:https://a.b:this |a:em:https://a.b:page']],
  ['<script>steal()</script><iframe src="x">no</iframe><style>p {}</style>text', ['text']],
  ['a &lt;script&gt; b', ['a <script> b']],
  ['<p>never <b>closed', ['never |b:closed']],
])('%s is parsed into rows', (html, rows) => expect(read(html)).toEqual(rows));

test('only tags and comments are removed from a text', () => {
  expect(stripHtml('<p>One</p><p>two &amp; <b>three</b></p><!-- four -->')).toBe('Onetwo &amp; three');
  expect(stripHtml('<b class="x">Q&amp;A</b> at 5 < 6')).toBe('Q&amp;A at 5 < 6');
});
