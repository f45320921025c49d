/*
 * Paints what surrounds an emblem and tells how much room is left for it. `paintCrest` moves the
 * origin to the emblem's middle, calls one setting with half the crest's size, restores the
 * context and draws the emblem at the answered size. Most settings lay golden shapes and an enamel
 * plaque over each other, so the order of their calls decides what is covered.
 */
import type { Ctx } from '../paint/board';
import { cloud } from '../paint/ornaments';
import { raise } from '../paint/relief';
import { glow } from '../parts/surfaces';
import { fade, mix } from '../theme';
import type { Palette } from './palettes';

/** What an emblem is set in: drawn around 0, 0 within `radius`. Answers with the size that is left for the emblem. */
type Setting = (g: Ctx, radius: number, palette: Palette) => number;

const TURN = Math.PI * 2;

const gold = (g: Ctx, radius: number, shape: (s: Ctx) => void) =>
  raise(g, { material: 'gold', bevel: radius * 0.025, shadow: radius * 0.025 }, shape);

/**
 * Each copy is turned from the starting position, since the restore keeps the turns from adding
 * up.
 */
function around(g: Ctx, count: number, draw: (i: number) => void) {
  for (let i = 0; i < count; i++) {
    g.save();
    g.rotate((i / count) * TURN);
    draw(i);
    g.restore();
  }
}

/** Enamel in a golden rim: round, or with that many corners. */
function plaque(g: Ctx, radius: number, { main, dark, light }: Palette, corners = 96) {
  const outline = (c: Ctx, part: number) => {
    c.beginPath();
    for (let i = 0; i < corners; i++) {
      // The half step gives the octagon level sides at top and bottom. Four corners go without it,
      // so the lozenge stands on its point; 96 corners look round.
      const angle = ((i + (corners === 4 ? 0 : 0.5)) / corners) * TURN;
      c.lineTo(Math.cos(angle) * radius * part, Math.sin(angle) * radius * part);
    }
    c.closePath();
  };
  const enamel = g.createRadialGradient(0, -radius * 0.1, 0, 0, 0, radius);
  enamel.addColorStop(0, mix(main, light, 0.25));
  enamel.addColorStop(0.6, mix(main, dark, 0.35));
  enamel.addColorStop(1, dark);
  g.fillStyle = enamel;
  outline(g, 1);
  g.fill();
  gold(g, radius, (s) => {
    // A broad outer rim and a fine line just inside it.
    for (const [part, width] of [
      [1, 0.075],
      [0.89, 0.018],
    ]) {
      s.lineWidth = radius * width;
      outline(s, part);
      s.stroke();
    }
  });
}

const sun: Setting = (g, radius, palette) => {
  // Long and short rays alternate. Their feet at 0.62 lie under the plaque of 0.66, which
  // therefore has to come afterwards.
  gold(g, radius, (s) =>
    around(s, 24, (i) => {
      s.beginPath();
      s.moveTo(-radius * 0.085, radius * 0.62);
      s.lineTo(0, radius * (i % 2 ? 0.82 : 0.98));
      s.lineTo(radius * 0.085, radius * 0.62);
      s.fill();
    }),
  );
  plaque(g, radius * 0.66, palette);
  return radius;
};

const lotus: Setting = (g, radius, palette) => {
  // The long petals at the back come first, then the shorter, lighter ones.
  for (const [reach, tint] of [
    [0.98, palette.main],
    [0.86, mix(palette.main, palette.light, 0.55)],
  ] as const) {
    const silk = g.createRadialGradient(0, 0, radius * 0.55, 0, 0, radius * reach);
    silk.addColorStop(0, mix(tint, palette.dark, 0.7));
    silk.addColorStop(1, mix(tint, palette.light, 0.4));
    g.fillStyle = silk;
    g.strokeStyle = fade('#f3d68c', 0.9);
    g.lineWidth = radius * 0.012;
    // Half the distance between two petals. The turn stays for the second pass, so its petals
    // stand between those of the first.
    g.rotate(TURN / 24);
    around(g, 12, () => {
      g.beginPath();
      g.moveTo(-radius * 0.14, radius * 0.5);
      g.quadraticCurveTo(-radius * 0.26, radius * reach * 0.82, 0, radius * reach);
      g.quadraticCurveTo(radius * 0.26, radius * reach * 0.82, radius * 0.14, radius * 0.5);
      g.fill();
      g.stroke();
    });
  }
  plaque(g, radius * 0.62, palette);
  return radius * 0.95;
};

const wings: Setting = (g, radius, palette) => {
  // From the lowest feather up, each lying on the one before.
  for (let i = 0; i < 7; i++) {
    // From 0.75 radians, sloping down, to -0.93, pointing up, while the feathers grow from 0.6 to
    // 1.2 of the radius.
    const [angle, long] = [0.75 - i * 0.28, radius * (0.6 + i * 0.1)];
    gold(g, radius, (s) => {
      for (const side of [-1, 1]) {
        s.save();
        // Mirrors the same feather, so both wings match; the plaque later covers their roots.
        s.scale(side, 1);
        s.translate(radius * 0.14, radius * 0.2);
        s.rotate(angle);
        s.beginPath();
        s.moveTo(0, 0);
        s.quadraticCurveTo(long * 0.85, radius * 0.3, long, -radius * 0.04);
        s.quadraticCurveTo(long * 0.6, -radius * 0.02, 0, -radius * 0.1);
        s.fill();
        s.restore();
      }
    });
  }
  plaque(g, radius * 0.58, palette);
  return radius * 0.9;
};

const octagon: Setting = (g, radius, palette) => {
  plaque(g, radius * 0.92, palette, 8);
  // The answer is the emblem's full size, while `radius` is half the crest: 1.2 still fits on a
  // plaque 1.84 across.
  return radius * 1.2;
};

const lozenge: Setting = (g, radius, palette) => {
  plaque(g, radius * 0.92, palette, 4);
  return radius * 1.1;
};

const moon: Setting = (g, radius, palette) => {
  plaque(g, radius * 0.78, palette);
  gold(g, radius, (s) => {
    // Painted after the plaque, so that the two clouds lie over its lower rim.
    for (const side of [-1, 1]) cloud(s, side * radius * 0.24, radius * 0.84, radius * 0.42, side < 0);
  });
  return radius * 1.12;
};

/** No setting: the emblem floats in its own light. */
const none: Setting = (g, radius, { light }) => {
  glow(g, 0, 0, radius, light, 0.55);
  // With no rim to keep clear of, the emblem gets more room than in any other setting.
  return radius * 1.65;
};

export const settings = { none, sun, lotus, wings, octagon, lozenge, moon };

export type SettingName = keyof typeof settings;
