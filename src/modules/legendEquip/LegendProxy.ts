/*
 * Carries the legend messages between server and model. The same message answers both requests,
 * and its `type` tells a raise from a plain report.
 */
import {
  CS1950_LegendEquipInfoSchema,
  CS1952_LegendActivateSchema,
  type SC1951_LegendInfo,
  SC1951_LegendInfoSchema,
} from '#proto/legend';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { ANSWERS_RAISE } from './terms';

export class LegendProxy extends Single {
  static get ins(): LegendProxy {
    return single(LegendProxy);
  }

  init() {
    // Has to run before the first request, or its answer finds no listener; `start` in feature.ts
    // sees to it.
    ClientSocket.listen(SC1951_LegendInfoSchema, this, this.onInfo);
  }

  /** Asks for all pieces. */
  send1950() {
    ClientSocket.send(CS1950_LegendEquipInfoSchema);
  }

  /** Activates a slot's piece, or raises it by a step. */
  send1952(zsLv: number, id: number) {
    ClientSocket.send(CS1952_LegendActivateSchema, { zhuansheng: zsLv, id });
  }

  private onInfo({ type, LegendEquipInfo1 }: SC1951_LegendInfo) {
    // The model comes first, as those who hear the event read their data from it.
    Global.model.legendEquip.updateServerData(LegendEquipInfo1, type === ANSWERS_RAISE);
    MessageManager.event(EventEnum.LEGEND_EQUIP);
  }
}
