/** Transfers into the siege, and to its treasury. */
export const TRANSFER_ID_SHOBAK = 'toSiege';
export const TRANSFER_ID_SHOBAK_TREASURE = 'toSiegeTreasury';

export const SHOBAK_SYSTEM = 31_010;

export const SHOBAK_REWARD_DOT = 'ShobakShow_2';

/** The three rewards of a row, by whom they are for. */
export const SiegeReward = { NONE: 0, LORD: 1, HOLDERS: 2, FIGHTERS: 3 } as const;

export const OFFICES = 5;

export const ShobakTip = {
  SHORT_OF_SCORE: 281,
  RULES: 292,
  NOT_A_HOLDER: 299,
  CLOSED: 873,
  NO_GUILD: 452,
  TAKEN: 31_010,
  OVER: 31_011,
  HONOURED: 31_012,
  STORMED: 31_014,
  IN_NEED: 31_015,
} as const;

/** Tells everybody in the chat how it has ended. */
export const SIEGE_LINE = 31_010;

/** Why a reward cannot be claimed, by `SiegeReward`. */
export const refusalOf = (reward: number) => 392 + reward;

interface RewardRow {
  readonly openMagic: string;
  readonly openPar: string;
}

/** The first row whose conditions hold, else the last that has none. */
export function currentRewardRow<R extends RewardRow>(
  rows: readonly R[],
  holds: (kinds: string[], values: string[]) => boolean,
): R | undefined {
  return (
    rows.find(({ openMagic, openPar }) => openMagic && holds(openMagic.split(';'), openPar.split(';'))) ??
    rows.findLast(({ openMagic }) => !openMagic)
  );
}
