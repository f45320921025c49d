/*
 * Puts together a hopping corpse: shells for robe, hat and charm on a human rig, and clips in
 * which both legs act as one. One stiff stance feeds all that moves: it is the rest for the
 * general clips, the base of the hop, and the stance handed to attack and skill. The hop makes
 * both walk and run, which differ in duration, speed and height.
 */
import type { Figure } from '../core/Figure';
import { film, flow, wave } from '../core/motion';
import { beast, cloth, fur, meander, trim } from '../core/patterns';
import { loft } from '../core/Shell';
import { add } from '../core/vec';
import { Body } from '../human/body';
import { skirt } from '../human/clothes';
import { shoe } from '../human/dress';
import { scalp } from '../human/hair';
import { Head } from '../human/head';
import { act, clipsFor } from '../human/motions';
import { Human, personSockets, pose, relaxed, type Stance } from '../human/rig';

/** A corpse that hops: official's robe, arms held out, a charm on the forehead. */
export function hoppingCorpse(): Figure {
  const human = new Human({ height: 178, shoulders: 17.5, hips: 8.5, head: 1 }, { skirt: 74, sleeves: 12 });
  const body = new Body(human, 'man');
  const [skin, navy, gold, red] = ['#8fa58e', '#26304f', '#caa24e', '#9c2a26'];
  const head = new Head(human, {
    skin,
    fierce: 0.4,
    eyes: '#d8d2b0',
    lips: '#4c3a4e',
    brows: '#1d1d20',
    age: 0.7,
  });
  // Hat and charm take their heights from this and follow a change of stature, while their widths
  // and depths are fixed numbers.
  const { top } = human.z;
  const shells = [
    ...head.shells(),
    scalp(head, '#15161a', { front: 0.82 }),
    // Official's hat with a red tassel and a knob.
    loft({
      rings: [
        [0, 0.5, top + 13, 0.2, 0.2],
        [0, 0.5, top + 11, 1.7, 1.7],
        [0, 0.5, top + 8, 1.2, 1.2],
        [0, 0.5, top + 6.6, 6.5, 7],
        [0, 0.5, top - 1, 10.6, 12],
      ],
      cols: 10,
      bones: ['head'],
      paint: (p) => {
        cloth(p, red, { pleats: 14, depth: 0.5 });
        // Texture y 0 is the first ring, here the knob at top + 13, so this gilds the tip.
        p.band(0, 4, gold, { metal: 0.9, gloss: 0.8, raise: 0.4 });
      },
    }),
    loft({
      rings: [
        [0, 0.5, top - 4, 10, 11.4],
        [0, 0.5, top + 1.5, 13.4, 14.8],
        [0, 0.5, top + 2.6, 13.8, 15.2],
      ],
      cols: 12,
      bones: ['head'],
      paint: (p) => {
        fur(p, '#191c26', { length: 2 });
        // These rings run upward, from top - 4 to top + 2.6, so p.h is the upper rim.
        p.band(p.h - 1, 2, gold, { metal: 0.8, raise: 0.3 });
      },
    }),
    // The charm.
    loft({
      rings: [
        [0, -11.4, top - 3, 3.6, 0.2],
        [0, -13.2, top - 10, 3.6, 0.2],
        [0, -13.4, top - 21, 3.6, 0.2],
      ],
      cols: 4,
      bones: ['head'],
      airy: true,
      detail: 1.6,
      paint: (p) => {
        p.base('#f0cf57');
        const x = p.middle;
        p.line(
          (c) => {
            c.moveTo(x - 2.2, 3);
            c.lineTo(x + 2.2, 3);
            c.moveTo(x, 1.6);
            c.lineTo(x, 15);
            c.moveTo(x - 2, 6);
            c.quadraticCurveTo(x + 3, 7, x - 1.6, 9.4);
            c.quadraticCurveTo(x + 3.4, 10.4, x - 2, 13);
          },
          0.7,
          '#b3231d',
        );
        p.line((c) => c.rect(x - 3.1, 0.6, 6.2, p.h - 1.2), 0.35, '#b3231d');
      },
    }),
    ...body.hand((p) => {
      cloth(p, skin, { gloss: 0.15 });
      p.band(p.h - 1.4, 3, '#2c2a33', { gloss: 0.6 });
    }, 1.05),
    body.leg(1, (p) => cloth(p, '#1c2033', { pleats: 3 }), { loose: 2, end: 20 }),
    ...body.boot((p) => cloth(p, '#14161f', { gloss: 0.3 }), 34, 1, shoe('#14161f', '#ece4d2')),
    body.wrap(
      150,
      98,
      1.6,
      (p) => {
        cloth(p, navy, { pleats: 4, depth: 0.25 });
        // Rank badge in front and behind.
        for (const x of [0, p.middle, p.w]) {
          // The texture's two ends meet at the back, so the rear badge is drawn at both 0 and p.w,
          // each giving one half. Leaving either out would cut it down the middle.
          p.fill((c) => c.rect(x - 10, 12, 20, 21), gold, { metal: 0.6, gloss: 0.4, raise: 0.3 });
          p.fill((c) => c.rect(x - 9, 13, 18, 19), '#3d5c8c', { raise: 0.25 });
          beast(p, x, 22.5, 13, '#e3c372');
        }
        trim(p, 0, 5, '#10131f', { edge: gold });
        for (let i = 0; i < 20; i++) {
          // Dividing by 19, not 20, puts the last bead at a full half turn. The string runs from
          // (middle + 11, 3) down to about 23 and up to (middle - 11, 3); beads 0, 5, 10 and 15
          // are green.
          const a = (i / 19) * Math.PI;
          p.fill(
            (c) => c.arc(p.middle + Math.cos(a) * 11, 3 + Math.sin(a) * 20, 0.95, 0, 7),
            i % 5 ? '#8c2a22' : '#4fb58f',
            { gloss: 0.9, raise: 0.7 },
          );
        }
      },
      { rings: 6, cols: 14 },
    ),
    body.limb(['arm', 'forearm'], [3, 6.2, 6.6, 6.4, 5.8], (p) => cloth(p, navy, { creases: 0.3 }), {
      from: -0.12,
      bones: ['armL', 'forearmL', 'shoulderL'],
    }),
    body.limb(['forearm', 'hand'], [5.8, 6, 6.4, 7.6], (p) => {
      cloth(p, navy, { creases: 0.2 });
      trim(p, p.h - 6, 6, '#3d5c8c', { edge: gold, ornament: meander });
    }),
    skirt(body, { top: 102, length: 80, grow: 1.8, flare: 0.15, folds: 7, cols: 16, rows: 5 }, (p) => {
      cloth(p, navy, { pleats: 8, depth: 0.5 });
      // Waves at the hem.
      for (let row = 0; row < 4; row++) {
        // Odd rows start 4 across, half a step, so the scallops interlock. The fourth row is
        // centred 2 below the hem, so only its top 2.6 shows. A fifth row would need a fifth
        // colour.
        for (let x = (row % 2) * 4; x < p.w + 8; x += 8) {
          p.fill(
            (c) => c.arc(x, p.h - 7 + row * 3, 4.6, Math.PI, 0),
            ['#d7dfe6', '#5f8fb8', '#c8a04e', '#3d5c8c'][row]!,
            { raise: 0.1 + row * 0.08 },
          );
        }
      }
    }),
  ];
  // Left and right share the same values, so the body stays symmetrical. In the hop, whatever is
  // not named here comes from relaxed.
  const stiff: Partial<Stance> = {
    hips: [0, 0, -0.5],
    armL: [0.02, -1, 0.02],
    foreL: [0, -1, 0.04],
    armR: [0.02, -1, 0.02],
    foreR: [0, -1, 0.04],
    handL: [38, 0, 0],
    handR: [38, 0, 0],
    footL: [-5, 0, 0],
    footR: [-5, 0, 0],
    stepL: [0, 0, 2],
    stepR: [0, 0, 2],
    head: [2, 0, 0],
  };
  /** Both feet leave the ground together and stand still in between. */
  const hop = (seconds: number, speed: number, height: number) => {
    // The stiff values are spread last so they win. The cast claims a complete stance, which holds
    // as long as relaxed is one.
    const base = { ...relaxed, ...stiff } as Stance;
    const clip = film(seconds, true, (time) => {
      // Time runs from 0 to 1 over the clip: the first 0.3 is ground contact, the rest flight,
      // during which air goes from 0 to 1. The same 0.3 stands in the lines below, so change them
      // together.
      const air = time < 0.3 ? 0 : (time - 0.3) / 0.7;
      const up = Math.sin(air * Math.PI) * height;
      // Distance covered while grounded: for the walk 110 × 0.8 × 0.3 = 26.4. The feet go from
      // -13.2 to 13.2 in that phase and back in flight, so the path joins up at 0.3 and at the
      // loop's seam.
      const reach = speed * seconds * 0.3;
      // On the ground the feet move back with it; in the air the body overtakes them.
      const at = time < 0.3 ? -reach / 2 + (reach * time) / 0.3 : reach / 2 - reach * air;
      // Sinks and recovers once during contact, deepest at time 0.15, where the hips reach -10.
      const press = time < 0.3 ? Math.sin((time / 0.3) * Math.PI) : 0;
      // The first number of each step is a parabola over the flight, 0 at either end and 30 × 0.6
      // = 18 halfway.
      return pose(human, {
        ...base,
        hips: [0, 0, -1 - press * 9],
        whirl: [0, up, 0],
        footL: [-5, at, air ? wave(air / 2) * 5 : 0],
        footR: [-5, at, air ? wave(air / 2) * 5 : 0],
        stepL: [air * 30 * (1 - air) * 4 * 0.6, 0, 2],
        stepR: [air * 30 * (1 - air) * 4 * 0.6, 0, 2],
        armL: add(base.armL, [0, 0, press * -0.1]),
        armR: add(base.armR, [0, 0, press * -0.1]),
      });
    });
    return flow(human.skeleton, clip, human.flow, [0, speed, 0]);
  };
  const general = clipsFor(human, { rest: stiff });
  // The general set is spread first, so the clips after it replace any of the same name. In the
  // skill the hips sink to -26, whirl lifts the body by 46, and the last key brings it back to 0
  // in another crouch.
  return {
    skeleton: human.skeleton,
    shells,
    clips: {
      ...general,
      walk: hop(0.8, 110, 16),
      run: hop(0.6, 230, 26),
      attack_01: act(human, stiff, {
        seconds: 0.8,
        keys: [
          [
            0.28,
            {
              hips: [0, 6, -10],
              lean: [-6, 0, 0],
              armL: [0.5, -0.6, 0.7],
              foreL: [0.2, -0.8, 0.7],
              armR: [0.5, -0.6, 0.7],
              foreR: [0.2, -0.8, 0.7],
            },
          ],
          [
            0.45,
            {
              hips: [0, -16, -8],
              lean: [20, 0, 0],
              torso: [14, 0, 0],
              armL: [-0.05, -1, -0.1],
              foreL: [-0.2, -1, -0.15],
              armR: [-0.05, -1, -0.1],
              foreR: [-0.2, -1, -0.15],
              footL: [-5, -18, 0],
              footR: [-5, -18, 0],
            },
          ],
          [0.7, { hips: [0, -15, -7], lean: [18, 0, 0], footL: [-5, -18, 0], footR: [-5, -18, 0] }],
        ],
      }),
      skill_01: act(human, stiff, {
        seconds: 1,
        keys: [
          [0.3, { hips: [0, 0, -26], lean: [12, 0, 0] }],
          [
            0.55,
            {
              hips: [0, 0, 0],
              whirl: [0, 46, 0],
              armL: [0.2, -0.6, 0.8],
              armR: [0.2, -0.6, 0.8],
              footL: [-5, 0, 0],
              footR: [-5, 0, 0],
            },
          ],
          [
            0.72,
            {
              hips: [0, -6, -26],
              whirl: [0, 0, 0],
              lean: [18, 0, 0],
              armL: [0, -0.95, -0.3],
              armR: [0, -0.95, -0.3],
            },
          ],
        ],
      }),
    },
    sockets: personSockets(human),
  };
}
