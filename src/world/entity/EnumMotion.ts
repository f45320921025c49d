/** The motions of characters, as role files name them. What is missing falls back to the part before the "_". */
export const EnumMotion = {
  STAND: 'stand',
  IDLE_0: 'idle_0',
  RUN: 'run',
  WALK: 'walk',
  INJURED: 'injured',
  /** Falling, and lying dead. */
  DIE: 'die',
  DEATH: 'death',

  // Thrown by a blow.
  HITFLY_RISE: 'hitfly_rise',
  HITFLY: 'hitfly',
  HITFLY_FALL: 'hitfly_fall',
  HITFLY_LIE: 'hitfly_lie',
  HITFLY_STANDUP: 'hitfly_standup',
  /** Stoops, and works on what lies there. */
  GATHER_DOWN: 'gather_down',
  GATHER: 'gather',

  // On ground of its own kind.
  IDLE_WATER: 'stand_water',
  RUN_WATER: 'run_water',
  RUN_SANDY: 'run_sandy',
  IDLE_IN_SANDSTORM: 'stand_sandstorm',
  WALK_IN_SANDSTORM: 'walk_sandstorm',
  IDLE_4: 'stand_4',
  RUN_4: 'run_4',
  IDLE_5: 'stand_5',
  RUN_5: 'run_5',
  RUN_6: 'run_6',
  RUN_7: 'run_7',
  RUN_8: 'run_8',
  IDLE_9: 'stand_9',
  RUN_9: 'run_9',

  // On a mount.
  IDLE_RIDE: 'stand_ride',
  RUN_RIDE: 'run_ride',
} as const;

/** Ways to run. */
export const RUNS: readonly string[] = Object.values(EnumMotion).filter((motion) => motion.startsWith('run'));

/** The dead lie still, with all that they wear. */
export const isFallen = (motion: string) => motion === EnumMotion.DIE || motion === EnumMotion.DEATH;
