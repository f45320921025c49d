/** Milliseconds: who needs a boss for his task must not wait long for it, though it may have just fallen. */
export const SOON_BACK = { revivetime: '60000' };

/** Milliseconds until one who lives alone comes back. */
export const LONE_RETURN = 300_000;
