/*
 * Draws the health bar of the selected player and opens the menu of what can be done with him.
 * `TargetBar` calls `draw` when his health or name changes, and a tap on the plate gathers his
 * data for the menu. In the scene where `isInWorldFirst` holds, he stays unknown: name, level and
 * exact health are hidden, and the menu does not open.
 */
import type { PlayerData } from '#proto/common';
import { EventEnum } from '../../core/EventEnum';
import type { PlayerOption } from '../../core/FriendsEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { getPlatformIcon } from '../../core/helpers/shortcuts';
import { ViewTools } from '../../core/helpers/ViewTools';
import { Lang } from '../../core/Lang';
import { MediatorDisPlayManager } from '../../ui/effects/MediatorDisPlayManager';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { percentOf, shareOf } from './health';
import { PlayerBloodUI } from './PlayerBloodUI';
import { fillBar, TargetBar, type TargetData } from './TargetBar';

const TEXT_STRANGER = 3327;
const NAME_X = 70;

/** The selected player. His head and his name open what can be done with him. */
export class PlayerBloodModule extends TargetBar<InstanceType<typeof PlayerBloodUI>> {
  protected readonly healthEvent = EventEnum.PLAYER_BLOOD;

  override get mdrName() {
    return 'PlayerBloodModule';
  }

  protected makeView() {
    const ui = new PlayerBloodUI();
    ui.box_plate.on('click', this, this.onCheckPlayer);
    return ui;
  }

  protected override registerN() {
    super.registerN();
    // A new name changes no health, so it needs its own event.
    this.subscribe(EventEnum.CHANGE_ROLE_NAME, this.updateBlood);
  }

  protected get bar() {
    return this._view.img_bar;
  }

  protected draw(target: TargetData) {
    const { scene, user } = Global.model;
    const { _view: ui } = this;
    const isMasked = scene.isInWorldFirst;
    ui.img_head.skin = user.getroleicon(target.player?.sex ?? 0);
    ui.lb_name.text = isMasked ? Lang.get(TEXT_STRANGER) : target.name;
    ui.lb_lv.text = isMasked ? '?' : user.getRoleLvStrByLv(target.lv);
    // A stranger's health is told as a percentage only: 300 of 1200 reads 25%, and his real
    // numbers stay hidden.
    ui.lb_num.text = isMasked ? `${percentOf(target)}%` : `${target.curHp}/${target.maxHp}`;
    fillBar(ui.img_bar, shareOf(target));
    this.showMemberships(target.player);
  }

  /** They stand before the name, which makes room for them. */
  private showMemberships(player: PlayerData | undefined) {
    const { box_platform: icons, lb_name: name } = this._view;
    // Each drawing adds the icons anew, so the old ones must go first or they would pile up.
    icons.removeChildren();
    // The call returns the room the icons take: with 24 the name begins at 94, without icons at
    // 70.
    name.x = NAME_X + ViewTools.addPlatformIcons(icons, getPlatformIcon(player?.platformInfo));
    icons.pos(NAME_X, name.y + name.height / 2);
  }

  private onCheckPlayer() {
    const { scene, systemPrem } = Global.model;
    const target = this.target?.dataInfo;
    // The target is looked up at the tap, as he may be gone or no longer the one selected.
    if (!target?.player || scene.isInJJC || scene.isInWorldFirst) return;
    const { vocation, sex, vipLv, teamId } = target.player;
    const {
      id,
      name,
      lv,
      familyId,
      familyName: familyname,
      familyOffice: familyPosition,
    } = target.commonData;
    const options: PlayerOption[] = ['VIEW_EQUIP', 'ADD_FRIEND', 'ADD_BLACKLIST'];
    // Added here and not at the end, since the order of this array puts the team before family and
    // trade.
    if (systemPrem.checkSysOpen(GameEnum.ID_TEAM)) options.push('INVITE_TEAM');
    options.push('INVITE_FAMILY', 'TRADE');
    // His details come from two records, and the menu knows two of them by other names:
    // `familyName` becomes `familyname`, and `familyOffice` becomes `familyPosition`. Power that
    // is not known counts as 0.
    const player = {
      id,
      name,
      lv,
      vocation,
      sex,
      vipLv,
      teamId,
      online: true,
      power: target.power ?? 0,
      familyId,
      familyname,
      familyPosition,
    };
    UIManager.show(UIEnum.PLAYER_OPTIONS, { player, options, anchor: this._view.box_plate });
  }

  /**
   * `hide` can also be called on a bar that is closed already, as by `updateBlood` when there is
   * no target. `isShow` must be read before `super.hide()` ends it.
   */
  override hide() {
    // By now he may have the menu of somebody else.
    if (this.isShow) MediatorDisPlayManager.closeFrom(this._view.box_plate);
    super.hide();
  }
}
