/*
 * Shows how a fight against a shared boss has ended: the owner's portrait and name, and the
 * player's own rewards or a line saying that there are none. The data is the `fieldBossEndInfo`
 * that `FieldBossProxy` stores before it shows this window; nothing is passed as a parameter. The
 * class gives `CopyResultWindow` a view, its content, a number of seconds and a way to leave.
 */
import { Global } from '../../core/Global';
import { box, dialog, image, label, list } from '../../kit/display/layout';
import { PropsViewWithAffiliation } from '../../ui/cells/PropsViewWithAffiliation';
import { CopyResultWindow } from '../../ui/copy/CopyResultWindow';
import { resultFrame, resultInset, resultSize } from '../../ui/copy/resultFrame';
import { gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { SceneProxy } from '../../world/scene/SceneProxy';

/**
 * The widest that a row of rewards may get.
 */
const COLUMNS = 8;
const { top, buttons } = resultInset;

export const FieldBossEndUI = dialog(
  'ui.modules.BattleBoss.FieldBossEndUI',
  box(resultSize, [
    resultFrame('won'),
    image({ skin: 'Common/band.png', centerX: 0, y: top + 6, width: 460, height: 64 }),
    image({ name: 'img_boss', x: 240, y: top, width: 76, height: 76 }),
    label({ ...text.caption, text: '首领归属', x: 330, y: top + 14 }),
    label({ name: 'lb_name', ...text.heading, x: 330, y: top + 38 }),
    box({ name: 'box_award', y: top + 104, width: resultSize.width, height: 72 }, [
      list({
        name: 'list_award',
        cell: PropsViewWithAffiliation,
        centerX: 0,
        height: 72,
        spaceX: gap.item,
        spaceY: 10,
        selectEnable: false,
      }),
      label({
        name: 'lb_none',
        ...text.caption,
        text: '没有获得奖励',
        y: 20,
        width: resultSize.width,
        align: 'center',
      }),
    ]),
    mainButton({ name: 'btn_confirm', label: '确 定', centerX: 0, bottom: buttons }),
  ]),
);

/** A shared boss has fallen: whose it was, and what the player gets. */
export class FieldBossEndMediator extends CopyResultWindow<InstanceType<typeof FieldBossEndUI>> {
  override get mdrName() {
    return 'FieldBossEndMediator';
  }

  protected override get seconds() {
    return Number(Global.model.battleBoss.getConfig('OverTime'));
  }

  /**
   * The frame is that of a won fight, with its title picture replaced by one for a slain boss.
   * Confirming merely hides the window.
   */
  protected makeView() {
    const ui = new FieldBossEndUI();
    ui.img_title.skin = 'bigImage/BattleBoss/slain.png';
    ui.btn_confirm.on('click', this, this.hide);
    return ui;
  }

  protected fill() {
    const { fieldBoss, user } = Global.model;
    const { fieldBossEndInfo: owner } = fieldBoss;
    const ui = this._view;
    // Without a stored result the view stays as `makeView` built it.
    if (!owner) return;
    // The owner is recognised by name. If it is the player's own, `forMatMyAwards` marks the first
    // reward as the owner's; otherwise none is marked.
    const awards = fieldBoss.forMatMyAwards(owner.name === user.data.commonData.name);
    // Whom helpers have felled without the one who has asked them is nobody's.
    ui.img_boss.skin = owner.name && user.getroleicon(owner.sex, owner.vocation);
    ui.lb_name.text = owner.name || '无';
    // The columns follow the number of awards, so that a short row can be centred: 3 awards give 3
    // columns, 11 give 8.
    ui.list_award.repeatX = Math.min(awards.length, COLUMNS);
    ui.list_award.array = awards;
    ui.lb_none.visible = !awards.length;
  }

  /**
   * The same request by which `FieldBossCopy` leaves a map that all share.
   */
  protected override leave() {
    SceneProxy.instance.exitWorldBossMap();
  }
}
