// Models name effects too. A change here sculpts them all again.

/** Below the engine's root. */
export const EFFECT_FOLDER = 'content/particleresources/';

export const effectUrl = (name: string) => `${EFFECT_FOLDER}${name}_byte.txt`;
