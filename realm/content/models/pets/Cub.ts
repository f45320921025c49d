/*
 * Builds the body, collar, tails and clips of a four-legged pet on one Quadruped, whose skeleton
 * also fixes where the head sits. A pet's sculptor asks a Cub for its shells, adds its own, and
 * hands them all to figure(), which joins them to the skeleton and the clips. Forward is towards
 * negative y and up is positive z, in shapes and poses alike. The shells name bones of that same
 * skeleton, so a figure should be put together from a single Cub.
 */
import { barrel, leg, tube } from '../beasts/hide';
import { type Posture, Quadruped } from '../beasts/Quadruped';
import type { Figure } from '../core/Figure';
import { wave } from '../core/motion';
import type { Shell } from '../core/Shell';
import { add, clamp, smooth, type Vec } from '../core/vec';
import { ball, gilded, Head, type Painter, whirled } from './features';

const TAIL = ['hips', 'tail1', 'tail2', 'tail3'];

/** The body that all pets share: short legs under a head as large as the rest, and all that it does. */
export class Cub {
  private readonly _beast = new Quadruped({
    withers: 35,
    croup: 33,
    length: 28,
    width: 10,
    neck: [0, -4, 12],
    muzzle: [0, -22, -4],
    tail: 20,
    tailDown: -1.2,
    cannon: 10,
  });
  /**
   * Reads the skeleton as it is initialised, so it must stay below the field that makes the beast.
   */
  readonly head = new Head(add(this._beast.skeleton.head('head'), [0, -4, 9]), [24, 20, 20]);

  constructor() {
    // Its tail stands.
    this._beast.flow.strands[0]!.stiff = 0.35;
  }

  /** `girth`: 1 for a slender one. */
  trunk(coat: Painter, legs: Painter, girth = 1): Shell[] {
    // One radius serves for all three that a section takes, so girth thickens the trunk without
    // making it longer: at 1.22 the radius 15 becomes 18.3. The collar and the tail keep their
    // size.
    const section = (y: number, z: number, radius: number): [number, number, number, number, number] => [
      y,
      z,
      radius * girth,
      radius * girth,
      radius * girth,
    ];
    const limb = [6.5, 7, 6, 5, 4.8, 5.8, 5].map((radius) => radius * girth);
    return [
      barrel(
        [
          section(-30, 35, 1),
          section(-25, 34, 11),
          section(-13, 33, 15),
          section(2, 32, 14),
          section(16, 32, 14.5),
          section(26, 33, 10),
          section(30, 34, 1),
        ],
        coat,
        12,
      ),
      leg(this._beast, 'Fore', limb, legs),
      leg(this._beast, 'Hind', limb, legs),
    ];
  }

  /** A band about the neck, with a golden bell. */
  collar(colour: string): Shell[] {
    const band: Painter = (p) => {
      p.base(colour, { gloss: 0.5, glow: 0.2 });
      for (const y of [0, p.h - 1]) p.band(y, 1, '#f0b93a', { metal: 0.7, gloss: 0.7 });
    };
    const rings: Vec[] = [
      [0, -21, 46],
      [0, -20, 43],
      [0, -19, 39],
    ];
    return [
      tube(rings, [12, 15.5, 14], ['neck'], band, { cols: 12 }),
      ball([0, -36, 35], [4.6, 4.6, 4.6], ['neck'], gilded, { lit: 0.7 }),
    ];
  }

  /** From the root of the tail through further points. */
  tail(points: Vec[], radii: number[], paint: Painter, mirror = false): Shell {
    // The root point and its radius 3 are put in front here, so callers pass just as many radii as
    // points. Since the root lies at x 0, a pair of tails can't be told from its first point and
    // has to ask for the mirror.
    return tube([[0, 24, 38], ...points], [3, ...radii], TAIL, paint, { mirror, rows: 2, front: [1, 0, 0] });
  }

  figure(shells: Shell[]): Figure {
    const { _beast: beast } = this;
    const trot = { contact: 0.5, lift: 6, bounce: 1.5, rock: 2 };
    const gallop = { contact: 0.24, lift: 10, bounce: 5, rock: 9, flex: 8, crouch: 1 };
    const clips = {
      stand: beast.stand((time) => ({
        lean: [0, 0, wave(time * 2) * 3],
        head: [-4, wave(time, 0.2) * 8, 0],
      })),
      walk: beast.gait({ seconds: 0.5, speed: 110, beats: [0, 0.5, 0.5, 0], ...trot }),
      run: beast.gait({ seconds: 0.4, speed: 320, beats: [0, 0.08, 0.48, 0.56], ...gallop }),
      injured: beast.act(0.4, [[0.3, { body: [0, 5, -4], head: [-12, 10, 0] }]]),
      attack_01: this.pounce(),
      dance: this.dance(),
    };
    return { skeleton: beast.skeleton, shells, clips, sockets: [] };
  }

  private pounce() {
    // Both forefeet share one place and both hind feet another, so the leap stays even on its two
    // sides.
    const feet = (fore: Vec, hind: Vec) => ({ ForeL: fore, ForeR: fore, HindL: hind, HindR: hind });
    // It crouches until 0.26, flies with open jaw at 0.46, comes down nose first at 0.6 and
    // settles at 0.8, the full length of the act. Body and feet all end at y -16; change one and
    // the legs end stretched.
    return this._beast.act(0.8, [
      [0.26, { body: [0, 6, -8], lean: [10, 0, 0], head: [-14, 0, 0], ...feet([0, 0, 0], [0, 0, 0]) }],
      [
        0.46,
        {
          body: [0, -30, 20],
          lean: [-22, 0, 0],
          head: [10, 0, 0],
          jaw: [22, 0, 0],
          ...feet([2, -46, 38], [0, -22, 16]),
        },
      ],
      [
        0.6,
        {
          body: [0, -38, -4],
          lean: [12, 0, 0],
          head: [12, 0, 0],
          jaw: [0, 0, 0],
          ...feet([2, -40, 0], [0, -36, 2]),
        },
      ],
      [0.8, { body: [0, -16, 6], lean: [0, 0, 0], head: [0, 0, 0], ...feet([0, -16, 7], [0, -16, 7]) }],
    ]);
  }

  /** Gets up on its hind legs, sways and waves, then leaps once about itself. */
  private dance() {
    const { _beast: beast } = this;
    const sway = beast.film(3, false, (time): Partial<Posture> => {
      // Rises over the first 14 hundredths and falls over the last 12. Each value of the pose is
      // multiplied by it, directly or through the beat, so the dance starts and ends on all fours.
      const up = smooth(0, 0.14, time) * smooth(1, 0.88, time);
      const beat = wave(time * 4) * up;
      const paw = (side: number): Vec => [5 * up, -6 * up, (38 + side * beat * 8) * up];
      // The two sides get opposite signs and the lower half is cut off, so one hind foot lifts
      // while the other stays down.
      const step = (side: number): Vec => [2 * up, -8 * up, Math.max(side * beat, 0) * 5];
      return {
        body: [beat * 3, 0, 9 * up],
        lean: [-52 * up, beat * 7, 0],
        neck: [26 * up, 0, 0],
        head: [20 * up, -beat * 12, 0],
        jaw: [12 * up, 0, 0],
        ForeL: paw(1),
        ForeR: paw(-1),
        foldForeL: [-50 * up, 0, 0],
        foldForeR: [-50 * up, 0, 0],
        HindL: step(-1),
        HindR: step(1),
      };
    });
    // A full turn of 360 degrees ends facing the way it began. The leap lasts from 0.6 to 0.84 and
    // is highest, at 12, at 0.72, where the sine gets half of pi.
    return whirled(beast.skeleton, sway, (time) => ({
      yaw: 360 * smooth(0.58, 0.86, time),
      lift: 12 * Math.sin(Math.PI * clamp((time - 0.6) / 0.24)),
    }));
  }
}
