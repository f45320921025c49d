/** The look of a piece of text that markup can change. */
export interface MarkupLook {
  font: string;
  fontSize: number;
  color: string;
  bold: boolean;
  italic: boolean;
  underline: boolean;
  letterSpacing: number;
  leading: number;
}

/**
 * Parts from the same element share one `look` object, and text outside any tag carries `base`
 * itself, so a look must not be changed in place.
 */
export interface Part<L extends MarkupLook> {
  text: string;
  look: L;
  href?: string;
  align?: 'left' | 'center' | 'right';
  picture?: { src: string; width: number; height: number };
}

/**
 * An element not yet closed, with everything inherited already merged in, so the innermost entry
 * alone describes the text that follows.
 */
interface Open<L extends MarkupLook> {
  tag: string;
  look: L;
  href?: string;
  align?: 'left' | 'center' | 'right';
}

/**
 * Either a tag, or text up to the next `<`, or a lone `<` that begins no tag: `1 < 2` comes as `1
 * `, `<` and ` 2`. The last group is set for text only.
 */
const token = /<(\/?)([a-z]+)((?:\s+[^<>]*?)?)\/?>|([^<]+|<)/gi;
const attribute = /([a-z-]+)\s*=\s*(?:'([^']*)'|"([^"]*)"|([^\s"']+))/gi;
const entities: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', nbsp: '\u00a0', apos: "'" };

/** Reads markup into parts of one look each. Unknown tags vanish; their text stays. */
export function parseMarkup<L extends MarkupLook>(html: string, base: L): Part<L>[] {
  const parts: Part<L>[] = [];
  // The root stays at the bottom for the whole run, so there is an innermost entry to read at any
  // time.
  const open: Open<L>[] = [{ tag: '', look: base }];
  const add = (text: string) => {
    const { look, href, align } = open.at(-1)!;
    parts.push({ text, look, href, align });
  };
  for (const [, slash, name, attributes, text] of html.matchAll(token)) {
    if (text !== undefined) {
      // Entities are replaced after the tags are split off, so `&lt;b&gt;` stays text. Each is
      // replaced once: `&amp;lt;` becomes `&lt;`. Unknown ones stay as written.
      add(text.replace(/\r\n?/g, '\n').replace(/&(\w+);/g, (all, entity) => entities[entity] ?? all));
      continue;
    }
    const tag = name.toLowerCase();
    if (tag === 'br') {
      add('\n');
    } else if (slash) {
      const index = open.findLastIndex((one) => one.tag === tag);
      // Drops the element and whatever was opened within it. A closing tag without a partner finds
      // -1 and leaves the root alone.
      if (index > 0) open.length = index;
      if (tag === 'p') add('\n');
    } else {
      const given = attributesOf(attributes);
      if (tag === 'img') {
        // A size that is missing, zero or no plain number becomes 24.
        const size = { width: Number(given.width) || 24, height: Number(given.height) || 24 };
        parts.push({ ...open.at(-1)!, text: '\ufffc', picture: { src: given.src ?? '', ...size } });
      } else {
        // A paragraph begins on a line of its own, but no line feed is added at the very start or
        // where one has just ended the text.
        if (tag === 'p' && parts.length && !parts.at(-1)!.text.endsWith('\n')) add('\n');
        open.push(enter(tag, given, open.at(-1)!));
      }
    }
  }
  // A closing paragraph ends its line; the last one has none to begin.
  const last = parts.at(-1);
  // The markup is looked at as well, because a `<br>` at the end leaves the same part, which
  // stays.
  if (last?.text === '\n' && /<\/p>\s*$/i.test(html)) parts.pop();
  return parts;
}

function enter<L extends MarkupLook>(tag: string, given: Record<string, string>, outer: Open<L>): Open<L> {
  // A copy, so that text after the closing tag finds the outer look unchanged.
  const look = { ...outer.look };
  const next: Open<L> = { ...outer, tag, look };
  const style = styleOf(given.style);
  const color = given.color ?? style.color;
  // An attribute goes before the style, and `30px` reads as 30. Without a readable size the outer
  // one stays.
  const size = parseFloat(given.size ?? style['font-size'] ?? '');
  if (color) look.color = color;
  if (size) look.fontSize = size;
  if (given.face) look.font = given.face;
  // A given 0 takes back an outer spacing, and so does a value that cannot be read.
  if (given.letterspacing) look.letterSpacing = parseFloat(given.letterspacing) || 0;
  if (given.leading) look.leading = parseFloat(given.leading) || 0;
  // These switch on only: a `font-weight` of `normal` within `<b>` stays bold.
  if (tag === 'b' || style['font-weight'] === 'bold') look.bold = true;
  if (tag === 'i') look.italic = true;
  if (tag === 'u' || style['text-decoration'] === 'underline') look.underline = true;
  const align = (given.align ?? style['text-align'])?.toLowerCase();
  if (align === 'left' || align === 'center' || align === 'right') next.align = align;
  if (tag === 'a' && given.href) next.href = given.href;
  return next;
}

function attributesOf(text: string) {
  const given: Record<string, string> = {};
  for (const [, name, single, double, bare] of text.matchAll(attribute)) {
    // The pattern fills one of the three, depending on the quotes; a repeated name keeps its last
    // value.
    given[name.toLowerCase()] = single ?? double ?? bare;
  }
  return given;
}

function styleOf(text = '') {
  const style: Record<string, string> = {};
  for (const rule of text.split(';')) {
    const [name, value] = rule.split(':');
    if (value) style[name.trim().toLowerCase()] = value.trim();
  }
  return style;
}
