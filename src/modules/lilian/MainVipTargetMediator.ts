/*
 * Shows on the main screen how far the player is towards the next VIP level. The class supplies
 * `progress` and the view, and `TargetBox` does the rest; three events bring the box up to date. A
 * fourth event asks where the badge is, and is answered through a callback.
 */
import { TaskStatusEnum } from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Place } from '../../core/helpers/tiles';
import { Lang } from '../../core/Lang';
import { isMade } from '../../kit/display/layout';
import { badgeMiddle, TargetBox, type TargetProgress } from '../../ui/main/TargetBox';
import { MainVipTargetUI } from './LilianUI';
import { ID_LIlian } from './terms';

const TEXT_TITLE = 3896;

/**
 * Centred on `badgeMiddle`, the same point that `tellPlace` reports.
 */
const effect = { name: 'VipEffect', ...badgeMiddle, scaleX: 0.7, scaleY: 0.7 };

/** The trial points towards the next VIP level, on the main screen. */
export class MainVipTargetMediator extends TargetBox {
  constructor() {
    super({ makeView: () => new MainVipTargetUI(), link: GameEnum.LINK_ID_TRIALS, effect });
  }

  override get mdrName() {
    return 'MainVipTargetMediator';
  }

  protected override registerN() {
    this.subscribe(EventEnum.LILIAN_TASK_INFO, this.upLiLianPanel);
    this.subscribe(EventEnum.VIP_LEVEL_UPDATE, this.upLiLianPanel);
    this.subscribe(EventEnum.SYS_OPEN_NO_PLAY, this.upLiLianPanel);
    this.subscribe(EventEnum.GET_VIP_XY, this.tellPlace);
  }

  /** Gains of soul fly to its badge, while that is seen. */
  private tellPlace(answer: (badge: Place) => void) {
    // `isMade` is asked before `vipSp` is touched. When the badge is not to be seen, the callback
    // is not called at all.
    const { _view: ui } = this;
    if (ui.visible && isMade(ui, 'vipSp') && ui.vipSp.visible)
      answer(ui.vipSp.localToGlobal(badgeMiddle.x, badgeMiddle.y));
  }

  protected get progress(): TargetProgress | undefined {
    const { lilian, systemPrem, vip } = Global.model;
    if (!systemPrem.checkSysOpen(ID_LIlian)) return undefined;
    const next = lilian.nextLv;
    // `vipLv >= next` holds only at the highest level, where `nextLv` stops rising. The box then
    // goes once that level's tasks are completed, whether or not they are claimed.
    if (vip.vipLv >= next && lilian.isActive(next - 1) && lilian.taskOver(next)) return undefined;
    return {
      title: Lang.get(TEXT_TITLE, `侠名${next}级`),
      value: lilian.vipExp,
      total: vip.VIPMainVo[next].needExp,
      isInviting: lilian.tasks.some(({ status }) => status === TaskStatusEnum.COMPLETED),
    };
  }
}
