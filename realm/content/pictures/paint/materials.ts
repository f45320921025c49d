/*
 * Holds the colours and surface figures of each material and turns a material into a lookup table
 * for shading. A material's few tones are spread over 256 brightness steps, three bytes each, so
 * that shading a pixel comes down to computing a brightness and reading its colour. The tables are
 * built on first use and shared afterwards through a map kept for the life of the module.
 */
import { rgb } from '../theme';

/** What a raised shape is made of. */
export interface Material {
  /** Colours from deep shade to full light. */
  tones: string[];
  /** Strength and tightness of the highlight. */
  shine: number;
  /**
   * Exponent of the highlight, so a higher number gives a smaller, sharper spot. In emboss a
   * facing of 0.95 keeps 0.66 of the highlight at gloss 8, but 0.10 at gloss 44. shine then scales
   * what is left.
   */
  gloss: number;
  /** Unevenness of the surface: hammered metal, worn gilding. */
  rough: number;
  /** Brushed lines along the width. */
  brushed?: number;
}

export const materials = {
  gold: {
    tones: ['#1f0f04', '#4e2c0c', '#8a5a1d', '#c08d38', '#e2b965', '#f8e1a1', '#fffbe6'],
    shine: 0.75,
    gloss: 26,
    rough: 0.2,
  },
  /** The frames' gilding: darker and more worn than the ornaments. */
  oldGold: {
    tones: ['#140b05', '#38230f', '#63431d', '#8f6a32', '#b8924f', '#dcc084', '#fbeec5'],
    shine: 0.5,
    gloss: 20,
    rough: 0.34,
  },
  bronze: {
    tones: ['#110a06', '#2b1a10', '#4d3220', '#6f4c31', '#946a46', '#c29a70', '#ecd2ab'],
    shine: 0.4,
    gloss: 18,
    rough: 0.3,
  },
  copper: {
    tones: ['#1a0a05', '#43200f', '#78401d', '#ab6633', '#d39156', '#f0be88', '#ffe9cc'],
    shine: 0.5,
    gloss: 22,
    rough: 0.22,
  },
  steel: {
    tones: ['#0b0f16', '#232d3a', '#47576a', '#76889a', '#a6b6c4', '#d8e3ea', '#ffffff'],
    shine: 0.9,
    gloss: 34,
    rough: 0.14,
    brushed: 0.12,
  },
  silver: {
    tones: ['#14141a', '#3a3a46', '#6c6c78', '#9c9ca6', '#c6c6cd', '#e8e8ec', '#ffffff'],
    shine: 0.9,
    gloss: 30,
    rough: 0.1,
  },
  jade: {
    tones: ['#04211b', '#0b4437', '#18725b', '#2f9f80', '#5cc6a3', '#a5ecd0', '#f0fff8'],
    shine: 0.9,
    gloss: 44,
    rough: 0.1,
  },
  ruby: {
    tones: ['#230304', '#5a0a0b', '#981a16', '#cd3424', '#ec6647', '#ffab86', '#fff0e2'],
    shine: 0.95,
    gloss: 44,
    rough: 0.08,
  },
  sapphire: {
    tones: ['#04102c', '#0c2b62', '#1a519c', '#2f7fd0', '#62abea', '#ace0ff', '#f4fdff'],
    shine: 0.95,
    gloss: 44,
    rough: 0.08,
  },
  amethyst: {
    tones: ['#16052b', '#371060', '#5f2599', '#8b45c9', '#b67aea', '#e0bdff', '#fcf2ff'],
    shine: 0.95,
    gloss: 44,
    rough: 0.08,
  },
  amber: {
    tones: ['#2a0d02', '#662806', '#a4500e', '#da7f1d', '#f7ae42', '#ffdd8d', '#fffbe2'],
    shine: 0.95,
    gloss: 40,
    rough: 0.08,
  },
  leather: {
    tones: ['#120906', '#2f180f', '#50301d', '#74492d', '#966541', '#bd8c63', '#e3bd95'],
    shine: 0.16,
    gloss: 10,
    rough: 0.5,
  },
  wood: {
    tones: ['#130a05', '#2e1a0c', '#4e2f17', '#714826', '#93643a', '#b98a5b', '#dcb98c'],
    shine: 0.15,
    gloss: 10,
    rough: 0.3,
    brushed: 0.3,
  },
  bone: {
    tones: ['#2a2118', '#5a4a36', '#8f7b5d', '#bca986', '#ddcfae', '#f4ebd3', '#fffdf4'],
    shine: 0.3,
    gloss: 16,
    rough: 0.24,
  },
  paper: {
    tones: ['#54391d', '#84633a', '#ad8a58', '#cfb07c', '#e6cf9f', '#f5e7c3', '#fffaea'],
    shine: 0.05,
    gloss: 8,
    rough: 0.34,
  },
  silk: {
    tones: ['#260807', '#55110f', '#86201a', '#b23529', '#d2583f', '#ee9068', '#ffd3ac'],
    shine: 0.35,
    gloss: 12,
    rough: 0.16,
  },
  indigo: {
    tones: ['#070b1c', '#131e41', '#22366a', '#355392', '#527ab8', '#86acd9', '#cde4f7'],
    shine: 0.35,
    gloss: 12,
    rough: 0.16,
  },
  leaf: {
    tones: ['#071a08', '#123a12', '#255f1d', '#42892c', '#6fb147', '#add774', '#e8f8bd'],
    shine: 0.25,
    gloss: 14,
    rough: 0.3,
  },
  flame: {
    tones: ['#3a0602', '#8c1804', '#cf3a08', '#f56c12', '#ffa02c', '#ffd668', '#fffbd8'],
    shine: 0.2,
    gloss: 8,
    rough: 0.2,
  },
  frost: {
    tones: ['#0a2a45', '#1a557d', '#3285b2', '#58b2d8', '#8fd7ef', '#cbf3fc', '#ffffff'],
    shine: 0.6,
    gloss: 26,
    rough: 0.16,
  },
  lacquer: {
    tones: ['#0a0504', '#1a0f0c', '#2b1a15', '#3d2720', '#54372d', '#7c5848', '#b08a74'],
    shine: 0.4,
    gloss: 22,
    rough: 0.16,
  },
  cinnabar: {
    tones: ['#190504', '#3d0d0a', '#651a13', '#8c2a1e', '#b2432f', '#d97a58', '#f8c39a'],
    shine: 0.5,
    gloss: 24,
    rough: 0.2,
  },
  night: {
    tones: ['#04070e', '#0b1422', '#142338', '#20354f', '#335070', '#5b7f9f', '#a9c8da'],
    shine: 0.4,
    gloss: 24,
    rough: 0.14,
  },
} satisfies Record<string, Material>;

/**
 * The names stay a union of the literal keys because the table is checked with satisfies;
 * annotating it as a Record would widen this type to string and let misspelt names through.
 */
export type MaterialName = keyof typeof materials;

/**
 * Keyed by the object itself, not by its contents: two equal materials get a table each, and
 * changing the tones of a material after its first use has no effect.
 */
const ramps = new Map<Material, Uint8Array>();

/** 256 colours from shade to light. */
export function ramp(material: Material): Uint8Array {
  // Callers get the cached array, not a copy, so writing into it would recolour everything drawn
  // later in that material.
  let table = ramps.get(material);
  if (table) return table;
  table = new Uint8Array(256 * 3);
  const tones = material.tones.map(rgb);
  for (let i = 0; i < 256; i++) {
    // Position among the tones. With seven tones, step 100 lands at 2.35, which is 65% of the
    // third tone and 35% of the fourth.
    const at = (i / 255) * (tones.length - 1);
    // Step 255 falls exactly on the last tone, which has no successor; holding low one short of it
    // makes the blend reach that tone with a weight of 1. A material therefore needs at least two
    // tones.
    const low = Math.min(Math.floor(at), tones.length - 2);
    for (let c = 0; c < 3; c++)
      table[i * 3 + c] = tones[low][c] + (tones[low + 1][c] - tones[low][c]) * (at - low);
  }
  ramps.set(material, table);
  return table;
}
