/*
 * Asks the server about the welfare packs, sends purchases, and writes each answer into the packs
 * that `FuliModel` keeps. `init` has to run before the first request, or nobody listens for the
 * answer. `FULI_PACK_INFO` goes out once both periods are up to date.
 */
import type { StringIntKeyValue } from '#proto/base';
import {
  CS2630_FuliPackInfoSchema,
  CS2631_BuyFuliPackSchema,
  type SC2630_FuliPackInfo,
  SC2630_FuliPackInfoSchema,
} from '#proto/welfare';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import type { Pack } from './FuliModel';

function count(packs: readonly Pack[], bought: readonly StringIntKeyValue[], useless: readonly number[]) {
  for (const pack of packs) {
    // A pack that isn't among those bought goes back to 0, so each answer must name the whole
    // state and not just what changed.
    pack.overBuyNum = bought.find(({ key }) => Number(key) === pack.row.id)?.value ?? 0;
    pack.isNeedless = useless.includes(pack.row.id);
  }
}

export class FuliProxy extends Single {
  init() {
    ClientSocket.listen(SC2630_FuliPackInfoSchema, this, this.packInfoRspd);
  }

  getPackInfo() {
    ClientSocket.send(CS2630_FuliPackInfoSchema);
  }

  buyPack(id: number, isWeekly: boolean) {
    ClientSocket.send(CS2631_BuyFuliPackSchema, { id, isWeekly });
  }

  private packInfoRspd({ day, week, uselessToday, uselessThisWeek }: SC2630_FuliPackInfo) {
    const { fuli } = Global.model;
    // The getter sorts into a new array, but the packs in it are the model's own, so changes reach
    // everyone who holds them.
    count(fuli.everyDayArr, day, uselessToday);
    count(fuli.everyWeekArr, week, uselessThisWeek);
    MessageManager.event(EventEnum.FULI_PACK_INFO);
  }
}
