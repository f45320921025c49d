// Rows for what is raised step by step:
//
//     rows(wingTables.levels, ladderSteps({ levels: 10, entersAt: 0 }).map(({ id, lv, star, step }) => {
//       const [names, values] = worth({ [HP]: 40, [RHURT_RATIO]: 0.001 }, step);
//       const [kinds, params] = itemCost(FEATHER, lv, 500 * lv);
//       return { id, lv, star, names, values, kinds, params };
//     })),
//     ...material({ id: FEATHER, name: '仙羽', icon: 'feather', quality: 3, des: '…', price: 10, usedAt: WING, system: WING }),
import { propsTables } from '../../../src/modules/bag/tables';
import { marketCategories } from './marketCategories';
import { rows, type TableRows } from './rows';
import { sell, shelve } from './shelves';
import { leadsTo } from './usableItem';

export interface LadderStep {
  /** From 1. */
  id: number;
  /** Raises that lead here: 0 for the starting position. */
  step: number;
  lv: number;
  star: number;
  isTop: boolean;
}

interface LadderShape {
  levels: number;
  /** The last star of a level. */
  stars?: number;
  /** The star at which a new level is entered. The first level always begins at star 0. */
  entersAt?: 0 | 1;
  firstLevel?: number;
}

/** Every position of a ladder, from the starting one to the top. */
export function ladderSteps({ levels, stars = 10, entersAt = 1, firstLevel = 1 }: LadderShape): LadderStep[] {
  const places: { lv: number; star: number }[] = [];
  for (let i = 0; i < levels; i++) {
    for (let star = i ? entersAt : 0; star <= stars; star++) places.push({ lv: firstLevel + i, star });
  }
  return places.map((place, step) => ({ ...place, id: step + 1, step, isTop: step === places.length - 1 }));
}

/** What one step adds, by attribute. A rate below 1 is a share, and keeps its fraction. */
export type Rates = Record<string, number>;

/** A column of names and one of values. */
export function worth(rates: Rates, times: number): [names: string[], values: string[]] {
  const values = Object.values(rates).map((rate) => Number((rate * times).toFixed(rate < 1 ? 4 : 0)));
  return [Object.keys(rates), values.map(String)];
}

/** A column of kinds and one of parameters, each joined by ";". */
export function itemCost(itemId: string, count: number, coins = 0): [kinds: string, params: string] {
  const item = `${itemId},${count}`;
  return coins ? ['consumItem;consumBindMoney', `${item};${coins}`] : ['consumItem', item];
}

interface Material {
  id: string;
  name: string;
  /** A key of `itemIcons`. */
  icon: string;
  quality: number;
  des: string;
  /** The player's level that its use needs. */
  lv?: number;
  /** In gold. */
  price: number;
  /** The mall shows it once that system is open. */
  system?: number;
  /** Only the mall sells it, and only behind that task, which gives one. */
  givenBy?: string;
  /** Links to where it is found, but for what `ways.ts` knows. */
  ways?: number[];
  /** One of `PropTypeEnum`, where the bag treats it in a way of its own. */
  subType?: number;
  /** The link to the page that takes it. */
  usedAt: number;
  /** There it gives something once and for good: nobody needs two. */
  isSingle?: boolean;
  /** `OFFERED`: a prompt tells of it when it comes. */
  autoUseTip?: number;
  /** What using one does, and its parameter. */
  useMagicProId?: string;
  useMagicPropar?: string;
  /** One use may take a whole stack. */
  batch?: number;
}

/** An item that a ladder takes, on sale in the mall and in quick buy. */
export function material({
  icon,
  price,
  system,
  givenBy,
  ways = [],
  usedAt,
  isSingle,
  ...item
}: Material): TableRows[] {
  const terms = {
    when: { ...(system && { checkSystemOpen: system }), ...(givenBy && { checkTask: givenBy }) },
    ...(isSingle && { most: 1 }),
  };
  return [
    rows(propsTables.itemVos, [
      {
        ...item,
        icon: `${icon}.png`,
        dropicon: `${icon}.png`,
        mainType: 3,
        subType: item.subType ?? 4,
        maxNum: 9999,
        marketInfo: marketCategories.growth,
        way: ways.map(String),
        ...leadsTo(usedAt),
      },
    ]),
    ...(givenBy ? [shelve('mall', item.id, price, terms)] : sell(item.id, price, terms)),
  ];
}
