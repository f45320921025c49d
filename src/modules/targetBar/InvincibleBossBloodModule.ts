/*
 * Draws the health of a monster as one bar without layers or trail. `TargetBar` opens and closes
 * it and calls `draw` at each change; nothing is kept here between drawings.
 */
import { EventEnum } from '../../core/EventEnum';
import { shareOf } from './health';
import { InvincibleBossBloodUI } from './InvincibleBossBloodUI';
import { monsterFace } from './monsterFace';
import { fillBar, TargetBar, type TargetData } from './TargetBar';

/** A monster whose health is one golden bar. */
export class InvincibleBossBloodModule extends TargetBar<InstanceType<typeof InvincibleBossBloodUI>> {
  protected readonly healthEvent = EventEnum.BOSS_BLOOD;

  override get mdrName() {
    return 'InvincibleBossBloodModule';
  }

  protected makeView() {
    return new InvincibleBossBloodUI();
  }

  protected get bar() {
    return this._view.img_bar;
  }

  protected draw(target: TargetData) {
    const { _view: ui } = this;
    const { head, name, level, health } = monsterFace(target);
    ui.img_boss.skin = head;
    ui.lb_boss.text = name;
    ui.lb_lv.text = level;
    ui.lb_num.text = health;
    // The picture is cut, not squeezed: a share of 0.5 leaves its left half.
    fillBar(ui.img_bar, shareOf(target));
  }
}
