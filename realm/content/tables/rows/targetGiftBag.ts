/*
 * Sells three one-time gift packs, tied to levels 45, 72 and 95, and registers their system. Each
 * pack yields two rows, one with its contents and one for the top-up that buys it. The pack's id
 * joins them: it is the parameter that the top-up row hands to TARGET_GIFT_BAG_BUY.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { TARGET_GIFT_BAG_BUY, targetGiftBagTables } from '../../../../src/modules/targetGiftBag/tables';
import { ID_TargetGiftBag, TargetGiftBag } from '../../../../src/modules/targetGiftBag/terms';
import { userTables } from '../../../../src/modules/user/tables';
import { gold, stepGifts } from '../eventGifts';
import { rows } from '../rows';
import { system } from '../systems';
import { GOLD_PER_VOUCHER, worthOf } from '../worth';

/**
 * In seconds.
 */
const TWO_HOURS = 7200;
/** Each has a button while it is on sale. */
const packs = [
  { id: 1, level: 45, price: 12 },
  { id: 2, level: 72, price: 30 },
  { id: 3, level: 95, price: 68 },
];

export default [
  rows(
    targetGiftBagTables.targetGiftBagVos,
    packs.map(({ id, level, price }) => {
      // Gold comes to the pack's full price, with step gifts on top. The row's own `price` is what
      // all the gifts are worth in vouchers, rounded down; the packs' `price` goes into the top-up
      // row.
      const gifts = [gold(price * GOLD_PER_VOUCHER), ...stepGifts(id, 4 * id)];
      return {
        id,
        name: `${level}级礼包`,
        magicId: 'checkLevel',
        magicPar: String(level),
        time: TWO_HOURS,
        itemMagicId: gifts.map(() => 'e_AddItem'),
        itemMagicPar: gifts.map((gift) => gift.map(String)),
        price: Math.floor(worthOf(gifts) / GOLD_PER_VOUCHER),
        desc: `恭喜少侠突破<font color='#ffd24a'>${level}级</font>，专属礼包仅此一次`,
      };
    }),
  ),
  rows(
    userTables.topUpVo,
    packs.map(({ id, price }) => ({
      index: 29_040 + id,
      id: price,
      doSomethingMagicName: TARGET_GIFT_BAG_BUY,
      doSomethingMagicParam: String(id),
    })),
  ),
  ...system({
    id: ID_TargetGiftBag,
    name: '目标礼包',
    icon: 'targetGift',
    window: TargetGiftBag,
    menu: { place: 'left', lines: 2, sort: 3, fType: GameEnum.MAIN_BTN_TYPE_TIME },
    popup: 'none',
  }),
];
