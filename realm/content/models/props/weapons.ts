/*
 * Builds hand-held weapons as lists of separate lofted pieces, each with its own painter. Every
 * piece goes through rod, which fills in the settings they share and attaches no bones; blade
 * works out its rings from shares of a length and then uses rod too. The pieces are not linked to
 * each other: they join because their y ranges overlap, so a change to one length or offset has to
 * be carried over to its neighbours by hand. Each call builds fresh shells and keeps no state.
 */
import type { Paint } from '../core/Paint';
import { beast, cloth, cloud, plate, shadeOf, taiji } from '../core/patterns';
import { loft, type Ring, type Shell } from '../core/Shell';
import type { Vec } from '../core/vec';

// Weapons point forwards (-y) from the fist at the origin, with their edge down.

const rod = (
  paint: (paint: Paint) => void,
  rings: Ring[],
  cols = 6,
  more: { follow?: boolean; front?: Vec; square?: number } = {},
): Shell => loft({ rings, cols, paint, bones: [], front: [0, 0, 1], ...more });

/**
 * Returns a painter, so the colour is fixed when the weapon is built and the surface is drawn
 * later, when its size is known.
 */
const wrapped = (color: string) => (paint: Paint) => {
  cloth(paint, color, { gloss: 0.2 });
  // Bands 0.9 thick at steps of 1.8 darken half of the surface, and a longer grip gets more turns,
  // not wider ones.
  for (let y = 0; y < paint.h; y += 1.8) paint.band(y, 0.9, shadeOf(color, -0.4), { raise: -0.3 });
};
const gilded =
  (color = '#d1a04a') =>
  (paint: Paint) =>
    plate(paint, color, shadeOf(color, 0.3), { width: 0.5 });

/**
 * Shares run from 0 at the hilt to 1 at the tip, and a ring lies at y = -from - length * share.
 * The sabre, with length 92 and the default from of 10, reaches from -10 to -102.
 */
interface Blade {
  length: number;
  /** Half the height of the blade at shares of its length, and how far its middle rises. */
  shape: [share: number, half: number, rise: number][];
  /**
   * The bright edge is shaded from this colour, and so is the middle line when there is no glow.
   */
  steel?: string;
  /** Colour that glows along the middle. */
  glow?: string;
  /**
   * Distance from the fist to the start of the blade; it should end up inside the guard, so that
   * the joint is hidden.
   */
  from?: number;
}

/** Polished steel, brighter along the edge. */
function blade({ length, shape, steel = '#aeb9c4', glow, from = 10 }: Blade): Shell {
  // The front given at the end replaces rod's default, because rod spreads its extra options last.
  // It points down, towards the edge.
  return rod(
    (p) => {
      p.base(steel, { metal: 0.9, gloss: 0.9 });
      // Around the blade: back at the sides of the piece and in the middle the edge, seen from above.
      const edge = shadeOf(steel, 0.55);
      for (const x of [p.w * 0.5]) {
        // Covers 26% of the width around the middle: from 37 to 63 if p.w is 100.
        p.fill((c) => c.rect(x - p.w * 0.13, 0, p.w * 0.26, p.h), edge, { metal: 0.6, gloss: 1, raise: 0.1 });
      }
      // A quarter and three quarters of the width lie halfway between back and edge, one on each
      // flat of the blade.
      for (const x of [p.w * 0.25, p.w * 0.75]) {
        p.line(
          (c) => {
            c.moveTo(x, 2);
            c.lineTo(x, p.h * 0.72);
          },
          p.w * 0.05,
          glow ?? shadeOf(steel, -0.45),
          { metal: 0.7, glow: glow ? 1 : 0, raise: -0.3 },
        );
        // Only a glowing blade gets clouds. With p.h = 100 they sit at 8, 17 and so on up to 62,
        // short of the end of the line at 72.
        if (glow) for (let y = 8; y < p.h * 0.7; y += 9) cloud(p, x, y, 6, glow);
      }
    },
    shape.map(([share, half, rise]): Ring => [0, -from - length * share, rise, 0.75, half, half]),
    6,
    { front: [0, 0, -1] },
  );
}

/** A warrior's great sabre. */
export function sabre(): Shell[] {
  // The guard spans -8 to -11.5 and so covers both the end of the grip at -9 and the start of the
  // blade at -10. The rings in the back repeat the blade's length of 92 and must change with it.
  // Their heights follow its upper side: at share 0.3 that is -0.6 + 4.2 = 3.6, and the ring's
  // middle sits at 3.2, partly sunk in.
  return [
    rod(wrapped('#5b1d1a'), [
      [0, 12, 0, 1.1, 1.3],
      [0, -9, 0, 1.1, 1.3],
    ]),
    rod(gilded(), [
      [0, 16.5, 0, 0.1, 0.1],
      [0, 15, 0, 2.1, 2.1],
      [0, 12, 0, 1.3, 1.3],
    ]),
    rod(
      (p) => {
        // The plate goes on first, since the beast is drawn over it.
        gilded()(p);
        beast(p, p.middle, p.h / 2, 6, '#e6bd62');
      },
      [
        [0, -8, 0, 0.6, 0.6],
        [0, -8.4, 0, 3.6, 6],
        [0, -10.4, 0, 3.8, 6.2],
        [0, -11.5, 0, 0.9, 2.6],
      ],
      8,
    ),
    blade({
      length: 92,
      shape: [
        [0, 3.2, 0],
        [0.3, 4.2, -0.6],
        [0.62, 6.4, 0.6],
        [0.82, 7.2, 3],
        [0.93, 4.8, 6.5],
        [1, 0.3, 10.5],
      ],
      steel: '#b3bcc7',
    }),
    // Rings through the back, which rises, and a red tassel.
    ...[
      [0.3, 3.2],
      [0.5, 5.2],
      [0.7, 7.6],
    ].map(([share, back]) =>
      rod(
        gilded('#e0b45a'),
        [
          [0, -11 - 92 * share!, back! - 0.4, 0.1, 0.1],
          [0, -12 - 92 * share!, back!, 1.1, 2],
          [0, -13 - 92 * share!, back! - 0.4, 0.1, 0.1],
        ],
        5,
      ),
    ),
    rod(
      (p) => cloth(p, '#c4261f', { pleats: 6 }),
      [
        [0, 15, -1, 0.6, 0.6],
        [0, 17, -7, 1.9, 1.7],
        [0, 18, -19, 2.4, 2.1],
        [0, 18, -25, 1.2, 1],
      ],
      5,
      { follow: true, front: [0, 1, 0] },
    ),
  ];
}

/** A mage's staff: a crystal between golden horns. */
export function staff(): Shell[] {
  // side is 1 or -1 and multiplies x alone, which mirrors the horn. The tips end at -117.5, beyond
  // the crystal's point at -114.
  const horn = (side: number): Shell =>
    rod(
      gilded(),
      [
        [side * 1.2, -88, 0, 1.4, 1.4],
        [side * 7.5, -95, 0, 1.6, 1.6],
        [side * 9.5, -106, 0, 1.3, 1.3],
        [side * 5, -116, 0, 0.8, 0.8],
        [side * 1.5, -117.5, 0, 0.1, 0.1],
      ],
      5,
      { follow: true },
    );
  return [
    rod(
      (p) => {
        cloth(p, '#3b2c4f', { gloss: 0.5 });
        for (let y = 6; y < p.h; y += 24) p.band(y, 3, '#d1a04a', { metal: 0.9, gloss: 0.7, raise: 0.4 });
      },
      [
        [0, 66, 0, 0.4, 0.4],
        [0, 63, 0, 1.5, 1.5],
        [0, -20, 0, 1.5, 1.5],
        [0, -84, 0, 1.7, 1.7],
        [0, -90, 0, 3, 3],
        [0, -93, 0, 1, 1],
      ],
    ),
    horn(1),
    horn(-1),
    rod(
      (p) => {
        // The gradient runs along the piece, from deep blue at the end near the shaft to almost
        // white at the tip.
        const light = p.color.createLinearGradient(0, 0, 0, p.h);
        light.addColorStop(0, '#2b6fd8');
        light.addColorStop(0.5, '#8fe6ff');
        light.addColorStop(1, '#e9ffff');
        // The base has to come before the gradient, which is laid over it at 0.9 and lets a tenth
        // of this blue through.
        p.base('#66c8ff', { glow: 0.85, gloss: 1 });
        p.color.globalAlpha = 0.9;
        p.color.fillStyle = light;
        p.color.fillRect(0, 0, p.w, p.h);
        // The alpha stays set on the drawing context, so it is put back for whatever is drawn
        // there next.
        p.color.globalAlpha = 1;
      },
      [
        [0, -94, 0, 0.2, 0.2],
        [0, -99, 0, 4, 4],
        [0, -105, 0, 4.6, 4.6],
        [0, -114, 0, 0.1, 0.1],
      ],
      6,
    ),
  ];
}

/** A Taoist's straight sword with a jade pommel and a long tassel. */
export function sword(): Shell[] {
  // The guard, from -6 to -10.5, hides the grip's end at -7 and the blade's start at -9. The
  // blade's tip lies at -9 - 82 = -91.
  return [
    rod(wrapped('#23484a'), [
      [0, 10, 0, 1, 1.15],
      [0, -7, 0, 1, 1.15],
    ]),
    rod(
      (p) => p.base('#4fb58f', { gloss: 0.9 }),
      [
        [0, 13.5, 0, 0.1, 0.1],
        [0, 12, 0, 1.8, 1.8],
        [0, 10, 0, 1.1, 1.1],
      ],
    ),
    rod(
      (p) => {
        gilded('#dcc27a')(p);
        taiji(p, p.middle, p.h / 2, 3, '');
      },
      [
        [0, -6, 0, 1, 1.2],
        [0, -7.5, 0, 1.8, 5.4],
        [0, -9.5, 0, 1.4, 3.4],
        [0, -10.5, 0, 0.8, 2],
      ],
      6,
    ),
    blade({
      length: 82,
      from: 9,
      shape: [
        [0, 2.5, 0],
        [0.5, 2.3, 0],
        [0.9, 1.9, 0],
        [1, 0.1, 0],
      ],
      steel: '#c3d3d6',
      glow: '#9af2dc',
    }),
    rod(
      (p) => cloth(p, '#2f9c86', { pleats: 5 }),
      [
        [0, 12, -1, 0.5, 0.5],
        [0, 15, -9, 1.2, 1.2],
        [0, 16, -26, 1.9, 1.7],
        [0, 16, -34, 0.9, 0.8],
      ],
      5,
      { follow: true, front: [0, 1, 0] },
    ),
  ];
}
