/*
 * Builds a hovering, see-through skeleton figure: the rig and its measurements first, then shells
 * fitted to them, then clips. One human rig feeds both halves, the shells through a body made from
 * it and the clips through poses of it. Two helpers paint the fire, one for cloth whose hem
 * dissolves and one for loose flames tied to a bone. A single hovering stance is handed to the
 * idle, moving, striking and dying clips alike, so they share one rest pose.
 */
import type { Figure } from '../core/Figure';
import { film, flow, wave } from '../core/motion';
import { noise, type Paint } from '../core/Paint';
import { loft, type Ring, type Shell } from '../core/Shell';
import { add, mix, smooth, type Vec } from '../core/vec';
import { Body } from '../human/body';
import { skirt, sleeve } from '../human/clothes';
import { act, clipsFor } from '../human/motions';
import { Human, personSockets, pose, relaxed, type Stance } from '../human/rig';

/**
 * These must stay six-digit hex, because the gradients append two alpha digits to them, as in
 * #0d3f5e followed by f2.
 */
const [deep, flame, pale, bone] = ['#0d3f5e', '#2fd0d8', '#d9fffb', '#e9e6d2'];

/** Cloth that turns into fire and then into nothing. */
function burning(p: Paint, from: number, seed: number) {
  p.clear(flame, { glow: 0.75 });
  // About two columns for each unit of width: a sheet 20 wide gets 40 columns of 0.5. Each is
  // filled 0.1 wider than its step so that no seam shows between neighbours.
  const columns = Math.round(p.w * 2);
  for (let i = 0; i < columns; i++) {
    const x = (i / columns) * p.w;
    // Tongues of different length.
    const reach =
      mix(from, p.h, 0.5 + 0.5 * noise((x / p.w) * 13, seed, seed)) + noise((x / p.w) * 31, 3, seed) * 5;
    // The gradient ends at this column's own reach, so a short tongue runs through the same
    // colours as a long one. With from at half the height and both noises at 0, reach is three
    // quarters of the height.
    const light = p.color.createLinearGradient(0, 0, 0, reach);
    light.addColorStop(0, `${deep}f2`);
    light.addColorStop(0.4, '#14678aee');
    light.addColorStop(0.72, `${flame}cc`);
    light.addColorStop(0.9, `${pale}88`);
    // Ending on flame with alpha 0 keeps the hue while the colour fades, so the tips don't darken
    // on the way out.
    light.addColorStop(1, `${flame}00`);
    p.color.fillStyle = light;
    p.color.fillRect(x, -2, p.w / columns + 0.1, reach + 2);
  }
  // Dividing y by far more than x stretches the noise lengthwise, so the folds run down the cloth
  // instead of speckling it.
  p.folds.push((x, y) => 0.5 * noise(x / 3, y / 16, seed));
}

/**
 * The points run from root to tip and need a width each. The paint fades the same way, from alpha
 * dd at the root to 00 at the end, so the flame thins out in colour as well as in shape.
 */
function tongue(points: Vec[], widths: number[], bones: string[], seed: number): Shell {
  return loft({
    rings: points.map((point, i): Ring => [...point, widths[i]!, widths[i]! * 0.4]),
    cols: 6,
    follow: true,
    airy: true,
    bones,
    paint: (p) => {
      p.clear(flame, { glow: 1 });
      const light = p.color.createLinearGradient(0, 0, 0, p.h);
      light.addColorStop(0, '#bffff4dd');
      light.addColorStop(0.35, `${flame}bb`);
      light.addColorStop(0.75, '#1b8fb466');
      light.addColorStop(1, '#1b8fb400');
      p.color.fillStyle = light;
      // The fill overshoots the sheet by 2 on each side so that no edge is left bare.
      p.color.fillRect(-2, -2, p.w + 4, p.h + 4);
      p.tints.push((x, y) => 1 + 0.35 * noise(x / 2, y / 7, seed));
    },
  });
}

/** A will-o'-the-wisp: a skull in a burning shroud that hovers over the ground. */
export function wisp(): Figure {
  const human = new Human({ height: 168, shoulders: 17, hips: 8, head: 1.12 }, { skirt: 92, sleeves: 34 });
  const body = new Body(human, 'man');
  const { z } = human;
  // The 1.12 repeats the head scale given to the rig, so the two must change together. It puts the
  // chin 28 below the top.
  const chin = z.top - 25 * 1.12;
  // A sphere bent into a skull: u goes round it and v from crown to chin. u 0 and 1 meet at
  // positive y, the back, so the seam stays away from the face, whose middle is u 0.5. From v 0.5
  // to 0.95 the jaw term grows, narrowing the half-width factor from 9.6 to 7 and pushing the chin
  // 2.4 forward.
  const skull: Shell = {
    at: (u, v) => {
      const [a, b] = [u * 2 * Math.PI, v * Math.PI];
      const r = Math.sin(b);
      const jaw = smooth(0.5, 0.95, v);
      // The height runs from chin + 29.5 at v 0 to chin + 0.5 at v 1. The sine is 0 at both ends,
      // so the rings there shrink to points and close the skull.
      return [
        -Math.sin(a) * r * mix(9.6, 7, jaw),
        Math.cos(a) * r * mix(11, 8, jaw) - jaw * 2.4,
        chin + 15 + Math.cos(b) * 14.5,
      ];
    },
    us: Array.from({ length: 13 }, (_, i) => i / 12),
    vs: [0, 0.14, 0.3, 0.46, 0.62, 0.76, 0.9, 1],
    bones: ['head'],
    detail: 1.8,
    paint: (p) => {
      p.base(bone, { gloss: 0.3 });
      const { middle: m, h } = p;
      for (const side of [-1, 1]) {
        const x = m + side * 4.9;
        // Socket, iris and pupil are laid in this order because each later fill covers part of the
        // one below. The end angle 7 is just over a full turn of 6.28, which canvas draws as a
        // closed ellipse.
        p.fill((c) => c.ellipse(x, h * 0.47, 3.9, 4.3, side * 0.35, 0, 7), '#0b1418', { raise: -0.9 });
        p.fill((c) => c.arc(x, h * 0.48, 1.9, 0, 7), flame, { glow: 1, raise: -0.6 });
        p.fill((c) => c.arc(x, h * 0.48, 0.9, 0, 7), '#ffffff', { glow: 1, raise: -0.6 });
        p.fill((c) => c.ellipse(m + side * 9.4, h * 0.64, 2.2, 4.6, side * 0.4, 0, 7), '#8f876c', {
          raise: -0.5,
        });
      }
      p.fill(
        (c) => {
          c.moveTo(m, h * 0.53);
          c.lineTo(m + 1.9, h * 0.63);
          c.lineTo(m - 1.9, h * 0.63);
        },
        '#11181a',
        { raise: -0.7 },
      );
      p.fill((c) => c.rect(m - 5, h * 0.71, 10, 4.4), '#2c2a22', { raise: -0.5 });
      // Seven teeth in two rows: a step of 1.38 less a width of 1.15 leaves a dark gap of 0.23.
      // They run from m - 4.7 to about m + 4.7, just inside the mouth's width of 10.
      for (let i = 0; i < 7; i++) {
        for (const y of [h * 0.705, h * 0.763])
          p.fill((c) => c.roundRect(m - 4.7 + i * 1.38, y, 1.15, 2, 0.4), '#f7f3df', {
            raise: 0.3,
            gloss: 0.5,
          });
      }
      p.line(
        (c) => {
          c.moveTo(m + 2, h * 0.2);
          c.lineTo(m + 3.4, h * 0.28);
          c.lineTo(m + 2.4, h * 0.33);
        },
        0.4,
        '#4d4634',
        { raise: -0.5 },
      );
    },
  };
  const shells = [
    skull,
    // A hood that stands open.
    loft({
      rings: [
        [0, 6, z.top + 6, 0.5, 0.5],
        [0, 4, z.top + 2, 8, 7, 9],
        [0, 3, z.top - 12, 13.5, 10, 12],
        [0, 2, z.neck + 4, 14, 9, 12],
        [0, 1, z.neck - 6, 19, 11, 13],
      ],
      arc: [40, 320],
      cols: 12,
      bones: ['head', 'neck', 'chest'],
      paint: (p) => {
        p.base(deep, { gloss: 0.2 });
        // The arc from 40 to 320 degrees leaves 80 open, so the two side edges of the sheet are
        // the rims of that opening. A strip of 1.6 lights each.
        for (const x of [0, p.w - 1.6]) p.fill((c) => c.rect(x, 0, 1.6, p.h + 2), flame, { glow: 0.9 });
        p.folds.push((x, y) => 0.5 * noise(x / 3, y / 12, 4));
      },
    }),
    body.wrap(
      149,
      100,
      1.5,
      (p) => {
        p.base(deep, { gloss: 0.15 });
        p.folds.push((x, y) => 0.55 * noise(x / 3, y / 12, 8));
        // Ribs show through the torn front.
        p.fill((c) => c.ellipse(p.middle, 17, 12, 15, 0, 0, 7), '#081c26', { raise: -0.6 });
        // The ribs come after the dark hollow, or it would cover them. They start at 6, 11, 16, 21
        // and 26 down the sheet, within the hollow's 2 to 32, and drop by 3.5 towards the sides.
        for (let i = 0; i < 5; i++) {
          for (const side of [-1, 1])
            p.line(
              (c) => {
                c.moveTo(p.middle, 6 + i * 5);
                c.quadraticCurveTo(p.middle + side * 9, 5 + i * 5, p.middle + side * 9.6, 9.5 + i * 5);
              },
              1.5,
              bone,
              { raise: 0.3, gloss: 0.3 },
            );
        }
        // Painted last so that it shines in front of the ribs.
        p.fill((c) => c.arc(p.middle, 18, 3, 0, 7), pale, { glow: 1 });
      },
      { rings: 5, cols: 12 },
    ),
    skirt(body, { top: 106, length: 104, grow: 1, flare: 0.16, folds: 7, cols: 16, rows: 7 }, (p) =>
      burning(p, p.h * 0.5, 3),
    ),
    sleeve(body, { wide: 9, drop: 32, cols: 8 }, (p) => burning(p, p.h * 0.6, 5)),
    ...body.hand((p) => p.base(bone, { gloss: 0.3 }), 1.15),
    body.limb(['forearm', 'hand'], [2.2, 1.7, 1.7, 2.4], (p) => p.base(bone, { gloss: 0.3 }), { cols: 5 }),
    tongue(
      [
        [0, 5, z.top],
        [0, 10, z.top + 14],
        [0, 20, z.top + 26],
        [0, 34, z.top + 34],
      ],
      [9, 8.5, 5, 0.3],
      ['head'],
      1,
    ),
    tongue(
      [
        [7, 5, z.top - 6],
        [13, 10, z.top + 4],
        [17, 18, z.top + 13],
      ],
      [6, 5, 0.3],
      ['head'],
      2,
    ),
    tongue(
      [
        [-7, 5, z.top - 6],
        [-13, 10, z.top + 4],
        [-17, 18, z.top + 13],
      ],
      [6, 5, 0.3],
      ['head'],
      4,
    ),
    tongue(
      [
        [14, 7, z.shoulder - 2],
        [22, 15, z.shoulder + 13],
        [25, 27, z.shoulder + 25],
      ],
      [7, 5.5, 0.3],
      ['chest'],
      6,
    ),
    tongue(
      [
        [-14, 7, z.shoulder - 2],
        [-22, 15, z.shoulder + 13],
        [-25, 27, z.shoulder + 25],
      ],
      [7, 5.5, 0.3],
      ['chest'],
      7,
    ),
  ];

  // A change here moves more than the standing pose: drift lays it over relaxed, and clipsFor and
  // act receive it as well.
  const hover: Partial<Stance> = {
    armL: [0.7, -0.45, -0.5],
    foreL: [0.25, -0.95, -0.1],
    armR: [0.7, -0.45, -0.5],
    foreR: [0.25, -0.95, -0.1],
    handL: [30, 0, 0],
    handR: [30, 0, 0],
    whirl: [0, 16, 0],
    stepL: [45, 0, 0],
    stepR: [45, 0, 0],
    head: [-10, 0, 0],
  };
  // The figure travels by swaying, with the legs left as hover sets them. The offsets given to
  // wave differ between joints so that they don't all swing in step. The head takes the lean back:
  // running leans 24 and turns the head to -34, so the face doesn't tip down with the body.
  const drift = (seconds: number, lean: number, speed: number) => {
    // hover is spread last so that its joints win over those of relaxed.
    const base = { ...relaxed, ...hover } as Stance;
    const clip = film(seconds, true, (time) =>
      pose(human, {
        ...base,
        whirl: [0, 16 + wave(time) * 4, 0],
        lean: [lean, wave(time, 0.3) * 2.5, 0],
        torso: [lean * 0.4 + wave(time, 0.2) * 3, 0, wave(time, 0.1) * 5],
        head: [-10 - lean, wave(time, 0.4) * 4, 0],
        armL: add(base.armL, [wave(time, 0.15) * 0.1, 0, wave(time, 0.1) * 0.12]),
        armR: add(base.armR, [wave(time, 0.35) * 0.1, 0, wave(time, 0.4) * 0.12]),
      }),
    );
    // flow takes the finished clip, so the poses must be filmed first. The middle number grows
    // with speed: 30 standing, 150 walking, 350 running.
    return flow(human.skeleton, clip, human.flow, [10, 30 + speed, 10]);
  };
  const { die, death } = clipsFor(human, { rest: hover });
  return {
    skeleton: human.skeleton,
    shells,
    seeThrough: true,
    clips: {
      die: die!,
      death: death!,
      stand: drift(2.4, 0, 0),
      walk: drift(1.6, 10, 120),
      run: drift(1, 24, 320),
      injured: act(human, hover, {
        seconds: 0.4,
        keys: [
          [
            0.35,
            {
              whirl: [0, 22, -16],
              lean: [-16, 0, 0],
              torso: [-18, 0, 0],
              armL: [0.95, 0.2, 0.1],
              armR: [0.95, 0.2, 0.1],
            },
          ],
        ],
      }),
      attack_01: act(human, hover, {
        seconds: 0.9,
        keys: [
          [
            0.3,
            {
              lean: [-10, 0, 0],
              torso: [-14, 0, 0],
              armL: [0.7, 0.3, 0.6],
              foreL: [0.3, -0.2, 0.95],
              armR: [0.7, 0.3, 0.6],
              foreR: [0.3, -0.2, 0.95],
              whirl: [0, 26, 0],
            },
          ],
          [
            0.46,
            {
              lean: [26, 0, 0],
              torso: [22, 0, 0],
              armL: [0.15, -0.95, -0.1],
              foreL: [-0.1, -0.95, -0.3],
              armR: [0.15, -0.95, -0.1],
              foreR: [-0.1, -0.95, -0.3],
              whirl: [0, 12, 0],
              hips: [0, -26, 0],
            },
          ],
          [0.66, { lean: [22, 0, 0], torso: [18, 0, 0], hips: [0, -24, 0] }],
        ],
      }),
      skill_01: act(human, hover, {
        seconds: 1.2,
        keys: [
          [
            0.35,
            {
              whirl: [0, 40, 180],
              torso: [-20, 0, 0],
              head: [-20, 0, 0],
              armL: [0.95, -0.1, 0.5],
              foreL: [0.8, -0.2, 0.7],
              armR: [0.95, -0.1, 0.5],
              foreR: [0.8, -0.2, 0.7],
            },
          ],
          [
            0.7,
            { whirl: [0, 34, 360], torso: [-16, 0, 0], armL: [0.95, -0.1, 0.4], armR: [0.95, -0.1, 0.4] },
          ],
          [1, { whirl: [0, 16, 360] }],
        ],
      }),
    },
    sockets: personSockets(human),
  };
}
