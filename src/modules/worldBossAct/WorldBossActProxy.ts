/*
 * Carries the messages of the world boss fight between the server and the model. An answer is
 * first written into `Global.model.worldBossAct` and then announced by an event, so listeners can
 * redraw from the new state. `init` has to run before answers can be received.
 */
import {
  CS1096_BossZhuWeiBuffSchema,
  type SC1095_WorldbossDamageRank,
  SC1095_WorldbossDamageRankSchema,
  type SC1096_BossZhuWeiBuff,
  SC1096_BossZhuWeiBuffSchema,
} from '#proto/activity';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { numbers } from '../../core/tables/derived';
import { ClientSocket } from '../../net/ClientSocket';

/** Buys inspiration, and keeps `WorldBossActModel` as the server tells it. */
export class WorldBossActProxy extends Single {
  static get instance(): WorldBossActProxy {
    return single(WorldBossActProxy);
  }

  init() {
    ClientSocket.listen(SC1095_WorldbossDamageRankSchema, this, this.onRank);
    ClientSocket.listen(SC1096_BossZhuWeiBuffSchema, this, this.onInspiration);
    // The next fight begins with a living boss.
    MessageManager.on(EventEnum.SWITCH_MAP, this, () => Global.model.worldBossAct.reset());
  }

  /** `type` is one of `Inspiration`. */
  inspire(type: number) {
    ClientSocket.send(CS1096_BossZhuWeiBuffSchema, { type });
  }

  private onRank({ list, myInfo }: SC1095_WorldbossDamageRank) {
    const { worldBossAct: model } = Global.model;
    model.rankList = list;
    model.myInfo = myInfo;
    MessageManager.event(EventEnum.QMTL_RANK_INFO);
  }

  private onInspiration({ buffAdd, state }: SC1096_BossZhuWeiBuff) {
    const { scene, worldBossAct: model } = Global.model;
    // Kept before the overwrite, so that a repeated message of the end does not show the result
    // again.
    const wasDead = model.bossDied;
    model.bossDied = buffAdd < 0;
    if (model.bossDied) model.end = buffAdd;
    // A `buffAdd` of 0.2 becomes 20 percent. A negative one is a code for the end, not a bonus,
    // and gives 0.
    model.inspireEffect = model.bossDied ? 0 : Math.round(buffAdd * 100);
    model.inspireLeft = numbers(state);
    MessageManager.event(EventEnum.QMTL_ZHANWEI_INFO);
    if (model.bossDied && !wasDead) scene.curCopy?.showResult();
  }
}
