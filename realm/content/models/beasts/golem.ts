/*
 * Builds a rock figure on a human skeleton: every limb is one or more separate stones bound to the
 * bones there, with no skin between them. Each stone is a ball flattened by seeded random planes
 * and painted with stone, cracks and moss, after which its own paint adds runes, a face or glowing
 * cracks. Crystals on the back are shaped by a formula of their own. The same Human then goes with
 * the poses in heavy to clipsFor, so stones, clips and sockets all rest on one set of bones.
 */
import type { Figure } from '../core/Figure';
import { mottled, noise, type Paint } from '../core/Paint';
import { shadeOf } from '../core/patterns';
import type { Shell } from '../core/Shell';
import { add, dot, mixVec, normalize, randomizer, scale, type Vec } from '../core/vec';
import { clipsFor, type Bearing } from '../human/motions';
import { Human, personSockets } from '../human/rig';

const stone = '#8a8478';
const moss = '#5f7a35';
const fire = '#ffb24a';

/** A boulder: a ball cut flat by random planes. */
function boulder(
  centre: Vec,
  size: Vec,
  seed: number,
  bones: string[],
  options: { mirror?: boolean; paint?: (p: Paint) => void; cuts?: number } = {},
): Shell {
  // One sequence serves both shape and moss. Each plane draws four numbers, so with 15 cuts the
  // moss starts after 60 draws, and changing cuts moves the moss as well.
  const random = randomizer(seed * 977);
  const { mirror, paint, cuts = 15 } = options;
  const planes = Array.from({ length: cuts }, () => {
    const normal = normalize([random() * 2 - 1, random() * 2 - 1, random() * 2 - 1]);
    // Distances lie between 0.78 and 0.98 of the ball's radius, so every plane cuts something off
    // but none comes near the centre.
    return { normal, distance: 0.78 + random() * 0.2 };
  });
  return {
    at: (u, v) => {
      const [a, b] = [u * 2 * Math.PI, v * Math.PI];
      // v leads from the top pole to the bottom one. u = 0 points to the back and 0.5 to the
      // front, which hides the seam behind and puts the middle of the paint in front.
      const way: Vec = [-Math.sin(a) * Math.sin(b), Math.cos(a) * Math.sin(b), Math.cos(b)];
      // Along this direction a plane is met at distance / facing, and the nearest one wins. With
      // distance 0.8, a plane faced squarely gives 0.8; at facing 0.5 it gives 1.6 and loses to
      // the starting limit of 1.08.
      const reach = planes.reduce((least, { normal, distance }) => {
        const facing = dot(normal, way);
        // Planes seen edge-on or from behind are skipped, since dividing by a facing near zero or
        // below it would give huge or negative lengths.
        return facing > 0.05 ? Math.min(least, distance / facing) : least;
      }, 1.08);
      // size holds half-extents for each axis. A size of 46 ends up between about 36 and 50 from
      // the centre.
      return add(centre, [way[0] * size[0] * reach, way[1] * size[1] * reach, way[2] * size[2] * reach]);
    },
    us: Array.from({ length: 9 }, (_, i) => i / 8),
    vs: [0, 0.18, 0.36, 0.54, 0.72, 0.88, 1],
    bones,
    mirror,
    stiff: 9,
    lit: 0.2,
    paint: (p) => {
      p.base(stone, { gloss: 0.08 });
      p.tints.push(mottled(0.3, 13, seed), mottled(0.16, 3, seed + 1));
      // Coarse lumps with finer grit on top; the shifted seed keeps the two from lining up.
      p.folds.push((x, y) => 0.5 * noise(x / 5, y / 5, seed) + 0.28 * noise(x / 1.7, y / 1.7, seed + 2));
      cracks(p, seed, '#3c372f', 5);
      // Moss grows where rain falls.
      for (let i = 0; i < 90; i++) {
        // Squaring crowds the moss towards the top edge: a draw of 0.5 lands at about 0.1 of the
        // height, and none starts below 0.42.
        const [x, y] = [random() * p.w, random() ** 2 * p.h * 0.42];
        p.color.globalAlpha = 0.7;
        p.fill(
          (c) => c.ellipse(x, y, 1 + random() * 3.4, 0.8 + random() * 2, random() * 3, 0, 7),
          shadeOf(moss, random() * 0.5 - 0.3),
        );
      }
      // Without the reset, what the stone's own paint adds would be faint. That paint comes last
      // so that moss can't cover a rune or an eye.
      p.color.globalAlpha = 1;
      paint?.(p);
    },
  };
}

function cracks(p: Paint, seed: number, color: string, count: number, glow = 0) {
  // A generator of its own, so drawing cracks doesn't shift the moss of the stone.
  const random = randomizer(seed * 31 + 7);
  for (let i = 0; i < count; i++) {
    let [x, y, way] = [random() * p.w, random() * p.h, random() * 6.28];
    p.line(
      (c) => {
        c.moveTo(x, y);
        for (let k = 0; k < 7; k++) {
          // Each of the seven steps turns by at most 0.85 radians either way, which gives a jagged
          // line that seldom doubles back.
          way += (random() - 0.5) * 1.7;
          x += Math.cos(way) * p.w * 0.035;
          // Uses the width here too, so a step is equally long in both directions.
          y += Math.sin(way) * p.w * 0.035;
          c.lineTo(x, y);
        }
      },
      glow ? 1.1 : 0.6,
      color,
      { raise: -0.7, glow },
    );
  }
}

/**
 * The rest pose and two blows, with keys in rising order of time. Where both arms do the same,
 * armL and armR carry equal numbers with no sign flipped. In both deeds the third key nearly
 * repeats the second, hips at -26 and then -25 or at -46 and then -44, so the weight stays down
 * for a while after the hit.
 */
const heavy: Bearing = {
  rest: {
    hips: [0, 0, -9],
    footL: [6, -6, 0],
    footR: [6, 6, 0],
    stepL: [0, 0, 14],
    stepR: [0, 0, 18],
    torso: [10, 0, 0],
    head: [-12, 0, 0],
    armL: [0.55, -0.1, -0.95],
    foreL: [0.12, -0.45, -0.9],
    armR: [0.55, -0.1, -0.95],
    foreR: [0.12, -0.45, -0.9],
  },
  deeds: {
    attack_01: {
      seconds: 1,
      keys: [
        [
          0.32,
          {
            hips: [0, 6, -10],
            lean: [-4, 0, -18],
            torso: [-10, 0, -26],
            armR: [0.7, 0.3, 0.75],
            foreR: [0.2, 0.2, 1],
          },
        ],
        [
          0.48,
          {
            hips: [0, -12, -26],
            lean: [14, 0, 8],
            torso: [30, 0, 18],
            armR: [0.05, -0.95, -0.35],
            foreR: [-0.1, -0.8, -0.65],
            armL: [0.9, 0.3, -0.3],
            footR: [6, -22, 0],
          },
        ],
        [
          0.72,
          {
            hips: [0, -12, -25],
            torso: [28, 0, 16],
            armR: [0.05, -0.9, -0.45],
            foreR: [-0.1, -0.75, -0.7],
            footR: [6, -22, 0],
          },
        ],
      ],
    },
    skill_01: {
      seconds: 1.2,
      keys: [
        [
          0.34,
          {
            hips: [0, 4, -2],
            torso: [-16, 0, 0],
            head: [-18, 0, 0],
            armL: [0.5, -0.1, 0.95],
            foreL: [-0.15, -0.1, 1],
            armR: [0.5, -0.1, 0.95],
            foreR: [-0.15, -0.1, 1],
          },
        ],
        [
          0.48,
          {
            hips: [0, -8, -46],
            lean: [20, 0, 0],
            torso: [40, 0, 0],
            head: [-8, 0, 0],
            armL: [0.1, -0.75, -0.7],
            foreL: [-0.1, -0.65, -0.8],
            armR: [0.1, -0.75, -0.7],
            foreR: [-0.1, -0.65, -0.8],
            footL: [16, -14, 0],
            footR: [16, 8, 0],
          },
        ],
        [
          0.72,
          {
            hips: [0, -8, -44],
            torso: [38, 0, 0],
            armL: [0.1, -0.75, -0.7],
            armR: [0.1, -0.75, -0.7],
            footL: [16, -14, 0],
            footR: [16, 8, 0],
          },
        ],
      ],
    },
  },
};

/** Boulders held together by a fire inside. */
export function golem(): Figure {
  const human = new Human({ height: 216, shoulders: 38, hips: 17, head: 0.8 });
  const { skeleton, z } = human;
  const joint = (name: string) => skeleton.head(name);
  const end = (name: string) => skeleton.bones[skeleton.indexOf(name)]!.tail;
  // A point along a bone, from its joint at t = 0 to its end at 1; it lets the stones follow the
  // measures of the rig.
  const middle = (name: string, t = 0.5) => mixVec(joint(name), end(name), t);
  const rune = (p: Paint, x: number, y: number, size: number) => {
    p.line(
      (c) => {
        // The end angle is just over a full turn, so the ring closes. For size 9 the stem runs
        // from 9 above the centre to 13.5 below it.
        c.arc(x, y, size, 0, 6.3);
        c.moveTo(x, y - size);
        c.lineTo(x, y + size * 1.5);
        c.moveTo(x - size * 0.7, y - size * 0.2);
        c.lineTo(x + size * 0.7, y - size * 0.2);
        c.moveTo(x - size * 0.5, y + size * 0.5);
        c.lineTo(x + size * 0.5, y + size * 0.5);
      },
      size * 0.17,
      fire,
      { raise: -0.6, glow: 1 },
    );
  };
  // Forward is negative y, so the head hangs 9 in front of its joint and 5 above.
  const head = add(joint('head'), [0, -9, 5]);
  const shells = [
    boulder([0, 3, z.chest + 20], [46, 33, 33], 3, ['chest', 'spine'], {
      // The middle of the paint faces forwards, so the rune sits on the breast. The glowing cracks
      // take a seed other than the stone's, or they would follow the dark ones.
      paint: (p) => {
        rune(p, p.middle, p.h * 0.52, 9);
        cracks(p, 12, fire, 4, 1);
      },
    }),
    boulder([0, 2, z.waist - 6], [29, 23, 22], 4, ['spine', 'hips']),
    boulder(head, [16, 16, 17], 8, ['head'], {
      paint: (p) => {
        for (const side of [-1, 1]) {
          const [x, y] = [p.middle + side * 6.6, p.h * 0.5];
          p.fill((c) => c.ellipse(x, y, 4.6, 2.8, side * 0.35, 0, 7), '#1d1712', { raise: -0.9 });
          p.fill((c) => c.ellipse(x, y, 2.9, 1.6, side * 0.35, 0, 7), fire, { raise: -0.5, glow: 1 });
          p.fill((c) => c.ellipse(x, y, 1.3, 0.8, side * 0.35, 0, 7), '#fff3c4', { raise: -0.5, glow: 1 });
        }
        p.line(
          (c) => {
            c.moveTo(p.middle - 7, p.h * 0.68);
            // Six steps of 2.4 go from 7 left of the middle to 7.4 right of it, swinging between
            // 0.72 and 0.67 of the height like broken teeth.
            for (let i = 1; i <= 6; i++) c.lineTo(p.middle - 7 + i * 2.4, p.h * (i % 2 ? 0.72 : 0.67));
          },
          1.1,
          '#1d1712',
          { raise: -0.8 },
        );
      },
    }),
    boulder(add(joint('armL'), [3, 0, 6]), [23, 22, 20], 5, ['shoulderL', 'armL'], {
      mirror: true,
      // About three quarters of the width faces positive x, the outer side of this shoulder; the
      // middle would put the rune in front.
      paint: (p) => rune(p, p.w * 0.74, p.h * 0.45, 5),
    }),
    boulder(middle('armL', 0.72), [13, 14, 17], 6, ['armL'], { mirror: true }),
    boulder(middle('forearmL', 0.5), [18, 19, 24], 7, ['forearmL'], {
      mirror: true,
      paint: (p) => cracks(p, 21, fire, 3, 1),
    }),
    boulder(add(middle('handL', 0.7), [1, -1, -4]), [15, 16, 15], 9, ['handL'], { mirror: true }),
    boulder(middle('legL', 0.45), [15, 16, 25], 10, ['legL'], { mirror: true }),
    boulder(middle('shinL', 0.45), [16, 17, 27], 11, ['shinL'], { mirror: true }),
    boulder(add(mixVec(joint('footL'), end('footL'), 0.5), [0, 0, 0]), [14, 20, 9], 13, ['footL'], {
      mirror: true,
    }),
    // Crystals grow out of the back.
    ...(
      [
        [8, 26, 42, 20],
        [-12, 28, 36, 16],
        [-1, 32, 22, 13],
      ] as const
    ).map(([x, y, up, size], i): Shell => {
      const base: Vec = [x, y - 10, z.chest + up - 6];
      // Equal parts of back and up give a slant of 45 degrees, and the share of x fans the
      // crystals out sideways.
      const way = normalize([x * 0.04, 0.75, 0.75]);
      return {
        at: (u, v) => {
          const a = u * 2 * Math.PI;
          // The radius is 0 at v = 0, and the next row, 0.3, already has nearly the full one, so
          // straight facets form the point. For size 20 that is 4.76 at 0.3 and 5.6 at the foot.
          const r = v < 0.25 ? v * 4 * size * 0.01 : size * 0.28 * (v > 0.7 ? 1 : 0.85);
          // v = 0 is the tip and v = 1 the foot, sunk in the chest stone. A size of 20 gives a
          // length of 34.
          const along = add(base, scale(way, size * 1.7 * (1 - v)));
          return add(along, [Math.sin(a) * r * -1, Math.cos(a) * r * 0.7, Math.cos(a) * r * -0.7]);
        },
        us: [0, 0.2, 0.4, 0.6, 0.8, 1],
        vs: [0, 0.3, 1],
        bones: ['chest'],
        paint: (p) => {
          p.base(i ? '#ff9a3a' : '#ffc04d', { glow: 0.65, gloss: 1 });
          // The lines lie at fifths of the width, the same places as the inner columns in us, so
          // they light up the edges between the facets.
          for (let k = 1; k < 5; k++)
            p.line(
              (c) => {
                c.moveTo((p.w * k) / 5, 0);
                c.lineTo((p.w * k) / 5, p.h);
              },
              0.5,
              '#fff1bd',
              { glow: 1 },
            );
        },
      };
    }),
  ];
  return { skeleton, shells, clips: clipsFor(human, heavy), sockets: personSockets(human) };
}
