/** The actions of the engine's own characters, as role files name them. */
export const CharAction = {
  STANAD: 'stand',
  WALK: 'run',
  JUMP: 'jump',
  STAND_MOUNT: 'stand_ride',
  WALK_MOUNT: 'run_ride',
  ATTACK_01: 'attack_01',
  /** What follows the first attack, and the second. */
  ATTACK_010: 'attack_010',
  ATTACK_02: 'attack_02',
  ATTACK_020: 'attack_020',
} as const;
