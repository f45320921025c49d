/**
 * A thing of the world seen by the eye, ready to be put on the map many times. Its light is kept apart from its
 * colour, so that it can stand in shadow or beside a lamp. All planes lie in shared memory.
 */
export interface Sprite {
  width: number;
  height: number;
  /** The pixel of the thing's own origin. */
  originX: number;
  originY: number;
  /** Four bytes per pixel: colour as the square root of linear light, and cover. */
  color: Uint8Array;
  /** Four bytes per pixel: how much sun and how much sky reach it, its own light, unused. */
  light: Uint8Array;
  /** Two signed bytes per pixel: the normal's part to the right and up the screen. */
  normal: Int8Array;
  /** Height above the origin in screen pixels. */
  rise: Int16Array;
  /** Two signed bytes per pixel, of a ground laid stone by stone: the way to the middle of the stone there. */
  middle?: Int8Array;
  shadow: Shadow;
  contact: Contact;
}

/** What the thing shades: per cell of the ground plane the height up to which the sun is hidden. */
export interface Shadow {
  width: number;
  height: number;
  /** Cells from the origin to the first cell. */
  left: number;
  top: number;
  reach: Int16Array;
}

/** How much of the sky the ground around the thing still sees, 255 for all of it. */
export interface Contact {
  width: number;
  height: number;
  left: number;
  top: number;
  sky: Uint8Array;
}

/** Map pixels per cell of a shadow and of a contact shade. */
export const SHADOW_CELL = 2;
export const CONTACT_CELL = 8;
export const NO_SHADOW = -32768;
