/*
 * Builds two complete figures, a man in a long robe and a woman in a short dress, from shells laid
 * over a rig. Each function makes a Human from its proportions first, because Body, Head and the
 * clothes are all placed by it. The pieces gather in one flat list of shells, most with a callback
 * that paints the surface. The same Human then supplies the skeleton, the clips and the sockets,
 * so cloth, motion and held things refer to the same bones.
 */
import type { Figure } from '../core/Figure';
import { blossom, cloth, cloud, shadeOf, strew, taiji, trim } from '../core/patterns';
import { taoist } from '../human/bearings/taoist';
import { Body } from '../human/body';
import { belt, ribbon, skirt, sleeve } from '../human/clothes';
import { crown, lapels, shoe } from '../human/dress';
import { bun, lock, mane, scalp } from '../human/hair';
import { Head } from '../human/head';
import { clipsFor, playerClips } from '../human/motions';
import { Human, personSockets } from '../human/rig';

/** White linen with dark borders, the sign of yin and yang on the back. */
export function taoistMan(): Figure {
  const [linen, teal, ink, brass] = ['#e9e6db', '#2f6f6d', '#22302f', '#c8a354'];
  // The rig is told how far the skirt reaches. The two skirts below are 64 and 58 long, so both
  // stay within these 66; keep them in step when one is lengthened.
  const human = new Human({ height: 181, shoulders: 17, hips: 8.5, head: 0.98 }, { skirt: 66, sleeves: 17 });
  const body = new Body(human, 'man');
  const skin = '#e2b48f';
  const head = new Head(human, {
    skin,
    beard: (c) => {
      c.strokeStyle = '#2a2320';
      c.lineCap = 'round';
      // Both strokes share one curve and `side` flips its x, so they run from 0.3 out to 2.9 on
      // either side of the middle. Without a new path for each turn, the first stroke would be
      // drawn twice.
      for (const side of [-1, 1]) {
        c.lineWidth = 0.42;
        c.beginPath();
        c.moveTo(side * 0.3, 6.75);
        c.quadraticCurveTo(side * 1.8, 6.9, side * 2.9, 5.3);
        c.stroke();
      }
      c.fillStyle = 'rgba(42,35,32,.8)';
      c.beginPath();
      c.moveTo(-1, 3.7);
      c.quadraticCurveTo(0, 4.1, 1, 3.7);
      c.quadraticCurveTo(0.9, 1, 0, -0.5);
      c.quadraticCurveTo(-0.9, 1, -1, 3.7);
      c.fill();
    },
  });
  const hair = '#231f1e';
  // Helpers that return several shells are spread and those that return one stand as they are,
  // since the list has to stay flat.
  const shells = [
    ...head.shells(),
    scalp(head, hair, { front: 0.86 }),
    bun(head, hair, [0, 1.5, 1.13], [3.2, 3.2, 3.2]),
    ...crown(head, '#3d5f58', '#8ff0c8', [0, 1.5, 1.04], 0.95),
    lock(
      head,
      '#2a2320',
      [
        [0, -8.6, 0.08],
        [0, -9.4, -0.06],
        [0, -9, -0.26],
      ],
      [
        [1, 0.8],
        [1, 0.8],
        [0.15, 0.15],
      ],
    ),
    ...body.hand((p) => cloth(p, skin, { gloss: 0.2 }), 0.95),
    body.leg(0.8, (p) => cloth(p, '#d8d3c4', { pleats: 4, creases: 0.1 }), { loose: 2.6 }),
    ...body.boot(
      (p) => {
        cloth(p, '#f2efe6', { gloss: 0.1 });
        // Stripes start at 2 and repeat every 4.4 up to the edge: a piece 20 high would get them
        // at 2, 6.4, 10.8, 15.2 and 19.6.
        for (let y = 2; y < p.h; y += 4.4) p.band(y, 0.9, '#9fa39a', { raise: -0.2 });
        // This band starts 9 before the end and is 12 high, so it runs 3 past the edge and leaves
        // no pale strip there.
        p.band(p.h - 9, 12, ink, { gloss: 0.3, raise: 0.1 });
      },
      44,
      0.8,
      shoe('#2a3836', '#f2efe6'),
    ),
    body.wrap(
      150,
      98,
      1.5,
      (p) => {
        cloth(p, linen, { pleats: 4, depth: 0.25 });
        lapels(p, '#ffffff', '#b9c6c0', { width: 3.4, spread: 6.5 });
        // The teal pair follows the white one and is spread wider, 9 against 6.5, so the white
        // remains as an under-collar.
        lapels(p, teal, ink, { width: 5, spread: 9 });
        // The piece begins and ends at the middle of the back.
        for (const x of [0, p.w]) taiji(p, x, 24, 17, '');
      },
      { rings: 6, cols: 14 },
    ),
    sleeve(body, { wide: 8.6, drop: 14 }, (p) => {
      cloth(p, linen, { pleats: 5, depth: 0.45, creases: 0.2 });
      // Starting 8 above the hem with a height of 7, the trim leaves one unit of linen below it.
      trim(p, p.h - 8, 7, teal, { ornament: cloud, edge: brass, ink: '#d9e7df' });
    }),
    skirt(
      body,
      { top: 104, length: 64, grow: 1.6, flare: 0.2, arc: [7, 353], folds: 7, cols: 18, rows: 5 },
      (p) => {
        // The arc from 7 to 353 leaves a slit of 14 degrees in front. The next skirt fills it from
        // -24 to 24, so it reaches 17 degrees under the robe on each side and no gap opens.
        cloth(p, linen, { pleats: 9, depth: 0.7, to: '#c3cfc6' });
        trim(p, p.h - 9, 7, teal, { ornament: cloud, edge: brass, ink: '#d9e7df' });
        // The two upright strips follow the side edges of the piece, which border the slit. They
        // run 3 past the bottom so that the hem is covered as well.
        for (const x of [0, p.w - 3.4]) p.fill((c) => c.rect(x, 0, 3.4, p.h + 3), teal, { raise: 0.2 });
      },
    ),
    skirt(body, { top: 102, length: 58, grow: 0.6, flare: 0.15, arc: [-24, 24], cols: 4, rows: 4 }, (p) =>
      cloth(p, '#f4f2ea', { pleats: 3, depth: 0.6, to: '#b9c6c0' }),
    ),
    belt(body, 109, 7.5, 2.6, (p) => {
      cloth(p, ink, { gloss: 0.3 });
      // The trim spans 0.6 to 7 on a belt 7.5 high, which keeps a thin dark rim above and below.
      trim(p, 0.6, 6.4, teal, { edge: brass, ornament: cloud, ink: '#d9e7df' });
      taiji(p, p.middle, p.h / 2, 6.4, '');
    }),
    // A jade pendant on the hip.
    ribbon(
      [
        [10, -12, 102],
        [11.5, -15.5, 88],
        [12.5, -18, 72],
      ],
      1.5,
      ['hips', 'skirtThighL', 'skirtThighLowL'],
      (p) => {
        cloth(p, '#2f9c86');
        p.fill((c) => c.rect(0, p.h * 0.25, p.w, 6), '#8fe0bb', { gloss: 1, raise: 0.5 });
      },
      { front: [0, -1, 0], taper: 1.5, thick: 0.7 },
    ),
  ];
  // Where both sets hold a clip of the same name, the one from `playerClips` wins, because it is
  // spread last.
  return {
    skeleton: human.skeleton,
    shells,
    clips: { ...clipsFor(human, taoist), ...playerClips(human, taoist) },
    sockets: personSockets(human),
  };
}

/** A short jade-green dress over white, hair in two buns. */
export function taoistWoman(): Figure {
  const [jade, white, moss, gold] = ['#7cc4a0', '#f5f3ec', '#2d6b56', '#d8b35c'];
  // Unlike the man's, this rig is also given a length of hair, which goes with the mane and with
  // the ribbons bound to `hair1` further down.
  const human = new Human(
    { height: 167, shoulders: 14, hips: 8.2, head: 1 },
    { skirt: 52, hair: 46, sleeves: 14 },
  );
  const body = new Body(human, 'woman');
  const skin = '#f4ceb2';
  const head = new Head(human, { skin, woman: true, eyes: '#5f7a3c', brows: '#3a2a22', lips: '#d4545c' });
  const hair = '#3a2720';
  const shells = [
    ...head.shells(),
    scalp(head, hair, { front: 0.8, temple: 0.62 }),
    bun(head, hair, [6.2, 1.5, 1.02], [4, 3.6, 4], { mirror: true }),
    // Straight fringe.
    lock(
      head,
      hair,
      [
        [0, -5.5, 0.98],
        [0, -10.2, 0.88],
        [0, -11.1, 0.74],
        [0, -10.9, 0.655],
      ],
      [
        [3, 0.8],
        [6, 1],
        [6.8, 0.8],
        [6.4, 0.3],
      ],
      { cols: 8 },
    ),
    lock(
      head,
      hair,
      [
        [6.4, -7, 0.86],
        [8.5, -6.2, 0.66],
        [8.9, -5.2, 0.34],
        [8.2, -5.6, 0],
        [7.6, -6, -0.3],
      ],
      [
        [1, 0.7],
        [1.9, 0.9],
        [1.5, 0.8],
        [1.1, 0.7],
        [0.2, 0.2],
      ],
      { mirror: true },
    ),
    mane(head, hair, 56, { width: 7 }),
    ribbon(
      [
        [9.6, 2.2, human.z.top + 1],
        [12.4, 4, human.z.top - 9],
        [12.6, 6, human.z.top - 24],
      ],
      1.3,
      ['head', 'hair1'],
      (p) => cloth(p, moss, { pleats: 1 }),
      { mirror: true, front: [0, 1, 0] },
    ),
    ...body.hand((p) => cloth(p, skin, { gloss: 0.2 }), 0.92),
    body.leg(0.4, (p) => cloth(p, white, { pleats: 2, creases: 0.08 }), { loose: 0.6, end: 32 }),
    ...body.boot(
      (p) => {
        cloth(p, white, { gloss: 0.25 });
        trim(p, 0, 5, moss, { edge: gold, ornament: cloud });
        p.band(p.h - 8, 10, moss, { gloss: 0.3, raise: 0.1 });
      },
      42,
      0.8,
      shoe('#2d6b56', '#f5f3ec'),
    ),
    body.wrap(
      150,
      98,
      1,
      (p) => {
        cloth(p, jade, { pleats: 4, depth: 0.2 });
        lapels(p, white, '#b9d6c6', { width: 3, spread: 6 });
        lapels(p, moss, gold, { width: 4.2, spread: 8, ornament: blossom });
      },
      { rings: 7, cols: 14 },
    ),
    sleeve(body, { wide: 7.4, drop: 12, grow: 0.4 }, (p) => {
      cloth(p, white, { pleats: 5, depth: 0.4, to: jade });
      trim(p, p.h - 7, 5.6, moss, { ornament: blossom, edge: gold, ink: '#f4f2dd' });
    }),
    skirt(body, { top: 104, length: 50, grow: 0.8, flare: 0.2, folds: 9, cols: 18, rows: 4 }, (p) => {
      cloth(p, white, { pleats: 16, depth: 0.55, to: '#cfe6d6' });
      // The gold line begins 3 above the hem and is 1.6 high, so 1.4 of white stays below it.
      p.band(p.h - 3, 1.6, gold, { metal: 0.7, raise: 0.2 });
    }),
    skirt(
      body,
      {
        top: 105,
        length: 40,
        grow: 1.9,
        flare: 0.34,
        arc: [22, 338],
        folds: 7,
        cols: 16,
        rows: 4,
        train: 14,
      },
      (p) => {
        // This over-skirt grows 1.9 against 0.8 for the white one, so it lies outside it. Its arc
        // leaves 44 degrees open in front, and without the train it ends at 105 - 40 = 65 while
        // the white reaches 104 - 50 = 54.
        cloth(p, jade, { pleats: 12, depth: 0.6, to: shadeOf(jade, -0.25) });
        // The last two arguments bound the blossoms, from 16 down to 9 above the hem, to leave
        // room for the trim that starts at 7.
        strew(p, blossom, 11, 3.4, '#e8f4dd', 16, p.h - 9);
        trim(p, p.h - 7, 5.4, moss, { ornament: cloud, edge: gold });
      },
    ),
    belt(body, 111, 8, 1.8, (p) => {
      cloth(p, moss, { gloss: 0.3 });
      trim(p, 0.6, 6.8, '#3d8a70', { edge: gold, ornament: blossom, ink: '#f4f2dd' });
    }),
    ribbon(
      [
        [0, -12.4, 106],
        [0.6, -16, 92],
        [1, -19, 74],
        [1, -21, 60],
      ],
      1.8,
      ['hips', 'skirtFrontL', 'skirtFrontR', 'skirtFrontLowL', 'skirtFrontLowR'],
      (p) => cloth(p, moss, { pleats: 1, to: gold }),
      { front: [0, -1, 0], taper: 1.5, centred: true },
    ),
  ];
  return {
    skeleton: human.skeleton,
    shells,
    clips: { ...clipsFor(human, taoist), ...playerClips(human, taoist) },
    sockets: personSockets(human),
  };
}
