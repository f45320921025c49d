/*
 * Builds a saddled four-legged Figure from a Quadruped, whose bones place the pieces and whose
 * methods make the clips. One table of body sections shapes both the trunk and the saddle cloth
 * over it, so the two keep their distance when the table changes. The trunk runs as a single
 * surface from rump to poll, and the legs grow out of squares of its grid and take over its bones.
 * Harness, mane and tail are separate pieces laid on top. The order is fixed: skeleton, body
 * sections, trunk, then the legs that read its grid.
 */
import type { Figure } from '../core/Figure';
import { sockets } from '../core/measures';
import type { Paint } from '../core/Paint';
import { cloth, cloud, plate, shadeOf, strands, trim } from '../core/patterns';
import type { Shell } from '../core/Shell';
import { sub, type Vec } from '../core/vec';
import { barrel, hollowed, leg, rooted, tube, type Barrel } from './hide';
import { Quadruped } from './Quadruped';

/** Where the rider's seat is. */
const seat: Vec = [0, -4, 137];

/** A white charger under red and gold. */
export function horse(): Figure {
  const beast = new Quadruped({
    withers: 120,
    croup: 122,
    length: 100,
    width: 14,
    // Arched and short: from behind and above, a longer one stands over the rider's head.
    neck: [0, -16, 30],
    muzzle: [0, -34, -34],
    tail: 84,
    tailDown: 0.86,
    cannon: 33,
  });
  const { skeleton } = beast;
  // Else the legs of a gallop would pull belly and saddle cloth along.
  for (const name of ['hips', 'chest']) skeleton.bones[skeleton.indexOf(name)]!.girth = 14;
  // coat is also handed to shadeOf for the eyelids.
  const [coat, grey, red, gold, mane] = ['#ece6dc', '#9c968f', '#a3262a', '#d6a548', '#d8cbb4'];
  const skull = skeleton.head('head');
  const at = (x: number, y: number, z: number): Vec => [x, skull[1] + y, skull[2] + z];
  // Borrows the colouring of cloth, then empties its list of folds in place, as skin shouldn't
  // crease like fabric. Any fold a piece does want has to be pushed after this call.
  const hide = (p: Paint, to = coat) => {
    cloth(p, coat, { to, gloss: 0.3 });
    p.folds.length = 0;
  };
  // From chest to rump: y, centre height, half-width, rise and drop. The row at y = 8 has its back
  // at 133.5 and its belly at 88.5. The saddle, the stirrups and the seat are absolute points and
  // don't follow this table.
  const body: Barrel = [
    [-29, 114, 21.5, 22, 29],
    [-10, 115, 22, 19.5, 28],
    [8, 115, 22, 18.5, 26.5],
    [27, 116.5, 21.5, 20, 24],
    [45, 118, 21, 21, 23],
    [62, 115, 16, 16.5, 19],
    [72, 114, 1, 1, 1],
  ];
  // Picks whole rows within the range and swells them on all sides; nothing is interpolated at the
  // limits. From -30 to 30 by 1.6 keeps four rows, and the half-width of 21.5 at y = -29 becomes
  // 23.1.
  const grown = (from: number, to: number, by: number): Barrel =>
    body
      .filter(([y]) => y >= from && y <= to)
      .map(([y, z, side, up, down]) => [y, z, side + by, up + by, down + by]);
  // toReversed returns a copy, so body keeps its own order for the saddle cloth while the trunk
  // can start at the rump.
  const spine = body.toReversed();
  // The pattern matches anywhere in a name, so a new bone with head, jaw or tail in it is left out
  // too. The trunk, the legs and the saddle cloth share this list; if they differed, they would
  // bend differently and come apart.
  const skin = skeleton.bones.map(({ name }) => name).filter((name) => !/head|jaw|tail/.test(name));
  // One sheet from the rump to the poll.
  const trunk: Shell = {
    ...tube(
      [
        ...spine.map(([y, z]): Vec => [0, y, z]),
        at(0, 28, -40.5),
        at(0, 18, -37),
        at(0, 11, -26),
        at(0, 5, -11),
        at(0, 1, -1),
        at(0, -4, 3),
      ],
      [
        ...spine.map(([, , side, up, down]): [number, number, number] => [side, up, down]),
        [20.5, 22, 30],
        [18, 22, 27],
        [14.5, 19, 17.5],
        [10.4, 14, 12.5],
        [8.4, 10.5, 10.8],
        [5, 6, 6],
      ],
      skin,
      (p) => hide(p),
      { front: [0, 0.5, 0.87] },
    ),
    us: [0, 0.05, 0.2, 0.34, 0.42, 0.5, 0.58, 0.66, 0.8, 0.95, 1],
    lit: 0.4,
  };
  // Where the legs begin on it.
  const [shoulder, haunch] = [[7, 6] as const, [7, 1] as const];
  // The pairs shoulder and haunch are indices into the trunk's us and vs. Column 7 covers u from
  // 0.66 to 0.95, so adding a column or ring before them would move the legs. The legs are rooted
  // on the plain trunk, not the hollowed one, so that their rim lies on the true skin.
  const shells = [
    hollowed(trunk, shoulder),
    // Saddle cloth, then the saddle with its high front and back.
    {
      ...barrel(
        grown(-30, 30, 1.6),
        (p) => {
          cloth(p, red, { pleats: 3, depth: 0.2 });
          // The two trims edge the front and the back of the cloth, so they belong at the first
          // and the last 5 of its length.
          trim(p, 0, 5, '#5f1418', { edge: gold, ornament: cloud });
          trim(p, p.h - 5, 5, '#5f1418', { edge: gold, ornament: cloud });
          // The strips cover 0.17 to 0.22 and 0.78 to 0.83 of the width. That matches the first
          // and last columns in us, so they edge the two hanging sides; move them together.
          for (const x of [p.w * 0.17, p.w * 0.78]) {
            p.fill((c) => c.rect(x, 0, p.w * 0.05, p.h), '#5f1418', { raise: 0.2 });
            p.fill((c) => c.rect(x - 0.6, 0, 0.9, p.h), gold, { metal: 0.8, gloss: 0.6, raise: 0.3 });
          }
        },
        10,
      ),
      us: [0.17, 0.2, 0.34, 0.42, 0.5, 0.58, 0.66, 0.8, 0.83],
      bones: skin,
    },
    tube(
      [
        [0, -30, 139],
        [0, -24, 143],
        [0, -14, 137],
        [0, 0, 136],
        [0, 12, 139],
        [0, 20, 147],
        [0, 25, 142],
      ],
      [
        [2, 1, 1],
        [10, 4, 4],
        [15, 3, 9],
        [16, 3, 9],
        [16, 3, 9],
        [14, 4, 7],
        [3, 1, 2],
      ],
      ['chest', 'hips'],
      (p) => {
        cloth(p, '#6b3a22', { gloss: 0.5 });
        // The piece runs from front to back, which puts the two gold bands on the high rims of the
        // saddle.
        p.band(0, 3, gold, { metal: 0.9, gloss: 0.6, raise: 0.4 });
        p.band(p.h - 4, 5, gold, { metal: 0.9, gloss: 0.6, raise: 0.4 });
      },
      { cols: 9, front: [0, 0, 1] },
    ),
    // Stirrups.
    tube(
      [
        [22, -8, 128],
        [25, -8, 108],
        [25.5, -8, 92],
      ],
      [
        [1.6, 0.4],
        [1.6, 0.4],
        [1.6, 0.4],
      ],
      ['chest'],
      (p) => {
        cloth(p, '#6b3a22', { gloss: 0.4 });
        // The points run downwards, so the end of the strap is where the foot rests.
        p.band(p.h - 5, 6, gold, { metal: 0.9, gloss: 0.6, raise: 0.4 });
      },
      { cols: 4, mirror: true, front: [1, 0, 0] },
    ),
    // Head, from the poll to the lips.
    tube(
      [
        at(0, 4, 4),
        at(0, -4, 1),
        at(0, -12, -8),
        at(0, -21, -18),
        at(0, -30, -28),
        at(0, -35, -35),
        at(0, -36, -38),
      ],
      [
        [5, 5, 5],
        [8.6, 8.4, 9.4],
        [8.4, 7.6, 10],
        [5.6, 6, 6.4],
        [4.8, 4.8, 5],
        [4.8, 4.4, 4.6],
        [1, 1, 1],
      ],
      ['head'],
      (p) => {
        // The piece runs from the poll to the lips, so the grey gathers at the muzzle.
        hide(p, grey);
        const { middle: m } = p;
        for (const side of [-1, 1]) {
          const [x, y] = [m + side * 9.4, p.h * 0.3];
          p.fill((c) => c.ellipse(x, y, 2.7, 2, 0, 0, 7), '#2a1d18', { gloss: 0.9, raise: 0.4 });
          // Shifted the same way on both sides, so the two eyes seem lit from one direction.
          p.fill((c) => c.arc(x - 0.6, y - 0.7, 0.6, 0, 7), '#ffffff', { glow: 1 });
          p.line(
            (c) => {
              c.moveTo(x - 3.4, y - 1.4);
              c.quadraticCurveTo(x, y - 4, x + 3.4, y - 1.4);
            },
            0.9,
            shadeOf(coat, -0.35),
            { raise: 0.5 },
          );
          // Mirrored by side, tilt included, at 0.9 of the length, just before the lips close.
          p.fill((c) => c.ellipse(m + side * 4.4, p.h * 0.9, 1.4, 2, side * 0.4, 0, 7), '#4a3c38', {
            raise: -0.5,
          });
        }
        // Bridle: brow band, nose band, cheek straps and a golden plate on the forehead.
        for (const y of [p.h * 0.17, p.h * 0.63]) p.band(y, 2.2, red, { raise: 0.5 });
        // Each strap is 2 wide, so -13 and 11 put them evenly, 11 to 13 from the middle. The
        // height of 0.46 is 0.63 less 0.17, which joins the brow band to the nose band.
        for (const x of [m - 13, m + 11])
          p.fill((c) => c.rect(x, p.h * 0.17, 2, p.h * 0.46), red, { raise: 0.5 });
        // Comes after the brow band so that the plate lies over it, and is raised higher than the
        // straps.
        p.fill((c) => c.ellipse(m, p.h * 0.28, 3.6, 6.6, 0, 0, 7), gold, {
          metal: 0.95,
          gloss: 0.8,
          raise: 0.8,
        });
        p.fill((c) => c.ellipse(m, p.h * 0.28, 1.4, 2.6, 0, 0, 7), '#d8323a', { gloss: 1, raise: 1 });
      },
      { cols: 10, front: [0, -1, 1], detail: 1.4 },
    ),
    tube(
      [at(3.6, 4, 7), at(4.8, 3, 13), at(4.6, 2, 19)],
      [
        [2.6, 1.8],
        [2.4, 1.2],
        [0.2, 0.2],
      ],
      ['head'],
      (p) => {
        hide(p);
        // Front points forwards for the ear, so its middle is the open side.
        p.fill((c) => c.ellipse(p.middle, p.h * 0.5, 1.2, p.h * 0.4, 0, 0, 7), '#a58d86', { raise: -0.4 });
      },
      { cols: 5, mirror: true, front: [0, -1, 0] },
    ),
    // Mane and forelock.
    tube(
      [at(0, 3, 13), at(2, 12, 6), at(3, 19, -7), at(3.4, 27, -20), at(2, 34, -30)],
      [
        [1.4, 3, 3],
        [4, 7, 11],
        [5, 8, 17],
        [4.6, 8, 16],
        [1.2, 3, 4],
      ],
      ['head', 'neck2', 'neck', 'chest'],
      (p) => strands(p, mane, 4, 0.5),
      { cols: 7, front: [0, 1, 0.4] },
    ),
    tube(
      [at(0, 1, 12), at(0, -8, 8), at(0, -13, -1), at(0, -15, -8)],
      [
        [2.4, 1.4],
        [3.4, 1.6],
        [2.4, 1],
        [0.2, 0.2],
      ],
      ['head'],
      (p) => strands(p, mane, 5),
      { cols: 5, front: [0, -1, 0.5] },
    ),
    rooted(
      leg(
        beast,
        'Fore',
        [
          [10.6, 16, 14],
          [9.8, 13.5, 12],
          [7.2, 8.6, 8.2],
          [5.4, 6.2, 6],
          [5.2, 5.8, 5.6],
          [4, 4.4, 5],
          [6.6, 8.4, 6.6],
        ],
        (p) => {
          hide(p, grey);
          // The hoof. The band starts 5.5 above the end and runs 2.5 past it, so no pale rim is
          // left on the ground. The hind leg repeats these two calls; change both.
          p.band(p.h - 5.5, 8, '#54463c', { gloss: 0.6, raise: 0.2 });
        },
      ),
      trunk,
      shoulder,
    ),
    rooted(
      leg(
        beast,
        'Hind',
        [
          [11, 20, 18],
          [11, 19, 17],
          [8, 11.4, 10.4],
          [5.6, 6.8, 7],
          [5.2, 5.6, 7],
          [4, 4.4, 5],
          [6.6, 8.2, 6.6],
        ],
        (p) => {
          hide(p, grey);
          p.band(p.h - 5.5, 8, '#54463c', { gloss: 0.6, raise: 0.2 });
        },
      ),
      trunk,
      haunch,
    ),
    tube(
      [
        // Within the rump.
        sub(skeleton.head('tail1'), [0, 3, 5]),
        skeleton.head('tail2'),
        skeleton.head('tail3'),
        skeleton.bones[skeleton.indexOf('tail3')]!.tail,
      ],
      [
        [4, 4],
        [9, 8],
        [11, 9],
        [2, 2],
      ],
      ['hips', 'tail1', 'tail2', 'tail3'],
      (p) => strands(p, mane, 6, 0.5),
      { cols: 7, front: [0, 1, 0] },
    ),
    // Breast strap with a red tassel.
    tube(
      [at(0, 2, -50), at(0, -1, -62), at(0, 0, -72)],
      [
        [2.6, 2.6],
        [3.6, 3],
        [2, 1.6],
      ],
      ['chest'],
      (p) => {
        // The order makes the tassel: the gold plate goes over the cloth, and the red below 4
        // covers the rest again, leaving a golden cap at the top.
        cloth(p, red, { pleats: 6 });
        plate(p, gold, gold);
        p.fill((c) => c.rect(-1, 4, p.w + 2, p.h), red, { gloss: 0.1 });
      },
      { cols: 6, front: [0, -1, 0] },
    ),
  ];
  // The stand clip keeps the right hind leg folded throughout, as a resting horse does, while the
  // neck makes one full swing and ends where it began. The mount socket takes the seat less the
  // chest joint, because an offset counts from its bone; the rider then moves with the chest, and
  // a change to the measures leaves the seat at the same place in the rest pose.
  return {
    skeleton,
    shells,
    clips: {
      stand: beast.stand((time) => ({
        // Lifts its head now and then.
        neck: [4 * Math.sin(time * 6.283), 0, 3 * Math.sin(time * 6.283 + 1)],
        foldHindR: [22, 0, 0],
        HindR: [0, -6, 0],
      })),
      walk: beast.gait({
        seconds: 1.1333,
        speed: 150,
        contact: 0.62,
        lift: 13,
        beats: [0, 0.5, 0.25, 0.75],
        bounce: 1.2,
        rock: 1.6,
        neck: 6,
      }),
      run: beast.gait({
        seconds: 0.6,
        speed: 420,
        contact: 0.27,
        lift: 26,
        beats: [0, 0.11, 0.42, 0.55],
        bounce: 6,
        rock: 6,
        flex: 4,
        crouch: 5,
        neck: 14,
      }),
      injured: beast.act(0.4, [[0.3, { body: [0, 6, -4], lean: [-8, 4, 0], neck: [-12, 0, 12] }]]),
      ...beast.die(),
    },
    sockets: [
      { name: sockets.mount, bone: 'chest', offset: sub(seat, skeleton.head('chest')) },
      { name: sockets.head, bone: 'head', offset: [0, 0, 24] },
    ],
  };
}
