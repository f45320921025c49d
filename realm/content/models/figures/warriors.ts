/*
 * Builds two sword fighters ready to animate, a man and a woman, from measurements, colours and
 * painter callbacks. Both builders go the same way: a Human gives the skeleton, a Body and a Head
 * made from that same Human give shapes that fit it, and the shells list dresses them. A garment
 * gets its size from numbers and its look from a callback whose later strokes cover the earlier
 * ones. Skeleton, clips and sockets in the result come from the one Human, so they belong
 * together.
 */
import type { Figure } from '../core/Figure';
import { beast, blossom, cloth, cloud, lamellar, meander, plate, shadeOf, trim } from '../core/patterns';
import { pauldron } from '../human/armour';
import { swordsman } from '../human/bearings/swordsman';
import { Body } from '../human/body';
import { belt, cape, ribbon, skirt } from '../human/clothes';
import { crown, shoe } from '../human/dress';
import { bun, lock, mane, scalp } from '../human/hair';
import { Head } from '../human/head';
import { clipsFor, playerClips } from '../human/motions';
import { Human, personSockets } from '../human/rig';

const red = '#9c2322';
const wine = '#5d1418';
const gold = '#cf9a45';
const iron = '#59606e';
const rim = { metal: 0.9, gloss: 0.6, raise: 0.4 };

/** Lamellar mail, lacquered shoulder guards with beasts' heads, a red cloak. */
export function warriorMan(): Figure {
  // Body.section compares the shoulders with 18.5 for a man, so 19.5 makes the chest about 5%
  // wider (19.5 / 18.5 = 1.054) and leaves the waist as it is.
  const human = new Human({ height: 186, shoulders: 19.5, hips: 9.5, head: 1 }, { skirt: 58, cape: 100 });
  const body = new Body(human, 'man');
  const skin = '#d9a47c';
  const head = new Head(human, { skin, fierce: 0.6 });
  const hair = '#1d1715';
  const shells = [
    ...head.shells(),
    scalp(head, hair, { front: 0.85 }),
    bun(head, hair, [0, 2, 1.14], [3, 3, 3.6]),
    ...crown(head, gold, '#d8322a'),
    ...body.hand((p) => cloth(p, skin, { gloss: 0.2 })),
    body.leg(1, (p) => cloth(p, '#6a4c3c', { pleats: 4, creases: 0.1 }), { loose: 2.2, end: 42 }),
    ...body.boot(
      (p) => {
        // The leather goes on first, as the strokes after it cover it. The trousers stop at 42 and
        // this shaft reaches 48, so they overlap by 6 cm and no gap opens between them.
        cloth(p, '#3a2b26', { gloss: 0.5 });
        // A shin guard over the boot.
        p.fill((c) => c.roundRect(p.middle - 6, 3, 12, p.h, 5), gold, rim);
        // Inset by 1 at the left, right and top, so the gold underneath stays visible as a rim.
        // Both shapes are as tall as the whole paint, so they run off the bottom and have no rim
        // there.
        p.fill((c) => c.roundRect(p.middle - 5, 4, 10, p.h, 4), iron, {
          metal: 0.85,
          gloss: 0.6,
          raise: 0.25,
        });
        trim(p, 0, 3.4, wine, { edge: gold });
      },
      48,
      1.4,
      shoe('#3a2b26', '#8a6a3c'),
    ),
    body.wrap(
      150,
      98,
      (t) => 1.5 + 0.7 * t,
      (p) => {
        lamellar(p, { color: iron, edge: gold, width: 4.4, height: 5.4 });
        // Mirrors of polished bronze over the chest.
        for (const x of [p.middle - 8.5, p.middle + 8.5]) {
          // The discs shrink from 7.4 to 6 to 5.2, leaving a gold ring 1.4 wide and a dark groove
          // 0.8 wide. An end angle of 7 is more than a full turn (about 6.28), so the circle
          // closes.
          p.fill((c) => c.arc(x, 23, 7.4, 0, 7), gold, { ...rim, raise: 0.5 });
          p.fill((c) => c.arc(x, 23, 6, 0, 7), shadeOf(gold, -0.45), { metal: 0.9, gloss: 0.4, raise: 0.1 });
          p.fill((c) => c.arc(x, 23, 5.2, 0, 7), '#d9cfb4', { metal: 1, gloss: 1, raise: 0.45 });
        }
        trim(p, 0, 5, red, { edge: gold });
        p.band(33, 2.6, wine, { raise: 0.4, gloss: 0.4 });
        // Painted after the mirrors, whose gold rings come within 1.1 of the middle (8.5 - 7.4).
        // The strap reaches 1.4 to each side and so laps over both by 0.3.
        p.fill((c) => c.rect(p.middle - 1.4, 8, 2.8, 34), wine, { raise: 0.4, gloss: 0.4 });
      },
      { rings: 8, cols: 16 },
    ),
    body.limb(['arm', 'forearm'], [3, 6.4, 6.8, 6.4, 5.4], (p) => cloth(p, red, { creases: 0.3 }), {
      from: -0.12,
      bones: ['armL', 'forearmL', 'shoulderL'],
    }),
    body.limb(
      ['forearm', 'hand'],
      [5.6, 5.6, 5, 4.2],
      (p) => {
        plate(p, iron, gold, { ornament: cloud, size: 9, at: 0.45 });
        trim(p, 0, 3, gold, { metal: 1 });
      },
      { from: 0.1, to: 0.96 },
    ),
    ...pauldron(body, [
      { from: 0.3, to: 0.62, radii: [8.4, 9.6, 10.2], paint: (p) => plate(p, iron, gold) },
      { from: 0.06, to: 0.42, radii: [9.4, 10.8, 11.8], paint: (p) => plate(p, iron, gold) },
      {
        from: -0.36,
        to: 0.2,
        radii: [2.5, 8.4, 11.4, 13.4],
        rise: 3,
        // Along the upper arm the three plates span 0.3 to 0.62, 0.06 to 0.42 and -0.36 to 0.2, so
        // neighbours overlap by 0.12 and 0.14. Their end radii grow from 10.2 to 11.8 to 13.4,
        // which lets each upper plate clear the one under it. Keep both relations when changing a
        // number.
        paint: (p) => plate(p, '#8a2c26', gold, { ornament: beast, size: 13, at: 0.55 }),
      },
    ]),
    skirt(body, { top: 103, length: 56, folds: 9, flare: 0.14 }, (p) => {
      cloth(p, red, { pleats: 9, depth: 0.7 });
      trim(p, p.h - 7, 5.5, wine, { ornament: cloud, edge: gold });
    }),
    // Plates over the thighs, open in front and behind.
    skirt(
      body,
      { top: 103, length: 36, grow: 3.4, flare: 0.18, arc: [26, 150], cols: 6, rows: 3, mirror: true },
      (p) => {
        lamellar(p, { color: iron, edge: gold, width: 4.6, height: 5.6 });
        p.band(p.h - 2, 4, gold, rim);
        for (const x of [0, p.w - 2]) p.fill((c) => c.rect(x, 0, 2, p.h + 2), gold, rim);
      },
    ),
    skirt(body, { top: 102, length: 50, grow: 3.2, flare: 0.17, arc: [-21, 21], cols: 4, rows: 4 }, (p) => {
      // The apron spans 21 degrees to each side of the front, inside the opening of 26 that the
      // thigh plates leave, so 5 degrees of red skirt show on each side. It crosses the middle
      // itself and therefore has no `mirror`.
      cloth(p, wine, { depth: 0.3 });
      trim(p, p.h - 10, 8, red, { ornament: cloud, edge: gold });
      for (const x of [0, p.w - 1.4]) p.fill((c) => c.rect(x, 0, 1.4, p.h + 2), gold, rim);
      beast(p, p.middle, p.h * 0.45, 12, gold);
    }),
    belt(body, 109, 10, 3.6, (p) => {
      cloth(p, '#46271b', { gloss: 0.45 });
      trim(p, 1, 8, '#5f3320', { edge: gold, ornament: meander });
      beast(p, p.middle, p.h / 2, 13, gold);
    }),
    cape(body, { length: 104, width: 21 }, (p) => {
      cloth(p, red, { pleats: 6, depth: 1.1, to: wine });
      trim(p, p.h - 9, 6.5, wine, { ornament: cloud, edge: gold });
    }),
  ];
  // Clips from playerClips are spread last and replace those of the same name from clipsFor.
  return {
    skeleton: human.skeleton,
    shells,
    clips: { ...clipsFor(human, swordsman), ...playerClips(human, swordsman) },
    sockets: personSockets(human),
  };
}

/** Silver plate over white and crimson, long boots, a high tail of hair. */
export function warriorWoman(): Figure {
  const [silver, white, crimson] = ['#aab4c4', '#efe9e2', '#b3242c'];
  // The ribbons and sash tails below are tied to hair1, hair2, skirtBackL and skirtBackLowL, so
  // this skeleton has to have bones of those names.
  const human = new Human({ height: 173, shoulders: 15.2, hips: 8.8, head: 0.98 }, { skirt: 52, hair: 60 });
  const body = new Body(human, 'woman');
  const skin = '#efc3a4';
  const head = new Head(human, { skin, woman: true, fierce: 0.35, eyes: '#93482e' });
  const hair = '#33201c';
  const shells = [
    ...head.shells(),
    scalp(head, hair, { front: 0.82, temple: 0.62 }),
    bun(head, hair, [0, 5, 1.06], [2.6, 2.6, 2.8]),
    ...crown(head, '#e0b055', '#e23a3a', [0, 3.6, 0.99], 0.85),
    mane(head, hair, 74, { width: 6.4, from: 1.02 }),
    lock(
      head,
      hair,
      [
        [1, -6.3, 0.96],
        [4.6, -10, 0.84],
        [7.6, -8, 0.7],
        [8.7, -6, 0.46],
        [8.5, -5.4, 0.1],
        [8, -5.6, -0.16],
      ],
      [
        [1.2, 0.6],
        [2.4, 0.9],
        [1.9, 0.9],
        [1.3, 0.7],
        [0.9, 0.6],
        [0.2, 0.2],
      ],
      { mirror: true },
    ),
    // Red ribbons tie the hair.
    ribbon(
      [
        [1.5, 9, human.z.top + 2],
        [4, 13, human.z.top - 8],
        [5, 15, human.z.top - 24],
        [4.4, 17, human.z.top - 42],
      ],
      1.7,
      ['head', 'hair1', 'hair2'],
      (p) => cloth(p, crimson, { pleats: 1 }),
      { mirror: true, front: [0, 1, 0] },
    ),
    ...body.hand((p) => cloth(p, skin, { gloss: 0.2 }), 0.94),
    body.leg(0.5, (p) => cloth(p, '#f0e4da', { pleats: 2, creases: 0.08 }), { loose: 0.4, end: 44 }),
    ...body.boot(
      (p) => {
        cloth(p, '#7c2026', { gloss: 0.5 });
        p.fill((c) => c.roundRect(p.middle - 5.4, 2, 10.8, p.h, 5), '#d9b264', rim);
        p.fill((c) => c.roundRect(p.middle - 4.6, 3, 9.2, p.h, 4), silver, {
          metal: 0.9,
          gloss: 0.8,
          raise: 0.25,
        });
        trim(p, 0, 3, white, { edge: '#d9b264' });
      },
      54,
      1,
      shoe('#7c2026', '#e6d9c0'),
    ),
    body.wrap(
      150,
      98,
      (t) => 1 + 0.8 * t,
      (p) => {
        cloth(p, white, { pleats: 3, depth: 0.2 });
        // A breastplate that follows the figure, engraved and edged with gold.
        const breast = (c: Parameters<Parameters<typeof p.fill>[0]>[0], d: number) => {
          c.moveTo(p.middle - 17 + d, 7 + d);
          c.quadraticCurveTo(p.middle, 17 + d, p.middle + 17 - d, 7 + d);
          c.lineTo(p.middle + 23 - d, 27 - d);
          c.quadraticCurveTo(p.middle + 13, 38 - d, p.middle, 43 - d * 2);
          c.quadraticCurveTo(p.middle - 13, 38 - d, p.middle - 23 + d, 27 - d);
        };
        // The left and right edges of the paint meet at the back, so these two rectangles join
        // there as one back plate, 16 from each side. Each runs 2 past its edge to leave no white
        // line at the seam.
        p.fill((c) => c.rect(-2, 16, 18, 24), silver, { metal: 0.9, gloss: 0.7, raise: 0.3 });
        p.fill((c) => c.rect(p.w - 16, 16, 18, 24), silver, { metal: 0.9, gloss: 0.7, raise: 0.3 });
        p.fill((c) => breast(c, 0), '#d9b264', { ...rim, raise: 0.55 });
        p.fill((c) => breast(c, 1.3), silver, { metal: 0.9, gloss: 0.8, raise: 0.4 });
        for (const side of [-1, 1]) cloud(p, p.middle + side * 9.5, 24, 11, '#e8c678');
        blossom(p, p.middle, 22, 5, '#d8343c');
        trim(p, 0, 4.4, crimson, { edge: '#d9b264' });
      },
      { rings: 8, cols: 16 },
    ),
    body.limb(['arm', 'forearm'], [2.4, 4.9, 5.2, 4.9, 4.4], (p) => cloth(p, white, { creases: 0.25 }), {
      from: -0.12,
      bones: ['armL', 'forearmL', 'shoulderL'],
    }),
    body.limb(
      ['forearm', 'hand'],
      [5, 4.8, 4.2, 3.6],
      (p) => {
        plate(p, silver, '#d9b264', { ornament: cloud, size: 8, at: 0.45 });
        trim(p, 0, 2.6, crimson, { edge: '#d9b264' });
      },
      { from: 0.04, to: 0.96 },
    ),
    ...pauldron(body, [
      { from: 0.1, to: 0.4, radii: [7, 8, 8.8], paint: (p) => plate(p, silver, '#d9b264') },
      {
        from: -0.34,
        to: 0.2,
        radii: [2, 6.6, 8.8, 10.4],
        rise: 2.4,
        paint: (p) => plate(p, silver, '#d9b264', { ornament: cloud, size: 12, at: 0.55 }),
      },
    ]),
    skirt(body, { top: 104, length: 47, flare: 0.2, folds: 9, grow: 1, cols: 18, rows: 4 }, (p) => {
      cloth(p, crimson, { pleats: 18, depth: 0.6 });
      trim(p, p.h - 5, 4, white, { edge: '#d9b264', ornament: cloud });
    }),
    skirt(
      body,
      { top: 104, length: 30, grow: 2.6, flare: 0.23, arc: [30, 148], cols: 6, rows: 3, mirror: true },
      (p) => {
        // The plates run from 30 to 148 degrees and are mirrored, which leaves 60 degrees open in
        // front and 64 behind.
        lamellar(p, { color: silver, edge: '#d9b264', width: 5, height: 7.4 });
        p.band(p.h - 1.8, 4, '#d9b264', rim);
        for (const x of [0, p.w - 1.6]) p.fill((c) => c.rect(x, 0, 1.6, p.h + 2), '#d9b264', rim);
      },
    ),
    // Long tails of the sash behind.
    ribbon(
      [
        [3, 11, 103],
        [6, 17, 84],
        [8, 21, 60],
        [9, 25, 34],
      ],
      4.4,
      ['hips', 'skirtBackL', 'skirtBackLowL'],
      (p) => {
        // One tail is modelled and the other mirrored from it. Its points are plain heights from
        // 103 down to 34, not taken from `human.z` like those of the hair ribbons, so they need
        // changing by hand if the figure's height changes.
        cloth(p, white, { pleats: 2, depth: 0.4, to: crimson });
        trim(p, p.h - 6, 4, crimson, { edge: '#d9b264' });
      },
      { mirror: true, front: [0, 1, 0], taper: 1.4 },
    ),
    belt(body, 110, 9, 2.4, (p) => {
      cloth(p, crimson, { gloss: 0.4 });
      trim(p, 0.8, 7.4, '#8a1a22', { edge: '#d9b264', ornament: meander });
      beast(p, p.middle, p.h / 2, 10, '#e0b862');
    }),
  ];
  return {
    skeleton: human.skeleton,
    shells,
    clips: { ...clipsFor(human, swordsman), ...playerClips(human, swordsman) },
    sockets: personSockets(human),
  };
}
