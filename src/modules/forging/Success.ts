export const SuccessKind = { STRENGTHEN: 1, CASTING_SOUL: 2, STAR: 3, LUCK: 4, SUPER_STAR: 5 } as const;

/** What the popup of a success is shown with: a `SuccessKind`, where it happened, and the new level. */
export type Success = readonly [kind: number, slot: number, rebirths: number, lv: number];
