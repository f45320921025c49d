/*
 * Places sprites on the map and records what light they take away. ShadowMap keeps heights below
 * which the sun is hidden, ContactMap keeps shares of open sky, and paintThing writes a sprite
 * into the picture's planes. Both maps have to be filled with all things before they are asked, or
 * the answers miss the later ones. The picture's height plane decides what hides what, so things
 * need no sorting for solid pixels.
 */
import { CONTACT_CELL, NO_SHADOW, SHADOW_CELL, type Sprite } from '../mesh/Sprite';
import { SHADOW } from '../view';
import { Kind, type Picture } from './Picture';

/** A thing on its place. */
export interface Standing {
  sprite: Sprite;
  /** On the plan. */
  x: number;
  /**
   * Larger values lie nearer to the viewer; the row on the screen is y less the height.
   */
  y: number;
  /** Height of its foot. */
  z: number;
}

/** A point as high as the tallest tower looks for its shade this far to the right. */
const SHADOW_REACH = 880;

/** Under a vault light comes from everywhere: what hangs so many pixels above a place no longer shades it. */
const VAULT_SHADE = 240;

/** The shadows over one part of the map: per cell of level ground the height up to which the sun is hidden. */
export class ShadowMap {
  private readonly columns: number;
  private readonly rows: number;
  private readonly left: number;
  private readonly top: number;
  private readonly reach: Int16Array;

  constructor(
    picture: Picture,
    lowest: number,
    private readonly isVaulted: boolean,
  ) {
    // What lies low looks up along the sun's way, far to its left.
    const aside = Math.ceil((-lowest * SHADOW.x) / SHADOW_CELL) * SHADOW_CELL + 24;
    this.left = picture.left - aside;
    this.top = Math.floor(picture.top + lowest * 1.3) - 140;
    this.columns = Math.ceil((picture.width + aside + SHADOW_REACH) / SHADOW_CELL);
    this.rows = Math.ceil((picture.top + picture.height + 620 - this.top) / SHADOW_CELL);
    // Zero would be a real height here: a river bed at -46 would lie in shade everywhere.
    this.reach = new Int16Array(this.columns * this.rows).fill(NO_SHADOW);
  }

  /**
   * Slides the foot along the sun's way to level ground, just as sun() does with the point it asks
   * about, so both meet in the same cell. The highest reach wins, whatever the order of things.
   */
  cast({ sprite, x, y, z }: Standing) {
    const { shadow } = sprite;
    const left = Math.round((x + z * SHADOW.x - this.left) / SHADOW_CELL) + shadow.left;
    const top = Math.round((y + z * SHADOW.y - this.top) / SHADOW_CELL) + shadow.top;
    // Cuts off what lies outside the map: with left at -3 the first three columns are skipped.
    const first = Math.max(0, -left);
    const last = Math.min(shadow.width, this.columns - left);
    const base = Math.round(z);
    for (let row = Math.max(0, -top); row < shadow.height && top + row < this.rows; row++) {
      let from = row * shadow.width + first;
      let to = (top + row) * this.columns + left + first;
      for (let column = first; column < last; column++, from++, to++) {
        const reach = shadow.reach[from];
        // Empty cells are left out before the base is added; on a raised foot they would otherwise
        // count as shade. A reach of 100 on a foot at 40 is kept as 140.
        if (reach !== NO_SHADOW && reach + base > this.reach[to]) this.reach[to] = reach + base;
      }
    }
  }

  /** The share of the sun that reaches a point, softened over a few cells. */
  sun(x: number, y: number, z: number, bias: number) {
    const column = Math.round((x + z * SHADOW.x - this.left) / SHADOW_CELL);
    const row = Math.round((y + z * SHADOW.y - this.top) / SHADOW_CELL);
    // The samples go up to two cells out, so points near the border count as fully lit instead of
    // reading the wrong cells.
    if (column < 2 || row < 2 || column >= this.columns - 2 || row >= this.rows - 2) return 1;
    const { columns } = this;
    // The bias keeps a surface from being shaded by a height equal to its own.
    const limit = z + bias;
    const at = row * columns + column;
    // The middle counts twice and eight cells around it once, ten in all. The middle and two
    // others fully hidden leave 1 - 4 / 10 = 0.6 of the sun.
    const hidden =
      this.shade(at, limit) * 2 +
      this.shade(at - 1, limit) +
      this.shade(at + 1, limit) +
      this.shade(at - columns, limit) +
      this.shade(at + columns, limit) +
      this.shade(at - 2 * columns - 1, limit) +
      this.shade(at - columns + 2, limit) +
      this.shade(at + 2 * columns + 1, limit) +
      this.shade(at + columns - 2, limit);
    return 1 - hidden / 10;
  }

  private shade(cell: number, limit: number) {
    const above = this.reach[cell] - limit;
    if (above <= 0) return 0;
    // Under a vault, 60 pixels of cover above the limit hide 0.75 and 240 or more hide nothing; in
    // the open any excess hides all.
    return this.isVaulted ? Math.max(0, 1 - above / VAULT_SHADE) : 1;
  }
}

/** How much of the sky things leave to the ground around them, per coarse cell of the plan. */
export class ContactMap {
  readonly columns: number;
  private readonly rows: number;
  private readonly left: number;
  private readonly top: number;
  /**
   * 1 is open sky. Things multiply into it, so two that each leave half leave a quarter together.
   */
  private readonly sky: Float32Array;

  constructor(picture: Picture, lowest: number, highest: number) {
    this.left = picture.left - 16;
    this.top = Math.floor(picture.top + lowest) - 16;
    this.columns = Math.ceil((picture.width + 48) / CONTACT_CELL);
    this.rows = Math.ceil((picture.top + picture.height + highest + 460 - this.top) / CONTACT_CELL);
    this.sky = new Float32Array(this.columns * this.rows).fill(1);
  }

  /**
   * Works on the plan alone: the height of the foot plays no part.
   */
  shade({ sprite, x, y }: Standing) {
    const { contact } = sprite;
    const left = Math.round((x - this.left) / CONTACT_CELL) + contact.left;
    const top = Math.round((y - this.top) / CONTACT_CELL) + contact.top;
    for (let row = Math.max(0, -top); row < contact.height && top + row < this.rows; row++) {
      for (
        let column = Math.max(0, -left);
        column < contact.width && left + column < this.columns;
        column++
      ) {
        this.sky[(top + row) * this.columns + left + column] *=
          contact.sky[row * contact.width + column] / 255;
      }
    }
  }

  at(x: number, y: number) {
    const fx = (x - this.left) / CONTACT_CELL;
    const fy = (y - this.top) / CONTACT_CELL;
    const column = fx | 0;
    const row = fy | 0;
    // The blend below reads the next column and row, so the last ones are left out. Negative
    // places need their own test, because cutting off the fraction turns -0.5 into 0.
    if (fx < 0 || fy < 0 || column >= this.columns - 1 || row >= this.rows - 1) return 1;
    const u = fx - column;
    const v = fy - row;
    const at = row * this.columns + column;
    const s = this.sky;
    const top = s[at] + (s[at + 1] - s[at]) * u;
    const bottom = s[at + this.columns] + (s[at + this.columns + 1] - s[at + this.columns]) * u;
    return top + (bottom - top) * v;
  }
}

/** Puts a thing into the picture where nothing stands in front of it. */
export function paintThing(picture: Picture, { sprite, x, y, z }: Standing) {
  // The sprite's origin lands on the foot as seen on the screen, with height moving it up.
  const left = Math.round(x) - picture.left - sprite.originX;
  const top = Math.round(y - z) - picture.top - sprite.originY;
  const first = Math.max(0, -left);
  const last = Math.min(sprite.width, picture.width - left);
  const { color, sun, sky, glow, normalX, normalY } = picture;
  for (let row = Math.max(0, -top); row < sprite.height && top + row < picture.height; row++) {
    let from = row * sprite.width + first;
    let to = (top + row) * picture.width + left + first;
    for (let column = first; column < last; column++, from++, to++) {
      const cover = sprite.color[from * 4 + 3];
      if (cover === 0) continue;
      const rise = sprite.rise[from] + z;
      // On one pixel, the greater height lies further in front. The slack of 3 lets a base hold
      // against the ground it stands on: over ground at 40, a rise of 38 is painted and 36 is not.
      if (rise < picture.z[to] - 3) continue;
      const f = from * 4;
      const t = to * 3;
      if (cover === 255) {
        color[t] = sprite.color[f];
        color[t + 1] = sprite.color[f + 1];
        color[t + 2] = sprite.color[f + 2];
        sun[to] = sprite.light[f];
        sky[to] = sprite.light[f + 1];
        glow[to] = sprite.light[f + 2];
        normalX[to] = sprite.normal[from * 2];
        normalY[to] = sprite.normal[from * 2 + 1];
      } else {
        const a = cover / 255;
        color[t] += (sprite.color[f] - color[t]) * a;
        color[t + 1] += (sprite.color[f + 1] - color[t + 1]) * a;
        color[t + 2] += (sprite.color[f + 2] - color[t + 2]) * a;
        sun[to] += (sprite.light[f] - sun[to]) * a;
        sky[to] += (sprite.light[f + 1] - sky[to]) * a;
        glow[to] += (sprite.light[f + 2] - glow[to]) * a;
        normalX[to] += (sprite.normal[from * 2] - normalX[to]) * a;
        normalY[to] += (sprite.normal[from * 2 + 1] - normalY[to]) * a;
        // A pixel less than half covered tints the picture but leaves height and kind alone, so a
        // faint edge neither hides later things nor turns water into a thing.
        if (cover < 128) continue;
      }
      picture.z[to] = rise;
      picture.kind[to] = Kind.thing;
    }
  }
}
