/*
 * Builds the bandit chief as one Figure: a rig of fixed proportions, painted shells hung on its
 * bones, motion clips and sockets. The Human comes first, since body, head, clothes, clips and
 * sockets are all made from it. The axe is modelled in place, where the weapon socket sits on the
 * right hand, and bound to that hand's bone so it swings with the arm. Forward is negative y and
 * up is positive z.
 */
import type { Figure } from '../core/Figure';
import type { Paint } from '../core/Paint';
import { beast, cloth, fur, meander, plate, shadeOf, trim } from '../core/patterns';
import { loft, type Ring } from '../core/Shell';
import { add, type Vec } from '../core/vec';
import { pauldron } from '../human/armour';
import { Body } from '../human/body';
import { belt, skirt } from '../human/clothes';
import { shoe } from '../human/dress';
import { bun, lock, scalp } from '../human/hair';
import { Head } from '../human/head';
import { clipsFor, type Bearing } from '../human/motions';
import { Human, personSockets } from '../human/rig';

/**
 * Carry and the keys of each deed name just the parts they set. In skill_01 the third number of
 * whirl goes from -30 through 180 to 360, and the last key holds 360. That is the same facing as
 * 0, so the spin ends square; a last key of 0 would ask for the whole turn to be undone.
 */
const brawler: Bearing = {
  rest: {
    hips: [0, 0, -6],
    footL: [5, -8, 0],
    footR: [6, 8, 0],
    stepL: [0, 0, 16],
    stepR: [0, 0, 30],
    lean: [0, 0, -8],
    torso: [4, 0, -6],
    head: [-16, 0, 8],
    armL: [0.7, -0.1, -0.85],
    foreL: [0.05, -0.6, -0.6],
    armR: [0.75, 0, -0.8],
    foreR: [0.35, -0.75, 0.05],
    blade: [0.35, 0.15, 0.95],
  },
  carry: { armR: [0.7, 0.2, -0.75], foreR: [0.5, -0.55, 0.2], blade: [0.4, 0.6, 0.75] },
  deeds: {
    attack_01: {
      seconds: 0.95,
      keys: [
        [
          0.32,
          {
            hips: [-3, 8, -8],
            lean: [-6, 0, -24],
            torso: [-12, 0, -30],
            armR: [0.7, 0.3, 0.75],
            foreR: [0.1, 0.4, 0.95],
            blade: [0.1, 0.95, 0.2],
          },
        ],
        [
          0.46,
          {
            hips: [0, -14, -24],
            lean: [18, 0, 8],
            torso: [28, 0, 20],
            armR: [0, -0.95, -0.1],
            foreR: [-0.2, -0.95, -0.35],
            blade: [-0.1, -0.9, -0.4],
            footR: [4, -26, 0],
            armL: [0.9, 0.4, 0],
          },
        ],
        [
          0.68,
          {
            hips: [0, -14, -23],
            torso: [26, 0, 18],
            armR: [0, -0.9, -0.2],
            foreR: [-0.2, -0.9, -0.4],
            blade: [-0.1, -0.85, -0.5],
            footR: [4, -26, 0],
          },
        ],
      ],
    },
    skill_01: {
      seconds: 1.1,
      keys: [
        [
          0.24,
          {
            hips: [0, 0, -18],
            torso: [10, 0, -40],
            armR: [0.9, 0.3, -0.2],
            foreR: [0.85, 0.4, 0.1],
            blade: [0.7, 0.6, 0.2],
            whirl: [0, 0, -30],
          },
        ],
        [
          0.46,
          {
            whirl: [0, 0, 180],
            armR: [1, -0.1, 0],
            foreR: [1, 0, 0.05],
            blade: [1, -0.1, 0],
            footL: [8, 0, 8],
            footR: [8, 0, 8],
          },
        ],
        [
          0.68,
          {
            whirl: [0, 0, 360],
            hips: [0, -8, -22],
            torso: [16, 0, 30],
            armR: [0.2, -0.9, -0.2],
            foreR: [-0.2, -0.95, -0.1],
            blade: [-0.4, -0.9, 0],
            footL: [8, -14, 0],
            footR: [8, 12, 0],
          },
        ],
        [1, { whirl: [0, 0, 360] }],
      ],
    },
  },
};

/** A mountain of a man with a beard, tattoos and an axe that he never lays down. */
export function banditChief(): Figure {
  const human = new Human({ height: 196, shoulders: 24, hips: 12, head: 1.02 }, { skirt: 44 });
  const body = new Body(human, 'stout');
  // Names are matched to colours by position, so the order matters.
  const [skin, hair, pelt, leather, iron] = ['#b9794f', '#3a1f14', '#6b4a30', '#4a2b1c', '#6a6f78'];
  const head = new Head(human, {
    skin,
    broad: 1.1,
    fierce: 1,
    brows: '#2c1710',
    // Paints in face units where y grows upward: the mouth lies at 5.2, the brow cut starts at
    // 16.6. The path follows the moustache from x -9 to 9, then drops to y -3, and fill closes it.
    beard: (c) => {
      c.fillStyle = 'rgba(45,24,16,.75)';
      c.beginPath();
      c.moveTo(-9, 9);
      c.quadraticCurveTo(-4, 6.5, -2.6, 7);
      c.quadraticCurveTo(0, 7.6, 2.6, 7);
      c.quadraticCurveTo(4, 6.5, 9, 9);
      c.lineTo(9, -3);
      c.lineTo(-9, -3);
      c.fill();
      // The lips go on after the beard, or its three-quarter opaque brown would darken them.
      c.fillStyle = '#8a3a30';
      c.beginPath();
      // A sweep of 7 is more than a full turn of about 6.28, so the ellipse closes; the circles
      // below do the same.
      c.ellipse(0, 5.2, 2.3, 0.6, 0, 0, 7);
      c.fill();
      // An old cut through the brow.
      c.strokeStyle = '#d9a088';
      c.lineWidth = 0.5;
      c.beginPath();
      c.moveTo(2.2, 16.6);
      c.lineTo(5.6, 8.6);
      c.stroke();
    },
  });
  // Relies on the rig offering a socket called weapon. Without it grip would be undefined and the
  // next line would throw.
  const grip = personSockets(human).find(({ name }) => name === 'weapon')!;
  const fist = add(human.skeleton.head('handR'), grip.offset);
  // Turns a distance along the shaft into a point: at(52) is 52 in front of the fist, at(50, 0,
  // -24) is 50 in front and 24 below it.
  const at = (forth: number, side = 0, up = 0): Vec => add(fist, [side, -forth, up]);
  // Shared by shaft and blades. The blades spread it first and then set their own front, so that
  // order must stay.
  const held = { bones: ['handR'], front: [0, 0, 1] as Vec };
  const tattoo = (p: Paint) => {
    cloth(p, skin, { gloss: 0.3 });
    // Empties the relief list in place, so bare skin keeps its colour without folds. Relief has to
    // be pushed after this call, as the torso does, or it is lost.
    p.folds.length = 0;
  };
  const shells = [
    ...head.shells(),
    scalp(head, hair, { front: 0.78, temple: 0.58 }),
    bun(head, hair, [0, 6, 1.02], [4, 4, 3.6]),
    lock(
      head,
      hair,
      [
        [0, 10, 1.04],
        [0, 14, 0.9],
        [0, 15, 0.6],
        [0, 13, 0.25],
      ],
      [
        [3, 2.4],
        [4.4, 3],
        [3.6, 2.4],
        [0.4, 0.3],
      ],
    ),
    // A full beard in three plaits.
    lock(
      head,
      hair,
      [
        [0, -8, 0.2],
        [0, -10.6, 0.04],
        [0, -11.4, -0.2],
        [0, -10, -0.5],
      ],
      [
        [6.4, 2.4],
        [6, 3],
        [3.6, 2.4],
        [0.3, 0.3],
      ],
    ),
    lock(
      head,
      hair,
      [
        [5.4, -6.4, 0.22],
        [6.2, -8.6, 0],
        [5.6, -9, -0.3],
      ],
      [
        [3, 2],
        [3, 2.2],
        [0.3, 0.3],
      ],
      { mirror: true },
    ),
    ...body.hand((p) => cloth(p, skin, { gloss: 0.25 }), 1.2),
    body.leg(1.2, (p) => cloth(p, '#5a4a3e', { pleats: 4, creases: 0.2 }), { loose: 3, end: 40 }),
    ...body.boot(
      (p) => {
        fur(p, pelt, { length: 3 });
        for (const y of [8, 18, 28]) p.band(y, 2.2, leather, { gloss: 0.4, raise: 0.5 });
      },
      48,
      2,
      shoe('#3a2418', '#8a6a4a'),
    ),
    body.wrap(
      150,
      92,
      0.4,
      (p) => {
        tattoo(p);
        const { middle: m } = p;
        // Chest, belly and a blue tiger's face on the skin.
        p.folds.push((x, y) => {
          // A round bump, 1 high at (a, b) and about 0.37 at distance r. At (m, 53) the belly
          // still gives 1.5 × 0.80 = 1.2 and the narrow dent takes off 0.9, leaving 0.3.
          const d = (a: number, b: number, r: number) => Math.exp(-(((x - a) ** 2 + (y - b) ** 2) / r ** 2));
          return 1.4 * (d(m - 9, 20, 8) + d(m + 9, 20, 8)) + 1.5 * d(m, 46, 15) - 0.9 * d(m, 53, 2.2);
        });
        // Lets the skin show through the beast. The alpha stays set on the canvas, hence the reset
        // to 1 below, without which later paint would be see-through too.
        p.color.globalAlpha = 0.55;
        beast(p, m, 24, 22, '#35566e');
        p.color.globalAlpha = 1;
        p.line(
          (c) => {
            c.moveTo(m - 20, 6);
            c.lineTo(m + 17, 54);
          },
          4.4,
          leather,
          { gloss: 0.5, raise: 0.5 },
        );
        // The studs follow the strap by their own numbers, from (m - 17, 10) to (m + 14.2, 50.8).
        // Moving the strap means moving these as well.
        for (let i = 0; i < 7; i++)
          p.fill((c) => c.arc(m - 17 + i * 5.2, 10 + i * 6.8, 1, 0, 7), '#c8a050', {
            metal: 0.9,
            gloss: 0.7,
            raise: 0.8,
          });
      },
      { rings: 8, cols: 16 },
    ),
    // A fur waistcoat, open in front.
    body.wrap(
      151,
      106,
      (t) => 3 + t,
      (p) => {
        fur(p, pelt, { length: 5 });
        // The arc of 48 to 312 leaves 96 degrees bare in front, so x 0 and p.w are the free edges,
        // and each gets a light border.
        for (const x of [0, p.w - 3]) p.fill((c) => c.rect(x - 1, -1, 4, p.h + 2), '#d9c4a0', { raise: 0.5 });
      },
      { rings: 5, cols: 13, arc: [48, 312], bones: ['chest', 'spine'] },
    ),
    body.limb(['arm', 'forearm'], [4, 8.6, 9.2, 8.6, 6.6], (p) => tattoo(p), {
      from: -0.12,
      bones: ['armL', 'forearmL', 'shoulderL'],
    }),
    body.limb(
      ['forearm', 'hand'],
      [6.8, 7.8, 6.4, 4.8],
      (p) => {
        plate(p, iron, '#a8864a');
        for (let i = 0; i < 4; i++)
          p.fill((c) => c.arc(p.middle, 3 + i * 5, 1.2, 0, 7), '#d9dce0', { metal: 1, gloss: 0.9, raise: 1 });
        trim(p, 0, 3, leather, { edge: '#a8864a' });
      },
      { to: 0.96 },
    ),
    ...pauldron(body, [
      {
        from: -0.4,
        to: 0.28,
        radii: [3, 11, 14, 15],
        rise: 3,
        paint: (p) => {
          fur(p, shadeOf(pelt, -0.2), { to: '#c9b08a', length: 5 });
          beast(p, p.middle, p.h * 0.45, 13, '#9aa0a8');
        },
      },
    ]),
    skirt(body, { top: 100, length: 40, grow: 2.6, flare: 0.24, folds: 7, cols: 14, rows: 3 }, (p) => {
      fur(p, pelt, { to: '#3d2618', length: 5 });
    }),
    skirt(body, { top: 100, length: 46, grow: 4, flare: 0.26, arc: [-20, 20], cols: 4, rows: 3 }, (p) => {
      // From the same top, this front cloth of 46 hangs 6 below the fur skirt of 40.
      cloth(p, '#7c2a1f', { pleats: 3 });
      trim(p, p.h - 8, 6, leather, { edge: '#a8864a', ornament: meander });
    }),
    belt(body, 107, 11, 4.2, (p) => {
      cloth(p, leather, { gloss: 0.5 });
      trim(p, 1, 9, '#5c3824', { edge: '#a8864a' });
      beast(p, p.middle, p.h / 2, 15, '#c8a050');
    }),
    // The axe: shaft, head with two blades, spike.
    loft({
      ...held,
      cols: 6,
      rings: [
        [...at(-34), 0.4, 0.4],
        [...at(-32), 2, 2],
        [...at(0), 1.7, 1.7],
        [...at(52), 1.8, 1.8],
        [...at(64), 1.4, 1.4],
        [...at(76), 0.1, 0.1],
      ] as Ring[],
      paint: (p) => {
        cloth(p, '#5b3a24', { gloss: 0.3 });
        // Ten leather turns, from 24 to 51. Texture y runs from the butt ring towards the spike,
        // so the iron in the next line lies at the far end.
        for (let y = 24; y < 52; y += 3) p.band(y, 1.4, leather, { raise: 0.3 });
        p.band(p.h - 24, 26, iron, { metal: 0.9, gloss: 0.7, raise: 0.3 });
      },
    }),
    ...[1, -1].map((side) =>
      loft({
        ...held,
        front: [1, 0, 0],
        cols: 6,
        follow: true,
        rings: [
          [...at(50, 0, side), 6, 2.4],
          [...at(50, 0, side * 9), 7, 1.6],
          [...at(50, 0, side * 17), 13, 0.9],
          [...at(50, 0, side * 24), 18, 0.15],
        ] as Ring[],
        paint: (p) => {
          // Runs once per blade. From first ring to last the section widens from 6 to 18 and thins
          // from 2.4 to 0.15, so the end near p.h is the cutting edge that the next line
          // brightens.
          p.base(iron, { metal: 0.9, gloss: 0.7 });
          p.band(p.h - 6, 9, '#dfe5ea', { metal: 0.8, gloss: 1, raise: -0.2 });
          p.band(p.h - 9, 1, shadeOf(iron, -0.5), { metal: 0.8, raise: -0.4 });
        },
      }),
    ),
  ];
  return { skeleton: human.skeleton, shells, clips: clipsFor(human, brawler), sockets: personSockets(human) };
}
