/*
 * Shows the bounties as task rows and leads him to their bosses. Each message in the goldReward
 * model is joined with its table row into an entry, on opening and whenever GET_GOLD_REWARD_INFO
 * is heard. The entry carries its own actions for going and claiming.
 */
import { RewardStatusEnum } from '#proto/base';
import type { YBRewardMsgVo } from '#proto/common';
import { TaskStatusEnum } from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { followLinkFrom } from '../../ui/followLinkFrom';
import { UIBase } from '../../ui/UIBase';
import type { TaskEntry } from '../../ui/widgets/TaskRow';
import { GoldRewardUI } from './GoldRewardUI';
import type { GoldRewardVo } from './tables';
import { GOLD_REWARD, taleText } from './terms';

/**
 * A status that is not listed here counts as ACCEPTED, the bounty still being open.
 */
const statuses: Record<number, TaskStatusEnum | undefined> = {
  [RewardStatusEnum.NORECEIVE]: TaskStatusEnum.COMPLETED,
  [RewardStatusEnum.RECEIVE]: TaskStatusEnum.SUBMIT,
};

export class GoldRewardMediator extends UIBase<InstanceType<typeof GoldRewardUI>> {
  override get mdrName() {
    return 'GoldRewardMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new GoldRewardUI());
    ui.img_banner.skin = 'bigImage/GoldReward/side.jpg';
    ui.lb_head.text = '揭榜除害，重赏元宝';
  }

  protected override registerN() {
    this.subscribe(EventEnum.GET_GOLD_REWARD_INFO, this.refresh);
  }

  protected override opened() {
    const { goldReward, goldRewardProxy } = Global.model;
    this.refresh();
    // Comes after refresh, so that the rows are there to scroll to. A wish of -1 becomes 0, the
    // top; it is then reset to serve for one opening.
    this._view.tasks.list.scrollTo(Math.max(goldReward.curSubType, 0));
    goldReward.curSubType = -1;
    goldReward.isTipUnwanted = false;
    goldRewardProxy.GoldRewardinit();
  }

  private refresh() {
    // Bounties without a table row yield undefined and are dropped, so they do not count in the
    // total either.
    const entries = Global.model.goldReward.GoldRewardInfo.flatMap((bounty) => this.entryOf(bounty) ?? []);
    const claimed = entries.filter(({ status }) => status === TaskStatusEnum.SUBMIT).length;
    this._view.lb_claimed.text = `已领取悬赏：${claimed}/${entries.length}`;
    this._view.tasks.show(entries);
  }

  private entryOf({ id, killsMonsterId, rewardStatus }: YBRewardMsgVo): TaskEntry | undefined {
    const { goldReward, goldRewardProxy, scene, user } = Global.model;
    const row: GoldRewardVo | undefined = goldReward.bounties[id];
    if (!row) return undefined;
    const bosses = row.bossid.flatMap((boss) => scene.monsterTemps[boss] ?? []);
    // The first boss not yet killed for this bounty. With bosses a, b, c and a killed it is 1, and
    // golink[1] leads to b. When all are killed it is -1, the link becomes 0 and the entry has no
    // `go`.
    const atLarge = row.bossid.findIndex((boss) => !killsMonsterId.includes(boss));
    const link = Number(row.golink[atLarge] ?? 0);
    const status = statuses[rewardStatus] ?? TaskStatusEnum.ACCEPTED;
    // The text has up to three parts divided by "|": an opening, the request shown while the
    // bounty is open, and the thanks shown after that. A missing second or third part is left
    // empty.
    const [of, asks = '', thanks = ''] = Lang.get(taleText(id)).split('|');
    return {
      says: of + (status === TaskStatusEnum.ACCEPTED ? asks : thanks),
      title: `击败 ${bosses.map(({ name, lv }) => `${name}（${user.getRoleLvStrByLv(lv)}）`).join('、')}`,
      status,
      count: killsMonsterId.length,
      target: row.bossid.length,
      rewards: [row.rewardKinds, row.rewardParams],
      go: link
        ? () => followLinkFrom(GOLD_REWARD, link, [], goldReward.huntFor(row.bossid[atLarge]))
        : undefined,
      claim() {
        goldRewardProxy.claim(id);
        goldReward.hideGlodReward();
      },
    };
  }
}
