/*
 * Describes the individual people of a town and lets `townsman` or `townswoman` build them. Each
 * export is a function, so every call makes a new figure. Where a `look` is accepted it is spread
 * last and replaces whole entries: passing `rest` or `build` discards the one written here instead
 * of merging with it. Objects in the hands are made by `held`, and things on the ground by `loft`
 * on the `ground` bone. Some people replace the plain stand with a looping film of poses, which is
 * then passed through `flow` with the rig's own settings.
 */
import { film, flow, wave } from '../core/motion';
import { blossom, cloth, cloud, meander, medallion } from '../core/patterns';
import { loft, type Shell } from '../core/Shell';
import { add, type Vec } from '../core/vec';
import { bun, lock } from '../human/hair';
import { cap, scholarHat, strawHat } from '../human/hats';
import type { Head } from '../human/head';
import { pose, relaxed, type Stance } from '../human/rig';
import {
  calm,
  folded,
  held,
  skins,
  townsman,
  townswoman,
  wound,
  type Townsman,
  type Townswoman,
} from './townsfolk';

/** The hostess of the inn: red silk, one hand on her hip, a fan in the other. */
export const innkeeper = () =>
  townswoman({
    robe: '#b3283a',
    border: '#4a1522',
    ornament: blossom,
    strewn: blossom,
    skirtColor: '#e8b9a8',
    sash: '#d89a3a',
    face: { lips: '#c41f30' },
    rest: {
      ...calm,
      hips: [2.4, 0, -1],
      lean: [0, 4, 0],
      torso: [0, -5, 0],
      armL: [0.85, 0.3, -0.7],
      foreL: [-0.75, -0.35, -0.5],
      armR: [0.35, -0.3, -0.9],
      foreR: [0, -0.6, 0.75],
      blade: [0.2, -0.35, 0.9],
    },
    // The fan is one shell: a handle 0.7 thick up to 5, then a leaf that widens to 12.6 while its
    // depth stays at 0.3.
    extra: ({ human }) => [
      held(
        human,
        'R',
        [
          [-5, 0.7, 0.7],
          [5, 0.7, 0.7],
          [6, 2, 0.3],
          [12, 10, 0.3],
          [22, 12.6, 0.3],
          [27, 8, 0.3],
          [29, 0.3, 0.2],
        ],
        (p) => {
          p.base('#f4ead2', { gloss: 0.2 });
          // The handle takes up 10 of the 34 units from -5 to 29, so the brown band over 28
          // percent of the height ends close to where the leaf begins.
          p.band(0, p.h * 0.28, '#7a4a2a', { gloss: 0.4 });
          // A quarter and three quarters of the way around are opposite faces of the flat leaf, so
          // the flowers show from both sides.
          for (const x of [p.w * 0.25, p.w * 0.75]) {
            blossom(p, x, p.h * 0.55, 8, '#d8434c');
            blossom(p, x + 4, p.h * 0.75, 5, '#e88a92');
          }
        },
        { cols: 8 },
      ),
    ],
  });

/**
 * A beard with volume, which tapers from 3.6 to 0.3 as it falls below the chin, unlike the `beard`
 * setting, which is painted on the face. It takes its own colour and can be combined with the
 * painted one.
 */
const longBeard = (head: Head, hair: string): Shell[] => [
  lock(
    head,
    hair,
    [
      [0, -8.4, 0.14],
      [0, -10.4, -0.06],
      [0, -10.8, -0.4],
      [0, -9.4, -0.86],
    ],
    [
      [3.6, 1.4],
      [3.4, 1.8],
      [2.5, 1.4],
      [0.3, 0.3],
    ],
  ),
];

/** An old man of letters with a white beard, leaning on his stick. */
export const scholar = (look: Partial<Townsman> = {}) =>
  townsman({
    build: { height: 168, shoulders: 16 },
    robe: '#7b8087',
    border: '#2d3440',
    ornament: meander,
    strewn: cloud,
    length: 88,
    wide: true,
    hair: '#d9d6cf',
    skin: '#d8ae8c',
    face: { age: 1, brows: '#e4e1da' },
    hat: (head) => [scholarHat(head, '#2b3038')],
    // The stick reaches 74 behind the grip and 40 beyond it. `blade` in the stance below points
    // almost straight up, so the long part goes down towards the ground; changing either means
    // checking the other.
    extra: ({ human, head }) => [
      ...longBeard(head, '#e2dfd8'),
      held(
        human,
        'R',
        [
          [-74, 0.6, 0.6],
          [0, 1.2, 1.2],
          [26, 1.3, 1.3],
          [32, 2.4, 2.4],
          [36, 2.8, 2],
          [40, 0.4, 0.4],
        ],
        (p) => {
          cloth(p, '#6a4426', { gloss: 0.5 });
          // Adding x to the phase makes the ridges climb slantwise around the stick instead of
          // forming level rings.
          p.folds.push((x, y) => 0.4 * Math.sin(y * 0.7 + x));
        },
      ),
      // A scroll in the other hand.
      held(
        human,
        'L',
        [
          [-13, 1, 1],
          [-12, 2.3, 2.3],
          [12, 2.3, 2.3],
          [13, 1, 1],
        ],
        (p) => {
          p.base('#f0e4c4');
          // One rod at each end of the paper, 3 wide, and then the red tie, 2 wide and centred by
          // starting 1 before the middle.
          for (const y of [0, p.h - 3]) p.band(y, 3, '#7a3a26', { gloss: 0.5, raise: 0.2 });
          p.band(p.h / 2 - 1, 2, '#b8282a', { raise: 0.2 });
        },
      ),
    ],
    rest: {
      ...calm,
      hips: [0, 2, -3],
      lean: [7, 0, 0],
      torso: [12, 0, 0],
      head: [-22, 0, 4],
      armR: [0.34, -0.45, -0.85],
      foreR: [0, -0.8, -0.4],
      blade: [0, -0.06, 1],
      armL: [0.3, -0.2, -0.9],
      foreL: [-0.6, -0.75, 0.1],
      bladeL: [0.8, -0.5, 0.2],
    },
    ...look,
  });

/** A market woman with a headscarf and a basket of peaches. */
export const merchant = (look: Partial<Townswoman> = {}) =>
  townswoman({
    robe: '#c98a3a',
    border: '#6a3f22',
    strewn: cloud,
    skirtColor: '#5d7a6a',
    sash: '#8c2f28',
    wide: false,
    skin: '#e0b08a',
    // The whole hairdo is replaced, so the default `wound` with its pins does not stick through
    // the scarf.
    hairdo: (head, hair) => [bun(head, hair, [0, 7.5, 0.86], [4.6, 3.6, 4]), cap(head, '#b23a30', '#7c241e')],
    extra: ({ human }) => {
      // The casts are needed because a bare array literal would be inferred as `number[]`, which
      // does not fit a fixed triple. The shift drops the basket 13 below the grip.
      const basket = { shift: [-4, 0, -13] as Vec, front: [0, -1, 0] as Vec };
      // The peaches sit at -4.6, which is 8.4 above the middle of the basket. They are 8.8 long
      // but only 7 apart, so neighbours overlap by 1.8, and their sideways shifts of -5.4, -4 and
      // -2.6 keep the row from looking ruled.
      return [
        // The basket hangs on the left arm.
        held(
          human,
          'L',
          [
            [-13, 0.5, 0.5],
            [-12, 9, 7],
            [0, 11, 8],
            [12, 9, 7],
            [13, 0.5, 0.5],
          ],
          (p) => {
            p.base('#b98a4a', { gloss: 0.15 });
            // The product of two sines gives a chequer of bumps and hollows, which reads as
            // wickerwork. It is flat wherever either sine is zero.
            p.folds.push((x, y) => 0.45 * Math.sin(x * 1.5) * Math.sin(y * 1.5));
          },
          { cols: 8, ...basket, front: [0, 0, 1] },
        ),
        ...[-7, 0, 7].map((forth, i) =>
          held(
            human,
            'L',
            [
              [forth - 4.4, 0.3, 0.3],
              [forth - 2.6, 3.6, 3.6],
              [forth + 1.6, 4, 4],
              [forth + 4.4, 0.3, 0.3],
            ],
            (p) => cloth(p, i === 1 ? '#f0a07a' : '#ee8670', { to: '#c23a4a', gloss: 0.4 }),
            { cols: 6, shift: [-4 + (i - 1) * 1.4, 0, -4.6] },
          ),
        ),
      ];
    },
    rest: {
      ...calm,
      armL: [0.35, -0.1, -0.95],
      foreL: [0.1, -0.9, -0.1],
      bladeL: [0, -1, 0],
      armR: [0.4, -0.2, -0.9],
      foreR: [-0.1, -0.75, 0.45],
    },
    ...look,
  });

/** A child with two tufts of hair and a pinwheel. */
export const child = (look: Partial<Townsman> = {}) =>
  townsman({
    build: { height: 106, shoulders: 10.6, hips: 6, head: 0.86 },
    robe: '#d8423a',
    border: '#f0c84a',
    strewn: blossom,
    length: 20,
    sash: '#3d7a5a',
    trousers: '#3f6f9a',
    skin: '#f2c6a4',
    hair: '#241c1a',
    face: { woman: true, lips: '#d46a5a', broad: 0.35 },
    // The callback receives the head but not the hair colour, so the colour is written out again.
    // Whoever passes another `hair` should pass a `hat` too, as `flowerGirl` does.
    hat: (head) => [
      bun(head, '#241c1a', [6, 1, 0.98], [3.4, 3.2, 3.6], { mirror: true }),
      lock(
        head,
        '#241c1a',
        [
          [0, -6, 0.97],
          [0, -10, 0.87],
          [0, -10.8, 0.75],
        ],
        [
          [2, 0.7],
          [3.4, 0.9],
          [3, 0.3],
        ],
      ),
    ],
    // The stick ends at 26, and the four vanes span 22 to 26, so they are gathered around its tip.
    extra: ({ human }) => [
      held(
        human,
        'R',
        [
          [-12, 0.5, 0.5],
          [26, 0.5, 0.5],
        ],
        (p) => p.base('#a8763e'),
      ),
      ...[0, 1, 2, 3].map((i): Shell => {
        // Quarter turns place the vanes around the stick: 0 shifts by [5, 0, 0], 1 by [0, 0, 5], 2
        // by [-5, 0, 0] and 3 by [0, 0, -5], apart from rounding.
        const a = (i * Math.PI) / 2;
        const [dx, dz] = [Math.cos(a), Math.sin(a)];
        const colors = ['#e8403a', '#f2c53a', '#3f9ad8', '#58b05a'];
        return held(
          human,
          'R',
          [
            [22, 0.3, 0.3],
            [24, 4.4, 2.2],
            [26, 0.3, 0.3],
          ],
          (p) => p.base(colors[i]!, { gloss: 0.3 }),
          { cols: 4, shift: [dx * 5, 0, dz * 5] },
        );
      }),
    ],
    rest: {
      ...calm,
      armL: [0.5, 0, -0.9],
      foreL: [0.3, -0.4, -0.8],
      armR: [0.45, -0.4, -0.6],
      foreR: [0.1, -0.6, 0.8],
      blade: [0.1, -0.5, 0.85],
      head: [-16, 4, 0],
    },
    // This takes the place of `rest`, so the arm positions are given again here. A caller who
    // changes only `rest` will see no difference while this idle remains.
    idle: (human) => {
      // Later spreads win: the relaxed pose is the ground, `calm` adjusts feet and head, and the
      // arms come last. The film below reads `base.armR`, so it has to be present.
      const base = {
        ...relaxed,
        ...calm,
        armL: [0.6, 0, -0.8],
        foreL: [0.4, -0.5, -0.5],
        armR: [0.45, -0.5, -0.3],
        foreR: [0.1, -0.55, 0.85],
        blade: [0.1, -0.5, 0.85],
      } as Stance;
      // Bounces on its toes.
      const clip = film(1.6, true, (time) => {
        // Cutting off the negative half leaves a pause on the ground between hops. The wave runs
        // at twice the rate of the sideways sway.
        const up = Math.max(wave(time * 2), 0);
        // With `up` at 1 the hips rise from -2 to 1 while both steps lift to 22; with `up` at 0
        // the feet are back down. The hips and feet use the same value, so they cannot drift
        // apart.
        return pose(human, {
          ...base,
          hips: [wave(time) * 1.5, 0, -2 + up * 3],
          head: [-16, wave(time) * 8, wave(time, 0.2) * 8],
          stepL: [up * 22, 0, 8],
          stepR: [up * 22, 0, 12],
          armR: add(base.armR, [wave(time) * 0.2, 0, up * 0.2]),
        });
      });
      return flow(human.skeleton, clip, human.flow);
    },
    ...look,
  });

/**
 * Shared by the `hair` entry and the plaits in the hat callback, which is not told the hair
 * colour.
 */
const PLAITS = '#5a3422';

/** A girl with two plaits, in a long pink frock, who holds out a bunch of flowers. */
export const flowerGirl = () =>
  child({
    build: { height: 98, shoulders: 9.4, hips: 6.6, head: 0.88 },
    robe: '#ee9fb2',
    border: '#fff2dc',
    length: 44,
    sash: '#5f9a52',
    trousers: '#fbe6d4',
    hair: PLAITS,
    // Replaces the child's tufts and fringe. Each plait hangs beside the head from front to back,
    // and the mirrored golden bun makes the bow on both sides.
    hat: (head) => [
      lock(
        head,
        PLAITS,
        [
          [8.4, 2, 0.5],
          [10.6, 0.5, 0.2],
          [10.8, -2, -0.2],
          [10, -4, -0.55],
        ],
        [
          [2.2, 2.2],
          [2.6, 2.4],
          [2.2, 2],
          [0.8, 0.8],
        ],
        { mirror: true },
      ),
      bun(head, '#ffd24a', [8.6, -1.5, 0.66], [2.2, 2.2, 2.2], { mirror: true }),
    ],
    // The flowers replace the pinwheel, while the stance and the bouncing of `child` are kept.
    // Steps of 1.6 radians are close to a quarter turn, so the four blossoms stand around the
    // stems at a distance of 4: the second is at about [-0.1, 0, 4].
    extra: ({ human }) => [
      held(
        human,
        'R',
        [
          [-12, 1.6, 1.6],
          [10, 0.8, 0.8],
          [18, 2.6, 2.6],
        ],
        (p) => p.base('#5f9a52'),
      ),
      ...['#ff6f8a', '#ffd24a', '#fff2f4', '#c58aff'].map((petals, i) =>
        held(
          human,
          'R',
          [
            [14, 0.3, 0.3],
            [18, 4, 4],
            [22, 3.4, 3.4],
            [24, 0.3, 0.3],
          ],
          (p) => p.base(petals, { gloss: 0.2 }),
          { shift: [Math.cos(i * 1.6) * 4, 0, Math.sin(i * 1.6) * 4] },
        ),
      ),
    ],
  });

// More people for the first town.

/** Somebody out for a meal, in dark silk. */
export const diner = () =>
  townsman({
    robe: '#3f5a4c',
    border: '#c9a55a',
    strewn: medallion,
    length: 86,
    wide: true,
    beard: 'short',
    trunk: 'stout',
    build: { shoulders: 18, hips: 11 },
    face: { broad: 0.7 },
    hat: (head) => [cap(head, '#26332d', '#c9a55a')],
    rest: folded,
  });

/**
 * A base for quiet visitors. The sash repeats the border colour explicitly, so passing another
 * `border` leaves the sash as it is.
 */
export const guest = (look: Partial<Townsman> = {}) =>
  townsman({
    robe: '#a9b4bd',
    border: '#5a6a86',
    ornament: cloud,
    length: 86,
    wide: true,
    skin: skins[2],
    sash: '#5a6a86',
    rest: folded,
    ...look,
  });

/**
 * The robe of 50 is short enough to get three rows instead of five, and it leaves the trousers in
 * view.
 */
export const traveller = (look: Partial<Townsman> = {}) =>
  townsman({
    robe: '#8a6a4a',
    border: '#4a3626',
    length: 50,
    trousers: '#6c6255',
    skin: skins[1],
    hat: (head) => [strawHat(head)],
    rest: calm,
    ...look,
  });

/**
 * Both hands rest on the hips through equal arm vectors. The build names only the shoulders; a
 * caller who passes a `build` without them gets the 17 of `townsman`, not 19.
 */
export const docker = (look: Partial<Townsman> = {}) =>
  townsman({
    robe: '#6f7f8c',
    border: '#3a444e',
    length: 26,
    trousers: '#4d4a44',
    skin: '#b9835a',
    build: { shoulders: 19 },
    sash: '#8c3a2c',
    beard: 'short',
    hat: (head) => [cap(head, '#d6cbb4', '#a89a80')],
    rest: {
      ...calm,
      armL: [0.8, 0.2, -0.7],
      foreL: [-0.7, -0.4, -0.5],
      armR: [0.8, 0.2, -0.7],
      foreR: [-0.7, -0.4, -0.5],
    },
    ...look,
  });

/**
 * Arms are crossed in front. The forearms differ in height, 0.2 against 0.3, so that they do not
 * lie in the same place.
 */
export const disciple = (look: Partial<Townsman> = {}) =>
  townsman({
    robe: '#27303e',
    border: '#8c2a2a',
    ornament: meander,
    length: 46,
    trousers: '#1f2530',
    face: { fierce: 0.7 },
    sash: '#8c2a2a',
    rest: {
      ...calm,
      armL: [0.3, -0.3, -0.9],
      foreL: [-0.85, -0.45, 0.2],
      armR: [0.3, -0.3, -0.9],
      foreR: [-0.85, -0.45, 0.3],
    },
    ...look,
  });

/** Sways, with a gourd of wine. */
export const drunkard = () =>
  townsman({
    robe: '#9a8f7a',
    border: '#6b5a44',
    length: 54,
    skin: '#d98f6e',
    beard: 'short',
    face: { age: 0.4, broad: 0.3 },
    hair: '#3a322c',
    // The radii shape the gourd: a belly of 5.6, a waist of 2, a smaller bulge of 3.4 and a thin
    // neck.
    extra: ({ human }) => [
      held(
        human,
        'R',
        [
          [-9, 0.3, 0.3],
          [-7, 5, 5],
          [-1, 5.6, 5.6],
          [4, 2, 2],
          [7, 3.4, 3.4],
          [10, 1.2, 1.2],
          [13, 1.2, 1.2],
        ],
        (p) => cloth(p, '#c9893a', { gloss: 0.7, to: '#8c5420' }),
        { cols: 8 },
      ),
    ],
    rest: { ...calm, armR: [0.4, -0.4, -0.7], foreR: [-0.2, -0.6, 0.7], blade: [-0.2, -0.2, 1] },
    // The parts follow the same wave with different phases, so they never all turn at once. Lean
    // and torso tilt against the hips, which keeps the body roughly over the feet, while the feet
    // themselves stay fixed. The drinking arm uses only the positive half of its wave, so it rises
    // and then rests; `blade` shares that phase and tips the gourd as the arm lifts.
    idle: (human) => {
      const clip = film(3, true, (time) =>
        pose(human, {
          ...relaxed,
          hips: [wave(time) * 6, wave(time, 0.3) * 3, -4],
          lean: [4 + wave(time, 0.2) * 3, -wave(time) * 7, 0],
          torso: [8 + wave(time, 0.4) * 6, -wave(time, 0.1) * 9, wave(time, 0.3) * 8],
          head: [-8 + wave(time, 0.5) * 10, wave(time, 0.3) * 12, 0],
          footL: [6, -5, 0],
          footR: [6, 6, 0],
          armR: [0.4, -0.5, -0.5 + Math.max(wave(time, 0.6), 0) * 0.5],
          foreR: [-0.3, -0.6, 0.8],
          blade: [-0.3, 0.4 * wave(time, 0.6), 0.9],
          armL: [0.7, 0.1 * wave(time), -0.7],
          foreL: [0.4, -0.5, -0.6],
        }),
      );
      return flow(human.skeleton, clip, human.flow);
    },
  });

/** Beats a great red drum. */
export const drummer = () =>
  townsman({
    furniture: true,
    robe: '#c23a2a',
    border: '#e0b04a',
    length: 40,
    trousers: '#7a2a20',
    sash: '#2a2a30',
    skin: skins[1],
    hat: (head) => [cap(head, '#e0b04a', '#c23a2a')],
    // The drum stands 52 in front, between heights 50 and 92. It hangs on the `ground` bone, so it
    // stays put while the body moves, and `furniture` above is what asks the rig for the ground.
    // The sticks belong to the hands.
    extra: ({ human }) => [
      ...(['L', 'R'] as const).map((side) =>
        held(
          human,
          side,
          [
            [-5, 0.8, 0.8],
            [20, 0.9, 0.9],
            [24, 1.8, 1.8],
            [27, 0.3, 0.3],
          ],
          (p) => cloth(p, '#d8b27a', { to: '#b8302a' }),
        ),
      ),
      loft({
        rings: [
          [0, -52, 92, 0.3, 0.3],
          [0, -52, 91.8, 25, 25],
          [0, -52, 88, 26, 26],
          [0, -52, 70, 30, 30],
          [0, -52, 52, 26, 26],
          [0, -52, 50, 22, 22],
        ],
        cols: 14,
        // The drum stands on the ground.
        bones: ['ground'],
        paint: (p) => {
          cloth(p, '#a82820', { gloss: 0.5 });
          // The profile first crosses the flat top from 0.3 to 25, so a band of 25.5 covers the
          // skin and just passes the rim. The golden hoop starts at 25 and hides the seam.
          p.band(0, 25.5, '#ecd9b0', { gloss: 0.3 });
          for (const y of [25, p.h - 8]) p.band(y, 5, '#e0b04a', { metal: 0.8, gloss: 0.6, raise: 0.3 });
          // Adding a half centres each cloud in its sixth of the way around, so none is cut by the
          // seam at x = 0.
          for (let i = 0; i < 6; i++) cloud(p, ((i + 0.5) * p.w) / 6, p.h * 0.62, 16, '#e0b04a');
        },
      }),
    ],
    rest: calm,
    idle: (human) => {
      // The absolute value gives two lifts for each full wave, and it must come first, since a
      // negative number to the power 0.7 is NaN. The power itself lifts the middle values, 0.5 to
      // about 0.62, so the sticks linger high and drop quickly.
      const beat = (time: number) => Math.abs(wave(time / 2)) ** 0.7;
      const clip = film(1.2, true, (time) => {
        // The halving in `beat` turns these into wave(time) and wave(time + 0.25), which puts the
        // second stick a quarter of a wave ahead and makes the strokes alternate.
        const [l, r] = [beat(time * 2), beat(time * 2 + 0.5)];
        // A stick is down when its value is 0 and raised at 1: the left arm then goes from -0.7 to
        // 0.05. The hips sink by 1.5 and the torso bends 4 further as the left stick falls.
        return pose(human, {
          ...relaxed,
          hips: [wave(time) * 1.5, 0, -4 - (1 - l) * 1.5],
          torso: [14 - l * 4, 0, wave(time) * 7],
          head: [-14, 0, 0],
          footL: [5, -4, 0],
          footR: [5, 4, 0],
          armL: [0.5, -0.6, -0.7 + l * 0.75],
          foreL: [-0.1, -0.9, -0.15 + l * 0.8],
          armR: [0.5, -0.6, -0.7 + r * 0.75],
          foreR: [-0.1, -0.9, -0.15 + r * 0.8],
        });
      });
      return flow(human.skeleton, clip, human.flow);
    },
  });

/** A singer of the opera in full dress. */
export const singer = () =>
  townswoman({
    robe: '#f0e6ea',
    border: '#c9346a',
    ornament: blossom,
    strewn: blossom,
    skirtColor: '#f2a6bd',
    sash: '#3f8fb8',
    face: {
      skin: '#fbe6de',
      lips: '#c4142c',
      // The sign of `side` mirrors both the position and the tilt of the rouge. The end angle of 7
      // exceeds a full turn of about 6.28, so the ellipse closes. The alpha is put back to 1 so
      // that whatever is drawn later on this canvas is not faded.
      marks: (c) => {
        c.globalAlpha = 0.55;
        c.fillStyle = '#e0486a';
        for (const side of [-1, 1]) {
          c.beginPath();
          c.ellipse(side * 4.6, 11.4, 3, 4.6, side * -0.4, 0, 7);
          c.fill();
        }
        c.globalAlpha = 1;
      },
    },
    // Keeps the standard coiffure and adds three beads. For i = -1 the colour index is 0 and the
    // place is [-5, -4, 0.99]; the middle one sits at [0, -5, 1.04], so the row curves with the
    // brow.
    hairdo: (head, hair) => [
      ...wound(head, hair),
      ...[-1, 0, 1].map((i) =>
        bun(
          head,
          ['#ffd34f', '#5fd0ff', '#ffd34f'][i + 1]!,
          [i * 5, -5 + Math.abs(i), 1.04 - Math.abs(i) * 0.05],
          [1.9, 1.6, 1.9],
        ),
      ),
    ],
    rest: {
      ...calm,
      armL: [0.7, -0.3, -0.2],
      foreL: [0.2, -0.6, 0.8],
      armR: [0.5, -0.3, -0.8],
      foreR: [-0.6, -0.7, 0.2],
      torso: [0, 5, 8],
    },
  });

/**
 * The head must follow the spread, or the one in `folded` would win.
 */
export const entertainer = () =>
  townswoman({
    robe: '#7a4a9a',
    border: '#e0b04a',
    ornament: blossom,
    strewn: blossom,
    skirtColor: '#d8b8e6',
    sash: '#e0b04a',
    rest: { ...folded, head: [-10, 8, 6] },
  });

/** Plays the two-stringed fiddle on a stool. */
export const fiddler = () =>
  townsman({
    build: { height: 170 },
    furniture: true,
    robe: '#4f5a72',
    border: '#2a3042',
    length: 50,
    hair: '#b9b4aa',
    face: { age: 0.8 },
    beard: 'short',
    hat: (head) => [cap(head, '#2a3042')],
    // The fiddle's box lies 36 to 45 behind the left grip and its neck runs on to 26. With
    // `bladeL` pointing up, the box hangs below the hand. The bow is a plain rod in the right
    // hand, and the stool has its top at 44, fixed to the ground.
    extra: ({ human, head }) => [
      ...longBeard(head, '#c4bfb4'),
      held(
        human,
        'L',
        [
          [-46, 0.3, 0.3],
          [-45, 5, 5],
          [-36, 5, 5],
          [-35.6, 0.9, 0.9],
          [18, 0.8, 0.8],
          [22, 1.6, 1.6],
          [26, 0.3, 0.3],
        ],
        (p) => {
          cloth(p, '#5a2a1a', { gloss: 0.7 });
          p.band(0, 8, '#d9c9a0', { raise: 0.1 });
        },
      ),
      held(
        human,
        'R',
        [
          [-8, 0.6, 0.6],
          [44, 0.4, 0.4],
        ],
        (p) => p.base('#d8c49a', { gloss: 0.3 }),
      ),
      loft({
        rings: [
          [0, 14, 44, 0.3, 0.3],
          [0, 14, 43.8, 16, 14],
          [0, 14, 38, 16, 14],
          [0, 14, 37, 11, 10],
          [0, 14, 2, 14, 12],
          [0, 14, 0, 14, 12],
        ],
        cols: 8,
        bones: ['ground'],
        paint: (p) => cloth(p, '#7a4a2a', { gloss: 0.4, pleats: 8 }),
      }),
    ],
    rest: calm,
    // Sitting exists only in this clip; `rest` is given because the type demands it.
    idle: (human) => {
      const clip = film(2, true, (time) => {
        // One value drives both the bowing arm and the sway of the torso, so the body follows the
        // stroke.
        const bow = wave(time);
        // Subtracting the rig's hip height puts the hips at 50 whatever the build, just above the
        // stool's top of 44, and the 14 matches the stool's place behind. Move the stool and this
        // pose together. The forearm's x swings between -0.7 and 0 as `bow` goes from -1 to 1.
        return pose(human, {
          ...relaxed,
          hips: [0, 14, 50 - human.z.hip],
          torso: [6, wave(time, 0.25) * 4, bow * 4],
          head: [6, 8 + wave(time, 0.2) * 4, 0],
          footL: [4, -26, 0],
          footR: [4, -24, 0],
          armL: [0.35, -0.5, -0.75],
          foreL: [-0.2, -0.85, 0.5],
          bladeL: [0, -0.12, 1],
          armR: [0.6 + bow * 0.15, -0.35, -0.7],
          foreR: [-0.35 + bow * 0.35, -0.85, -0.1],
          blade: [-0.95, -0.1, 0.05],
        });
      });
      return flow(human.skeleton, clip, human.flow);
    },
  });
