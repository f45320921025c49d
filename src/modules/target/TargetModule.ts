/*
 * Lists the monsters or players near the hero and turns a tap into a selection. Opening it,
 * changing the tab and the sprite and PK mode events all lead to `refill`, which reads the models
 * afresh and hands plain candidates to the list. A choice goes straight to the scene model and
 * closes the window, so no selection is kept here.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import type { Node } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';
import { MediatorDisPlayManager } from '../../ui/effects/MediatorDisPlayManager';
import { layers } from '../../ui/layers';
import { gap } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import type { Candidate } from './TargetItem';
import { TargetUI } from './TargetUI';

/** By tab, as `getTargetList` numbers its lists. */
const nobody = ['附近没有怪物', '附近没有可攻击的玩家'];

/** Those nearby who can be attacked; a tap selects one. It stands beside the button that it is shown with. */
export class TargetModule extends UIBase<InstanceType<typeof TargetUI>, Node | undefined> {
  constructor() {
    super(layers.layUiContainer);
  }

  override get canBack() {
    return false;
  }

  protected override initMdr() {
    const ui = (this._view = new TargetUI());
    ui.tab_kind.selectHandler = () => this.refill();
    // A row without a candidate has no `dataSource`, and a tap on it does nothing.
    ui.list_target.clickHandler = ({ dataSource }) => dataSource && this.select(dataSource);
  }

  protected override registerN() {
    this.subscribe(EventEnum.CHANGE_SPRITE, this.refill);
    this.subscribe(EventEnum.CHANGE_PK_MODE, this.refill);
    this.subscribe(EventEnum.SWITCH_MAP, this.hide);
  }

  protected override opened(button: Node | undefined) {
    const { width, height } = this._view;
    // Both cases give the point that the window's lower right corner is set against. Without a
    // button it comes out in the middle: with a stage 640 high and a view 320 high, y is 480, and
    // 480 - 320 leaves 160 above and below.
    const { x, y } = button?.localToGlobal(0, 0) ?? {
      x: (stage.width + width) / 2,
      y: (stage.height + height) / 2,
    };
    this._view.pos(Math.max(0, x - width - gap.item), Math.max(0, y - height));
    if (button) MediatorDisPlayManager.addsuspensionMdr(button, this);
    this.refill();
  }

  /** Bosses first. */
  private refill() {
    const { enmity, scene, user } = Global.model;
    const { tab_kind: tabs, list_target: list, lb_none: note } = this._view;
    const candidates = enmity
      .getTargetList(tabs.selectedIndex)
      .map(({ key, dataInfo, isBoss }): Candidate => ({
        key,
        name: dataInfo?.name ?? '',
        level: user.getRoleLvStrByLv(dataInfo?.lv ?? 0),
        isBoss,
        isSelected: key === scene.selectId,
      }));
    // The sort is stable, so within bosses and within the rest the order of `getTargetList` holds.
    list.array = candidates.sort((a, b) => Number(b.isBoss) - Number(a.isBoss));
    note.text = candidates.length ? '' : nobody[tabs.selectedIndex];
  }

  private select({ key }: Candidate) {
    Global.model.scene.setSelObj(0, key);
    this.hide();
  }
}
