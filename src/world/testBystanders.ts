/** For tests of the world: what it asks in passing, with nothing going on in it. */
export const bystanders = {
  autoFight: {},
  fightClock: {},
  taskProxy: {},
  jumps: { isJump: () => false },
};
