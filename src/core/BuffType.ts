export const BuffType = {
  /** Whose buffs the buff window shows. */
  MAIN_TYPE: { PLAYER: 1, MONSTER: 2 },

  PLAYER_BUFF: {
    // Lasting bonuses: rows of the buff display table.
    VIP: 'vip',
    GOLD: 'gold',
    SILVER: 'silver',
    COPPER: 'copper',
    DICE: 'dice',
    PET_DICE: 'petDice',
    NOBLE: 'noble',
    /** Also a buff of the server's, which no entity holds. */
    pet_add_damage: 'pet_add_damage',

    /** A fight with another player; it ends a while after the last blow. */
    IN_PK: 'pkzhuangtai',
    /** The encouragement at a world boss: the key of an attribute, and a row of the buff base table. */
    INSPIRE_EFFECT: 'inspireEffect',
    // Buffs of the experience dungeon.
    SK_expRate2: 'SK_expRate2',
    SK_expRate3: 'SK_expRate3',
  },

  /** Rows of the buff base table. */
  MONSTER_BUFF: { INCISE_RESIST: 'inciseResist', IDOL: 'idolBlessing' },
  /** So begins the key of the trait that tells how a boss strikes, and how one escapes it. */
  MANNER: 'manner_',
  /** The trait of a boss who wants the player's own hand. */
  LORD: 'lord',
} as const;
