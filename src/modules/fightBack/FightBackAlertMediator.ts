import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { mainPlaces } from '../../ui/main/mainPlaces';
import { UIBase } from '../../ui/UIBase';
import { cellWidth, FightBackAlertUI, MOST_HEADS } from './FightBackAlertUI';

const TIP_HAS_LEFT = 907;
/** Empty places left of the row, by the number of attackers: newcomers join at both ends in turn, and nobody moves under a finger. */
const indents = [0, 2, 1, 1, 0];

/** The heads of the players who have just hit the hero. A tap on one strikes back. */
export class FightBackAlertMediator extends UIBase<InstanceType<typeof FightBackAlertUI>> {
  private _ids: string[] = [];

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'FightBackAlertMediator';
  }

  protected override initMdr() {
    const { list } = (this._view = new FightBackAlertUI());
    list.renderHandler = (cell, index) => {
      const { entityMgr, user } = Global.model;
      const attacker = entityMgr.getEntity(this._ids[index])?.dataInfo;
      if (!attacker) return;
      // Behind a rebirth the unit would lie over the next one's level.
      cell.lb_lv.text = user.getRoleLvStrByLv(attacker.lv, false);
      cell.lb_name.text = attacker.name;
      cell.img_head.skin = user.getroleicon(attacker.sex, attacker.player?.vocation || 1);
    };
    list.clickHandler = (_cell, index) => this.strikeBack(index);
  }

  protected override registerN() {
    this.subscribe(EventEnum.CHANGE_HURT_ME_ID, this.refresh);
  }

  protected override opened() {
    const { right, bottom } = mainPlaces.fightBack;
    this.mobileScaleShow(this._view);
    LayoutManager.add(this._view, 2, 2, -right, -bottom);
    this.refresh();
  }

  private refresh() {
    const { entityMgr, scene } = Global.model;
    const { list } = this._view;
    if (!scene.hurtMeIDs.length) return this.hide();
    const seen = scene.hurtMeIDs.filter((id) => entityMgr.getEntity(id));
    // Of a crowd the first stay: whoever joins it at either end has no place.
    const stay = seen.filter((id) => this._ids.includes(id));
    const first = Math.max(Math.ceil((seen.length - MOST_HEADS) / 2), 0);
    this._ids = stay.length === MOST_HEADS ? stay : seen.slice(first, first + MOST_HEADS);
    list.array = this._ids;
    list.x = (indents[scene.hurtMeIDs.length] ?? 0) * cellWidth;
  }

  private strikeBack(index: number) {
    const { entityMgr, scene, tips } = Global.model;
    const id = this._ids[index];
    if (entityMgr.getEntity(id)) scene.selectPlayToFight(id);
    else tips.showTip(TIP_HAS_LEFT);
  }
}
