// What the shared helpers and table records ask of features. When you build one of these features, type its
// line in `ModelFacade` with your own class and delete the interface here: the compiler then tells whether the
// class has all that is asked of it.

import type { Attribute } from './attributes/AttributeModel';

type ById<T> = Record<string | number, T | undefined>;

export interface LimitGiftNeeds {
  readonly limitgiftshop: ById<{
    readonly id: number;
    readonly price: number;
    readonly moneyType: number;
    readonly maxBuyCount: number;
    readonly personNum: number;
  }>;
  /** How many of each the player has bought. */
  readonly buyTimeList: ById<{ readonly value: number }>;
}

export interface LimitGiftProxyNeeds {
  buyitem(id: number, count: number): void;
}

export interface DailyPreferentialProxyNeeds {
  sendDailyPreExchange(id: number, count: number): void;
}

export interface HandBookCard {
  readonly itemId: string;
  readonly propertys: readonly Attribute[];
}
