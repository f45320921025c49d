import type { SC1071_MammonCopyDataUpdate } from '#proto/copymap';

/** Each but the first has a picture of its number. */
export const Phase = { NONE: 0, BOSS: 1, PICKING_UP: 2, NEXT_WAVE: 3, CLOSING: 4 } as const;
export type Phase = (typeof Phase)[keyof typeof Phase];

/** With the server time at which it ends, or with the spawn of the boss. */
export type PhaseState = readonly [phase: Phase, value?: number | string];

/** `rows` are those of the message's wave, which during a pause is the cleared one. */
export function phaseOf(
  { pickUpTime, nextWaveTime }: Pick<SC1071_MammonCopyDataUpdate, 'pickUpTime' | 'nextWaveTime'>,
  rows: readonly { monsterId: string }[],
  now: number,
): PhaseState {
  if (pickUpTime > now) return [Phase.PICKING_UP, pickUpTime];
  if (nextWaveTime > now) return [rows.length > 1 ? Phase.NEXT_WAVE : Phase.CLOSING, nextWaveTime];
  return rows.length === 1 ? [Phase.BOSS, rows[0].monsterId] : [Phase.NONE];
}
