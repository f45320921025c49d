// Who may wear a piece of equipment: the windows offer it by this, and the realm refuses it.
import type { SC2_PlayerLogin } from '#proto/login';

/** What a template asks for; 0 for nothing. */
interface Terms {
  /** Rebirth level. */
  readonly rct: number;
  readonly lv: number;
  readonly jobs: number;
}

export const suitsJob = ({ jobs }: Pick<Terms, 'jobs'>, vocation: number | undefined) =>
  !jobs || jobs === vocation;

/** What a player lacks for a piece; nothing if he may wear it. */
export function lackFor(piece: Terms, state: SC2_PlayerLogin | undefined): keyof Terms | undefined {
  const { vocation, commonData } = state?.playerData ?? {};
  if (piece.rct > (state?.zhuanshengLv ?? 0)) return 'rct';
  if (piece.lv > (commonData?.lv ?? 0)) return 'lv';
  return suitsJob(piece, vocation) ? undefined : 'jobs';
}
