import { ColorUtils } from '../../core/ColorUtils';
import { readLater } from '../../core/tables/readLater';
import { propsTables } from './tables';

/** The templates, and what the code asks for by name: items that stand for something else, and their colours. */
export class ItemIds extends readLater(propsTables) {
  /** Bound money, the currency bought by top-up, and experience. */
  readonly coin_id = 'I0102001';
  readonly gold_id = 'I0101001';
  readonly exp_id = 'I0102003';
  readonly money_id = 'I0102002';
  /** What quick buying sells when bound money or heavenly coins run short. */
  readonly fast_coin_id = 'I0102004';
  readonly fastTdb_id = 'I0102005';
  /** Heavenly coins, as a price and as a gain. */
  readonly tdb_id = 'I0102005';
  readonly tdb_id_show = 'I0102005';
  readonly huoyuedu_id = 'I0102006';
  /** The guild's funds, and a member's contribution. */
  readonly FAMILY_MONEY = 'I0102007';
  readonly FAMILY_ASSETS = 'I0102008';
  /** What a payment takes. */
  readonly TOPUP_ITEM = 'I0102009';
  readonly LV_SUIPIAN = 'I0500001';
  readonly COMMON_TREASURE_MAP = 'I0600001';
  readonly ADVENCED_TREASURE_MAP = 'I0600002';
  readonly SUPPER_TREASURE_MAP = 'I0600003';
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
}
