/*
 * Builds three scenery figures, a portal of light, a hanging lantern and a chest, with the clips
 * that move them. Each builder makes a skeleton first, then shells bound to its bones by name,
 * each with a function that paints its strip, and last the clips. The clips mention only the bones
 * that move, and posed turns that into full lists, so bone names have to agree between skeleton,
 * shells and poses.
 */
import type { Pose } from '../core/Clip';
import type { Figure } from '../core/Figure';
import { film, wave } from '../core/motion';
import type { Paint } from '../core/Paint';
import { beast, cloth, meander, plate, shadeOf, taiji, trim } from '../core/patterns';
import { loft, type Ring, type Shell } from '../core/Shell';
import { Skeleton, type Bone } from '../core/Skeleton';
import { identity, radians, turn, type Quat, type Vec } from '../core/vec';

/**
 * Both have to stay six-digit hex, since the light shaft appends two more digits for the alpha.
 */
const [blue, ice] = ['#3f9cff', '#d6f4ff'];

/** Turns and shifts by the names of bones; the others rest. */
function posed(skeleton: Skeleton, moves: Record<string, { turn?: Quat; shift?: Vec }>): Pose {
  // Goes through the bones rather than the moves, so both lists have the skeleton's length and
  // order. A name in moves that no bone bears is passed over without an error.
  return {
    turns: skeleton.bones.map(({ name }) => moves[name]?.turn ?? identity),
    shifts: skeleton.bones.map(({ name }) => moves[name]?.shift ?? [0, 0, 0]),
  };
}

/** A ring that lies flat, painted as a strip: x around it, y from its outer edge inwards. */
function disc(radius: number, inner: number, z: number, bone: string, paint: (p: Paint) => void): Shell {
  // v = 0 is the outer edge and v = 1 the inner: a disc of 84 and 58 is at 71 when v is 0.5. The
  // 25 values of u include both 0 and 1, which fall on the same angle and close the ring.
  return {
    at: (u, v) => {
      const [a, r] = [u * 2 * Math.PI, radius + (inner - radius) * v];
      return [-Math.sin(a) * r, Math.cos(a) * r, z];
    },
    us: Array.from({ length: 25 }, (_, i) => i / 24),
    vs: [0, 1],
    bones: [bone],
    airy: true,
    paint,
  };
}

const glowing = (p: Paint) => p.clear(blue, { glow: 1 });

/** Signs like those on charms, one after the other. */
function signs(p: Paint, y: number, size: number, count: number, ink: string) {
  // Signs alternate between two crossbars and a box, and every third gets a circle, so the row
  // repeats after six: 0 has bars and a circle, 1 a box, 3 a box and a circle.
  for (let i = 0; i < count; i++) {
    const x = ((i + 0.5) * p.w) / count;
    const s = size / 2;
    p.line(
      (c) => {
        c.moveTo(x - s, y - s);
        c.lineTo(x + s, y - s);
        c.moveTo(x, y - s);
        c.lineTo(x, y + s);
        if (i % 2) c.rect(x - s * 0.7, y - s * 0.3, s * 1.4, s * 0.8);
        else {
          c.moveTo(x - s * 0.8, y);
          c.lineTo(x + s * 0.8, y);
          c.moveTo(x - s, y + s);
          c.lineTo(x + s, y + s);
        }
        if (i % 3 === 0) c.arc(x, y, s * 0.5, 0, 6.3);
      },
      size * 0.13,
      ink,
      { glow: 1 },
    );
  }
}

/** Marks the way to another map: turning circles of signs under a shaft of light. */
export function gateway(): Figure {
  const bone = (name: string, z: number): Bone => ({
    name,
    parent: null,
    head: [0, 0, z],
    tail: [0, 0, z + 10],
  });
  const skeleton = new Skeleton([
    bone('outer', 0),
    bone('inner', 0),
    bone('high', 70),
    bone('light', 0),
    bone('sparks', 20),
  ]);
  const shaft = (r: number, height: number, seed: number): Shell =>
    loft({
      rings: [
        [0, 0, height, r * 1.12, r * 1.12],
        [0, 0, height * 0.5, r, r],
        [0, 0, 1, r, r],
      ],
      cols: 14,
      bones: ['light'],
      airy: true,
      paint: (p) => {
        glowing(p);
        for (let i = 0; i < 40; i++) {
          // Multiples of 0.618 taken modulo 1 spread the streaks evenly, yet the same at every
          // build; seed shifts the whole set, so the two shafts differ. Streak 1 of seed 1 stands
          // at 0.618 + 0.3 = 0.918 of the width.
          const x = ((i * 0.618 + seed * 0.3) % 1) * p.w;
          const tall = p.h * (0.35 + 0.6 * ((i * 0.755) % 1));
          const light = p.color.createLinearGradient(0, p.h - tall, 0, p.h);
          light.addColorStop(0, `${ice}00`);
          // 66 in hex is 102 of 255, so a streak is 40 percent opaque at the foot and fades to
          // nothing at its top.
          light.addColorStop(1, `${i % 3 ? blue : ice}66`);
          p.color.fillStyle = light;
          p.color.fillRect(x, p.h - tall, 1.5 + (i % 4) * 2, tall + 2);
        }
      },
    });
  const spark = (i: number): Shell => {
    const a = i * 2.4;
    const [x, y, z] = [Math.sin(a) * 46, Math.cos(a) * 46, 24 + ((i * 37) % 90)];
    return loft({
      rings: [
        [x, y, z + 6, 0.2, 0.2],
        [x, y, z, 2.2, 2.2],
        [x, y, z - 6, 0.2, 0.2],
      ],
      cols: 4,
      bones: ['sparks'],
      airy: true,
      paint: (p) => p.base(ice, { glow: 1 }),
    });
  };
  // The clip spins each bone by a whole circle, 360 or −360 degrees, so its end meets its
  // beginning; inner goes against outer.
  return {
    skeleton,
    seeThrough: true,
    shells: [
      disc(84, 58, 1.4, 'outer', (p) => {
        glowing(p);
        p.color.globalAlpha = 0.28;
        p.band(0, p.h, blue, { glow: 1 });
        // Back to full strength before the lines and signs are drawn; otherwise they would be as
        // faint as the fill beneath them.
        p.color.globalAlpha = 1;
        for (const y of [0.6, p.h - 1.8]) p.band(y, 1.2, ice, { glow: 1 });
        signs(p, p.h / 2, 13, 24, ice);
      }),
      disc(54, 30, 2.4, 'inner', (p) => {
        glowing(p);
        p.color.globalAlpha = 0.4;
        p.band(0, p.h, '#1d62d8', { glow: 1 });
        p.color.globalAlpha = 1;
        p.band(0.4, 1.4, ice, { glow: 1 });
        // Eight trigrams.
        for (let i = 0; i < 8; i++) {
          const x = ((i + 0.5) * p.w) / 8;
          for (let k = 0; k < 3; k++) {
            const y = p.h * 0.3 + k * 4.6;
            // The three bits of i choose the bars, lowest bit first: 1 is a whole bar, 0 a broken
            // one. For i = 6, binary 110, the first is broken and the other two are whole, so the
            // eight values give eight different signs.
            if ((i >> k) & 1) p.fill((c) => c.rect(x - 8, y, 16, 2.4), ice, { glow: 1 });
            else
              p.fill(
                (c) => {
                  c.rect(x - 8, y, 6.6, 2.4);
                  c.rect(x + 1.4, y, 6.6, 2.4);
                },
                ice,
                { glow: 1 },
              );
          }
        }
      }),
      {
        at: (u, v) => [(u - 0.5) * 54, (v - 0.5) * 54, 3.2],
        us: [0, 1],
        vs: [0, 1],
        bones: ['inner'],
        airy: true,
        paint: (p) => {
          glowing(p);
          taiji(p, p.w / 2, p.h / 2, p.w * 0.82, ice);
          // Overwrites the whole matter canvas, so it has to come after the emblem, whose own
          // marks there it replaces with one even value. Dropping the transform makes the
          // rectangle count in raw pixels and cover everything; save and restore keep that from
          // affecting later painting.
          p.matter.save();
          p.matter.resetTransform();
          p.matter.fillStyle = 'rgb(0,0,255)';
          p.matter.fillRect(0, 0, 9999, 9999);
          p.matter.restore();
        },
      },
      disc(60, 50, 70, 'high', (p) => {
        glowing(p);
        signs(p, p.h / 2, 8, 20, ice);
        for (const y of [0.2, p.h - 1]) p.band(y, 0.8, blue, { glow: 1 });
      }),
      shaft(56, 150, 1),
      shaft(34, 190, 2),
      ...[0, 1, 2, 3, 4, 5, 6, 7, 8, 9].map(spark),
    ],
    clips: {
      stand: film(6, true, (time) =>
        posed(skeleton, {
          outer: { turn: turn([0, 0, 1], time * 360) },
          inner: { turn: turn([0, 0, 1], time * -360) },
          high: { turn: turn([0, 0, 1], time * 360), shift: [0, 0, wave(time * 2) * 10] },
          light: { turn: turn([0, 0, 1], time * 360) },
          sparks: { turn: turn([0, 0, 1], time * -360), shift: [0, 0, wave(time * 3) * 8] },
        }),
      ),
    },
    sockets: [],
  };
}

/** A red lantern that sways on its pole. */
export function lantern(): Figure {
  // The tassel hangs from the lantern and the lantern from the pole, so a swing passes down: the
  // tassel's own turn comes on top of the lantern's. Each head is the hinge, at 196 under the arm
  // and at 138 at the lantern's lower end.
  const skeleton = new Skeleton([
    { name: 'pole', parent: null, head: [0, 0, 0], tail: [0, 0, 190] },
    { name: 'lantern', parent: 'pole', head: [34, 0, 196], tail: [34, 0, 140] },
    { name: 'tassel', parent: 'lantern', head: [34, 0, 138], tail: [34, 0, 112] },
  ]);
  const ring = (z: number, r: number, x = 34): Ring => [x, 0, z, r, r];
  const wood = (p: Paint) => cloth(p, '#5a2f1c', { gloss: 0.35, pleats: 4, depth: 0.2 });
  return {
    skeleton,
    shells: [
      loft({
        rings: [ring(206, 0.3, 0), ring(204, 3, 0), ring(20, 3.4, 0), ring(14, 9, 0), ring(0, 11, 0)],
        cols: 8,
        bones: ['pole'],
        paint: wood,
      }),
      loft({
        rings: [
          [-6, 0, 198, 2, 2],
          [16, 0, 203, 2, 2],
          [34, 0, 200, 1.6, 1.6],
          [38, 0, 203, 0.4, 0.4],
        ],
        cols: 5,
        bones: ['pole'],
        follow: true,
        paint: wood,
      }),
      loft({
        rings: [ring(200, 0.4), ring(186, 0.4)],
        cols: 4,
        bones: ['lantern'],
        paint: (p) => p.base('#c9a24e', { metal: 0.6 }),
      }),
      loft({
        rings: [
          ring(188, 0.3),
          ring(187, 9),
          ring(184, 10),
          ring(182, 11),
          ring(176, 19),
          ring(163, 23.5),
          ring(150, 19),
          ring(144, 11),
          ring(141, 10),
          ring(139, 9),
          ring(138, 0.3),
        ],
        cols: 12,
        bones: ['lantern'],
        paint: (p) => {
          const light = p.color.createLinearGradient(0, 0, 0, p.h);
          light.addColorStop(0.15, '#c21f1a');
          light.addColorStop(0.52, '#ff8a3c');
          light.addColorStop(0.85, '#c21f1a');
          // Base comes first because it sets the glow and covers the strip; the gradient then goes
          // on the colour alone, brightest near the middle. The other way round, the flat red
          // would hide it.
          p.base('#e0402a', { glow: 0.75 });
          p.color.fillStyle = light;
          p.color.fillRect(-2, -2, p.w + 4, p.h + 4);
          for (let i = 0; i < 12; i++)
            p.line(
              (c) => {
                c.moveTo((i * p.w) / 12, 0);
                c.lineTo((i * p.w) / 12, p.h);
              },
              0.7,
              '#8c1612',
              { raise: -0.3, glow: 0.4 },
            );
          // Last, so that the metal covers the ends of the ribs.
          for (const y of [0, p.h - 16]) p.band(y, 16, '#d6a548', { metal: 0.9, gloss: 0.7, raise: 0.3 });
        },
      }),
      loft({
        rings: [ring(138, 1), ring(134, 2.6), ring(120, 3.4), ring(108, 3.8)],
        cols: 6,
        bones: ['tassel'],
        paint: (p) => cloth(p, '#d8a23a', { pleats: 8, depth: 0.5 }),
      }),
    ],
    clips: {
      stand: film(3, true, (time) =>
        posed(skeleton, {
          lantern: { turn: turn([0, 1, 0], wave(time) * 7) },
          tassel: { turn: turn([0, 1, 0], wave(time, -0.12) * 12) },
        }),
      ),
    },
    sockets: [],
  };
}

/** A chest bound with brass; the lid opens. */
export function chest(): Figure {
  // The lid's head lies on the back upper edge, y = 22 and z = 36, and is the point it turns
  // about; placed in the middle, it would swing the back of the lid down into the box.
  const skeleton = new Skeleton([
    { name: 'box', parent: null, head: [0, 0, 0], tail: [0, 0, 30] },
    { name: 'lid', parent: 'box', head: [0, 22, 36], tail: [0, -22, 40] },
  ]);
  const wood = (p: Paint) => {
    cloth(p, '#6e3a20', { gloss: 0.45 });
    p.folds.push((x) => 0.2 * Math.sin(x * 1.7));
    for (let x = 0; x < p.w; x += p.w / 8)
      p.fill((c) => c.rect(x - 1.6, -2, 3.2, p.h + 4), '#c8993e', { metal: 0.9, gloss: 0.7, raise: 0.4 });
  };
  // The minus lifts the front edge. In the open clip the sine is stretched by 1.04 and capped at
  // 1: halfway it gives sin 50° × 1.04 = 0.80, about 84 degrees, and from about 0.74 of the clip
  // on the lid rests at the full 105.
  const opened = (degrees: number) => posed(skeleton, { lid: { turn: turn([1, 0, 0], -degrees) } });
  return {
    skeleton,
    shells: [
      loft({
        rings: [
          [0, 0, 35, 30, 18],
          [0, 0, 36, 34, 22],
          [0, 0, 4, 33, 21],
          [0, 0, 3, 36, 24],
          [0, 0, 0, 36, 24],
        ],
        cols: 12,
        square: 7,
        bones: ['box'],
        paint: (p) => {
          wood(p);
          trim(p, 5, 5, '#8a5a26', { edge: '#d8a94a', ornament: meander });
        },
      }),
      // What lies in it.
      loft({
        rings: [
          [0, 0, 38, 0.4, 0.4],
          [0, 0, 36, 16, 10],
          [0, 0, 31, 31, 19],
        ],
        cols: 12,
        square: 7,
        bones: ['box'],
        paint: (p) => {
          p.base('#b8801c', { metal: 0.6, gloss: 0.7, glow: 0.35 });
          // The two fractions scatter 160 coins without chance; every third one, from 0 on, is
          // paler.
          for (let i = 0; i < 160; i++)
            p.fill(
              (c) => c.arc(((i * 0.618) % 1) * p.w, ((i * 0.755) % 1) * p.h, 2.2, 0, 6.3),
              i % 3 ? '#ffd76a' : '#fff2b8',
              { metal: 0.6, raise: 0.5, glow: 0.5 },
            );
        },
      }),
      loft({
        rings: [
          [-36, 0, 36, 0.4, 0.4, 0.4],
          [-35, 0, 36, 23, 14, 1],
          [0, 0, 36, 23, 16, 1],
          [35, 0, 36, 23, 14, 1],
          [36, 0, 36, 0.4, 0.4, 0.4],
        ],
        cols: 10,
        front: [0, 0, 1],
        bones: ['lid'],
        paint: wood,
      }),
      loft({
        rings: [
          [0, -22.5, 42, 6, 1.4],
          [0, -24, 34, 6.4, 1.6],
          [0, -23, 26, 5, 1.4],
        ],
        cols: 6,
        bones: ['lid'],
        // This clasp belongs to a shell bound to the lid, so it hangs over the front of the box
        // and goes up with the lid.
        paint: (p) => {
          plate(p, '#d8a94a', shadeOf('#d8a94a', 0.3));
          beast(p, p.middle, p.h / 2, 9, '#f0c868');
        },
      }),
    ],
    clips: {
      stand: film(0.1, true, () => opened(0)),
      open: film(0.8, false, (time) => opened(105 * Math.min(1, Math.sin(radians(100 * time)) * 1.04))),
    },
    sockets: [],
  };
}
