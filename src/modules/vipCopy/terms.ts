/** Its windows. */
export const VIP_COPY_RESULT = 'OfficialCopyTrack_result';
export const DIAMOND_COPY = 'DiamondCopy';

/** Offered after every failure. */
export const FAIL_LINKS = [6, 619] as const;

/** `extraParam` of a stage's message 180. */
export const writeStage = (floor: number, stage: number, hasShield: boolean) =>
  [floor, stage, Number(hasShield)].join();

/** Of another dungeon's it makes numbers that name no stage. */
export function readStage(extraParam: string) {
  const [floor, stage, shield] = extraParam.split(',').map(Number);
  return { floor, stage, hasShield: shield === 1 };
}

/** Whether a reward for that many stages is earned. */
export const isEarned = (threshold: number, cleared: number) => cleared >= threshold;

/** The share of the bar, of which each threshold owns an equal part. */
export function progressOf(cleared: number, thresholds: readonly number[]): number {
  const next = thresholds.findIndex((threshold) => !isEarned(threshold, cleared));
  if (next < 0) return 1;
  const before = thresholds[next - 1] ?? 0;
  return (next + (cleared - before) / (thresholds[next] - before)) / thresholds.length;
}
/** The pet that breaks the shields of the trials' bosses, and the link that leads to it. */
export const SHIELD_PET = 2;
export const LINK_SHIELD_PET = 207;

/** The hint at that pet. */
export const VipCopyTip = 'CopyHall_vipTip';
