import { MoneyType } from '../../core/helpers/goods';

/** `type` of message 1096. */
export const Inspiration = { ASK: 0, BY_COINS: 1, BY_GOLD: 2 } as const;

/** In place of a bonus, the same message tells of the fight's end: he has fallen, or his time was up. */
export const End = { FELLED: -1, FLED: -2 } as const;
export const endWords = (end: number) => (end === End.FLED ? '魔王已遁去' : '魔王已伏诛');

/** Asked before gold inspires. */
export const TIP_INSPIRE = 51_122;

/** The key of the game's setting with the terms: "price,times,percent" for coins, ";", and the same for gold. */
export const INSPIRE_SETTING = 'WorldBossInspire';

export interface InspireTerms {
  readonly type: number;
  readonly money: 'bindMoney' | 'gold';
  readonly moneyType: number;
  readonly price: number;
  /** In one fight. */
  readonly times: number;
  /** More damage, for each time. */
  readonly percent: number;
}

const ways = [
  { type: Inspiration.BY_COINS, money: 'bindMoney', moneyType: MoneyType.BIND_MONEY },
  { type: Inspiration.BY_GOLD, money: 'gold', moneyType: MoneyType.GOLD },
] as const;

export function readInspireTerms(setting: string): InspireTerms[] {
  const parts = setting.split(';');
  return ways.map((way, i) => {
    const [price = 0, times = 0, percent = 0] = (parts[i] ?? '').split(',').map(Number);
    return { ...way, price, times, percent };
  });
}

/** The window that tells who helped what he gets. */
export const WORLD_BOSS_END = 'WorldBossEndMediator';

/** The key of the game's setting with how many of each reward item the first places get: "5,3,2". All others get one. */
export const SHARES_SETTING = 'WorldBossShares';

export const shareOf = (setting: string, rank: number) => Number(setting.split(',')[rank - 1]) || 1;
