/*
 * Adds requests about stars, runes, resolving and `equipfumo` to the proxy. Each method sends one
 * message at once, without a check or a result, so the caller has to make sure beforehand that the
 * request makes sense.
 */
import { CS350_ResolveSchema } from '#proto/common';
import * as slots from '#proto/equippos';
import * as stars from '#proto/risingstar';
import { CS1255_SubjoinMagicSchema } from '#proto/subjoinmagic';
import { ClientSocket } from '../../../net/ClientSocket';
import { EquipStrengThenProxy as Used } from '../EquipStrengThenProxy';

/** `EquipStrengThenProxy` with the requests that no page sends. */
export class EquipStrengThenProxy extends Used {
  addStart(posId: number) {
    ClientSocket.send(stars.CS1253_RisingStarBuySchema, { posId });
  }

  /**
   * The parameters double as the message's field names, so renaming one changes what is sent.
   */
  sendXiangqianRunes(zhuanshengLv: number, pos: number, index: number, itemId: string) {
    ClientSocket.send(slots.CS1258_RunePutOnSchema, { zhuanshengLv, pos, index, itemId });
  }

  sendLevelUpRunes(zhuanshengLv: number, pos: number, index: number) {
    ClientSocket.send(slots.CS1259_RuneLevelUpSchema, { zhuanshengLv, pos, index });
  }

  /**
   * One message carries the whole list of ids.
   */
  sendResolveRunes(itemId: string[]) {
    ClientSocket.send(CS350_ResolveSchema, { itemId });
  }

  equipfumo(posId = 0) {
    ClientSocket.send(CS1255_SubjoinMagicSchema, { posId });
  }
}
