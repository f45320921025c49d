/*
 * Builds a mailed guard with a halberd from optional colours and an optional crest, so a caller
 * can make another figure by passing a different set. Clothing is layered as separate shells,
 * cloth beneath and scales over it, all painted from the same tunic, iron and gold. The result has
 * a single clip, standing.
 */
import type { Figure } from '../core/Figure';
import { cloth, lamellar, medallion, shadeOf, trim } from '../core/patterns';
import type { Shell } from '../core/Shell';
import { Body } from '../human/body';
import { belt, cape, skirt } from '../human/clothes';
import { shoe } from '../human/dress';
import { scalp } from '../human/hair';
import { helmet } from '../human/hats';
import { Head } from '../human/head';
import { stand } from '../human/motions';
import { Human, personSockets, type Stance } from '../human/rig';
import { calm, held } from './townsfolk';

/**
 * Each field may be left out: guard fills in tunic, iron and gold, while a missing cloak or crest
 * adds no shell.
 */
export interface Armour {
  /** Colours of what he wears under the mail, and of the mail. */
  tunic?: string;
  iron?: string;
  gold?: string;
  /**
   * Tested twice, once to give the rig a cape and once to add the cape shell. The two tests have
   * to agree.
   */
  cloak?: string;
  /** Above the helmet. */
  crest?: (head: Head) => Shell[];
}

/** The town's guard: mail, helmet and halberd. */
export function guard({
  tunic = '#2f4f74',
  iron = '#6d7682',
  gold = '#b98f45',
  cloak,
  crest,
}: Armour = {}): Figure {
  const human = new Human(
    { height: 182, shoulders: 18.4, hips: 9, head: 1 },
    { skirt: 48, cape: cloak ? 96 : undefined },
  );
  const body = new Body(human, 'man');
  const skin = '#d2a17a';
  const head = new Head(human, { skin, fierce: 0.35 });
  // Starts from the shared calm pose and replaces the arms. The blade direction is almost straight
  // up, which stands the halberd upright.
  const rest: Partial<Stance> = {
    ...calm,
    armR: [0.5, -0.2, -0.85],
    foreR: [0.25, -0.85, 0.1],
    blade: [0.03, -0.04, 1],
    armL: [0.35, 0.1, -1],
    foreL: [0.1, -0.25, -1],
  };
  const shells = [
    ...head.shells(),
    scalp(head, '#201b1a', { front: 0.85 }),
    ...helmet(head, iron, gold),
    ...(crest?.(head) ?? []),
    ...body.hand((p) => cloth(p, skin, { gloss: 0.2 })),
    body.leg(1, (p) => cloth(p, '#4a4038', { pleats: 4, creases: 0.12 }), { loose: 2 }),
    ...body.boot(
      (p) => {
        cloth(p, '#33302e', { gloss: 0.4 });
        trim(p, 0, 3, tunic, { edge: gold });
      },
      44,
      1.2,
      shoe('#2a2624', '#7a6a54'),
    ),
    body.wrap(
      150,
      98,
      2,
      (p) => {
        lamellar(p, { color: iron, width: 4.4, height: 5 });
        trim(p, 0, 6, tunic, { edge: gold });
        medallion(p, p.middle, 21, 14, gold);
      },
      { rings: 6 },
    ),
    body.limb(['arm', 'forearm'], [3, 6.6, 7, 6.4, 5.6], (p) => cloth(p, tunic, { creases: 0.3 }), {
      from: -0.12,
      bones: ['armL', 'forearmL', 'shoulderL'],
    }),
    body.limb(
      ['arm', 'forearm'],
      [4, 8.6, 10, 11],
      (p) => {
        // These radii, 8.6 to 11 after the first, exceed those of the cloth sleeve, so the tunic
        // stays beneath the scales and shows again further down the arm.
        lamellar(p, { color: iron, width: 4, height: 4.4 });
        p.band(p.h - 2, 4, gold, { metal: 0.9, gloss: 0.6, raise: 0.4 });
      },
      { from: -0.26, to: 0.42, bones: ['armL', 'shoulderL'] },
    ),
    body.limb(['forearm', 'hand'], [5.6, 5.4, 4.8, 4.4], (p) =>
      cloth(p, '#4a3325', { gloss: 0.5, creases: 0.12 }),
    ),
    skirt(body, { top: 103, length: 46, folds: 7, flare: 0.2, cols: 16, rows: 4 }, (p) => {
      // This skirt is 46 long and the scales over it 32 from the same top, so 14 of tunic shows
      // below them.
      cloth(p, tunic, { pleats: 9, depth: 0.6 });
      trim(p, p.h - 5, 4, shadeOf(tunic, -0.4), { edge: gold });
    }),
    skirt(
      body,
      { top: 103, length: 32, grow: 3.2, flare: 0.24, arc: [18, 160], cols: 6, rows: 3, mirror: true },
      (p) => {
        // Mirrored, the arc of 18 to 160 degrees leaves 36 degrees open in front and 40 behind.
        lamellar(p, { color: iron, width: 4.4, height: 5 });
        p.band(p.h - 1.6, 4, gold, { metal: 0.9, gloss: 0.6, raise: 0.4 });
      },
    ),
    belt(body, 108, 8, 3.4, (p) => {
      cloth(p, '#3d2a1e', { gloss: 0.5 });
      p.fill((c) => c.arc(p.middle, p.h / 2, 4, 0, 7), gold, { metal: 0.9, gloss: 0.8, raise: 0.7 });
    }),
    ...(cloak
      ? [
          cape(body, { length: 98, width: 20 }, (p) => {
            cloth(p, cloak, { pleats: 6, depth: 1.1, to: shadeOf(cloak, -0.4) });
            trim(p, p.h - 8, 6, shadeOf(cloak, -0.5), { edge: gold });
          }),
        ]
      : []),
    held(
      human,
      'R',
      [
        [-92, 0.3, 0.3],
        [-90, 1.3, 1.3],
        [70, 1.3, 1.3],
        [86, 1.1, 1.1],
      ],
      (p) => {
        // The three held pieces share one scale, measured from the hand: shaft -92 to 86, blade 80
        // to 112, tassel 66 to 80. The blade starts 6 inside the shaft, so no gap appears; a
        // longer shaft means shifting the other two.
        cloth(p, '#6b3a24', { gloss: 0.3 });
        p.band(p.h - 22, 24, gold, { metal: 0.9, gloss: 0.6, raise: 0.3 });
      },
    ),
    held(
      human,
      'R',
      [
        [80, 1, 1],
        [84, 0.5, 3.4],
        [96, 0.7, 2.8],
        [112, 0.1, 0.1],
      ],
      (p) => p.base('#c8d0d8', { metal: 0.9, gloss: 0.9 }),
      { front: [0, 0, 1], cols: 4 },
    ),
    held(
      human,
      'R',
      [
        [66, 0.2, 0.2],
        [70, 2.6, 2.6],
        [78, 1.8, 1.8],
        [80, 0.2, 0.2],
      ],
      (p) => cloth(p, '#c02a22', { pleats: 7 }),
    ),
  ];
  return {
    skeleton: human.skeleton,
    shells,
    clips: { stand: stand(human, rest) },
    sockets: personSockets(human),
  };
}
