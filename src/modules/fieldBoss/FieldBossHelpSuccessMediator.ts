/*
 * Tells a helper whose boss has fallen and shows the reward for it, in the result layout shared
 * with other windows. `FieldBossProxy` opens it while `helpPlayerId` is set and passes the helped
 * member's name; the reward is read from the result stored just before.
 */
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { CopyResultWindow } from '../../ui/copy/CopyResultWindow';
import { VipCopyResultUI } from '../../ui/copy/VipCopyResultUI';
import { SceneProxy } from '../../world/scene/SceneProxy';

const TEXT_HELPED = 3922;

type Params = readonly [helpedName: string];

/** The boss has fallen at which the player has helped a guild member. */
export class FieldBossHelpSuccessMediator extends CopyResultWindow<
  InstanceType<typeof VipCopyResultUI>,
  Params
> {
  protected override readonly isShielded = false;

  override get mdrName() {
    return 'FieldBossHelpSuccessMediator';
  }

  protected makeView() {
    const ui = new VipCopyResultUI();
    // Links and a next button belong to the shared layout but not to this result; the close button
    // moves to the middle.
    ui.list_link.visible = ui.btn_next.visible = false;
    ui.img_title.skin = 'bigImage/Common/img_xiezhuchenggong.png';
    ui.btn_close.centerX = 0;
    ui.btn_close.on('click', this, this.hide);
    return ui;
  }

  protected fill([name]: Params) {
    // At most the first reward is shown: of three, the other two are dropped, and a missing result
    // gives an empty list.
    const rewards = Global.model.fieldBoss.fieldBossEndInfo?.showRewardList ?? [];
    this._view.lb_name.html = Lang.getSafe(TEXT_HELPED, name);
    this._view.list_award.showItems(rewards.slice(0, 1).map(({ id, result }) => [id, result]));
  }

  protected override leave() {
    SceneProxy.instance.exitWorldBossMap();
  }
}
