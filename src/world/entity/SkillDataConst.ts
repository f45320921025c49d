/** Measures and codes that skills share. The texts and numbers are those of the skill tables. */
export const SkillDataConst = {
  /** Map pixels from where somebody stands to the sides of the box in which he is hit; it is flat, as the ground is. */
  Default_HitOffsetX: 24,
  Default_HitOffsetY: 12,
  /** The smaller of the two. */
  Default_HitOffsetMin: 12,
  /** Degrees under which the corners of that box are seen from its middle. */
  Default_HitOffsetAngle: 45,

  /** What the player's character is doing. */
  Posture_NORMAL: 0,
  Posture_CHANT: 1,
  Posture_COLLECTION: 2,
  Posture_JUMP: 3,

  // Where a cast aims (`targetChooseRole`).
  /** At the caster. */
  TARGET_ROLE_0: 0,
  /** At the selected entity, after a walk into range; else at the aim, within range. */
  TARGET_ROLE_1: 1,
  /** The same, but without a selection the caster walks to the aim. */
  TARGET_ROLE_2: 2,
  /** At the aim, within range, whoever is selected. */
  TARGET_ROLE_3: 3,
  /** At the aim, after a walk there. */
  TARGET_ROLE_4: 4,
  /** Towards the aim, at full range. */
  TARGET_ROLE_5: 5,
  /** At the selected entity, however far; else towards the aim, at full range. */
  TARGET_ROLE_6: 6,
  /** As 1, with a chant point short of the target. */
  TARGET_ROLE_7: 7,
  /** At the caster's own trap. */
  TARGET_ROLE_8: 8,
  /** At the bullet that waits for this skill. */
  TARGET_ROLE_9: 9,
  /** Straight ahead, at full range. */
  TARGET_ROLE_10: 10,

  /** Where the hit area lies (`spRole`): at the target point, or at the caster. */
  SP_ROLE_0: 0,
  SP_ROLE_1: 1,

  // Whom a skill takes (`rangeType`).
  /** The caster alone. */
  RANGE_T10: 'T10',
  /** Friends in the area. */
  RANGE_T11: 'T11',
  /** Enemies in the area. */
  RANGE_T12: 'T12',
  /** The selected entity, and enemies in the area. */
  RANGE_T13: 'T13',
  /** Whoever in the area holds a buff. */
  RANGE_T14: 'T14',
  /** Enemies in the area. */
  RANGE_T100: 'T100',
  /** Only a spread of bullets. */
  RANGE_LINE: 'line',
  RANGE_CIRCLE: 'circle',
  RANGE_SECTOR: 'sector',
  RANGE_RECT: 'rect',
  PK_RELATION_ENEMY: 1,
  PK_RELATION_FRIEND: 2,

  // What a skill does (`mainMagicId`), as far as the client cares.
  MAIN_MAGIC_BULLET: 'bullet',
  /** Its first group of parameters names the trap, the next two the bullets. */
  MAIN_BULLETANDTRAPATTACK: 'bulletAndTrapAttack',
  /** At a bullet's end: its caster takes its place. */
  MAIN_BulletHuanwei: 'bulletHuanwei',
  /** The caster takes another place. */
  MAIN_ZhanWei: 'zhanWei',

  // What a cast asks for, and what it costs.
  CHECK_HAVEBUFF: 'checkHaveBuff',
  CHECK_HAVENOBUFF: 'checkHaveNoBuff',
  CHECK_LEVEL: 'checkLevel',
  CHECK_SKILL: 'checkSkill',
  CHECK_INCOMBAT: 'checkInCombat',
  CHECK_POSTURE: 'checkPosture',
  CONDUM_MP: 'consumMp',
  CONDUM_PERMP: 'consumPerMp',
  CONDUM_NQ: 'consumNuqi',
  CONDUM_MONEY: 'consumMoney',
} as const;
