/** Milliseconds: who needs a boss for his task must not wait long for it, though it may have just fallen. */
export const SOON_BACK = { revivetime: '60000' };
