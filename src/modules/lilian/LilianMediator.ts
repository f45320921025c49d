/*
 * Fills the trial page: the hint about the next VIP level, the attributes it gives, the progress
 * bar and the list of tasks. Each of the three events runs `opened` again, which redraws
 * everything from the models, so the page keeps no state that could grow stale. The tasks pass
 * through `entryOf`, which joins a task's state with its table row, and then through
 * `claimTogether` into the list.
 */
import { TaskStatusEnum } from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import type { TaskState } from '../../core/tasks/TaskVo';
import { color } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIProgressBar } from '../../ui/UIProgressBar';
import { claimTogether } from '../../ui/widgets/claimTogether';
import { goFrom, type TaskEntry } from '../../ui/widgets/TaskRow';
import { LilianProxy } from './LilianProxy';
import { LilianUI } from './LilianUI';
import { trialGoal } from './terms';

/** The trial tasks towards the next VIP level. */
export class LilianMediator extends UIBase<InstanceType<typeof LilianUI>> {
  private _bar!: UIProgressBar;

  override get mdrName() {
    return 'LilianMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new LilianUI());
    this._bar = new UIProgressBar(ui.box_progress);
    ui.img_banner.skin = 'VipLiLian/side.png';
  }

  protected override registerN() {
    this.subscribe(EventEnum.LILIAN_TASK_INFO, this.opened);
    this.subscribe(EventEnum.VIP_LEVEL_UPDATE, this.opened);
    this.subscribe(EventEnum.UPDATE_LV, this.opened);
    // A server may tell of progress only when it is asked.
    this.inquire(() => LilianProxy.instance.LilianTaskShowRqst());
  }

  protected override opened() {
    const ui = this._view;
    const { lilian, user, vip } = Global.model;
    const next = vip.VIPMainVo[lilian.nextLv];
    // Without a row for that level nothing is drawn, and the page keeps what it showed before.
    if (!next) return;
    // `nextLv` stops at the highest level. If that is 10, a player at 9 works for 10, and a player
    // at 10 gets 10 again, which makes this true.
    const isHighest = vip.vipLv >= next.lv;
    // Asks about the level below the next: it must be held, and the player's own level must open
    // the one after it.
    const isLocked = !lilian.isActive(next.lv - 1);
    ui.lb_head.text = `当前侠名${vip.vipLv}级`;
    if (isLocked)
      ui.lb_hint.text = `角色达到${user.getRoleLvStrByLv(Number(next.openPar))}后，可晋升侠名${next.lv}级`;
    else ui.lb_hint.text = isHighest ? '已达最高等级' : `积满即升至侠名${next.lv}级`;
    ui.lb_hint.color = isLocked ? color.short : color.caption;
    ui.lb_gives.text = `侠名${next.lv}级 属性加成`;
    ui.attributes.showOnly(next.propertys);
    ui.box_progress.visible = !isHighest;
    this._bar.changeValue(lilian.vipExp, next.needExp);
    ui.tasks.show(claimTogether(lilian.tasks.flatMap(entryOf)));
  }
}

/**
 * Answers an array so that `flatMap` can leave out a task that has no table row.
 */
function entryOf({ id, status, completedCount }: TaskState): TaskEntry[] {
  const row = Global.model.tabBase.tbLilianTaskData[id];
  if (!row) return [];
  const { type, target } = trialGoal(row);
  return [
    {
      title: row.title,
      note: `侠名 +${row.awardLilian}`,
      status,
      type,
      count: completedCount,
      target,
      rewards: [row.awardMagic, row.awardPars],
      // Only sends the request; the row changes once new task states have reached `LilianModel`.
      claim: () => LilianProxy.instance.claim(id),
      go: status === TaskStatusEnum.NONE ? undefined : goFrom(UIEnum.LI_LIAN, row.link, type),
    },
  ];
}
