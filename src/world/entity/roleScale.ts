import { Global } from '../../core/Global';

/** How large the characters of a job are, as the game's settings say: one size for each job, or one for all. */
export function roleScale(vocation: number): number {
  const sizes = Global.model.user.getGameSetVo('roleScale')?.value.split(';') ?? [];
  return Number(sizes[vocation - 1] ?? sizes[0]) || 1;
}
