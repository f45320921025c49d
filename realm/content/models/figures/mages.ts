/*
 * Makes two mage figures, a man and a woman, by the same steps: a rig with skirt, hair and
 * sleeves, then painted shells, then clips. Both use the same bearing, so a change to it reaches
 * both. Neither gets a separate leg shell; closed skirts cover that part. Painters lay the ground
 * cloth first, then motifs, then borders, since later paint covers earlier.
 */
import type { Figure } from '../core/Figure';
import { blossom, cloth, cloud, medallion, meander, shadeOf, strew, trim } from '../core/patterns';
import { mage } from '../human/bearings/mage';
import { Body } from '../human/body';
import { belt, ribbon, skirt, sleeve } from '../human/clothes';
import { crown, lapels, shoe } from '../human/dress';
import { bun, lock, mane, scalp } from '../human/hair';
import { Head } from '../human/head';
import { clipsFor, playerClips } from '../human/motions';
import { Human, personSockets } from '../human/rig';

export function mageMan(): Figure {
  const [indigo, night, silver, white] = ['#3a4f9c', '#1d2450', '#cfd6e6', '#dfe3ee'];
  const human = new Human(
    { height: 184, shoulders: 17.5, hips: 8.5, head: 0.98 },
    { skirt: 92, hair: 62, sleeves: 30 },
  );
  const body = new Body(human, 'man');
  const skin = '#e6bc9a';
  const head = new Head(human, { skin, eyes: '#4a5a96', brows: '#2b2a36' });
  const hair = '#24222e';
  const shells = [
    ...head.shells(),
    scalp(head, hair, { front: 0.86 }),
    mane(head, hair, 78, { width: 9 }),
    bun(head, hair, [0, 2, 1.14], [2.9, 2.9, 3.4]),
    ...crown(head, '#cfd3dc', '#4fc3ff'),
    // Two locks frame the face.
    lock(
      head,
      hair,
      [
        [5.6, -7.6, 0.86],
        [8.6, -6.4, 0.66],
        [9.3, -5, 0.3],
        [8.8, -5, -0.1],
        [8.2, -5.4, -0.5],
      ],
      [
        [0.7, 0.7],
        [1.9, 1],
        [1.7, 0.9],
        [1.3, 0.7],
        [0.2, 0.2],
      ],
      { mirror: true },
    ),
    ...body.hand((p) => cloth(p, skin, { gloss: 0.2 }), 0.95),
    ...body.boot((p) => cloth(p, night, { gloss: 0.4 }), 20, 0.8, shoe(night)),
    body.wrap(
      150,
      98,
      1.7,
      (p) => {
        cloth(p, indigo, { pleats: 5, depth: 0.25 });
        // The clouds take their shade from indigo, so a new robe colour carries over to them.
        strew(p, cloud, 13, 6.5, shadeOf(indigo, 0.16), 8);
        // Two collars, the white one first. The dark one spreads wider, 9.5 against 7, so the
        // white shows inside it.
        lapels(p, white, silver, { width: 4, spread: 7 });
        lapels(p, night, silver, { width: 5.4, spread: 9.5, ornament: cloud });
      },
      { rings: 6 },
    ),
    sleeve(body, { wide: 10.5, drop: 27 }, (p) => {
      cloth(p, indigo, { pleats: 6, depth: 0.55, creases: 0.2 });
      // The clouds stop at p.h - 16, short of the border that begins at p.h - 11.
      strew(p, cloud, 14, 7, shadeOf(indigo, 0.16), 10, p.h - 16);
      trim(p, p.h - 11, 9, night, { ornament: cloud, edge: silver, ink: silver });
    }),
    // White lining shows below the outer robe, and between its halves when he runs.
    {
      ...skirt(body, { top: 100, length: 94, grow: 0.6, flare: 0.1, folds: 7, cols: 16 }, (p) =>
        cloth(p, white, { pleats: 12, depth: 0.6, to: '#9aa6cc' }),
      ),
      lit: 0.7,
    },
    skirt(
      body,
      { top: 104, length: 88, grow: 2.2, flare: 0.15, arc: [9, 351], folds: 7, cols: 20, rows: 6, train: 5 },
      (p) => {
        // This outer robe is open for 18 degrees in front and ends at 104 - 88 = 16. The white
        // lining is a full ring and ends at 100 - 94 = 6, so 10 of it shows at the hem.
        cloth(p, indigo, { pleats: 11, depth: 0.8, to: night });
        strew(p, cloud, 15, 7.5, shadeOf(indigo, 0.16), 14, p.h - 24);
        trim(p, p.h - 15, 11, night, { ornament: meander, edge: silver, ink: silver });
        // Here x 0 and p.w are the two front edges, and each gets a border 5 wide.
        for (const x of [0, p.w - 5]) p.fill((c) => c.rect(x, 0, 5, p.h + 3), night, { raise: 0.2 });
        // Silver lines that straddle the inner edge of those borders: 4.6 to 5.2 on one side, p.w
        // - 5.2 to p.w - 4.6 on the other.
        for (const x of [4.6, p.w - 5.2])
          p.fill((c) => c.rect(x, 0, 0.6, p.h + 3), silver, { metal: 0.8, raise: 0.3 });
      },
    ),
    belt(body, 109, 9, 2.9, (p) => {
      cloth(p, night, { gloss: 0.3 });
      trim(p, 0.6, 8, '#2a3370', { edge: silver, ornament: cloud, ink: silver });
      medallion(p, p.middle, p.h / 2, 9, '#8fe0ff');
    }),
    // A sash that falls from the belt.
    ribbon(
      [
        [0, -15, 105],
        [0, -18.5, 88],
        [0, -21.5, 66],
        [0, -24.5, 44],
      ],
      4.2,
      ['hips', 'skirtFrontL', 'skirtFrontR', 'skirtFrontLowL', 'skirtFrontLowR'],
      (p) => {
        // The ribbon's points step forward from -15 to -24.5 as they fall, to stay in front of the
        // widening robe, and the front skirt bones of both sides carry it along.
        cloth(p, silver, { pleats: 2, depth: 0.3 });
        trim(p, p.h - 9, 7, indigo, { edge: silver, ornament: cloud, ink: silver });
      },
      { front: [0, -1, 0], centred: true },
    ),
  ];
  // Where the two clip sets share a name, the player's clip wins, as it is spread last.
  return {
    skeleton: human.skeleton,
    shells,
    clips: { ...clipsFor(human, mage), ...playerClips(human, mage) },
    sockets: personSockets(human),
  };
}

export function mageWoman(): Figure {
  const [white, sky, rose, gold] = ['#f2f1f2', '#79b6de', '#d9708c', '#e0b862'];
  const human = new Human(
    { height: 170, shoulders: 14.2, hips: 8.2, head: 0.98 },
    { skirt: 88, hair: 66, sleeves: 28 },
  );
  const body = new Body(human, 'woman');
  const skin = '#f3cdb4';
  const head = new Head(human, {
    skin,
    woman: true,
    eyes: '#8a4a34',
    marks: (c) => {
      // A painted blossom on the forehead.
      c.fillStyle = '#c92f45';
      for (let i = 0; i < 3; i++) {
        c.beginPath();
        // The petals sit at x -0.75, 0 and 0.75, the middle one 0.5 higher. The outer two are
        // turned by 0.5 and -0.5 radians, which fans their tops outward, as y grows upward on the
        // face.
        c.ellipse((i - 1) * 0.75, 16.6 + (i === 1 ? 0.5 : 0), 0.36, 0.85, (i - 1) * -0.5, 0, 7);
        c.fill();
      }
    },
  });
  const hair = '#2a1d1c';
  // Swings out to 7.6 while rising from 1 to 1.5, then returns close to where it began, which
  // closes the ring of hair.
  const loop = (mirror: boolean) =>
    lock(
      head,
      hair,
      [
        [2.6, 1.5, 1],
        [6.2, 1.8, 1.16],
        [7.6, 2, 1.36],
        [4.6, 2, 1.5],
        [1.9, 2, 1.34],
        [1.8, 2, 1.02],
      ],
      [
        [1.5, 1.3],
        [1.7, 1.4],
        [1.7, 1.4],
        [1.6, 1.4],
        [1.4, 1.2],
        [1.2, 1],
      ],
      { mirror },
    );
  // The slice(0, 1) further down keeps just the first of the crown's shells, so it depends on the
  // order in which crown returns them.
  const shells = [
    ...head.shells(),
    scalp(head, hair, { front: 0.82, temple: 0.62 }),
    mane(head, hair, 74, { width: 8.4 }),
    loop(true),
    bun(head, hair, [0, 2.5, 1.04], [3.4, 3.2, 2.6]),
    // Parted bangs.
    lock(
      head,
      hair,
      [
        [0.3, -6.5, 0.95],
        [4, -9.9, 0.82],
        [7, -8.4, 0.66],
        [8.4, -6.4, 0.42],
        [8.3, -5.6, 0.14],
      ],
      [
        [1.2, 0.6],
        [2.2, 0.9],
        [1.9, 0.9],
        [1.2, 0.7],
        [0.2, 0.2],
      ],
      { mirror: true },
    ),
    ...crown(head, gold, '#ff7d9c', [0, -3.2, 1.0], 0.72).slice(0, 1),
    ...body.hand((p) => cloth(p, skin, { gloss: 0.2 }), 0.92),
    ...body.boot((p) => cloth(p, rose, { gloss: 0.3 }), 16, 0.6, shoe(rose, '#f6eef0')),
    body.wrap(
      149.5,
      120,
      1,
      (p) => {
        cloth(p, white, { pleats: 4, depth: 0.2 });
        // Bare skin in the neckline, a triangle that narrows to a point at 17. It starts at -2,
        // above the edge, so no white is left at the top. The lapels come after it so that they
        // lie over its borders.
        p.fill(
          (c) => {
            c.moveTo(p.middle - 11, -2);
            c.lineTo(p.middle + 11, -2);
            c.lineTo(p.middle, 17);
          },
          skin,
          { gloss: 0.2 },
        );
        lapels(p, sky, gold, { width: 3.4, waist: 30, spread: 7, ornament: blossom });
      },
      { rings: 5 },
    ),
    // The skirt is tied above the chest and falls to the ground.
    skirt(
      body,
      { top: 133, length: 118, grow: 1.6, flare: 0.13, folds: 9, cols: 20, rows: 7, train: 6 },
      (p) => {
        // The skirt's top at 133 lies 13 above the bodice's lower end at 120, so the two overlap
        // without a gap.
        cloth(p, sky, { pleats: 15, depth: 0.75, from: 6, to: '#f4f7fb' });
        // Blossoms are kept to the lower part, from p.h - 42 to p.h - 6.
        strew(p, blossom, 12, 4, '#f2a9bd', p.h - 42, p.h - 6);
        trim(p, 0, 6.5, rose, { edge: gold, ornament: blossom, ink: '#ffe9ef' });
        p.band(p.h - 3, 2, gold, { metal: 0.7, gloss: 0.6, raise: 0.2 });
      },
    ),
    ribbon(
      [
        [0, -16.2, 128],
        [0, -18, 112],
        [0, -19, 92],
        [0, -22, 68],
        [0, -24, 52],
      ],
      2.6,
      ['spine', 'hips', 'skirtFrontL', 'skirtFrontR', 'skirtFrontLowL', 'skirtFrontLowR'],
      (p) => {
        // This ribbon starts at 128, on the chest, so the spine is among its bones as well as hips
        // and skirt.
        cloth(p, rose, { pleats: 2, depth: 0.3 });
        p.band(p.h - 4, 2, gold, { metal: 0.7, raise: 0.2 });
      },
      { front: [0, -1, 0], taper: 1.4, centred: true },
    ),
    sleeve(body, { wide: 9.5, drop: 25, grow: 0.5 }, (p) => {
      cloth(p, white, { pleats: 6, depth: 0.5, to: '#bcd9ee' });
      // The blossoms end at p.h - 10, just above the border that begins at p.h - 8.
      strew(p, blossom, 12, 3.6, '#f2b4c4', p.h - 26, p.h - 10);
      trim(p, p.h - 8, 6, sky, { ornament: blossom, edge: gold, ink: '#ffffff' });
    }),
  ];
  return {
    skeleton: human.skeleton,
    shells,
    clips: { ...clipsFor(human, mage), ...playerClips(human, mage) },
    sockets: personSockets(human),
  };
}
