// Looks for what is raised, for the files in variants/.
import type { Figure } from './core/Figure';
import { film, wave } from './core/motion';
import type { Shell } from './core/Shell';
import { Skeleton } from './core/Skeleton';
import { turn, type Vec } from './core/vec';
import type { Variant } from './Sculptor';

/** Dyes that give the same colour whatever the original's, from the plain to the splendid. */
export const gradeDyes = {
  iron: 'saturate(0.25) brightness(0.9)',
  jade: 'sepia(1) hue-rotate(95deg) saturate(1.8) brightness(0.9)',
  frost: 'sepia(1) hue-rotate(165deg) saturate(2.2) brightness(0.95)',
  violet: 'sepia(1) hue-rotate(225deg) saturate(2.6) brightness(0.8)',
  gold: 'sepia(1) saturate(2.6) brightness(1.05)',
  blood: 'sepia(1) hue-rotate(-45deg) saturate(5) brightness(0.7)',
} as const;

/** One variant for each grade, which counts from 1. */
export function graded(names: readonly string[], make: (grade: number) => Omit<Variant, 'name'>): Variant[] {
  const dyes = Object.values(gradeDyes);
  return names.map((name, i) => ({ name, dye: dyes[i % dyes.length], dyeSkin: true, ...make(i + 1) }));
}

/** Centimetres. */
const HOVER = { above: 14, by: 3 };
const SWAY_DEGREES = 28;
const SWAY_SECONDS = 5;

/**
 * A thing that hovers and sways, for a window: `{ id, name, ...exhibit(120, () => upright(sabre(), 18)) }`. Its shells
 * stand on the ground and reach up to `height`.
 */
export function exhibit(height: number, shells: () => Shell[]): Pick<Variant, 'of' | 'entry' | 'sculpt'> {
  const sculpt = (): Figure => ({
    skeleton: new Skeleton([{ name: 'root', parent: null, head: [0, 0, 0], tail: [0, 0, height] }]),
    shells: moved(shells(), ([x, y, z]) => [x, y, z + HOVER.above]).map((one) => ({
      ...one,
      bones: ['root'],
    })),
    clips: {
      stand: film(SWAY_SECONDS, true, (time) => ({
        turns: [turn([0, 0, 1], SWAY_DEGREES * wave(time))],
        shifts: [[0, 0, HOVER.by * wave(2 * time)]],
      })),
    },
    sockets: [],
  });
  const entry = { height: height + HOVER.above, actions: ['stand'], texture: 256 } as const;
  return { of: 'xiangzi_cangcuilou', entry, sculpt };
}

/** A weapon stood on its butt, which lies `butt` behind the fist, with its flat side to the front. */
export const upright = (weapon: Shell[], butt: number) => moved(weapon, ([x, y, z]) => [z, -x, butt - y]);

export const moved = (shells: Shell[], move: (point: Vec) => Vec): Shell[] =>
  shells.map((shell) => ({ ...shell, at: (u, v) => move(shell.at(u, v)) }));
