/*
 * Builds a human figure's clips from functions that give a stance for each moment, with time
 * running from 0 to 1 over the clip. film samples such a function, pose turns each stance into
 * turns of the bones, and flow then makes skirts, sleeves, hair and capes swing after the body.
 * Keyed deeds play once through act, while stand and gait compute loops from waves. Partial
 * stances are laid over relaxed, so they name only what differs. Actions that follow one another
 * share a stance, such as lying, air or stooping, so changing one of these changes both sides of a
 * join.
 */
import type { Clip } from '../core/Clip';
import { runSpeed, walkSpeed } from '../core/measures';
import { film, flow, sample, wave, type Keys } from '../core/motion';
import { add, mix, scale, smooth, type Vec } from '../core/vec';
import { blend, pose, relaxed, type Human, type Stance } from './rig';

/** How somebody carries himself and how he fights. */
export interface Bearing {
  /** Standing at ease, as changes to a relaxed stance. */
  rest: Partial<Stance>;
  /** What the right hand holds while running; empty hands swing. */
  carry?: Partial<Stance>;
  /** Blows and gestures by the name of the action. */
  deeds?: Record<string, Deed>;
}

export interface Deed {
  seconds: number;
  /**
   * Times are shares of the duration: 0.5 in a deed of 0.4 seconds falls at 0.2 seconds. A key
   * names only the parts it moves, and keys at 0 and 1 may be left out because act adds them.
   */
  keys: Keys<Stance>;
}

/**
 * The figure looks towards -y, so this wind comes mainly from ahead and pushes what hangs towards
 * the back.
 */
const breeze: Vec = [4, 14, 0];

/** Plays keys that start and end in a stance; whatever hangs swings along. */
export function act(human: Human, rest: Partial<Stance>, { seconds, keys }: Deed): Clip {
  const stance = { ...relaxed, ...rest } as Stance;
  // Parts that no key names get no end keys. With no keys at all, as for death, the set is empty
  // and the stance is simply held.
  const tracks = new Set(keys.flatMap(([, values]) => Object.keys(values)));
  // Whatever moves begins and, if its last key says nothing else, ends at rest, so that actions join.
  const ends = (time: number) =>
    Object.fromEntries(
      [...tracks]
        .filter((track) => !keys.some(([at, values]) => at === time && track in values))
        .map((track) => [track, stance[track]!]),
    );
  // For recoil this gives rest at 0, the blow at 0.3 and rest at 1. falling names all its parts
  // again at 1, so nothing brings them back to rest and the body stays down.
  const joined: Keys<Stance> = [[0, ends(0)], ...keys, [1, ends(1)]];
  const clip = film(seconds, false, (time) => pose(human, sample(stance, joined, time, false)));
  return flow(human.skeleton, clip, human.flow);
}

/** Breathing, with the weight shifting a little. */
export function stand(human: Human, rest: Partial<Stance>, seconds = 2.4): Clip {
  const base = { ...relaxed, ...rest } as Stance;
  const clip = film(seconds, true, (time) => {
    // The waves are shifted against each other so that breath, sway and head don't all turn at the
    // same moment.
    const [breath, sway] = [wave(time), wave(time, 0.2)];
    return pose(human, {
      ...base,
      hips: add(base.hips, [sway * 0.7, 0, -0.5 + breath * 0.45]),
      torso: add(base.torso, [-breath * 1.2, -sway * 0.6, 0]),
      head: add(base.head, [breath, sway * 0.5, wave(time, 0.4) * 1.5]),
      armL: add(base.armL, [breath * 0.02, 0, 0]),
      armR: add(base.armR, [breath * 0.02, 0, 0]),
      foreL: add(base.foreL, [0, wave(time, -0.1) * 0.025, 0]),
      foreR: add(base.foreR, [0, wave(time, -0.1) * 0.025, 0]),
    });
  });
  return flow(human.skeleton, clip, human.flow, breeze);
}

interface Gait {
  speed: number;
  /**
   * One full cycle, which is a step with each foot.
   */
  seconds: number;
  /** Share of the time that each foot is on the ground. */
  contact: number;
  lift: number;
  bounce: number;
  /**
   * Degrees, shared between hips (0.45) and torso (0.55). The head turns back by half of it plus
   * 4, so 13 gives -10.5 and the face stays up.
   */
  lean: number;
  /** Degrees that the arms swing, and that the elbows are bent. */
  arms: number;
  elbows: number;
  crouch: number;
}

/**
 * With a contact below 0.5 the feet never share the ground: the left has it from 0 to 0.34, the
 * right from 0.5 to 0.84, and between them the body flies.
 */
const running: Gait = {
  speed: runSpeed,
  seconds: 0.6667,
  contact: 0.34,
  lift: 26,
  bounce: 3.4,
  lean: 13,
  arms: 34,
  elbows: 92,
  crouch: 6.5,
};
/**
 * With a contact above 0.5 the steps overlap: both feet are down from 0 to 0.1 and from 0.5 to
 * 0.6.
 */
const walking: Gait = {
  speed: walkSpeed,
  seconds: 1.0667,
  contact: 0.6,
  lift: 8,
  bounce: 1.3,
  lean: 3,
  arms: 24,
  elbows: 20,
  crouch: 3.2,
};

/** One foot through its cycle: on the ground it moves back exactly as fast as the ground does. */
function stride(
  { speed, seconds, contact, lift }: Gait,
  phase: number,
  s: number,
): { foot: Vec; pitch: number } {
  // Wraps any phase into 0 to 1, negative ones too: 1.2 becomes 0.2 and -0.25 becomes 0.75.
  const time = ((phase % 1) + 1) % 1;
  // Half the ground that passes during contact. At a speed of 100, a walk covers 100 * 1.0667 *
  // 0.6 = 64, so the foot goes from 32 ahead to 32 behind.
  const reach = (speed * seconds * contact) / 2;
  const running = contact < 0.5;
  if (time < contact) {
    const t = time / contact;
    const heel = running ? 0 : -16 * smooth(0.22, 0, t);
    return { foot: [0, mix(-reach, reach, t), 0], pitch: heel + (running ? 40 : 32) * smooth(0.55, 1, t) };
  }
  const t = (time - contact) / (1 - contact);
  // The foot leaves and lands with the speed of the ground, so nothing jerks.
  const rate = speed * seconds * (1 - contact);
  const [t2, t3] = [t * t, t * t * t];
  // A cubic Hermite curve from reach behind to reach ahead. Both end slopes are positive, so the
  // foot still drifts back after leaving and already moves back before landing.
  const y =
    (2 * t3 - 3 * t2 + 1) * reach +
    (t3 - 2 * t2 + t) * rate * 0.3 +
    (3 * t2 - 2 * t3) * -reach +
    (t3 - t2) * rate * 0.3;
  // The exponent 0.62 puts the highest point at about a third of the swing. The sine stays at or
  // above zero here, which the fractional power needs to give a number.
  const up = lift * s * Math.sin(Math.PI * t ** 0.62) ** 1.3;
  // Both ends must meet the pitch on the ground: a run leaves at 40 and lands flat at 0, a walk
  // leaves at 32 and lands on the heel at -16. Change these numbers together with those of the
  // contact phase.
  const pitch = running
    ? mix(40, 62, smooth(0, 0.25, t)) * smooth(0.95, 0.35, t)
    : mix(32, 26, t) * smooth(0.6, 0.1, t) - 16 * smooth(0.55, 1, t);
  return { foot: [0, y, up], pitch };
}

function gait(human: Human, step: Gait, bearing: Bearing): Clip {
  const { s } = human;
  const swingArm = (phase: number, bentMore: number): { up: Vec; fore: Vec } => {
    const a = ((8 + step.arms * Math.sin(phase * 2 * Math.PI)) * Math.PI) / 180;
    // The forearm's angle is added to the upper arm's. At the front of a run's swing that is 42
    // degrees for the arm and 42 + 92 + 16 = 150 for the forearm, which then points ahead and up.
    const b = a + ((step.elbows + bentMore * Math.sin(phase * 2 * Math.PI)) * Math.PI) / 180;
    return {
      up: [0.28, -Math.sin(a), -Math.cos(a)],
      fore: [0.02, -Math.sin(b), -Math.cos(b)],
    };
  };
  const middle = step.contact / 2;
  const clip = film(step.seconds, true, (time) => {
    const [left, right] = [stride(step, time, s), stride(step, time + 0.5, s)];
    // An arm goes forwards with the opposite leg.
    const swing = (phase: number) => Math.cos((phase - 0.02) * 2 * Math.PI);
    const [armL, armR] = [swingArm(time + 0.25 + 0.5, 16), swingArm(time + 0.25, 16)];
    // Reaches 1 twice a cycle, in the middle of each foot's contact, where the hips are lowest:
    // 6.5 + 3.4 = 9.9 down in a run for a figure with s = 1.
    const down = Math.cos((time - middle) * 4 * Math.PI);
    const stance: Stance = {
      ...relaxed,
      hips: [1.2 * Math.cos((time - middle) * 2 * Math.PI), 0, -step.crouch * s - step.bounce * s * down],
      lean: [step.lean * 0.45, 2.5 * Math.cos((time - middle) * 2 * Math.PI), -7 * swing(time)],
      torso: [step.lean * 0.55 + down, 0, 16 * swing(time) * (step.arms / 40)],
      head: [-step.lean * 0.5 - 4, 0, 0],
      armL: armL.up,
      foreL: armL.fore,
      armR: armR.up,
      foreR: armR.fore,
      footL: add(left.foot, [-3, 0, 0]),
      footR: add(right.foot, [-3, 0, 0]),
      stepL: [left.pitch, 0, 3],
      stepR: [right.pitch, 0, 3],
    };
    if (!bearing.carry) return pose(human, stance);
    // A loaded arm swings less.
    const carry = { ...stance, ...bearing.carry } as Stance;
    // Leaves 18 percent of the swing in the parts that carry names; the others are equal on both
    // sides and stay as they are. The blades are taken whole, since a zero vector tells pose to
    // follow the forearm.
    const held = blend(stance, carry, 0.82);
    return pose(human, { ...held, blade: carry.blade, bladeL: carry.bladeL });
  });
  return flow(human.skeleton, clip, human.flow, [0, step.speed * 1.1, 0]);
}

const recoil: Deed = {
  seconds: 0.4,
  keys: [
    [
      0.3,
      {
        hips: [0, 5, -5],
        lean: [-8, 3, 8],
        torso: [-16, 6, 14],
        head: [-12, 8, 0],
        armL: [0.7, -0.2, -0.7],
        foreL: [0.4, -0.8, 0.1],
      },
    ],
  ],
};

/**
 * Serves as the last key of falling and as the whole of death, so that the body doesn't move when
 * one follows the other.
 */
const lying: Partial<Stance> = {
  hips: [4, 34, -84],
  lean: [-84, 0, 6],
  torso: [-4, 3, 4],
  head: [-72, 14, 10],
  armL: [0.85, 0.25, -0.25],
  foreL: [0.5, 0.1, -0.85],
  armR: [0.9, 0.25, 0.15],
  foreR: [0.7, 0.1, 0.6],
  blade: [0.85, 0.1, 0.5],
  handL: [0, 0, 0],
  footL: [6, -61, 0],
  footR: [4, -57, 0],
  stepL: [-46, 0, 26],
  stepR: [-42, 0, 32],
};

/**
 * The hips come down to -83 at 0.7, rise to -82 at 0.78 and settle at -84, a small rebound from
 * the ground.
 */
const falling: Deed = {
  seconds: 1.2,
  keys: [
    [
      0.14,
      {
        hips: [0, 6, -6],
        lean: [-10, 4, 10],
        torso: [-20, 6, 16],
        head: [-18, 0, 0],
        armL: [0.8, -0.5, 0.1],
        foreL: [0.4, -0.8, 0.4],
        armR: [0.85, -0.2, -0.2],
        foreR: [0.6, -0.5, 0.3],
        blade: [0.6, -0.5, 0.6],
      },
    ],
    [
      0.34,
      {
        hips: [1, 16, -38],
        lean: [-16, 3, 8],
        torso: [10, 4, 8],
        head: [10, 4, 0],
        footL: [5, -8, 0],
        footR: [4, 4, 0],
        armL: [0.7, -0.3, -0.5],
        foreL: [0.5, -0.4, -0.6],
        armR: [0.8, 0, -0.4],
        foreR: [0.7, -0.3, -0.4],
      },
    ],
    [
      0.58,
      {
        hips: [3, 32, -79],
        lean: [-66, 1, 6],
        torso: [6, 4, 6],
        head: [-40, 8, 4],
        footL: [6, -30, 5],
        footR: [4, -20, 6],
        stepL: [-20, 0, 16],
        stepR: [-14, 0, 20],
      },
    ],
    [0.7, { ...lying, hips: [4, 34, -83], torso: [-10, 3, 4] }],
    [0.78, { hips: [4, 34, -82], head: [-66, 12, 8] }],
    [1, lying],
  ],
};

const riding: Partial<Stance> = {
  footL: [19, -10, -52],
  footR: [19, -10, -52],
  stepL: [-8, 0, 22],
  stepR: [-8, 0, 22],
  armL: [0.2, -0.3, -0.9],
  foreL: [-0.28, -0.92, -0.1],
  // A staff held before him would hide his face from whoever he rides towards.
  armR: [0.5, -0.2, -0.85],
  foreR: [0.3, -0.85, -0.25],
  blade: [0.35, 0.05, 0.95],
  head: [-6, 0, 0],
};

const stooping: Partial<Stance> = {
  hips: [0, 8, -44],
  lean: [24, 0, 0],
  torso: [24, 0, 0],
  head: [10, 0, 0],
  footL: [4, -16, 0],
  footR: [2, 14, 0],
  stepR: [42, 0, 6],
  armL: [0.2, -0.72, -0.7],
  foreL: [-0.2, -0.75, -0.6],
  armR: [0.2, -0.72, -0.7],
  foreR: [-0.2, -0.75, -0.6],
};

/** The actions that every person of the game needs, and those that its bearing adds. */
export function clipsFor(human: Human, bearing: Bearing): Record<string, Clip> {
  const { rest } = bearing;
  const clips: Record<string, Clip> = {
    stand: stand(human, rest),
    walk: gait(human, walking, bearing),
    run: gait(human, running, bearing),
    injured: act(human, rest, recoil),
    die: act(human, rest, falling),
    death: act(human, lying, { seconds: 0.1, keys: [] }),
  };
  // Runs last, so a deed named like one of the clips above, such as injured, replaces it.
  for (const [name, deed] of Object.entries(bearing.deeds ?? {})) clips[name] = act(human, rest, deed);
  return clips;
}

/** What only players do besides: riding, jumping, gathering. */
export function playerClips(human: Human, bearing: Bearing): Record<string, Clip> {
  const { rest } = bearing;
  // Brings the hip joints to 9 above the origin for every build: with z.hip at 96.5 the shift is
  // -87.5. The bearing's rest plays no part in the saddle.
  const seated = { ...relaxed, ...riding, hips: [0, 0, 9 - human.z.hip] as Vec } as Stance;
  const onHorse = stand(human, seated);
  const gallop = film(0.6, true, (time) => {
    const bob = wave(time);
    return pose(human, {
      ...seated,
      hips: add(seated.hips, [0, -bob * 1.5, 3 + bob * 3.5]),
      torso: [13 - bob * 4, 0, 0],
      head: [-12 + bob * 3, 0, 0],
      armL: add(seated.armL, [0, bob * 0.1, 0]),
      armR: add(seated.armR, [0, bob * 0.1, 0]),
    });
  });
  // Ends jump_start, fills jump and begins jump_end. It names no torso, so the two keyed deeds add
  // an upright one; otherwise act would take the torso from rest at the join.
  const air: Partial<Stance> = {
    hips: [0, 0, 4],
    lean: [10, 0, 0],
    footL: [0, -22, 30],
    footR: [0, 26, 22],
    stepL: [20, 0, 4],
    stepR: [50, 0, 4],
    armL: [0.85, 0.1, -0.2],
    foreL: [0.6, -0.6, 0.2],
    armR: [0.8, 0.25, -0.3],
    foreR: [0.6, -0.5, -0.2],
  };
  const still = (stance: Partial<Stance>, seconds: number, wind: Vec) => {
    const whole = { ...relaxed, ...stance } as Stance;
    const clip = film(seconds, true, (time) =>
      pose(human, { ...whole, torso: add(whole.torso, [wave(time) * 2, 0, 0]) }),
    );
    return flow(human.skeleton, clip, human.flow, wind);
  };
  const digging = film(1, true, (time) => {
    const reach = wave(time);
    const stance = { ...relaxed, ...stooping } as Stance;
    // The arms work against each other: while one reaches ahead and down, the other draws back and
    // up.
    return pose(human, {
      ...stance,
      torso: add(stance.torso, [reach * 4, 0, reach * 3]),
      armL: add(stance.armL, [0, -reach * 0.18, reach * 0.12]),
      armR: add(stance.armR, [0, reach * 0.18, -reach * 0.12]),
    });
  });
  // gather_down has its only key at 1, so it ends stooping, which is where digging takes over.
  return {
    stand_ride: onHorse,
    run_ride: flow(human.skeleton, gallop, human.flow, [0, runSpeed * 1.2, 0]),
    jump_start: act(human, rest, {
      seconds: 0.27,
      keys: [
        [
          0.55,
          {
            hips: [0, 2, -24],
            lean: [16, 0, 0],
            torso: [14, 0, 0],
            armL: [0.5, 0.7, -0.6],
            armR: [0.5, 0.7, -0.6],
          },
        ],
        [1, { ...air, torso: [0, 0, 0] }],
      ],
    }),
    jump: still(air, 0.5, [0, runSpeed, 120]),
    jump_end: act(human, rest, {
      seconds: 0.4,
      keys: [
        [0, { ...air, torso: [0, 0, 0] }],
        [
          0.3,
          {
            hips: [0, 0, -26],
            lean: [14, 0, 0],
            torso: [14, 0, 0],
            footL: [4, -6, 0],
            footR: [4, 6, 0],
            stepL: [0, 0, 10],
            stepR: [0, 0, 12],
            armL: [0.8, -0.2, -0.5],
            armR: [0.8, 0, -0.5],
          },
        ],
      ],
    }),
    gather_down: act(human, rest, { seconds: 0.6, keys: [[1, stooping]] }),
    gather: flow(human.skeleton, digging, human.flow, scale(breeze, 0.5)),
  };
}
