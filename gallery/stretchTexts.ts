/*
 * Wraps the getter of a text's look so that `stretch` is added to its letter spacing and leading;
 * at zero the look passes through unchanged.
 */
import { vi } from 'vitest';
import { TextNode } from '../src/kit/display/TextNode';
import { glyphs } from '../src/kit/text/GlyphAtlas';

let stretch = 0;
const textNode = TextNode.prototype as unknown as { look: { letterSpacing: number; leading: number } };
/**
 * Taken before the spy stands in its place, or the mock would call itself.
 */
const lookOf = Object.getOwnPropertyDescriptor(textNode, 'look')!.get!;
vi.spyOn(textNode, 'look', 'get').mockImplementation(function (this: TextNode) {
  const look = lookOf.call(this) as typeof textNode.look;
  return stretch
    ? { ...look, letterSpacing: look.letterSpacing + stretch, leading: look.leading + stretch }
    : look;
});

/** As if another machine's font was so many pixels wider and higher. */
export function stretchTexts(by: number) {
  stretch = by;
  glyphs.version++;
}
