// How the tables write costs and rewards: a list of kinds ("consumItem;consumBindMoney") beside a list of parameters
// ("I0300001,2;500"). The client and the realm both read them here, so this file knows neither of the two.

/** The kinds of money, named like their amounts in the player's login reply. */
export type Money = 'gold' | 'bindMoney' | 'heavenlyCoin' | 'familyMoney' | 'money' | 'points';

/** All that is only counted, and takes no room in the bag. `expBonus` is a week of more experience. */
export type Counted = Money | 'exp' | 'activity' | 'familyFunds' | 'lotteryScore' | 'prestige' | 'expBonus';

export interface Amount {
  readonly of: Counted;
  readonly count: number;
}

/** Items, or pieces of equipment. */
export interface Items {
  readonly of: 'item';
  /** The template's id, without the "_" that marks the unbound form. */
  readonly id: string;
  readonly count: number;
  readonly bind: boolean;
  /** Of a cost: a piece that is worn counts, too. */
  readonly orWorn?: true;
}

export type Goods = Amount | Items;

/** As one text with ";" between them, or cut up already. */
export type Kinds = string | readonly string[];
/** As one text, cut at ";", or cut at "," too. */
export type Params = string | readonly (string | number | readonly (string | number)[])[];

type Meanings = Readonly<Record<string, Goods['of'] | undefined>>;

export const costKinds: Meanings = {
  consumItem: 'item',
  consumItemWear: 'item',
  consumGold: 'gold',
  consumGoldCondition: 'gold',
  consumMoney: 'bindMoney',
  consumBindMoney: 'bindMoney',
  consumNoBindMoney: 'money',
  consumHeavenlyCoin: 'heavenlyCoin',
  consumLotteryScore: 'lotteryScore',
  consumFamilyMoney: 'familyMoney',
};

export const rewardKinds: Meanings = {
  e_AddItem: 'item',
  consumItemCondition: 'item',
  e_ActivePutOnFashion: 'item',
  e_TaskExp: 'exp',
  e_AddPlayerExp: 'exp',
  M_Exp: 'exp',
  e_AddMoney: 'bindMoney',
  consumBindMoney: 'bindMoney',
  M_Money: 'bindMoney',
  e_AddNoBindMoney: 'money',
  e_AddGold: 'gold',
  e_AddHeavenlyCoin: 'heavenlyCoin',
  e_AddRecoveryActivityVal: 'activity',
  e_FamilyAddMoney: 'familyFunds',
  e_AddFamilyContribute: 'familyMoney',
  M_FamilyMoney: 'familyMoney',
  e_AddShenWei: 'prestige',
  M_ShenWei: 'prestige',
};

/** The `moneyType` of a row with a price. */
export const MoneyType = {
  GOLD: 1,
  BIND_MONEY: 2,
  HEAVENLY_COIN: 3,
  FAMILY_MONEY: 4,
  MONEY: 5,
  POINTS: 6,
} as const;

/** The money that each of them means. */
export const moneyTypes: Readonly<Record<number, Money | undefined>> = {
  [MoneyType.GOLD]: 'gold',
  [MoneyType.BIND_MONEY]: 'bindMoney',
  [MoneyType.HEAVENLY_COIN]: 'heavenlyCoin',
  [MoneyType.FAMILY_MONEY]: 'familyMoney',
  [MoneyType.MONEY]: 'money',
  [MoneyType.POINTS]: 'points',
};

/** The templates that stand for amounts where these are shown like items. */
export const standIns = {
  gold: 'I0101001',
  bindMoney: 'I0102001',
  money: 'I0102002',
  exp: 'I0102003',
  heavenlyCoin: 'I0102005',
  activity: 'I0102006',
  familyFunds: 'I0102007',
  familyMoney: 'I0102008',
  points: 'I0102010',
  lotteryScore: 'I0102011',
  prestige: 'I0805000',
  expBonus: 'I27010007',
} as const satisfies Record<Counted, string>;

/** The voucher that pays for a top-up: one for each unit of the price. */
export const TOPUP_ITEM = 'I0102009';

const counted = new Map<string, Counted>(Object.entries(standIns).map(([of, id]) => [id, of as Counted]));

/** What a template stands for; nothing for a real item. */
export const standsFor = (id: string) => counted.get(id);

/** The template that shows goods. */
export const idOf = (goods: Goods): string => (goods.of === 'item' ? goods.id : standIns[goods.of]);

/** The same as the tables write it: with "_" in front of what is not bound. */
export const tableIdOf = (goods: Goods): string =>
  goods.of === 'item' && !goods.bind ? `_${goods.id}` : idOf(goods);

export interface Entry {
  readonly kind: string;
  readonly parts: readonly string[];
}

/** Each kind with the parts of its parameter. Empty kinds are left out, so an empty text gives nothing. */
export function readEntries(kinds: Kinds, params: Params): Entry[] {
  const values = typeof params === 'string' ? params.split(';') : params;
  return (typeof kinds === 'string' ? kinds.split(';') : kinds)
    .map((kind, i) => ({ kind, parts: String(values[i] ?? '').split(',') }))
    .filter(({ kind }) => kind);
}

/** An id as the tables write it, and a count: the whole number that it begins with. */
export function readItems(tableId: string, count: string | number = 0): Items {
  const bind = !tableId.startsWith('_');
  return { of: 'item', id: bind ? tableId : tableId.slice(1), count: readCount(count), bind };
}

/** A column that holds an id and a count: "I0100001,5". */
export function readItemPair(text: string): Items {
  const [id, count] = text.split(',');
  return readItems(id, count);
}

/** Nothing for a kind that the meanings lack. */
export function readGoods({ kind, parts: [first, second] }: Entry, meanings: Meanings): Goods | undefined {
  const of = meanings[kind];
  if (!of) return undefined;
  if (of !== 'item') return { of, count: readCount(first) };
  return kind === 'consumItemWear' ? { ...readItems(first, second), orWorn: true } : readItems(first, second);
}

/** What a row takes. Kinds that take nothing, such as conditions, are left out. */
export const readCost = (kinds: Kinds, params: Params) => readKnown(kinds, params, costKinds);

/** What a row gives. Kinds that give no goods are left out. */
export const readRewards = (kinds: Kinds, params: Params) => readKnown(kinds, params, rewardKinds);

function readKnown(kinds: Kinds, params: Params, meanings: Meanings): Goods[] {
  return readEntries(kinds, params).flatMap((entry) => readGoods(entry, meanings) ?? []);
}

/** One entry for each template, in the order of their first mention, so many times over. */
export function mergeGoods(list: readonly Goods[], times = 1): Goods[] {
  const merged = new Map<string, Goods>();
  for (const goods of list) {
    const earlier = merged.get(idOf(goods));
    merged.set(idOf(goods), { ...(earlier ?? goods), count: (earlier?.count ?? 0) + goods.count * times });
  }
  return [...merged.values()];
}

const readCount = (count: string | number) => parseInt(String(count), 10) || 0;
