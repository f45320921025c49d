/*
 * Registers socket listeners that copy server messages into the model. Info messages replace a
 * whole list, while most messages about a single step change the one entry at their position. Only
 * the god cast info also fires an event.
 */
import * as slots from '#proto/equippos';
import { SC1253_RisingStarBuySchema } from '#proto/risingstar';
import { SC1254_SubjoinMagicInfoSchema, SC1255_SubjoinMagicSchema } from '#proto/subjoinmagic';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../net/ClientSocket';
import { messageId } from '../../net/messageId';
import type { EquipStrengThenModel } from './EquipStrengThenModel';

/** Every second message of the god casts counts as the arrival of the levels. */
const GOD_CASTS_FOR_INFO = 2;

/** Keeps what a server tells of enchantments, god casts, spirit veins and jewelry, which have no window. */
export function keepUnshownGrowth(model: EquipStrengThenModel) {
  ClientSocket.listen(SC1254_SubjoinMagicInfoSchema, model, ({ subjoinMagicData, subjoinMagicSuitLv }) => {
    model.fumoInfo = subjoinMagicData;
    model.fumosuitlv = subjoinMagicSuitLv;
  });
  ClientSocket.listen(SC1255_SubjoinMagicSchema, model, ({ posId, subjoinMagicLv, subjoinMagicSuitLv }) => {
    // Positions count from 1 and the list from 0, so position 3 is entry 2. An unknown position
    // changes no entry, but suit level and counter are still updated.
    const entry = model.fumoInfo[posId - 1];
    if (entry) entry.subjoinMagicLv = subjoinMagicLv;
    model.fumosuitlv = subjoinMagicSuitLv;
    model.upcount++;
  });

  ClientSocket.listen(slots.SC1242_GodCastInfoSchema, model, ({ godcast }) => {
    model.equipgodcastinfo = godcast;
    // The first message only raises the counter to 1; the second brings it to 2, resets it and
    // fires the event, so the third counts as a first again.
    if (++model.accpetcount < GOD_CASTS_FOR_INFO) return;
    model.accpetcount = 0;
    model.getinfo = 1;
    MessageManager.event(EventEnum.EQUIP_STRENG);
  });
  ClientSocket.listen(slots.SC1243_GodCastSchema, model, ({ godCastInfo, pos }) => {
    // Unlike the other steps, this one brings the whole list, so nothing has to be looked up by
    // position.
    model.equipgodcastinfo = godCastInfo;
    model.currentstrengpos = pos;
  });

  ClientSocket.listen(slots.SC1246_LingMaiInfoSchema, model, ({ LingmaiInfo }) => {
    model.lingmaiInfo = LingmaiInfo;
  });
  ClientSocket.listen(slots.SC1247_LingMaiUpSchema, model, ({ Lingmaiinfo: vein }) => {
    // A nested message may be absent, and then the list stays as it is.
    if (vein) model.lingmaiInfo[vein.pos - 1] = vein;
  });

  ClientSocket.listen(slots.SC1248_GodJewelryInfoSchema, model, ({ godjewelryinfo }) => {
    model.godjewelry = godjewelryinfo;
  });
  ClientSocket.listen(slots.SC1249_UpGodJewelrySchema, model, ({ godjewelry: jewel }) => {
    if (jewel) model.godjewelry[jewel.pos - 1] = jewel;
  });

  ClientSocket.listen(SC1253_RisingStarBuySchema, model, () => {});
  // Registers the schema alone; nothing is listened to or kept.
  ClientSocket.registerSCProto(messageId(slots.SC1256_NewUpStarSchema), slots.SC1256_NewUpStarSchema);
}
