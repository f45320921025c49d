/*
 * Paints a goddess whose splendour grows with a grade, in a square of 480. Plumes and halo come
 * first and lie behind the figure, then the portrait is set on top, and lotuses and clouds are
 * painted over its lower end. One look feeds the steps: grade sets how much light there is, light
 * its colour, silk the dress and throne the lotuses.
 */
import { mageWoman } from '../../models/figures/mages';
import { type Ctx, layer, withState } from '../paint/board';
import type { MaterialName } from '../paint/materials';
import { cloud, stamp } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { portrait } from '../parts/portrait';
import { glow } from '../parts/surfaces';
import { fade } from '../theme';

export interface GoddessLook {
  /** From 1: each adds to her glory. */
  grade: number;
  /** What dyes her sky-blue dress: a filter as in CSS. */
  silk: string;
  light: string;
  /** The stone of her lotus. */
  throne: MaterialName;
}

/** The side of her picture. */
export const GODDESS_SIZE = 480;
const MIDDLE = GODDESS_SIZE / 2;
const HALO_Y = 130;

/**
 * Grade 1 gives a radius of 81, one ring and no rays; grade 5 gives 109, three rings and 48 rays.
 */
function halo(g: Ctx, { grade, light }: GoddessLook) {
  const radius = 74 + grade * 7;
  glow(g, MIDDLE, 230, 230, light, 0.35 + grade * 0.06);
  glow(g, MIDDLE, HALO_Y, radius * 1.15, '#ffffff', 0.75);
  raise(g, { material: 'gold', bevel: 1.4, shadow: 0 }, (s) => {
    s.translate(MIDDLE, HALO_Y);
    for (let ring = 0; ring < Math.ceil(grade / 2); ring++) {
      s.lineWidth = ring ? 1.4 : 3;
      s.beginPath();
      s.arc(0, 0, radius - ring * 9, 0, Math.PI * 2);
      s.stroke();
    }
    const rays = (grade - 1) * 12;
    for (let i = 0; i < rays; i++) {
      // The turns add up, so each ray is drawn at the same spot below the centre; their number is
      // a multiple of 12, so long and short ones alternate without a break.
      s.rotate((Math.PI * 2) / rays);
      s.beginPath();
      s.moveTo(-3, radius);
      s.lineTo(0, radius + (i % 2 ? 10 : 19));
      s.lineTo(3, radius);
      s.fill();
    }
  });
}

/** Plumes of light that fan out behind her. */
function plumes(g: Ctx, { grade, light }: GoddessLook) {
  for (const side of [-1, 1]) {
    for (let i = 0; i < (grade - 1) * 2; i++) {
      withState(g, () => {
        const length = 226 - i * 5;
        g.translate(MIDDLE, 215);
        g.scale(side, 1);
        // The first plume points below the horizontal, and each next one turns 0.21 upwards; the
        // scale above mirrors this for the left.
        g.rotate(0.75 - i * 0.21);
        const shine = g.createLinearGradient(0, 0, length, 0);
        shine.addColorStop(0.2, fade(light, 0));
        shine.addColorStop(0.75, fade(light, 0.7));
        shine.addColorStop(1, '#ffffff');
        g.fillStyle = shine;
        g.beginPath();
        g.moveTo(0, 0);
        g.quadraticCurveTo(length * 0.8, 30, length, -10);
        g.quadraticCurveTo(length * 0.7, -18, 0, 0);
        g.fill();
      });
    }
  }
}

/** The goddess on a lotus among clouds. */
export function goddess(g: Ctx, look: GoddessLook) {
  plumes(g, look);
  halo(g, look);
  layer(g, GODDESS_SIZE, GODDESS_SIZE, (own) =>
    portrait(own, GODDESS_SIZE, GODDESS_SIZE, {
      figure: mageWoman(),
      dye: look.silk,
      scale: 2.25,
      feet: [MIDDLE, 462],
      texture: 1024,
    }),
  );
  // From the outside in, so that the middle flower lies in front: size 84 at 444, the outermost
  // about 67 at 436.
  for (const across of [-104, 104, -56, 56, 0]) {
    const size = 84 - Math.abs(across) * 0.16;
    raise(g, { material: look.throne, bevel: 4, tone: 0.3 }, (s) =>
      stamp(s, 'lotus', MIDDLE + across, 444 - Math.abs(across) * 0.08, size),
    );
  }
  g.fillStyle = fade('#ffffff', 0.7);
  for (const [x, y, size] of [
    [40, 452, 34],
    [20, 380, 22],
  ]) {
    cloud(g, x, y, size);
    cloud(g, GODDESS_SIZE - x, y, size, true);
  }
}
