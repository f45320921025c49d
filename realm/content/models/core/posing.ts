import { place, type Pose } from './Clip';
import type { Figure } from './Figure';
import type { Paint } from './Paint';
import { mirrored, otherSide, type Shell } from './Shell';
import { add, mix, mixVec, multiply, radians, rotate, scale, sub, turn, type Vec } from './vec';

/** Lines of a shell's grid for each that the game draws. */
const FINER = 3;
/** A texture has to do for all poses and darkens what clothes cover in one of them; here only real shade counts. */
const LEAST_LIGHT = 0.5;

/** The surface as the bones move it, with each mirrored half for itself. */
export function posed({ skeleton, shells }: Figure, pose: Pose): Shell[] {
  const { heads, turns } = place(skeleton, pose);
  return shells.flatMap((shell) =>
    (shell.mirror ? [false, true] : [false]).map((isMirrored) => {
      const bones = isMirrored ? shell.bones.map(otherSide) : shell.bones;
      return frozen(shell, isMirrored, (point) => {
        const near: Vec = shell.centred ? [0, point[1], point[2]] : point;
        return skeleton.weigh(near, bones, shell.stiff).reduce<Vec>(
          (moved, { index, weight }) => {
            const from = sub(point, skeleton.bones[index]!.head);
            return add(moved, scale(add(heads[index]!, rotate(turns[index]!, from)), weight));
          },
          [0, 0, 0],
        );
      });
    }),
  );
}

/** The same pose with the head bowed by degrees. */
export function nodding({ skeleton }: Figure, pose: Pose, degrees: number): Pose {
  const head = skeleton.indexOf('head');
  return { ...pose, turns: pose.turns.with(head, multiply(pose.turns[head]!, turn([1, 0, 0], degrees))) };
}

/** A thing that somebody in that pose carries on a socket, `back` centimetres behind where the game has it. */
export function carried({ skeleton, sockets }: Figure, pose: Pose, name: string, thing: Shell[], back = 0) {
  const { heads, turns } = place(skeleton, pose);
  const { bone, offset } = sockets.find((socket) => socket.name === name)!;
  const index = skeleton.indexOf(bone);
  const grip = add(offset, [0, back, 0]);
  return thing.map((shell) =>
    frozen(shell, false, (point) => add(heads[index]!, rotate(turns[index]!, add(grip, point)))),
  );
}

/** Turned to the left on the spot, by degrees. */
export function turned(shells: Shell[], degrees: number): Shell[] {
  const [s, c] = [Math.sin(radians(degrees)), Math.cos(radians(degrees))];
  return shells.map((shell) => ({
    ...shell,
    at: (u, v) => {
      const [x, y, z] = shell.at(u, v);
      return [x * c - y * s, x * s + y * c, z];
    },
  }));
}

/** A shell whose surface no longer moves: worked out once on a fine grid, and read from there. */
function frozen(shell: Shell, isMirrored: boolean, move: (point: Vec) => Vec): Shell {
  const us = finer(isMirrored ? shell.us.map((u) => 1 - u).toReversed() : shell.us);
  const vs = finer(shell.vs);
  const grid = vs.map((v) => us.map((u) => move(isMirrored ? mirrored(shell.at(1 - u, v)) : shell.at(u, v))));
  const at = (u: number, v: number): Vec => {
    const [i, j] = [cellOf(us, u), cellOf(vs, v)];
    const s = (u - us[i]!) / (us[i + 1]! - us[i]!);
    const t = (v - vs[j]!) / (vs[j + 1]! - vs[j]!);
    const [above, below] = [grid[j]!, grid[j + 1]!];
    return mixVec(mixVec(above[i]!, above[i + 1]!, s), mixVec(below[i]!, below[i + 1]!, s), t);
  };
  const lit = Math.max(shell.lit ?? 0, LEAST_LIGHT);
  return { ...shell, at, us, vs, lit, mirror: false, paint: isMirrored ? flipped(shell.paint) : shell.paint };
}

const parts = Array.from({ length: FINER }, (_, i) => i / FINER);

const finer = (lines: number[]) => [
  ...lines.slice(1).flatMap((line, i) => parts.map((part) => mix(lines[i]!, line, part))),
  lines.at(-1)!,
];

/** Between which two lines a value lies. */
function cellOf(lines: number[], value: number) {
  let i = 0;
  while (i < lines.length - 2 && value > lines[i + 1]!) i++;
  return i;
}

/** Paints from right to left, as the mirrored half of a body has it. */
const flipped = (paint: Shell['paint']) => (sheet: Paint) => {
  for (const layer of [sheet.color, sheet.relief, sheet.matter]) {
    layer.translate(sheet.w, 0);
    layer.scale(-1, 1);
  }
  paint(sheet);
  for (const formulas of [sheet.folds, sheet.tints])
    formulas.forEach((formula, i) => (formulas[i] = (x, y) => formula(sheet.w - x, y)));
};
