/*
 * Turns a short description of colours, build and pose into a whole dressed figure. Two builders,
 * one for men and children and one for women, fill in defaults, create the rig, then the body and
 * head on it, and list the shells from the skin outwards to the extras. Callbacks in the
 * description may replace the hair or hat, add objects, or swap the way of standing. The result
 * has a single clip, `stand`. Helpers for pins and for things held in a fist, along with two ready
 * stances, serve those descriptions.
 */
import type { Figure } from '../core/Figure';
import type { Paint } from '../core/Paint';
import { cloth, plate, shadeOf, strew, trim, type Ornament } from '../core/patterns';
import { loft, type Ring, type Shell } from '../core/Shell';
import { add, mixVec, type Vec } from '../core/vec';
import { Body, type Trunk } from '../human/body';
import { belt, ribbon, skirt, sleeve } from '../human/clothes';
import { lapels, shoe } from '../human/dress';
import { bun, lock, scalp } from '../human/hair';
import { Head, type FaceLook } from '../human/head';
import { stand } from '../human/motions';
import { Human, personSockets, type Build, type Stance } from '../human/rig';

/**
 * Only `robe`, `border` and `rest` are required; everything else falls back on a default or is
 * left out.
 */
export interface Townsman {
  /**
   * Merged over the default proportions one by one, so `{ shoulders: 19 }` keeps the height of
   * 176.
   */
  build?: Partial<Build>;
  trunk?: Trunk;
  /**
   * Spread last into the head's look, so it can override the skin, brows and beard chosen there. A
   * skin given here changes the head but not the hands.
   */
  face?: Partial<FaceLook>;
  skin?: string;
  /**
   * Must be written as `#rrggbb` when there is a beard, because two digits of alpha are appended
   * to it.
   */
  hair?: string;
  /** Colour of the robe and of its borders. */
  robe: string;
  border: string;
  ornament?: Ornament;
  /** Ornaments all over the cloth. */
  strewn?: Ornament;
  /** How far the robe reaches below the waist. */
  length?: number;
  /**
   * Takes the colour of the border when left out.
   */
  sash?: string;
  trousers?: string;
  wide?: boolean;
  /**
   * Replaces the default bun. The scalp beneath is made in either case.
   */
  hat?: (head: Head) => Shell[];
  beard?: 'short' | 'long';
  /**
   * Called last, when rig, head and body exist, so that added shells can be placed by them.
   */
  extra?: (parts: { human: Human; head: Head; body: Body }) => Shell[];
  /** Brings something that stands on the ground. */
  furniture?: boolean;
  /**
   * Used for the standing clip unless `idle` is given. It is required even then.
   */
  rest: Partial<Stance>;
  /** Replaces the way of standing. */
  idle?: (human: Human) => Figure['clips'][string];
}

/** They never leave their places: whoever comes to town need not wait for more. */
const standing = (human: Human, { rest, idle }: Pick<Townsman, 'rest' | 'idle'>) => ({
  stand: idle?.(human) ?? stand(human, rest),
});

export const skins = ['#dcae88', '#cf9c74', '#e6bd99'];

export function townsman(look: Townsman): Figure {
  // Defaults apply when a value is undefined. `sash` reads `border`, so `border` has to come
  // before it in this pattern.
  const {
    robe,
    border,
    ornament,
    strewn,
    length = 66,
    sash = border,
    trousers = '#5b5148',
    wide = false,
  } = look;
  // The skirt length goes to the rig as well as to the cloth, so a longer robe gets bones to
  // match. Narrow sleeves pass undefined, and `furniture` becomes the rig's `ground`.
  const human = new Human(
    { height: 176, shoulders: 17, hips: 8.6, head: 1, ...look.build },
    { skirt: length, sleeves: wide ? 20 : undefined, ground: look.furniture },
  );
  const trunk = look.trunk ?? 'man';
  const body = new Body(human, trunk);
  const skin = look.skin ?? skins[0]!;
  const hair = look.hair ?? '#26201d';
  const head = new Head(human, {
    skin,
    brows: hair,
    beard:
      look.beard &&
      ((c) => {
        // Appending `cc` makes the hair colour four fifths opaque: `#26201d` becomes `#26201dcc`,
        // and cc is 204 of 255. The skin shows through a little.
        c.fillStyle = `${hair}cc`;
        c.beginPath();
        c.moveTo(-3.4, 5.2);
        c.quadraticCurveTo(-1.6, 7.2, 0, 6.7);
        c.quadraticCurveTo(1.6, 7.2, 3.4, 5.2);
        c.quadraticCurveTo(1.6, 6.1, 0, 6);
        c.quadraticCurveTo(-1.6, 6.1, -3.4, 5.2);
        // A second outline in the same path, so one fill paints both parts of the beard.
        c.moveTo(-3, 3.4);
        c.quadraticCurveTo(0, 4.4, 3, 3.4);
        c.lineTo(1.6, -0.6);
        c.lineTo(-1.6, -0.6);
        c.fill();
      }),
    ...look.face,
  });
  const shells = [
    ...head.shells(),
    scalp(head, hair, { front: 0.85 }),
    ...(look.hat?.(head) ?? [bun(head, hair, [0, 1.5, 1.1], [3.2, 3.2, 3])]),
    ...body.hand((p) => cloth(p, skin, { gloss: 0.2 })),
    body.leg(1, (p) => cloth(p, trousers, { pleats: 4, creases: 0.12 }), { loose: 2.4 }),
    ...body.boot(
      (p) => {
        cloth(p, '#e6e0d2');
        for (let y = 2; y < p.h; y += 4.4) p.band(y, 0.8, '#a39c8c', { raise: -0.2 });
      },
      26,
      1,
      shoe('#2e2a28'),
    ),
    body.wrap(
      150,
      98,
      1.5,
      (p) => {
        cloth(p, robe, { pleats: 4, depth: 0.3 });
        // The ornaments go on before the lapels, so the collar is painted over them and stays
        // unbroken.
        if (strewn) strew(p, strewn, 13, 6, shadeOf(robe, 0.16));
        lapels(p, '#efeadf', '#c9c2b4', { width: 3, spread: 6.4 });
        lapels(p, border, shadeOf(border, -0.4), { width: 4.4, spread: 8.6, ornament });
      },
      { rings: 6, cols: 13 },
    ),
    skirt(
      body,
      {
        top: 103,
        length,
        grow: 1.8,
        flare: 0.12,
        arc: [6, 354],
        folds: 7,
        cols: 16,
        rows: length > 60 ? 5 : 3,
      },
      (p) => {
        // The robe gets five rows of cross-sections when longer than 60, otherwise three, which
        // gives long cloth more places to bend. The second colour is a shade of the robe itself,
        // so any robe colour works without a further setting.
        cloth(p, robe, { pleats: 9, depth: 0.6, to: shadeOf(robe, -0.25) });
        if (strewn) strew(p, strewn, 14, 6.4, shadeOf(robe, 0.16), 8, p.h - 10);
        trim(p, p.h - 6, 5, border, { ornament, edge: shadeOf(border, -0.4) });
      },
    ),
    // What the slit of the robe shows.
    skirt(
      body,
      { top: 102, length: length - 4, grow: 0.3, flare: 0.09, arc: [-24, 24], cols: 4, rows: 3 },
      (p) => cloth(p, '#e6dfd0', { pleats: 3, depth: 0.5, to: '#b5ab98' }),
    ),
    belt(body, 108, 7, 2.8, (p) => {
      cloth(p, sash, { pleats: 0, gloss: 0.25 });
      // Adds relief to the sash as a function of position on the surface. The sine repeats about
      // every 4.2 units, so a sash 7 high shows fewer than two ripples, running around the waist
      // since x plays no part.
      p.folds.push((_, y) => 0.35 * Math.sin(y * 1.5));
    }),
    wide
      ? sleeve(body, { wide: 8.6, drop: 17, cols: 9 }, (p) => {
          cloth(p, robe, { pleats: 5, depth: 0.45 });
          if (strewn) strew(p, strewn, 14, 6, shadeOf(robe, 0.16), 8, p.h - 10);
          trim(p, p.h - 6, 5, border, { ornament, edge: shadeOf(border, -0.4) });
        })
      : sleeve(body, { wide: 6, drop: 3, cols: 8 }, (p) => {
          cloth(p, robe, { pleats: 3, depth: 0.3, creases: 0.3 });
          trim(p, p.h - 6, 6, border);
        }),
    ...(look.extra?.({ human, head, body }) ?? []),
  ];
  return { skeleton: human.skeleton, shells, clips: standing(human, look), sockets: personSockets(human) };
}

/**
 * Drops what has no place in a woman's dress. Her hair goes through `hairdo`, which also receives
 * the colour, in place of `hat`.
 */
export interface Townswoman extends Omit<Townsman, 'trunk' | 'beard' | 'trousers' | 'hat'> {
  skirtColor?: string;
  hairdo?: (head: Head, hair: string) => Shell[];
  /** Length of loose hair, for who wears a `mane`. */
  loose?: number;
}

export function townswoman(look: Townswoman): Figure {
  // Sleeves are wide here unless told otherwise, the opposite of `townsman`. The long skirt takes
  // a shade of the robe when it has no colour of its own.
  const {
    robe,
    border,
    ornament,
    strewn,
    sash = border,
    skirtColor = shadeOf(robe, 0.4),
    wide = true,
  } = look;
  const human = new Human(
    { height: 166, shoulders: 14.2, hips: 8.4, head: 0.99, ...look.build },
    { skirt: 88, sleeves: wide ? 18 : undefined, hair: look.loose },
  );
  const body = new Body(human, 'woman');
  const skin = look.skin ?? '#f0c8aa';
  const hair = look.hair ?? '#2a1e1c';
  const head = new Head(human, { skin, woman: true, ...look.face });
  // There are no leg shells: the long skirt runs from 105 down to 7 and the boots are 14 high, so
  // the hem covers their tops.
  const shells = [
    ...head.shells(),
    scalp(head, hair, { front: 0.81, temple: 0.62 }),
    ...(look.hairdo ?? wound)(head, hair),
    ...body.hand((p) => cloth(p, skin, { gloss: 0.2 }), 0.92),
    ...body.boot((p) => cloth(p, border), 14, 0.5, shoe(border, '#efe9dc')),
    body.wrap(
      149.5,
      98,
      1,
      (p) => {
        cloth(p, robe, { pleats: 4, depth: 0.25 });
        if (strewn) strew(p, strewn, 12, 4.4, shadeOf(robe, 0.3));
        lapels(p, '#f5f0e6', '#d6c9b4', { width: 2.8, spread: 6 });
        lapels(p, border, '#c9a24e', { width: 4, spread: 8, ornament });
      },
      { rings: 7, cols: 14 },
    ),
    skirt(body, { top: 105, length: 98, grow: 0.7, flare: 0.13, folds: 9, cols: 18, rows: 6 }, (p) => {
      cloth(p, skirtColor, { pleats: 15, depth: 0.65, to: shadeOf(skirtColor, -0.15) });
      trim(p, p.h - 6, 4, border, { edge: '#c9a24e' });
    }),
    skirt(body, { top: 106, length: 36, grow: 2, flare: 0.27, folds: 9, cols: 18, rows: 3 }, (p) => {
      // The short over-skirt lies outside the long one, growing 2 against 0.7, and ends at 106 -
      // 36 = 70, where the long skirt takes over.
      cloth(p, robe, { pleats: 11, depth: 0.5 });
      if (strewn) strew(p, strewn, 12, 4.4, shadeOf(robe, 0.3), 6, p.h - 6);
      trim(p, p.h - 5, 4, border, { edge: '#c9a24e', ornament });
    }),
    belt(body, 111, 7, 1.9, (p) => {
      cloth(p, sash, { gloss: 0.3 });
      trim(p, 0.6, 5.8, shadeOf(sash, 0.15), { edge: '#c9a24e' });
    }),
    ribbon(
      [
        [2, -13, 106],
        [3, -17, 90],
        [3.6, -19.6, 72],
      ],
      1.9,
      ['hips', 'skirtFrontL', 'skirtFrontLowL'],
      (p) => cloth(p, sash, { pleats: 1 }),
      { front: [0, -1, 0], taper: 1.4 },
    ),
    wide
      ? sleeve(body, { wide: 7.8, drop: 16, grow: 0.5, cols: 9 }, (p) => {
          cloth(p, robe, { pleats: 5, depth: 0.4 });
          trim(p, p.h - 5.6, 4.6, border, { ornament, edge: '#c9a24e' });
        })
      : sleeve(body, { wide: 5, drop: 2, grow: 0.5, cols: 8 }, (p) => {
          cloth(p, robe, { creases: 0.25 });
          trim(p, p.h - 5, 5, border);
        }),
    ...(look.extra?.({ human, head, body }) ?? []),
  ];
  return { skeleton: human.skeleton, shells, clips: standing(human, look), sockets: personSockets(human) };
}

/** Hair wound up high, with golden pins. */
export function wound(head: Head, hair: string): Shell[] {
  // The pin is set by absolute position, so it needs the height of the crown from the rig; the
  // buns and locks are placed relative to the head.
  const { top } = head.human.z;
  return [
    bun(head, hair, [0, 3, 1.08], [5.6, 4.6, 4.6]),
    bun(head, hair, [4.6, 5, 0.98], [3.2, 3.4, 3.4], { mirror: true }),
    lock(
      head,
      hair,
      [
        [0.3, -6.5, 0.95],
        [4, -9.9, 0.82],
        [7, -8.4, 0.66],
        [8.4, -6.2, 0.46],
      ],
      [
        [1.2, 0.6],
        [2.2, 0.9],
        [1.9, 0.9],
        [0.8, 0.5],
      ],
      { mirror: true },
    ),
    pin([-9, 1, top + 3], [9, 2, top + 5], '#e2b04a', '#d23a3a'),
  ];
}

/**
 * A straight hairpin with a bead at each end, moving rigidly with the head. The ring list and the
 * two radius lists are matched by index, so all three must keep the same length. The thick rings
 * at 0.1 and 0.9 make the beads, and those from 0.2 to 0.8 the thin shaft.
 */
export function pin(from: Vec, to: Vec, gold: string, jewel: string): Shell {
  return loft({
    rings: [0, 0.1, 0.2, 0.8, 0.9, 1].map((t, i): Ring => [
      ...mixVec(from, to, t),
      [0.1, 1.5, 0.4, 0.4, 1.5, 0.1][i]!,
      [0.1, 1.5, 0.4, 0.4, 1.5, 0.1][i]!,
    ]),
    cols: 5,
    bones: ['head'],
    paint: (p) => {
      plate(p, gold, gold);
      // Each jewel covers 18 percent of the length, which takes in the bead and its shoulder and
      // leaves the shaft gold.
      for (const y of [0, p.h * 0.82]) p.band(y, p.h * 0.18, jewel, { gloss: 1, raise: 0.3 });
    },
  });
}

/** Something held in a fist: rings along a line from the grip, which points forwards. */
export function held(
  human: Human,
  side: 'L' | 'R',
  rings: [forth: number, side: number, front: number][],
  paint: (p: Paint) => void,
  more: { cols?: number; shift?: Vec; front?: Vec } = {},
): Shell {
  // The hand must have a socket in the rig; the assertion hides a missing one from the type
  // checker, and the next line would then throw.
  const socket = personSockets(human).find(({ bone }) => bone === `hand${side}`)!;
  // The grip is the hand bone's head plus the socket offset plus the caller's shift, all in the
  // resting position of the skeleton.
  const grip = add(human.skeleton.head(`hand${side}`), add(socket.offset, more.shift ?? [0, 0, 0]));
  // Forwards is negative y, so a ring at 12 lies 12 in front of the grip and one at -5 lies behind
  // it. The other two numbers are the half-sizes of the ring. Being bound to the hand bone alone,
  // the object stays rigid and turns with the hand.
  return loft({
    rings: rings.map(([forth, w, d]): Ring => [...add(grip, [0, -forth, 0]), w, d]),
    cols: more.cols ?? 6,
    front: more.front ?? [0, 0, 1],
    bones: [`hand${side}`],
    paint,
  });
}

/**
 * A base for other stances: spread it first, then the limbs that differ. One foot is turned and
 * set slightly apart from the other so that the legs are not mirror images.
 */
export const calm: Partial<Stance> = {
  footL: [0, -4, 0],
  footR: [1, 4, 0],
  stepR: [0, 0, 16],
  head: [-12, 0, 4],
};

/** Hands folded in front, as is polite. */
export const folded: Partial<Stance> = {
  ...calm,
  armL: [0.24, -0.35, -0.95],
  foreL: [-0.72, -0.68, 0.02],
  armR: [0.24, -0.35, -0.95],
  foreR: [-0.72, -0.68, -0.06],
};
