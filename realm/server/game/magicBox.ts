/*
 * Lets a player look into a box from his backpack and draw one of its prizes, in three steps that
 * the client asks for one by one: show the prizes, pay and draw, then receive what was drawn. The
 * box shown is remembered in the player's visit state. The draw takes it from there and not from
 * the second message, so showing has to come first.
 */
import {
  CS2000_MagicBoxOpenSchema,
  CS2001_MagicBoxStartSchema,
  CS2002_MagicBoxEndSchema,
  ItemContainerTypeEnum,
  SC2000_MagicBoxOpenSchema,
  SC2001_MagicBoxStartSchema,
} from '#proto/item';
import { readEntries, readItems } from '../../../src/core/helpers/goods';
import { magicboxTables, type TbMagicBox } from '../../../src/modules/magicbox/tables';
import { tell } from '../amounts';
import { on } from '../feature';
import { inventoryOf } from '../items/Inventory';
import type { Player } from '../Player';
import { payPrize, startDraw } from '../rules/draws';
import { TIP_INVALID } from '../rules/tips';
import { items } from '../rules/trade';
import { rowsOf } from '../tables';

/**
 * One name for the remembered box and for the draw: payPrize must get the same one as startDraw.
 */
const DRAW = 'magicBox';

/** The box whose prizes he was shown. */
const viewing = (player: Player) => player.visit<{ box?: TbMagicBox }>(DRAW, () => ({}));

const prizesOf = (box: TbMagicBox) =>
  box.prizes.map(([id, count, weight]) => ({ goods: readItems(id, count), weight: Number(weight) }));

function show(player: Player, realId: string, position: number) {
  const held = inventoryOf(player).at(ItemContainerTypeEnum.BACKPACK, position);
  // The item in the slot has to be the one that the client means, as the backpack may have changed
  // since.
  const box = held?.realId === realId ? rowsOf(magicboxTables.tbMagicBoxData)[held.id] : undefined;
  // Set even when no box was found, so a failed request also forgets the one shown before.
  viewing(player).box = box;
  if (!box) return tell(player, TIP_INVALID);
  const itemList = prizesOf(box).map(({ goods }) => ({ key: goods.id, value: goods.count }));
  player.send(SC2000_MagicBoxOpenSchema, { bindMoney: box.bindMoney, itemList });
}

function open(player: Player) {
  const { box } = viewing(player);
  if (!box) return tell(player, TIP_INVALID);
  // The box itself is part of the cost, beside the entries of its row.
  const prize = startDraw(player, DRAW, {
    title: '魔盒的奖品',
    cost: [items(box.id), ...readEntries(box.costType, box.costValue)],
    prizes: prizesOf(box),
    rewardOf: ({ goods }) => [goods, { of: 'bindMoney', count: box.bindMoney }],
  });
  if (!prize) return;
  // Only a successful draw forgets the box: after a refused one he can try again at once, after
  // this one he must have a box shown first.
  viewing(player).box = undefined;
  player.send(SC2001_MagicBoxStartSchema, { itemId: prize.goods.id });
}

export const messages = [
  on(CS2000_MagicBoxOpenSchema, (player, { realId, position }) => show(player, realId, position)),
  on(CS2001_MagicBoxStartSchema, open),
  on(CS2002_MagicBoxEndSchema, (player) => payPrize(player, DRAW)),
];
