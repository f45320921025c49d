import { type Ctx, withState } from '../paint/board';
import { engrave } from '../paint/lettering';
import { fbm, random } from '../paint/noise';
import { corners, fret } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { type Emblem, emblem } from '../parts/emblems';
import { glow, grain, vignette } from '../parts/surfaces';
import { type Picture, picture } from '../Picture';
import { fade, mix } from '../theme';
import { type Backdrop, type MotifName, motifs } from './motifs';
import { type Colours, paletteOf } from './palettes';
import { type SettingName, settings } from './settings';

export interface CrestLook {
  emblem: Emblem;
  colours: Colours;
  setting?: SettingName;
}

export interface BannerLook extends Partial<CrestLook> {
  colours: Colours;
  /** Several are painted over each other, from the back. */
  motif: MotifName | MotifName[];
  /** Smaller things to the left and right of the emblem. */
  beside?: [Emblem, Emblem];
  title?: string;
  /** A smaller line under the title. */
  motto?: string;
  /** Where the emblem stands: at the right if a wide banner has a title, else in the middle. */
  place?: 'left' | 'middle' | 'right';
  /** A golden line with fretted corners, unless told: `soft` fades into the window and needs a .png. */
  edge?: 'gold' | 'soft' | 'none';
  /** Another number strews the motif anew. */
  seed?: number;
}

/** A large emblem in a setting, on nothing. */
export function crest(size: number, look: CrestLook): Picture {
  return picture(size, size, (g) => {
    glow(g, size / 2, size / 2, size / 2, paletteOf(look.colours).main, 0.9);
    paintCrest(g, { setting: 'sun', ...look }, size / 2, size / 2, size * 0.96);
  });
}

/** A painted head or side of a window. Without an emblem it is a stage for a 3D figure. */
export function banner(w: number, h: number, look: BannerLook): Picture {
  return picture(w, h, (g) => {
    const backdrop = compose(w, h, look);
    const { x, y, size } = backdrop;
    paintSky(g, backdrop);
    for (const motif of [look.motif].flat()) withState(g, () => motifs[motif](g, backdrop));
    vignette(g, w, h, 0.55);
    look.beside?.forEach((thing, i) =>
      emblem(
        g,
        { turn: i ? 12 : -12, ...thing },
        x + (i ? 1 : -1) * size * 0.56,
        y + size * 0.2,
        size * 0.44,
      ),
    );
    if (look.emblem) paintCrest(g, { ...look, emblem: look.emblem }, x, y, size);
    if (look.title) paintWords(g, backdrop, look.title, look.motto);
    if (look.edge === 'soft') soften(g, w, h);
    else if (look.edge !== 'none') frame(g, w, h);
  });
}

const isWide = (w: number, h: number) => w > h * 1.8;

function compose(w: number, h: number, look: BannerLook): Backdrop {
  const { title, beside, place = title && isWide(w, h) ? 'right' : 'middle' } = look;
  const wordsBelow = title && place === 'middle';
  const size = Math.min(h * (wordsBelow ? 0.6 : 0.92), w * (beside ? 0.58 : 0.78));
  const margin = Math.max(size * (beside ? 0.9 : 0.65), w * 0.2);
  const x = { left: margin, middle: w / 2, right: w - margin }[place];
  const next = random((look.seed ?? 0) + w * 7 + h);
  return { ...paletteOf(look.colours), w, h, x, y: h * (wordsBelow ? 0.39 : 0.5), size, next };
}

function paintSky(g: Ctx, { w, h, x, y, size, dark, main, light }: Backdrop) {
  const sky = g.createRadialGradient(x, y, 0, x, y, Math.max(w, h) * 0.85);
  sky.addColorStop(0, main);
  sky.addColorStop(0.45, mix(main, dark, 0.5));
  sky.addColorStop(1, mix(main, dark, 0.88));
  g.fillStyle = sky;
  g.fillRect(0, 0, w, h);
  grain(g, w, h, 0.4, (px, py) => fbm(px * 0.008, py * 0.02, 4) - 0.53);
  glow(g, x, y, size * 0.95, light, 0.4);
}

function paintCrest(g: Ctx, look: CrestLook, x: number, y: number, size: number) {
  g.save();
  g.translate(x, y);
  const room = settings[look.setting ?? 'none'](g, size / 2, paletteOf(look.colours));
  g.restore();
  emblem(g, look.emblem, x, y, room);
}

/** Beside the emblem, or below one that stands in the middle. */
function paintWords(g: Ctx, { w, h, x, size, dark, main }: Backdrop, title: string, motto?: string) {
  const below = x === w / 2;
  const room = below ? w * 0.84 : Math.max(x, w - x) - size * 0.9;
  const middle = below ? x : x > w / 2 ? room / 2 + size * 0.1 : w - room / 2 - size * 0.1;
  const high = Math.min(h * (below ? 0.14 : 0.36), room / title.length / 1.15, 72);
  const small = Math.min(Math.max(high * 0.38, 17), room / (motto?.length ?? 1) / 1.15);
  const level = h * (below ? 0.82 : 0.5);
  // A shade keeps them readable on any motif.
  withState(g, () => {
    g.translate(middle, level);
    g.scale(room / (high * 3), 1);
    glow(g, 0, 0, high * 1.9, dark, 0.85);
  });
  const y = level - (motto ? small * 0.8 : 0);
  engrave(g, { text: title, x: middle, y, size: high, spacing: high * 0.08, glow: main });
  if (!motto) return;
  const lower = y + high * 0.58 + small * 0.8;
  engrave(g, {
    text: motto,
    x: middle,
    y: lower,
    size: small,
    face: 'serif',
    material: 'bone',
    spacing: small * 0.12,
  });
}

function frame(g: Ctx, w: number, h: number) {
  raise(g, { material: 'oldGold', bevel: 1, shadow: 1.5 }, (s) => {
    s.lineWidth = 2.5;
    s.strokeRect(1.25, 1.25, w - 2.5, h - 2.5);
    s.lineWidth = 1.5;
    corners(s, w, h, (corner) => fret(corner, 7, 7, 13));
  });
}

function soften(g: Ctx, w: number, h: number) {
  g.globalCompositeOperation = 'destination-in';
  for (const [x, y] of [
    [w, 0],
    [0, h],
  ]) {
    const mask = g.createLinearGradient(0, 0, x, y);
    [0, 0.14, 0.86, 1].forEach((at) => mask.addColorStop(at, fade('#000000', at % 1 ? 1 : 0)));
    g.fillStyle = mask;
    g.fillRect(0, 0, w, h);
  }
}
