// What the bag agrees on with the prompt that offers what has come into it (`UIEnum.AUTO_USE_PROP`).

/** What a prompt offers. */
export const PromptKind = { ITEM: 0, BETTER: 1, FASHION: 3, LEVEL_PILL: 4, CARD: 5, FORTIFIER: 6 } as const;

/** A template's `autoUseTip`: putting it on is shown off. */
export const CELEBRATED = 3;
