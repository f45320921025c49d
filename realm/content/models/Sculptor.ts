import type { ModelEntry } from './catalogue';
import type { Figure } from './core/Figure';
import type { Shell } from './core/Shell';

export interface Dye {
  /** A filter as in CSS: "hue-rotate(215deg) brightness(0.85)". */
  dye?: string;
  /** Head, hands and hair too: for beasts, wings and things. */
  dyeSkin?: boolean;
}

/** The function that makes a model. It is named, not imported, so that a model depends on no other's code. */
export interface Sculptor extends Dye {
  /** Below this folder, without its ending. */
  file: string;
  name: string;
}

/** A model made from one of the catalogue. A file in variants/ exports a list of them as its default. */
export interface Variant extends Dye {
  /** Numbers are weapons. */
  id: string | number;
  of: string | number;
  name: string;
  /** Where it differs from the original's entry. */
  entry?: Partial<Omit<ModelEntry, 'id' | 'name'>>;
  /** A lasting effect of its own: at the feet, or along a weapon, which points to -y. */
  effect?: string;
  /** More surface, left undyed: horns, a crown, a saddle cloth. */
  adorn?: (original: Figure) => Shell[] | Promise<Shell[]>;
  /** A figure that is all its own; the original then only lends its entry. */
  sculpt?: () => Figure | Promise<Figure>;
}
