import { Browser } from '../host/Browser';
import type { Node } from './Node';

/** What a finger still hits, in the node's pixels, however small the picture or the word is. */
const fingerSize = Browser.isTouched ? 48 : 0;

/** Whether a point in a button's or a link's own pixels lies on it, or so near that a finger means it. */
export function fingerHits({ width, height }: Node, x: number, y: number): boolean {
  const beside = Math.max(0, fingerSize - width) / 2;
  const above = Math.max(0, fingerSize - height) / 2;
  return x >= -beside && y >= -above && x < width + beside && y < height + above;
}
