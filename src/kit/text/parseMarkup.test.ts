/*
 * Checks how markup falls into parts, covering nesting, attributes, inline styles, paragraphs,
 * entities and pictures. `read` boils each part down to its text and whatever differs from `base`,
 * so the expected lists stay short.
 */
import { expect, test } from 'vitest';
import { parseMarkup } from './parseMarkup';

const base = {
  font: 'Hei',
  fontSize: 20,
  color: '#ffffff',
  bold: false,
  italic: false,
  underline: false,
  letterSpacing: 0,
  leading: 0,
};

/** The parts: a text, and what is not as in the base. */
const read = (html: string) =>
  parseMarkup(html, base).map(({ text, look, href, align, picture }) => {
    // A value equal to the one in `base` drops out here, so a case must set something different to
    // prove that an attribute was read.
    const own = Object.entries(look).filter(([key, value]) => value !== base[key as keyof typeof base]);
    const given = Object.entries({ href, align, picture }).filter(([, value]) => value);
    // A part with nothing of its own becomes a bare string, any other a pair of text and
    // differences.
    return own.length + given.length ? [text, Object.fromEntries([...own, ...given])] : text;
  });

// In the first case `</b>` also closes the `<i>` within it, so `d` is plain again and the late
// `</i>` changes nothing.
test.each<[string, unknown[]]>([
  ['a<b>b<i>c</b>d</i>e', ['a', ['b', { bold: true }], ['c', { bold: true, italic: true }], 'd', 'e']],
  [
    `<font color="#ff0000" size=12 face='Kai' letterspacing='2' leading='3'>a</font>b`,
    [['a', { color: '#ff0000', fontSize: 12, font: 'Kai', letterSpacing: 2, leading: 3 }], 'b'],
  ],
  [`<span style="color: #00ff00; font-size: 30px">a</span>`, [['a', { color: '#00ff00', fontSize: 30 }]]],
  [`<span style='font-weight:bold'>a</span>`, [['a', { bold: true }]]],
  [
    `<span style='text-decoration:underline'>a</span><u>b</u>`,
    [
      ['a', { underline: true }],
      ['b', { underline: true }],
    ],
  ],
  [
    `<p align='Right'>a</p><p style='text-align:center'>b</p>`,
    [['a', { align: 'right' }], '\n', ['b', { align: 'center' }]],
  ],
  [`a<p>b</p>c<p>d</p>`, ['a', '\n', 'b', '\n', 'c', '\n', 'd']],
  [
    `<a href='event:go'>a<b>b</b></a>c`,
    [['a', { href: 'event:go' }], ['b', { href: 'event:go', bold: true }], 'c'],
  ],
  [`a<br/>b\r\nc`, ['a', '\n', 'b\nc']],
  [`1 < 2 &lt;b&gt; &amp;&quot;&apos; &other;`, ['1 ', '<', ` 2 <b> &"' &other;`]],
  [`a<img src='x.png' width='30'/>`, ['a', ['\ufffc', { picture: { src: 'x.png', width: 30, height: 24 } }]]],
  [`<unknown>a</unknown>`, ['a']],
])('%s', (html, parts) => {
  expect(read(html)).toEqual(parts);
});
