/*
 * Dresses people of the town and beyond, each as a set of options handed to townsman, townswoman
 * or guard, which do the building. Hats, hair and extras are callbacks, since their shells need
 * the head or human that the builder supplies. Things carried are lofted along a line through the
 * right hand, with distances counted from the fist, and the blade direction of the rest pose
 * decides where that line points.
 */
import { blossom, cloth, cloud, meander, medallion, strands, taiji, trim } from '../core/patterns';
import type { Shell } from '../core/Shell';
import { crown } from '../human/dress';
import { bun, lock } from '../human/hair';
import { hat, strawHat } from '../human/hats';
import type { Head } from '../human/head';
import type { Human } from '../human/rig';
import { guard } from './guard';
import { calm, folded, held, townsman, townswoman, wound } from './townsfolk';

/**
 * Hangs a lock from the chin. Length moves the lower two rings only: for 0.8 they sit at -0.38 and
 * -0.86. Width stretches the upper three sideways and leaves their depth alone. Length has to stay
 * above 0, or the lower rings fall together with the second.
 */
const beard = (head: Head, hair: string, length: number, width = 1): Shell =>
  lock(
    head,
    hair,
    [
      [0, -8.4, 0.14],
      [0, -10.4, -0.06],
      [0, -10.8, -0.06 - length * 0.4],
      [0, -9.4, -0.06 - length],
    ],
    [
      [3.6 * width, 1.4],
      [3.8 * width, 1.8],
      [2.7 * width, 1.4],
      [0.3, 0.3],
    ],
  );

/** A staff in the right hand, as long as its bearer, with the top that the rings describe. */
const staff = (human: Human, color: string, top: [number, number, number][], tip: string, glow: number) => [
  held(
    human,
    'R',
    [
      [-92, 0.4, 0.4],
      [-91, 1.2, 1.2],
      [62, 1.2, 1.2],
    ],
    (p) => cloth(p, color, { gloss: 0.5 }),
  ),
  held(human, 'R', top, (p) => p.base(tip, { glow, gloss: 0.6 }), { cols: 8 }),
];

/**
 * The blade direction is nearly straight up, so a staff stands upright, and the left forearm
 * crosses the body. The satisfies check compares the pose with calm's type without widening it.
 */
const leaning = {
  ...calm,
  armR: [0.5, -0.2, -0.85],
  foreR: [0.25, -0.85, 0.1],
  blade: [0.03, -0.04, 1],
  armL: [0.3, -0.2, -0.9],
  foreL: [-0.5, -0.75, 0.1],
} satisfies typeof calm;

/** The head of the town's temple, in apricot silk bordered with the signs of yin and yang, and with a horsetail whisk. */
export const abbot = () =>
  townsman({
    build: { height: 180 },
    robe: '#e0a03a',
    border: '#2a2622',
    ornament: taiji,
    strewn: cloud,
    length: 88,
    wide: true,
    hair: '#8d8a86',
    face: { age: 0.6 },
    // The grey is written out here, in hair and in the beard, so the three must be changed
    // together.
    hat: (head) => [
      bun(head, '#8d8a86', [0, 1.5, 1.13], [3.2, 3.2, 3.2]),
      ...crown(head, '#2a2622', '#ffd24a'),
    ],
    // Handle and hair of the whisk overlap from 18 to 19, so no gap shows. The pose below points
    // the blade line downward, so the strands hang.
    extra: ({ human, head }) => [
      beard(head, '#8d8a86', 0.8),
      held(
        human,
        'R',
        [
          [-8, 0.9, 0.9],
          [16, 0.9, 0.9],
          [17, 1.8, 1.8],
          [19, 1.8, 1.8],
        ],
        (p) => cloth(p, '#6a3a22', { gloss: 0.6 }),
      ),
      held(
        human,
        'R',
        [
          [18, 1.6, 1.6],
          [26, 3.4, 3.4],
          [44, 3.8, 3.2],
          [58, 0.4, 0.4],
        ],
        (p) => strands(p, '#f6f3ea', 4, 0.4),
        { cols: 8 },
      ),
    ],
    rest: {
      ...folded,
      armR: [0.35, -0.3, -0.9],
      foreR: [-0.3, -0.85, 0.25],
      blade: [0.55, -0.35, -0.75],
    },
  });

/** Guards the holy fire: black and flame-coloured, under a tall pointed hat, with a torch on a staff. */
export const firePriest = () =>
  townsman({
    build: { height: 178 },
    robe: '#2e2226',
    border: '#f07a22',
    ornament: cloud,
    length: 88,
    wide: true,
    sash: '#f0a83a',
    skin: '#b9805a',
    beard: 'short',
    face: { fierce: 0.4 },
    hat: (head) => [
      hat(
        head,
        [
          [30, 0.2],
          [22, 2.6],
          [9, 7.4],
          [-2, 10, 11, 11.6],
          [-7, 10.6, 11.6, 12.2],
        ],
        (p) => {
          // The rings run from the point at 30 down to the brim at -7, so the colour turns from
          // orange at the tip to dark red, and the trim near p.h borders the brim.
          cloth(p, '#f07a22', { to: '#a8241a', pleats: 5 });
          trim(p, p.h - 6, 5, '#2e2226', { edge: '#ffd24a' });
        },
      ),
    ],
    // Spread because staff gives two shells. Its shaft ends at 62, so the bowl starts at 58 to
    // take in the end; the flame starts at 66, below the bowl's rim at 69.
    extra: ({ human }) => [
      ...staff(
        human,
        '#3a2620',
        [
          [58, 1, 1],
          [64, 5.4, 5.4],
          [68, 5.8, 5.8],
          [69, 0.4, 0.4],
        ],
        '#d8a03a',
        0,
      ),
      held(
        human,
        'R',
        [
          [66, 4, 4],
          [72, 5, 5],
          [82, 2.8, 2.8],
          [94, 0.2, 0.2],
        ],
        (p) => {
          p.base('#ff8a22', { glow: 1 });
          // Texture y 0 is the lowest ring, so the pale yellow lies at the root of the flame.
          p.band(0, p.h * 0.45, '#ffe07a', { glow: 1 });
        },
        { cols: 7 },
      ),
    ],
    rest: leaning,
  });

/** Has watched the demons' tower for so long that his hat has faded; his lamp never goes out. */
export const towerKeeper = () =>
  townsman({
    build: { height: 172, shoulders: 16 },
    robe: '#55707a',
    border: '#d8d2bc',
    length: 74,
    wide: true,
    sash: '#8a5a32',
    hair: '#dcd8ce',
    face: { age: 0.9 },
    hat: (head) => [strawHat(head)],
    // The lamp is the staff's own top, with glow 1; it spans 58 to 80 and closes over the shaft's
    // end.
    extra: ({ human, head }) => [
      beard(head, '#dcd8ce', 0.5),
      ...staff(
        human,
        '#5a3a24',
        [
          [58, 1, 1],
          [62, 4.4, 4.4],
          [74, 5, 5],
          [80, 1, 1],
        ],
        '#ffc85a',
        1,
      ),
    ],
    rest: leaning,
  });

/** An elder of the guilds who seals demons: silver on black, white-haired, with a silver-headed staff. */
export const sealingElder = () =>
  townsman({
    build: { height: 182 },
    robe: '#3a3644',
    border: '#c8ccd8',
    ornament: meander,
    strewn: medallion,
    length: 88,
    wide: true,
    sash: '#b8282a',
    hair: '#eceae4',
    face: { age: 0.8, fierce: 0.5 },
    hat: (head) => [bun(head, '#eceae4', [0, 2, 1.14], [3.2, 3.2, 4]), ...crown(head, '#c8ccd8', '#ff4a3a')],
    // The staff's head is flat, up to 8.6 one way but 1.4 the other through its body. The beard of
    // 1.3 reaches down to -1.36.
    extra: ({ human, head }) => [
      beard(head, '#eceae4', 1.3, 1.2),
      ...staff(
        human,
        '#7a2420',
        [
          [60, 1.2, 1.2],
          [64, 6.4, 1.4],
          [74, 8.6, 1.4],
          [84, 5, 1.4],
          [92, 0.2, 0.2],
        ],
        '#d8dce8',
        0.2,
      ),
    ],
    rest: leaning,
  });

/** A trader from beyond the desert: white turban, black beard, wine-red brocade. */
export const desertTrader = () =>
  townsman({
    build: { height: 174, shoulders: 18.5, hips: 10.5 },
    trunk: 'stout',
    robe: '#8c2f5e',
    border: '#e8b84a',
    ornament: blossom,
    strewn: medallion,
    length: 52,
    sash: '#2f9c8a',
    trousers: '#efe6d0',
    skin: '#a86f48',
    hair: '#1d1614',
    beard: 'short',
    face: { broad: 0.5 },
    hat: (head) => [
      hat(
        head,
        [
          [9, 0.2],
          [8.4, 5],
          [5, 11],
          [0, 13.6],
          [-4, 12.4],
          [-6.6, 10],
        ],
        (p) => {
          cloth(p, '#f4efe2');
          // Adds slanted ridges to the cloth's relief. They repeat about every 4.8 in y, and a
          // step of 1 in x shifts them by 0.27, which reads as wound cloth.
          p.folds.push((x, y) => 0.7 * Math.sin(y * 1.3 + x * 0.35));
          p.fill((c) => c.ellipse(p.middle, p.h * 0.62, 2, 2.6, 0, 0, 7), '#e02a3a', {
            gloss: 1,
            raise: 0.8,
          });
        },
        { cols: 12 },
      ),
    ],
    extra: ({ head }) => [beard(head, '#1d1614', 0.35, 1.7)],
    rest: folded,
  });

/**
 * One value for the hair, its winding and the loops, so they stay alike.
 */
const SILVER = '#dfe6f4';

/** A fairy with silver hair, who gathers the spirits' light in a lotus. */
export const fairy = () =>
  townswoman({
    robe: '#f2f0ff',
    border: '#7f74d8',
    ornament: blossom,
    skirtColor: '#b9b6f2',
    sash: '#ffd98a',
    hair: SILVER,
    face: { brows: '#8a90a8', eyes: '#4a6ad8' },
    // Each loop climbs from 1.12 to 1.64 and comes back to 1.3 nearer the middle. A single size
    // pair serves all six points, so the thickness is even.
    hairdo: (head) => [
      ...wound(head, SILVER),
      // Two loops stand above it.
      lock(
        head,
        SILVER,
        [
          [2.4, 3, 1.12],
          [7.4, 3.4, 1.26],
          [9.6, 3.8, 1.46],
          [7.4, 4, 1.64],
          [3.6, 3.8, 1.56],
          [1.4, 3.4, 1.3],
        ],
        [[1.5, 1.5]],
        { mirror: true },
      ),
    ],
    // The flower opens from 0.3 to 7.6 and closes again at 8.4. The pose points the blade line up,
    // which keeps the lotus upright on the hand.
    extra: ({ human }) => [
      held(
        human,
        'R',
        [
          [-2, 0.3, 0.3],
          [0, 5, 5],
          [5, 7.6, 7.6],
          [8, 5.6, 5.6],
          [8.4, 0.3, 0.3],
        ],
        (p) => {
          p.base('#ff9ac8', { glow: 0.5 });
          p.band(p.h * 0.6, p.h, '#fff2b8', { glow: 1 });
        },
        { cols: 8, shift: [0, 0, 3] },
      ),
    ],
    rest: {
      ...calm,
      armL: [0.6, -0.1, -0.8],
      foreL: [0.35, -0.7, 0.1],
      armR: [0.4, -0.35, -0.8],
      foreR: [-0.1, -0.85, 0.45],
      blade: [0, -0.1, 1],
    },
  });

/** Holds the nobles' forbidden ground: black mail under gold, a red cloak, and two long feathers. */
export const general = () =>
  guard({
    tunic: '#7a1f24',
    iron: '#3a3a44',
    gold: '#e8b84a',
    cloak: '#b3242c',
    // Called by guard with its own head, and placed after the helmet. Each feather rises to 2.7,
    // then droops to 2.2 while it sweeps 48 back. The cloak colour above is what makes guard add a
    // cape.
    crest: (head) => [
      lock(
        head,
        '#d89a3a',
        [
          [4, 1, 1.2],
          [9, 3, 1.9],
          [17, 14, 2.6],
          [24, 32, 2.7],
          [28, 48, 2.2],
        ],
        [
          [1, 0.6],
          [1.8, 0.6],
          [2, 0.6],
          [1.8, 0.6],
          [0.2, 0.2],
        ],
        { mirror: true },
      ),
    ],
  });
