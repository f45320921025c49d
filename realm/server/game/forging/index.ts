/*
 * Connects the forging arts to the client and to the rest of the realm. A request to raise
 * something goes to its art, which checks, takes the price and stores the level; only a success is
 * answered here, as the art has told any refusal itself. Attributes and red dots are gathered from
 * all arts through one shared list, while the info requests read the stored records without
 * changing them.
 */
import * as slots from '#proto/equippos';
import {
  CS1251_RisingStarInfoSchema,
  CS1252_RisingStarSchema,
  SC1251_RisingStarInfoSchema,
  SC1252_RisingStarSchema,
} from '#proto/risingstar';
import { on } from '../../feature';
import type { Player } from '../../Player';
import type { Deed } from '../../rules/deeds';
import { castingSoul, strengthening } from './levels';
import { luck } from './luck';
import { levelRecords } from './slots';
import { stars } from './stars';

/** In the order of the window's tabs. */
const arts = [strengthening, castingSoul, stars, luck];

/** The souls come first: the window shows its page as soon as the strengthening has come. */
function showLevels(player: Player) {
  player.send(slots.SC1233_CastingSoulPosInfoSchema, { strengthenInfo: levelRecords(player, 'castingSoul') });
  player.send(slots.SC1236_StrengthenInfoSchema, { strengthenInfo: levelRecords(player, 'strengthen') });
}

function showStars(player: Player) {
  player.send(SC1251_RisingStarInfoSchema, { risingStarInfo: stars.records(player) });
}

/**
 * A rebirth adds a record for the new level, so both lists are sent again unasked. Stars and luck
 * are sent only when the client requests them.
 */
export function happened(player: Player, deed: Deed) {
  if (deed.kind === 'rebirth') showLevels(player);
}

export const attributes = (player: Player) => arts.flatMap((art) => art.attributes(player));

/**
 * The number in the key is the art's index in the list: castingSoul, second there, lights
 * Forging_1. Reordering the list would move the dots to other tabs.
 */
export const redDots = (player: Player) =>
  Object.fromEntries(arts.map((art, tab) => [`Forging_${tab}`, art.isReady(player)]));

export const messages = [
  on(slots.CS1235_DuanZaoInfoSchema, showLevels),
  on(slots.CS1237_StrengthenSchema, (player, { zhuanshengLv, pos }) => {
    // A plain truth test is enough, since a successful raise answers at least 1 and a refusal
    // false.
    const strengthenLv = strengthening.raise(player, { zhuanshengLv, pos });
    if (strengthenLv) player.send(slots.SC1237_StrengthenSchema, { zhuanshengLv, pos, strengthenLv });
  }),
  on(slots.CS1232_CastingSoulPosSchema, (player, { zhuanshengLv, pos }) => {
    const lv = castingSoul.raise(player, { zhuanshengLv, pos });
    if (lv) player.send(slots.SC1232_CastingSoulPosSchema, { zhuanshengLv, pos, CastingSoulPosLv: lv });
  }),

  on(CS1251_RisingStarInfoSchema, showStars),
  on(CS1252_RisingStarSchema, (player, { zhuanshengLv, pos, type, consumeItems }) => {
    // Unlike the other arts, this one also needs the kind of star and the very pieces that the
    // player gives up.
    const star = stars.raise(player, { zhuanshengLv, pos }, type, consumeItems);
    if (star) player.send(SC1252_RisingStarSchema, { zhuanshengLv, pos, type, star });
  }),

  on(slots.CS1244_LuckInfoSchema, (player) =>
    player.send(slots.SC1244_LuckInfoSchema, { luckInfo: levelRecords(player, 'luck') }),
  ),
  on(slots.CS1245_LuckUpSchema, (player, { zhuanshengLv, pos }) => {
    const luckStar = luck.raise(player, { zhuanshengLv, pos });
    if (luckStar) player.send(slots.SC1245_LuckUpSchema, { zhuanshengLv, pos, luckStar });
  }),

  // This realm has neither spirit veins nor runes in the equipment.
  on(slots.CS1246_LingMaiInfoSchema, (player) => player.send(slots.SC1246_LingMaiInfoSchema)),
  on(slots.CS1257_RuneInfoSchema, (player) => player.send(slots.SC1257_RuneInfoSchema)),
];
