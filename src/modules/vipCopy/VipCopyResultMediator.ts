/*
 * Fills the window at the end of a stage from the server's result and the copy's extra parameter,
 * which still names the floor and stage just fought. A win lists the rewards and may offer the
 * next stage; a defeat shows advice and links instead. `fill` decides all of this anew, and the
 * click handlers use what it left behind.
 */
import { ResultTypeEnum } from '#proto/base';
import type { ItemUse } from '#proto/common';
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { CopyResultWindow } from '../../ui/copy/CopyResultWindow';
import { showFailLinks } from '../../ui/copy/FailLinkCell';
import { resultLooks } from '../../ui/copy/resultFrame';
import { VipCopyResultUI } from '../../ui/copy/VipCopyResultUI';
import { LINK_SHIELD_PET } from './terms';
import { SHIELD_PET } from './terms';
import { FAIL_LINKS, readStage } from './terms';

/** From the middle, when both buttons show. */
const BESIDE = -100;

type Params = readonly [result: ResultTypeEnum, rewards: readonly Pick<ItemUse, 'id' | 'result'>[]];

/** The end of a stage: its rewards and the way to the next, or ways to grow stronger. */
export class VipCopyResultMediator extends CopyResultWindow<InstanceType<typeof VipCopyResultUI>, Params> {
  /**
   * In the order of the cells of `list_link`, so that a clicked index finds its link; empty after
   * a win.
   */
  private _links: readonly number[] = [];

  override get mdrName() {
    return 'VipCopyResultMediator';
  }

  /** While it is open, it stays with what it shows. */
  override show(params: Params) {
    if (!this.isShow) super.show(params);
  }

  protected makeView() {
    const ui = new VipCopyResultUI();
    ui.btn_close.on('click', this, this.hide);
    ui.btn_next.on('click', this, this.goOn);
    ui.list_link.clickHandler = (_cell, index) => this.followLink(this._links[index], true);
    return ui;
  }

  protected fill([result, rewards]: Params) {
    const ui = this._view;
    const { autoPlay, copy, pet, user, vipCopy } = Global.model;
    const isWon = result === ResultTypeEnum.SUCCESS;
    const { floor, stage } = readStage(copy.extraParam);
    const look = resultLooks[isWon ? 'won' : 'lost'];
    autoPlay.stopMove();
    ui.img_bg.skin = look.ground;
    ui.img_title.skin = look.title;
    ui.lb_name.html = isWon ? '获得奖励' : contributions.defeat?.advice() || '提升战力，再来挑战';
    // Inside the callback `result` is the field of the reward, not the outcome of the stage.
    ui.list_award.showItems(isWon ? rewards.map(({ id, result }) => [id, result]) : []);

    // The shield pet's link leads the list only while that pet is not active.
    this._links = isWon ? [] : [...(pet.isActivePet(SHIELD_PET) ? [] : [LINK_SHIELD_PET]), ...FAIL_LINKS];
    // A link without a row still gets a cell, with an empty icon, so cells and `_links` keep the
    // same indexes.
    showFailLinks(
      ui.list_link,
      this._links.map((id) => ({ icon: user.linkVos[id]?.iconStr ?? '' })),
    );

    // On a floor whose last stage is 10, winning stage 9 shows the button and winning stage 10
    // does not. An unknown floor counts as 0 and hides it.
    ui.btn_next.visible = isWon && stage < (vipCopy.vipCopyLevelVos[floor]?.at(-1)?.id ?? 0);
    ui.btn_close.centerX = ui.btn_next.visible ? BESIDE : 0;
  }

  private goOn() {
    const { copy, copyProxy, scene } = Global.model;
    this.stay();
    // Enters the same map again and names just the floor; the stage is not sent.
    copyProxy.sendInCopyMap(scene.currentMapID, String(readStage(copy.extraParam).floor));
  }
}
