import { TIP_SHORT } from '../../core/commonWords';
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import {
  costKinds,
  type Counted,
  type Goods,
  idOf,
  type Money,
  moneyTypes,
  readItems,
  standIns,
  standsFor,
} from '../../core/helpers/goods';
import { MessageManager } from '../../core/MessageManager';
import type { Node } from '../../kit/display/Node';

const TIP_CONTRIBUTION_SHORT = 92;
const TIP_POINTS_SHORT = 856;

/** A window that gives way when the player goes to top up. */
export interface Hidable {
  hide(): void;
}

const moneyIcons: Record<Money, string> = {
  gold: 'Common/Main_Money02.png',
  bindMoney: 'Common/Main_Money01.png',
  heavenlyCoin: 'Common/Main_Money03.png',
  familyMoney: 'Common/IconGongxian.png',
  money: 'Common/Main_Money04.png',
  points: 'Common/Main_Money09.png',
};

declare module '../../core/contributions' {
  interface Contributions {
    /** How much the player has of what is neither in his bag nor in his own data. */
    purses: Partial<Record<Counted, () => number>>;
  }
}

const isMoney = (of: Counted | undefined): of is Money => !!of && of in moneyIcons;

/** What something is paid with: a kind of money, or an item. */
export class Currency {
  private readonly _of: Counted | undefined;

  /** `id` is the item's template, or the one that stands for the money. */
  constructor(readonly id: string) {
    this._of = standsFor(id);
  }

  get name(): string {
    return Global.model.props.getPropVoByID(this.id)?.name ?? '';
  }

  get icon(): string {
    if (isMoney(this._of)) return moneyIcons[this._of];
    const icon = Global.model.props.getPropVoByID(this.id)?.icon;
    return icon ? Global.iconPath + icon : '';
  }

  /** How much of it the player has. */
  get held(): number {
    const { user, props } = Global.model;
    if (isMoney(this._of)) return user.userData?.[this._of] ?? 0;
    const purse = this._of && contributions.purses?.[this._of];
    return purse ? purse() : props.getPropCount(this.id);
  }

  /** Whether the player has so much; if not, he is shown the way to more. */
  check(amount: number, window?: Hidable): boolean {
    if (this.held >= amount) return true;
    this.tellShort(amount, window);
    return false;
  }

  /**
   * Pays, or shows the way to more. Before gold goes, `question` is asked (one of `spendings` in the rows), until the player
   * wants it no more. In a dialog that is there to sell, and shows price and number, `check` is enough.
   */
  spend(amount: number, question: number, pay: () => void, window?: Hidable) {
    if (!this.check(amount, window)) return;
    if (this._of !== 'gold' || !amount) return pay();
    Global.model.tips.showTip(question, (yes) => yes && pay(), amount);
  }

  /** Tells that it is short, and offers more where there is a way: the top-up, or quick buying of what lacks of `needed`. */
  tellShort(needed: number, window?: Hidable) {
    const { tips, props, user } = Global.model;
    const missing = Math.max(needed - this.held, 1);
    switch (this._of) {
      case 'gold':
        return user.diamondNotEnoughTip((yes) => yes && window?.hide());
      case 'bindMoney':
        return tips.showFastBuy(props.fast_coin_id, 0, missing);
      case 'heavenlyCoin':
        return tips.showFastBuy(props.fastTdb_id, 0, missing);
      case 'familyMoney':
        return tips.showTip(TIP_CONTRIBUTION_SHORT);
      case 'points':
        return tips.showTip(TIP_POINTS_SHORT);
      case 'money':
      case undefined:
        return tips.showFastBuy(this.id, 0, missing);
      default:
        return tips.showTip(TIP_SHORT, null, this.id);
    }
  }
}

/** A row's `moneyType`, a kind of cost that is an amount ("consumGold"), or an item's id. */
export type CurrencyKind = number | string;

/** An unknown `moneyType` counts as gold. */
export function currencyOf(kind: CurrencyKind): Currency {
  const isMoneyType = typeof kind === 'number' || /^\d+$/.test(kind);
  const of = isMoneyType ? (moneyTypes[Number(kind)] ?? 'gold') : costKinds[kind];
  return new Currency(of && of !== 'item' ? standIns[of] : readItems(String(kind)).id);
}

/** Whether the player holds a whole cost; if not, he is shown the way to the first thing that is short. */
export const checkCost = (cost: readonly Goods[]) =>
  cost.every((goods) => currencyOf(idOf(goods)).check(goods.count));

// Every change of an amount is one of the player's properties.
const holdingEvents = [
  EventEnum.BAG_INIT,
  EventEnum.BAG_CHANGE,
  EventEnum.UPDATE_ROLE_ATTRI,
  EventEnum.RECONNECTED,
] as const;

/** Redraws a node when it comes onto the stage, and from then on whenever bag or money change, until it leaves. */
export function watchHoldings(node: Node, redraw: () => void) {
  const changed = () => redraw.call(node);
  const watch = () => {
    for (const event of holdingEvents) MessageManager.on(event, node, changed);
    changed();
  };
  node.on('display', node, watch);
  node.on('undisplay', node, () => {
    for (const event of holdingEvents) MessageManager.off(event, node, changed);
  });
  if (node.onStage) watch();
}
