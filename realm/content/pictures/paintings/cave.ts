/*
 * Paints a cave from back to front: a bright ground, then six sheets of rock, each with a larger
 * hole than the last, so that the farther ones show through as receding rims. Grain, light and
 * vignette go over the rock, and the crystals and bats come last, so the vignette does not darken
 * them.
 */
import type { Ctx } from '../paint/board';
import { fbm, random } from '../paint/noise';
import { emblem } from '../parts/emblems';
import { glow, grain, vignette } from '../parts/surfaces';
import { fade, mix } from '../theme';

const LIGHT = '#8ff0e0';
const ROCK = '#0b0a18';
const VAULTS = 6;

/** A look into a cave: vault behind vault towards a cold light, with crystals and bats. */
export function cave(g: Ctx, w: number, h: number) {
  const [x, y] = [w / 2, h * 0.56];
  g.fillStyle = '#3f8fa0';
  g.fillRect(0, 0, w, h);
  glow(g, x, y, h * 0.3, '#eafff6', 1);
  for (let vault = 0; vault < VAULTS; vault++) {
    const near = (vault + 1) / VAULTS;
    // Half the opening's extent as a share of the picture: about 0.13 for the farthest vault and
    // 0.5 for the nearest.
    const size = 0.1 + near ** 1.4 * 0.4;
    g.beginPath();
    g.rect(0, 0, w, h);
    opening(g, x + Math.sin(vault * 2.1) * 12, y, w * size, h * size, vault);
    g.fillStyle = mix('#3a7c98', ROCK, near ** 0.7);
    // The rectangle and the opening lie in one path, and the even-odd rule leaves the opening
    // unfilled.
    g.fill('evenodd');
    g.beginPath();
    // The same seed yields the same outline again, so the rim follows the hole exactly.
    opening(g, x + Math.sin(vault * 2.1) * 12, y, w * size, h * size, vault);
    g.strokeStyle = fade(LIGHT, 0.4 - near * 0.25);
    g.lineWidth = 1.2;
    g.stroke();
  }
  grain(g, w, h, 0.35, (px, py) => fbm(px * 0.05, py * 0.025, 4) - 0.5);
  glow(g, x, y, h * 0.55, LIGHT, 0.25);
  vignette(g, w, h, 0.5);
  emblem(g, { shape: 'crystal-growth', of: ['amethyst'], aura: '#b070ff' }, w * 0.15, h * 0.72, 110);
  emblem(g, { shape: 'crystal-growth', of: ['frost'], aura: '#6fd8ff', flip: true }, w * 0.85, h * 0.74, 92);
  emblem(g, { shape: 'crystal-growth', of: ['jade'], aura: LIGHT }, w * 0.69, h * 0.62, 42);
  emblem(g, { shape: 'bat', of: ['night'], turn: -14 }, w * 0.43, h * 0.45, 34);
  emblem(g, { shape: 'bat', of: ['night'], turn: 18 }, w * 0.56, h * 0.51, 22);
}

/** A rough oval with a flat floor, and stalactites from its roof. */
function opening(g: Ctx, x: number, y: number, across: number, up: number, seed: number) {
  const next = random(seed + 3);
  const corners = 90;
  for (let i = 0; i < corners; i++) {
    const angle = (i / corners) * Math.PI * 2;
    const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
    // Reading the noise along a circle makes the outline meet itself without a jump; the factor
    // stays within 0.75 to 1.25.
    const rough = 0.75 + fbm(cos * 2 + seed * 5, sin * 2 + 9, 3) * 0.5;
    // Every other point of the roof drops by up to 0.4 of the height; squaring makes long
    // stalactites rare.
    const hanging = sin < -0.35 && i % 2 ? next() ** 2 * 0.4 * up : 0;
    const point = [x + cos * across * rough, y + sin * up * rough * (sin > 0 ? 0.7 : 1.1) + hanging] as const;
    if (i) g.lineTo(...point);
    else g.moveTo(...point);
  }
  g.closePath();
}
