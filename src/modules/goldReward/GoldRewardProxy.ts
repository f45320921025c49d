/*
 * Carries the bounties between server and model. An answer to GoldRewardinit hands the model a new
 * list, a claim alters one entry of it, and both then send GET_GOLD_REWARD_INFO so that listeners
 * read the model afresh. The hunt for a boss takes two steps, a request by monster id and an
 * answer that starts the walk, and each stops short once the tip is closed. init has to run before
 * the first request, or its answer finds no listener.
 */
import { RewardStatusEnum } from '#proto/base';
import {
  CS2330_GetYBRewardInfoSchema,
  CS2331_GetYBRewardSchema,
  CS2332_GetYBRewardTaskXYSchema,
  type SC2330_GetYBRewardInfo,
  SC2330_GetYBRewardInfoSchema,
  type SC2331_GetYBReward,
  SC2331_GetYBRewardSchema,
  type SC2332_GetYBRewardTaskXY,
  SC2332_GetYBRewardTaskXYSchema,
} from '#proto/common';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { single, Single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import { EntityType } from '../../world/entity/EntityType';
import { GOLD_REWARD_TIP } from './terms';

const TIP_NOT_FOUND = 709;

/** Bosses are sought and marked only while the bounty tip shows. */
const isHunting = () => UIManager.isShow(GOLD_REWARD_TIP);

export class GoldRewardProxy extends Single {
  static get instance(): GoldRewardProxy {
    return single(GoldRewardProxy);
  }

  init() {
    ClientSocket.listen(SC2330_GetYBRewardInfoSchema, this, this.getinfo);
    ClientSocket.listen(SC2331_GetYBRewardSchema, this, this.result);
    ClientSocket.listen(SC2332_GetYBRewardTaskXYSchema, this, this.onGetYBRewardTaskXY);
  }

  GoldRewardinit() {
    ClientSocket.send(CS2330_GetYBRewardInfoSchema);
  }

  claim(id: number) {
    ClientSocket.send(CS2331_GetYBRewardSchema, { id });
  }

  /** Asks where a boss is; the answer sets the player on his way. */
  sendGetYBRewardTaskXY(monsterId: string) {
    if (!isHunting()) return;
    this.setOrCancelTanHao();
    ClientSocket.send(CS2332_GetYBRewardTaskXYSchema, { monsterId });
  }

  /** Marks the wanted bosses in sight anew. */
  setOrCancelTanHao() {
    // All signs go first, because setMonsterTanHao only adds them and a boss may have left the
    // list since he was marked. With the tip closed this just clears, as nothing is marked again.
    for (const monster of Global.model.entityMgr.getEntityByType(EntityType.MONSTER)) {
      monster.headComponent.removeTaskSign();
      this.setMonsterTanHao(monster.key);
    }
  }

  setMonsterTanHao(key: string) {
    if (!isHunting()) return;
    const { entityMgr, goldReward } = Global.model;
    const monster = entityMgr.getEntity(key);
    // A key without an entity, or an entity without data, matches no bounty and ends without a
    // sign.
    const isWanted = goldReward.monsterListKill.some(({ id }) => id === monster?.dataInfo?.templateId);
    if (isWanted && !monster?.dataInfo?.death) monster?.headComponent.setTaskSign('accepted');
  }

  private getinfo({ vo }: SC2330_GetYBRewardInfo) {
    const { goldReward } = Global.model;
    goldReward.GoldRewardInfo = vo;
    // With nobody to list it would be loaded only to close itself.
    if (goldReward.monsterListKill.length) goldReward.showGlodReward();
    MessageManager.event(EventEnum.GET_GOLD_REWARD_INFO);
  }

  private result({ id }: SC2331_GetYBReward) {
    // An id that isn't in the list changes no bounty, but the event is still sent.
    const bounty = Global.model.goldReward.GoldRewardInfo.find((one) => one.id === id);
    if (bounty) bounty.rewardStatus = RewardStatusEnum.RECEIVE;
    MessageManager.event(EventEnum.GET_GOLD_REWARD_INFO);
  }

  private onGetYBRewardTaskXY({ monsterId, mapId, point, isAllKill }: SC2332_GetYBRewardTaskXY) {
    const { assist, autoPlay, goldReward, scene, tips } = Global.model;
    // The tip may have been closed between request and answer; then the player isn't sent
    // anywhere.
    if (!isHunting()) return;
    // Tested before the map, since a boss whose kills are all done needs no place: his link is
    // followed, or 0 where he has none.
    if (isAllKill) assist.toLink(goldReward.monstIdToLink[monsterId] ?? 0);
    else if (!mapId) tips.showTip(TIP_NOT_FOUND);
    else if (mapId === scene.currentMapID && point) {
      // At the end of the walk the prey is chosen by its template, not by its sprite.
      const task = goldReward.huntFor(monsterId);
      autoPlay.moveToTarget(mapId, point.x, point.y, monsterId, GameEnum.AUTO_MOVE_KILL, task);
    }
  }
}
