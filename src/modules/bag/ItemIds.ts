import { ColorUtils } from '../../core/ColorUtils';
import { standIns, TOPUP_ITEM } from '../../core/helpers/goods';
import { ArrayToObject } from '../../core/helpers/lists';
import { PropTypeEnum } from '../../core/PropTypeEnum';
import { readLater } from '../../core/tables/readLater';
import { levelFragment } from './MixtureVo';
import type { ResolveItemVo } from './ResolveItemVo';
import { propsTables } from './tables';

/** The templates, and what the code asks for by name: items that stand for something else, and their colours. */
export class ItemIds extends readLater(propsTables) {
  /** Bound money, the currency bought by top-up, and experience. */
  readonly coin_id = standIns.bindMoney;
  readonly gold_id = standIns.gold;
  readonly exp_id = standIns.exp;
  readonly money_id = standIns.money;
  /** What quick buying sells when bound money runs short. */
  readonly fast_coin_id = 'I0102004';
  /** No template: quick buy opens the exchange for it, which in turn falls back on `tdb_id`. */
  readonly fastTdb_id = 'I0102000';
  /** The kind of item that brings bound money. */
  readonly BindMoneyType = PropTypeEnum.GOLD;
  /** Heavenly coins. */
  readonly tdb_id = standIns.heavenlyCoin;
  /** What a payment takes. */
  readonly TOPUP_ITEM = TOPUP_ITEM;
  /** Pills that are offered when the player reaches their level. */
  readonly CHECK_LV_PILL_IDS: readonly string[] = ['I0500011', 'I0500012', 'I0500013'];
  /** Templates that are never shown as bound. */
  readonly ignoreBind: readonly string[] = [this.coin_id, this.gold_id, this.money_id, this.exp_id];

  /** Text colours by quality. */
  readonly color: readonly string[] = [
    ColorUtils.WHITE_TEXT,
    ColorUtils.GREEN_TEXT,
    ColorUtils.BLUE_TEXT,
    ColorUtils.VIOLET_TEXT,
    ColorUtils.ORANGE_TEXT,
    '#ff7ac0',
    ColorUtils.RED_TEXT,
  ];

  /** Fragments that become useful with a level. */
  get LV_SUIPIAN(): string {
    return levelFragment(this);
  }

  private _resolveData: Record<string, ResolveItemVo | undefined> | undefined;

  /** The rows of `resolveitem` by the template that is taken apart. */
  get resolveData() {
    return (this._resolveData ??= ArrayToObject(Object.values(this.resolveitem), 'consumparams'));
  }
}
