/*
 * Builds one four-legged Figure: a skeleton, the surfaces laid over it and the clips that move it.
 * A Quadruped made from a few measures comes first, because its bones place the head pieces, legs
 * and tail, and its methods make the clips. Each surface is a Shell that turns a pair u, v into a
 * point, names the bones that carry it and brings a paint function. Paint goes on in layers, so a
 * later call covers an earlier one. The body sections and the rear part of the bristle line are
 * absolute numbers and must be matched by hand when the measures change.
 */
import type { Figure } from '../core/Figure';
import { sockets } from '../core/measures';
import { noise, type Paint } from '../core/Paint';
import { fur, shadeOf } from '../core/patterns';
import type { Shell } from '../core/Shell';
import { clamp, mix, mixVec, smooth, type Vec } from '../core/vec';
import { barrel, leg, tube } from './hide';
import { Quadruped } from './Quadruped';

/**
 * Keep dark and tan as six-digit hex, since the pelt appends two alpha digits to them.
 */
const [coat, dark, tan, ivory, snout] = ['#6f5546', '#261c1a', '#c2a582', '#fff3d6', '#cf8b80'];

/** Bristles that stand up along a line from the brow to the rump: a comb of leaning spikes. */
function bristles(
  line: Vec[],
  options: { count: number; tall: number; wide: number; bones: string[] },
): Shell {
  const { count, tall, wide, bones } = options;
  const at = (u: number, v: number): Vec => {
    // v is shared out evenly among the segments, whatever their lengths. With eight points, v =
    // 0.5 gives way = 3.5, halfway between the fourth and the fifth.
    const way = clamp(v) * (line.length - 1);
    // At v = 1 way equals the last index, 7 for eight points. The cap keeps i at 6, so that i + 1
    // still exists and the remainder of 1 lands on the last point. A line needs at least two
    // points.
    const i = Math.min(Math.floor(way), line.length - 2);
    const [x, y, z] = mixVec(line[i]!, line[i + 1]!, way - i);
    // A triangle wave, 0 at whole multiples of 1 / count and 1 halfway between. The rows in vs hit
    // valley and tip in turn: with count 12, row 9 has v * count = 4.5 and is a tip.
    const tooth = 1 - Math.abs(2 * ((v * count) % 1) - 1);
    // The comb swells from nothing over the first 0.16 of the line, keeps its full height until
    // 0.4 and sinks to 0.35 of it at the rump.
    const grown = smooth(0, 0.16, v) * mix(1, 0.35, smooth(0.4, 1, v));
    // The edges, u = 0 and 1, stay down on the line while the middle rises. A valley keeps 0.42 of
    // the height, so the spikes stay joined: with tall 20, full-grown tips rise 20 and valleys
    // 8.4.
    const rise = (1 - Math.abs(2 * u - 1)) * grown * tall * mix(0.42, 1, tooth);
    // Positive y leads to the rump, so spikes lean back as they rise. Where the comb is low it
    // also narrows, down to half of wide.
    return [x + (0.5 - u) * 2 * wide * mix(0.5, 1, grown), y + rise * 0.75, z + rise];
  };
  // The column at 0.5 carries the crest, and two rows to a spike carry its tip and valley; without
  // them the comb would flatten.
  return {
    at,
    us: [0, 0.25, 0.5, 0.75, 1],
    vs: Array.from({ length: count * 2 + 1 }, (_, i) => i / (count * 2)),
    bones,
    lit: 0.5,
    paint: (p) => {
      p.base(dark, { gloss: 0.2 });
      // The number of hairs follows the painted length, so a longer comb keeps the same density.
      const lines = Math.round(p.h * 2.4);
      for (let i = 0; i < lines; i++) {
        const y = (i / lines) * p.h;
        for (const side of [-1, 1]) {
          p.line(
            (c) => {
              // The absolute value keeps a hair's start on its own side of the crest, where the
              // two sides meet.
              c.moveTo(p.middle + side * p.middle * (0.25 + 0.4 * Math.abs(noise(i * 0.9, side, 3))), y);
              c.lineTo(p.middle, y + 0.6);
            },
            0.3,
            i % 3 ? tan : shadeOf(coat, 0.1),
            { gloss: 0.2, raise: 0.3 },
          );
        }
      }
    },
  };
}

/** A wild boar: all shoulder and snout on short legs. */
export function boar(): Figure {
  // Forward is negative y and up is positive z. The head pieces follow muzzle by hand: the head
  // tube ends at [0, -38, -18], just past [0, -36, -18], so change them together.
  const beast = new Quadruped({
    withers: 60,
    croup: 52,
    length: 50,
    width: 13,
    neck: [0, -18, -6],
    muzzle: [0, -36, -18],
    tail: 26,
    tailDown: 0.75,
    cannon: 13,
  });
  const { skeleton } = beast;
  const skull = skeleton.head('head');
  // Places a point relative to the start of the head bone, so the head pieces move along when the
  // measures shift it. The bone's own x is left out, which counts on a head in the middle plane.
  const at = (x: number, y: number, z: number): Vec => [x, skull[1] + y, skull[2] + z];
  const pelt = (p: Paint) => {
    fur(p, coat, { length: 4.5, seed: 4 });
    // Dark along the spine, with grizzled flanks and a pale belly, which shows when it lies dead.
    const stripe = p.color.createLinearGradient(0, 0, p.w, 0);
    // The stops run across the piece, with the spine at 0.5 and the belly at both edges, and are
    // symmetric so that the flanks match. Each colour fades to its own transparent form, which
    // keeps neighbours from blending into each other. Alpha 99 is 0.6 and d8 about 0.85, so hairs
    // still show through.
    const [black, light, belly] = [dark, tan, '#ecd9b8'];
    for (const [place, color] of [
      [0, belly],
      [0.16, `${belly}00`],
      [0.24, `${light}99`],
      [0.36, `${light}00`],
      [0.42, `${black}00`],
      [0.5, `${black}d8`],
      [0.58, `${black}00`],
      [0.64, `${light}00`],
      [0.76, `${light}99`],
      [0.84, `${belly}00`],
      [1, belly],
    ] as const)
      stripe.addColorStop(place, color);
    p.color.fillStyle = stripe;
    // Reaches 3 beyond every edge, so that no unpainted seam is left.
    p.color.fillRect(-3, -3, p.w + 6, p.h + 6);
  };
  const trotters = (p: Paint) => {
    fur(p, coat, { to: dark, length: 3 });
    // Starts 5 above the end and is 8 high, so the hoof colour runs 3 past the rim.
    p.band(p.h - 5, 8, '#1c1614', { gloss: 0.5, raise: 0.2 });
    // The cleft of the hoof. Legs are laid with their front forwards, which puts the middle of the
    // piece there.
    p.fill((c) => c.rect(p.middle - 0.5, p.h - 5, 1, 6), '#5b4a40', { raise: -0.6 });
  };
  // Fills the side, front and back radii of tube. With front pointing up these mean side, top and
  // bottom; ring(11, 10) gives [11, 10, 10].
  const ring = (side: number, up: number, down = up): [number, number, number] => [side, up, down];
  // A barrel row holds y, centre height, half-width, rise and drop: [-25, 55, 23.5, 31, 25] has
  // its back at 86 and its belly at 30. The bristle line runs about 2 below the back, at 84 there,
  // so its foot is sunk in the hide; raise both together. Pieces with mirror are written for one
  // side only.
  const shells = [
    barrel(
      [
        [-42, 52, 7, 9, 9],
        [-37, 53, 18, 23, 19],
        [-25, 55, 23.5, 31, 25],
        [-10, 54, 24, 30, 26],
        [6, 51, 22.5, 24, 24],
        [20, 49, 20.5, 19, 19],
        [32, 48, 16, 15, 14],
        [39, 47, 9, 9, 9],
        [42, 47, 2, 2, 2],
      ],
      pelt,
      16,
      2,
    ),
    // The neck is as thick as the head is long.
    tube(
      [at(0, 22, -8), at(0, 12, -6), at(0, 3, -2), at(0, -4, -1)],
      [ring(19, 25, 20), ring(18, 21, 19), ring(15.5, 16, 16), ring(12.6, 12, 13)],
      ['neck', 'neck2', 'chest', 'head'],
      pelt,
      { cols: 14, front: [0, 0, 1] },
    ),
    {
      ...tube(
        [
          at(0, 4, 1),
          at(0, -3, 0),
          at(0, -11, -4),
          at(0, -19, -9),
          at(0, -28, -13.5),
          at(0, -35, -16.6),
          at(0, -37.4, -17.6),
          at(0, -38, -18),
        ],
        [
          ring(11, 10),
          ring(13, 11.5, 11),
          ring(12, 10, 8.6),
          ring(8.4, 8, 5.4),
          ring(6.2, 6.2, 4),
          ring(5.8, 5.8, 4.2),
          ring(6.4, 6.2, 5),
          ring(0.2, 0.2),
        ],
        ['head'],
        (p) => {
          // The pelt has opaque stops at its edges and must go on before the face.
          pelt(p);
          const { middle: m, w, h } = p;
          // Grizzled cheeks and a bare snout.
          for (const side of [-1, 1]) {
            // Soft, so that it doesn't look like a mask.
            for (const [size, strength] of [
              [1.2, 0.25],
              [0.95, 0.35],
              [0.65, 0.5],
            ] as const) {
              // The ellipses shrink as they get stronger, and their cover adds up: about 0.25 at
              // the rim, 0.51 further in and 0.76 in the centre.
              p.color.globalAlpha = strength;
              p.fill(
                (c) => c.ellipse(m + side * w * 0.26, h * 0.42, w * 0.075 * size, h * 0.15 * size, 0, 0, 7),
                tan,
              );
            }
            // The alpha stays set on the canvas; without this the eyes and brows would come out
            // half transparent.
            p.color.globalAlpha = 1;
            const [x, y] = [m + side * w * 0.145, h * 0.33];
            // Socket, iris, pupil and glint go from large to small, each on top of the last. The
            // end angle 7 is a little over a full turn, which canvas draws as a closed ellipse.
            p.fill((c) => c.ellipse(x, y, 5.6, 4.4, side * 0.5, 0, 7), '#120b09', { raise: -0.5 });
            p.fill((c) => c.ellipse(x, y, 4, 3, side * 0.5, 0, 7), '#ff7a1e', { glow: 1 });
            p.fill((c) => c.arc(x, y + 0.2, 1.3, 0, 7), '#2a0a02', { glow: 0.6 });
            // The shift isn't multiplied by side, so both eyes catch the light from the same
            // direction.
            p.fill((c) => c.arc(x - 0.9, y - 0.8, 0.55, 0, 7), '#ffffff', { glow: 1 });
            // Heavy brows that frown.
            p.line(
              (c) => {
                // The outer end is high and the inner end low, because y grows towards the snout;
                // swapping them would turn the frown into a worried look.
                c.moveTo(x + side * 6, y - 8);
                c.lineTo(x - side * 4.6, y + 0.8);
              },
              2.4,
              dark,
              { raise: 1 },
            );
          }
          // Canvas keeps the last colour beyond the last stop, so the skin is fully bare from 0.8
          // of the length to the end.
          const bare = p.color.createLinearGradient(0, h * 0.5, 0, h * 0.8);
          bare.addColorStop(0, '#6d483c00');
          bare.addColorStop(1, '#6d483c');
          p.color.fillStyle = bare;
          p.color.fillRect(-3, h * 0.5, w + 6, h);
          for (let i = 0; i < 5; i++)
            p.line(
              (c) => {
                // Five wrinkles from 0.56 to 0.76 of the length. They come after the bare skin,
                // which would cover them.
                c.moveTo(m - w * 0.16, h * (0.56 + i * 0.05));
                c.quadraticCurveTo(m, h * (0.54 + i * 0.05), m + w * 0.16, h * (0.56 + i * 0.05));
              },
              0.7,
              '#442c26',
              { raise: -0.5 },
            );
          // The disc of the nose; its middle is the end of the piece.
          p.band(h - 8.6, 12, snout, { gloss: 0.6, raise: 0.5 });
          // Overlaps the upper rim of the disc by 0.4, so no gap shows between the two.
          p.band(h - 9.2, 1, '#3b221d', { raise: -0.4 });
          for (const side of [-1, 1])
            p.fill((c) => c.ellipse(m + side * w * 0.25, h - 3.4, w * 0.085, 1.7, 0, 0, 7), '#2b1210', {
              raise: -0.8,
            });
        },
        { cols: 14, front: [0, 0, 1], detail: 1.7 },
      ),
      lit: 0.45,
    },
    tube(
      [at(0, -6, -9), at(0, -16, -14.6), at(0, -27, -19.4), at(0, -31, -20.6)],
      [ring(7.4, 2.4, 4), ring(5.8, 2, 3), ring(4.4, 1.4, 2.2), ring(0.6, 0.5)],
      ['jaw'],
      (p) => {
        fur(p, shadeOf(coat, -0.25), { length: 2 });
        // The middle of this piece is its upper side, so the red lies inside the mouth and shows
        // when a clip opens the jaw.
        p.fill((c) => c.rect(p.middle - 4, 2, 8, p.h), '#8b2c34', { gloss: 0.7 });
      },
      { cols: 7, front: [0, 0, 1] },
    ),
    // Tusks that curl up beside the snout, and shorter ones above them.
    {
      ...tube(
        [at(4, -24, -17), at(8.6, -27, -18), at(11.6, -29.6, -14), at(11.8, -30.4, -8), at(9.6, -29.4, -2.4)],
        [2.2, 2.5, 2.2, 1.5, 0.1],
        ['jaw'],
        (p) => {
          p.base(ivory, { gloss: 0.9 });
          // The tube starts at the root, so the stained third sits at the gum and the tip stays
          // pale.
          p.band(0, p.h * 0.3, '#c9a877', { gloss: 0.6 });
        },
        { cols: 6, mirror: true },
      ),
      lit: 0.8,
    },
    {
      ...tube(
        [at(4.6, -20, -12.6), at(8.4, -21.6, -12.8), at(10, -22.6, -8)],
        [1.8, 1.6, 0.1],
        ['head'],
        (p) => p.base(ivory, { gloss: 0.9 }),
        { cols: 5, mirror: true },
      ),
      lit: 0.8,
    },
    tube(
      [at(8, 2, 7), at(12, 1.6, 13), at(15.4, 3, 18.6), at(17, 5, 22)],
      [
        [3.4, 1.8],
        [5.2, 1.6],
        [3.6, 1],
        [0.2, 0.2],
      ],
      ['head'],
      (p) => {
        fur(p, shadeOf(coat, -0.15));
        p.fill((c) => c.ellipse(p.middle, p.h * 0.45, 2.6, p.h * 0.36, 0, 0, 7), '#b57c6c', { raise: -0.4 });
      },
      { cols: 6, mirror: true, front: [0, -1, 0] },
    ),
    bristles(
      [
        at(0, -6, 8),
        at(0, 3, 11.6),
        [0, -34, 80],
        [0, -24, 84],
        [0, -10, 82],
        [0, 6, 73],
        [0, 20, 66],
        [0, 34, 60],
      ],
      { count: 12, tall: 20, wide: 6, bones: ['head', 'neck2', 'neck', 'chest', 'hips'] },
    ),
    leg(
      beast,
      'Fore',
      [
        [8, 12, 11],
        [8, 11, 10],
        [6, 7, 6.6],
        [4.4, 4.8, 4.8],
        [4, 4.2, 4.2],
        [4.4, 5.4, 4],
        [4.8, 6, 4],
      ],
      trotters,
    ),
    leg(
      beast,
      'Hind',
      [
        [8, 13, 11],
        [8, 12, 10],
        [6, 7.4, 6.6],
        [4.4, 4.8, 5.2],
        [3.8, 4, 4.4],
        [4.2, 5.2, 3.8],
        [4.6, 5.8, 3.8],
      ],
      trotters,
    ),
    tube(
      ['tail1', 'tail2', 'tail3']
        .map((name) => skeleton.head(name))
        .concat([skeleton.bones[skeleton.indexOf('tail3')]!.tail]),
      [2.2, 1.6, 3.4, 0.3],
      ['hips', 'tail1', 'tail2', 'tail3'],
      (p) => fur(p, coat, { to: dark, length: 4 }),
      { cols: 6, front: [0, 0, 1] },
    ),
  ];
  // The clips of die() are spread last, so one of them would replace a clip of the same name
  // above.
  return {
    skeleton,
    shells,
    clips: {
      // Roots about with its snout now and then.
      stand: beast.stand((time) => {
        // Rises from 0.45 to 0.6, holds, and falls from 0.8 to 0.95; the swapped edges make the
        // second factor fall. It is 0 at both ends of the clip, so the loop closes without a jump.
        const dig = smooth(0.45, 0.6, time) * smooth(0.95, 0.8, time);
        // The sway makes one full turn and the rooting shake six, so both end where they began. At
        // full dig the neck bends 18 and the head swings between -2 and 6.
        return {
          neck: [4 + 14 * dig, 0, 5 * Math.sin(time * 2 * Math.PI)],
          head: [-4 + 6 * dig + 4 * dig * Math.sin(time * 12 * Math.PI), 0, 0],
          jaw: [3 * dig, 0, 0],
        };
      }),
      walk: beast.gait({
        seconds: 0.8,
        speed: 110,
        contact: 0.6,
        lift: 8,
        beats: [0, 0.5, 0.25, 0.75],
        bounce: 1.4,
        rock: 1.6,
        neck: 8,
      }),
      run: beast.gait({
        seconds: 0.42,
        speed: 300,
        contact: 0.3,
        lift: 13,
        beats: [0, 0.12, 0.48, 0.6],
        bounce: 5,
        rock: 7,
        flex: 7,
        crouch: 4,
        neck: 12,
      }),
      injured: beast.act(0.4, [
        [0.3, { body: [0, 8, -5], lean: [-8, 7, 6], neck: [-18, 0, 18], head: [-12, 0, 8], jaw: [22, 0, 0] }],
      ]),
      // Ducks, thrusts and tosses its tusks upwards.
      attack_01: beast.act(0.8, [
        [0.28, { body: [0, 14, -9], lean: [6, 0, 0], neck: [24, 0, -12], head: [16, 0, -6] }],
        [
          0.44,
          {
            body: [0, -24, -7],
            lean: [6, 0, 0],
            neck: [20, 0, 0],
            head: [4, 0, 0],
            ForeL: [2, -34, 0],
            ForeR: [2, -26, 0],
            HindL: [0, -6, 0],
            HindR: [0, -6, 0],
          },
        ],
        [
          0.56,
          {
            body: [0, -32, 3],
            lean: [-16, 0, 0],
            neck: [-30, 10, 14],
            head: [-30, 8, 8],
            jaw: [16, 0, 0],
            ForeL: [2, -40, 12],
            ForeR: [2, -30, 6],
            foldForeL: [40, 0, 0],
            foldForeR: [26, 0, 0],
            HindL: [0, -16, 0],
            HindR: [0, -20, 0],
          },
        ],
        [
          0.78,
          {
            body: [0, -18, -3],
            neck: [0, 0, 0],
            ForeL: [0, -22, 0],
            ForeR: [0, -14, 4],
            foldForeL: [0, 0, 0],
            HindL: [0, -14, 3],
            HindR: [0, -10, 0],
          },
        ],
      ]),
      // Scrapes the ground, rears up and comes down with all its weight.
      skill_01: beast.act(1.4, [
        [0.1, { ForeR: [0, -12, 9], foldForeR: [50, 0, 0], neck: [18, 0, 0], body: [0, 4, -4] }],
        [0.2, { ForeR: [0, 16, 0], foldForeR: [10, 0, 0], neck: [20, 0, 6] }],
        [0.3, { ForeR: [0, -12, 9], foldForeR: [50, 0, 0] }],
        [0.4, { ForeR: [0, 16, 0], foldForeR: [10, 0, 0], neck: [22, 0, -6], body: [0, 10, -8] }],
        [
          0.58,
          {
            body: [0, 4, 20],
            lean: [-40, 0, 0],
            neck: [-14, 0, 0],
            head: [-10, 0, 0],
            jaw: [26, 0, 0],
            ForeL: [0, -14, 58],
            ForeR: [0, -8, 50],
            foldForeL: [70, 0, 0],
            foldForeR: [80, 0, 0],
          },
        ],
        [
          0.7,
          {
            body: [0, -14, -14],
            lean: [8, 0, 0],
            neck: [6, 0, 0],
            head: [2, 0, 0],
            jaw: [4, 0, 0],
            ForeL: [6, -22, 0],
            ForeR: [6, -22, 0],
            foldForeL: [0, 0, 0],
            foldForeR: [0, 0, 0],
          },
        ],
        [0.84, { body: [0, -10, -9], lean: [6, 0, 0], ForeL: [4, -16, 0], ForeR: [4, -16, 0] }],
      ]),
      ...beast.die(),
    },
    sockets: [
      { name: sockets.head, bone: 'head', offset: [0, -8, 16] },
      { name: sockets.chest, bone: 'chest', offset: [0, -10, -8] },
    ],
  };
}
