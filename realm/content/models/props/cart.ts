/*
 * Puts a wagon behind the horse made by horse(), and joins both into one figure. The wagon's
 * shells hang on two bones added after the horse's own, and each clip taken over gets a turn and a
 * shift for these in every pose. Every part of the wagon is placed from the axle, so moving that
 * moves box, poles, flag and wheels together, though the shafts' front ends stay at the horse.
 */
import { horse } from '../beasts/horse';
import type { Clip } from '../core/Clip';
import type { Figure } from '../core/Figure';
import type { Paint } from '../core/Paint';
import { cloth, cloud, shadeOf, trim } from '../core/patterns';
import { loft, type Ring, type Shell } from '../core/Shell';
import { Skeleton } from '../core/Skeleton';
import { identity, turn, type Vec } from '../core/vec';

export interface CartColours {
  body: string;
  trim: string;
}

/** Centimetres behind the horse's middle, and above the ground. */
const AXLE = { y: 150, z: 50 };
const WOOD = '#6b4526';
const SPOKES = 12;
const METAL = { metal: 0.85, gloss: 0.6, raise: 0.4 };

/** An upright box over the axle, from pairs of a height and a share of its full size. */
function crate(wide: number, long: number, levels: [z: number, share: number][], paint: Shell['paint']) {
  // Levels run from the top down, and a share of 0.01 shuts the box almost to a point. The sizes
  // are measured from the middle: 38 at a full share makes the strongbox 76 wide.
  const rings = levels.map(([z, share]): Ring => [0, AXLE.y, z, wide * share, long * share]);
  return loft({ rings, cols: 24, square: 9, bones: ['wagon'], paint });
}

function pole(from: Vec, to: Vec, mirror = false) {
  const rings = [from, to].map(([x, y, z]): Ring => [x, y, z, 2.6, 2.6]);
  return loft({ rings, cols: 5, mirror, bones: ['wagon'], paint: (p) => p.base(WOOD) });
}

function wheel(tint: string): Shell[] {
  // Each part is a profile turned about the axle, given as distances from the middle of the wagon
  // and radii; the mirror makes the second wheel.
  const part = (rings: [x: number, radius: number][], paint: Shell['paint']) =>
    loft({
      rings: rings.map(([x, radius]): Ring => [x, AXLE.y, AXLE.z, radius, radius]),
      cols: 18,
      mirror: true,
      bones: ['wheels'],
      paint,
    });
  const spokes = (p: Paint) => {
    p.base('#241810');
    // Each spoke fills 1 part in 2.6 of its share of the rim, with the dark ground showing
    // between.
    for (let i = 0; i < SPOKES; i++)
      p.fill((c) => c.rect((i * p.w) / SPOKES, 0, p.w / SPOKES / 2.6, p.h), shadeOf(WOOD, 0.25), {
        raise: 0.6,
      });
  };
  // The radius equals the axle's height, so the wheels just touch the ground at 0.
  const rim = AXLE.z;
  return [
    part(
      [
        [48, 0.3],
        [50, rim - 8],
      ],
      spokes,
    ),
    part(
      [
        [49, rim - 8],
        [49.5, rim],
        [57, rim],
        [57.5, rim - 8],
      ],
      (p) => p.base(tint, METAL),
    ),
    part(
      [
        [56, rim - 8],
        [58, 9],
      ],
      spokes,
    ),
    part(
      [
        [57, 10],
        [64, 8],
        [65, 0.3],
      ],
      (p) => p.base(tint, METAL),
    ),
  ];
}

/** A horse before a two-wheeled wagon, with a strongbox and the flag of the escort. */
export function cart({ body, trim: edge }: CartColours): Figure {
  const { skeleton, shells, clips, sockets } = horse();
  const { y, z } = AXLE;
  const banded = (p: Paint) => {
    p.base(body, { gloss: 0.6 });
    // The straps begin at half the length of the piece and run past its end; the band across is
    // painted afterwards and covers their upper ends.
    for (let i = 0; i < 8; i++) p.fill((c) => c.rect(((i + 0.45) * p.w) / 8, p.h * 0.5, 6, p.h), edge, METAL);
    p.band(p.h * 0.5, 5, edge, METAL);
  };
  // The rings run backwards from the pole at y + 60, thin across and tall upright, and shrink to a
  // point: the first spans z 170 to 222, below the pole's top at 228.
  const flag = loft({
    rings: [
      [0, y + 60, 196, 0.6, 26],
      [0, y + 92, 194, 0.6, 17],
      [0, y + 126, 190, 0.3, 1],
    ],
    front: [0, 0, 1],
    cols: 8,
    bones: ['wagon'],
    paint: (p) => {
      cloth(p, body);
      trim(p, 0, 9, shadeOf(body, -0.4), { edge, ornament: cloud });
    },
  });
  /** In one stride the wheels turn by so many spokes, so that the loop shows no jump. */
  const drawn = ({ loop, poses }: Clip, spokes: number): Clip => ({
    loop,
    poses: poses.map(({ turns, shifts }, i) => ({
      turns: [...turns, identity, turn([1, 0, 0], ((360 / SPOKES) * spokes * i) / poses.length)],
      shifts: [...shifts, [0, 0, 0], [0, 0, 0]],
    })),
  });
  // Six of twelve spokes make half a turn, 180 degrees, in one stride. The angle is divided by the
  // number of poses, so the last one stops a step short and the first follows without a repeat.
  const walk = drawn(clips.walk, 6);
  // The wagon must come before the wheels, as in the entries that drawn() appends to each pose. It
  // has no parent, so the horse's own movements don't shake it, and the wheels' bone starts on the
  // axle about which they turn.
  return {
    skeleton: new Skeleton([
      ...skeleton.bones,
      { name: 'wagon', parent: null, head: [0, y, z], tail: [0, y, z + 40] },
      { name: 'wheels', parent: 'wagon', head: [0, y, z], tail: [20, y, z] },
    ]),
    shells: [
      ...shells,
      crate(
        47,
        66,
        [
          [83, 0.01],
          [82, 1],
          [64, 1],
          [63, 0.01],
        ],
        (p) => p.base(WOOD, { gloss: 0.3 }),
      ),
      crate(
        38,
        52,
        [
          [146, 0.01],
          [143, 0.7],
          [130, 1],
          [82, 1],
        ],
        banded,
      ),
      pole([26, -20, 112], [34, y - 50, 74], true),
      pole([0, y + 60, 228], [0, y + 60, 80]),
      flag,
      ...wheel(edge),
    ],
    clips: { stand: drawn(clips.stand, 0), walk, run: walk },
    sockets,
  };
}
