import { Global } from '../../../core/Global';

/** Kinds of allowances that are asked for by name; the rest come from a good's `isGuiZhu`. */
export const Allowance = { EXP_COPY: 3, ARENA: 9 } as const;

/** Purchases in a day that a level of the nobility grants; by default, the player's. */
export function allowanceOf(kind: number, level = Global.model.noble.NobleLv): number {
  const { NobleConfigObj, copyWithNoble } = Global.model.noble;
  const column = copyWithNoble[kind];
  return (column && NobleConfigObj[level]?.[column]) || 0;
}

/** The nearest level that grants more than the player's, and how many more. */
export function nextAllowance(kind: number): { level: number; more: number } | undefined {
  const { NobleLv, MaxLv } = Global.model.noble;
  for (let level = NobleLv + 1; level <= MaxLv; level++) {
    const more = allowanceOf(kind, level) - allowanceOf(kind);
    if (more > 0) return { level, more };
  }
  return undefined;
}
