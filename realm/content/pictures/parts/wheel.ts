import type { Ctx } from '../paint/board';
import { raise } from '../paint/relief';
import { type Picture, picture } from '../Picture';
import { fade, mix } from '../theme';
import { roundButton } from './buttons';
import { glow } from './surfaces';

// Wheels of fortune. The first sector lies at the top.

const TURN = 2 * Math.PI;
const RIM = 30;
const HUB = 62;

function wedge(g: Ctx, radius: number, index: number, sectors: number) {
  const [from, to] = [index - 0.5, index + 0.5].map((edge) => (edge / sectors - 0.25) * TURN);
  g.beginPath();
  g.moveTo(0, 0);
  g.arc(0, 0, radius, from, to);
  g.closePath();
}

function circle(g: Ctx, x: number, y: number, radius: number) {
  g.beginPath();
  g.arc(x, y, radius, 0, TURN);
}

/** Its sectors take turns in two tints; lamps stand on its rim. */
export function wheel(size: number, sectors: number, tints: readonly [string, string]): Picture {
  return picture(size, size, (g) => {
    const middle = size / 2;
    const radius = middle - RIM;
    g.save();
    g.translate(middle, middle);
    circle(g, 0, 0, middle - 6);
    g.fillStyle = mix(tints[0], '#000000', 0.6);
    g.fill();
    for (let i = 0; i < sectors; i++) {
      const shade = g.createRadialGradient(0, 0, HUB, 0, 0, radius);
      shade.addColorStop(0, mix(tints[i % 2], '#000000', 0.6));
      shade.addColorStop(0.75, tints[i % 2]);
      shade.addColorStop(1, mix(tints[i % 2], '#000000', 0.35));
      g.fillStyle = shade;
      wedge(g, radius, i, sectors);
      g.fill();
    }
    g.restore();
    raise(g, { material: 'gold', bevel: 1.6 }, (s) => {
      s.translate(middle, middle);
      s.lineWidth = 2;
      for (let i = 0; i < sectors; i++) {
        wedge(s, radius, i, sectors);
        s.stroke();
      }
      s.lineWidth = 6;
      for (const ring of [middle - 6, radius, HUB]) {
        circle(s, 0, 0, ring);
        s.stroke();
      }
    });
    for (let i = 0; i < sectors * 3; i++) {
      const [x, y] = [Math.sin, Math.cos].map((of) => middle + of((i / sectors / 3) * TURN) * (radius + 12));
      glow(g, x, y, 13, '#ffd36a', 0.9);
      circle(g, x, y, 4);
      g.fillStyle = '#fff3c4';
      g.fill();
    }
  });
}

/** A light on the first sector of a wheel of that size; the wheel's middle is the middle of its foot. */
export function sectorLight(size: number, sectors: number, tint: string): Picture {
  const radius = size / 2 - RIM;
  return picture(Math.ceil(radius * Math.sin(Math.PI / sectors)) * 2, radius, (g, w, h) => {
    g.translate(w / 2, h);
    wedge(g, radius, 0, sectors);
    g.fillStyle = fade(tint, 0.5);
    g.fill();
  });
}

/** It points up, and turns about its own middle. */
export const pointer = (): Picture =>
  picture(64, 220, (g, w, h) =>
    raise(g, { material: 'gold', bevel: 3 }, (s) => {
      s.beginPath();
      s.moveTo(w / 2, 4);
      s.lineTo(w - 8, h * 0.3);
      s.lineTo(8, h * 0.3);
      s.fill();
    }),
  );

/** The button in a wheel's middle. */
export const hub = (): Picture =>
  picture(2 * HUB, 2 * HUB, (g, w, _h, state) => roundButton(g, w, state, { face: 'red' }), { states: 3 });
