import { type SC2301_GuideIdPush, SC2301_GuideIdPushSchema } from '#proto/common';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { readLater } from '../../core/tables/readLater';
import { Browser } from '../../kit/host/Browser';
import { ClientSocket } from '../../net/ClientSocket';
import { adviceTables, type StrategyGuideVo } from './tables';

/** Hears which advice the server has for the player. */
export class GameActionProxy extends readLater(adviceTables) {
  /** The place of its row, from 1. */
  gameGuideId = 0;
  /** The last advice that could be shown. Who plays with his thumbs has none: its place is the left one's. */
  curObj: StrategyGuideVo | undefined;

  /** The level from which the advice may show. */
  get _guideLv(): number {
    return parseInt(Global.model.user.getGameSetVo('strategyLv')?.value ?? '0', 10);
  }

  init() {
    ClientSocket.listen(SC2301_GuideIdPushSchema, this, this.onGuideIdPush);
  }

  private onGuideIdPush({ id }: SC2301_GuideIdPush) {
    if (!id) return;
    this.gameGuideId = id;
    const row: StrategyGuideVo | undefined = this.StrategyGuideData[id - 1];
    if (!row || Global.model.user.lv < this._guideLv || Browser.isTouched) return;
    const isFirst = !this.curObj;
    this.curObj = row;
    if (isFirst) MessageManager.event(EventEnum.SHOW_OR_HIDE_MAIN);
    MessageManager.event(EventEnum.GameGuideUpdate, id);
  }
}
