import type { YBRewardMsgVo } from '#proto/common';
import { Global } from '../../core/Global';
import { type Goods, readRewards } from '../../core/helpers/goods';
import { readLater } from '../../core/tables/readLater';
import { storage } from '../../kit/host/Storage';
import { UIManager } from '../../ui/UIManager';
import type { SideTask } from '../../world/auto/AutoPlay';
import { goldRewardTables } from './tables';
import { GOLD_REWARD_TIP } from './terms';

const unwantedKey = () => `isBountyTipUnwanted-${Global.model.user.id}`;

export interface BountyBoss {
  readonly id: string;
  readonly isKill: boolean;
  readonly rewards: readonly Goods[];
}

/** The bounties on bosses that the server has told of. */
export class GoldRewardModel extends readLater(goldRewardTables) {
  GoldRewardInfo: YBRewardMsgVo[] = [];
  /** The place, from 0, that the page scrolls to when it opens; −1 for none. */
  curSubType = -1;

  /** The bosses of the current map, once for each bounty on them. */
  get monsterList(): BountyBoss[] {
    const { monsterMap, currentMapID } = Global.model.scene;
    const here = new Set(monsterMap[currentMapID]?.map((spawn) => spawn.monstermodelid));
    return [...here].flatMap((id) => {
      const isKill = this.isFelled(id);
      const bounties = this.GoldRewardInfo.flatMap((one) => this.bounties[one.id] ?? []);
      return bounties
        .filter(({ bossid }) => bossid.includes(id))
        .map(({ rewardKinds, rewardParams }) => ({
          id,
          isKill,
          rewards: readRewards(rewardKinds, rewardParams),
        }));
    });
  }

  private isFelled(boss: string): boolean {
    return this.GoldRewardInfo.some(({ killsMonsterId }) => killsMonsterId.includes(boss));
  }

  /** What he is sent to a boss for: he would else stay there, and fight the next one. */
  huntFor(boss: string): SideTask {
    return { isRunning: () => !this.isFelled(boss) };
  }

  /** Those that are still to be killed, the weakest first. */
  get monsterListKill(): BountyBoss[] {
    const { monsterTemps } = Global.model.scene;
    return this.monsterList
      .filter(({ id, isKill }) => !isKill && monsterTemps[id])
      .sort((a, b) => Number(monsterTemps[a.id].lv) - Number(monsterTemps[b.id].lv));
  }

  /** Of a boss that several bounties name, the last one's link counts. */
  get monstIdToLink(): Record<string, number | undefined> {
    return Object.fromEntries(
      Object.values(this.bounties).flatMap(({ bossid, linkid }) =>
        bossid.map((id, i) => [id, Number(linkid[i])]),
      ),
    );
  }

  /** He has closed the list of this map's bosses: it comes back only once he opens the bounties' own window. */
  get isTipUnwanted(): boolean {
    return storage.get(unwantedKey()) === 'true';
  }
  set isTipUnwanted(value: boolean) {
    storage.set(unwantedKey(), String(value));
  }

  /** The bosses of this map that carry a bounty. */
  showGlodReward() {
    if (!this.isTipUnwanted && !UIManager.isShow(GOLD_REWARD_TIP)) UIManager.show(GOLD_REWARD_TIP);
  }

  hideGlodReward() {
    UIManager.hide(GOLD_REWARD_TIP);
  }
}
