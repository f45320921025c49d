import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { idOf } from '../../core/helpers/goods';
import { Lang } from '../../core/Lang';
import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { CloseHandle } from '../../ui/CloseHandle';
import { giveWayToPrompts } from '../../ui/giveWay';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { mainPlaces } from '../../ui/main/mainPlaces';
import { gap } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { BOUNTY, GlodRewardTipUI } from './GlodRewardTipUI';
import { LINK_ID_BOUNTIES } from './terms';

const TEXT_GO = 2053;
const TEXT_REWARDS = 3818;
/** Left of the buttons at the right edge, and above the prompt to fight back. */
const PLACE = { x: -248, y: mainPlaces.sideGrid.top };

/** Seconds after which it folds to one line: the rest would stand before the world. */
const READING = 12;

/**
 * The bosses of this map whose bounty is still to be earned. A click on one leads to him. Once it has been read only one
 * line stays, which names the next of them and what he brings; a click on that unfolds it.
 */
export class GlodRewardTipMediator extends UIBase<InstanceType<typeof GlodRewardTipUI>, void> {
  /** Those of the list, and those of which he has read: they need no more than a line. */
  private _names = '';
  private _read = '';
  /** Seconds for which the list has been seen. */
  private _seenFor = 0;

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'GlodRewardTipMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new GlodRewardTipUI());
    new CloseHandle(this, ui.closeBtn, () => {
      Global.model.goldReward.isTipUnwanted = true;
      this.hide();
    });
    ui.goBtn.text = Lang.get(TEXT_REWARDS);
    ui.goBtn.on('click', this, () => Global.model.assist.toLink(LINK_ID_BOUNTIES));
    ui.box_title.on('click', this, () => this.fold(ui.list.visible));
    this.mobileScaleShow(ui);
    LayoutManager.add(ui, 2, 0, PLACE.x, PLACE.y);
  }

  protected override registerN() {
    this.subscribe(EventEnum.GET_GOLD_REWARD_INFO, this.setData);
    giveWayToPrompts(this);
  }

  protected override opened() {
    this._names = '';
    this.setData();
  }

  override hide() {
    timer.clear(this, this.age);
    super.hide();
    Global.model.goldRewardProxy.setOrCancelTanHao();
  }

  /** Counts only while it is seen. */
  private age() {
    if (this._view.visible && ++this._seenFor >= READING) this.fold(true);
  }

  private fold(isFolded: boolean) {
    const { list, goBtn, img_fold, img_title, lb_next } = this._view;
    this._seenFor = 0;
    if (isFolded) this._read = this._names;
    timer.clear(this, this.age);
    if (!isFolded) timer.loop(SECOND, this, this.age);
    list.visible = goBtn.visible = img_title.visible = !isFolded;
    lb_next.visible = isFolded;
    img_fold.skin = `Common/BtnTree0${isFolded ? 3 : 4}.png`;
    this._view.height = BOUNTY.head + (isFolded ? 0 : list.height + BOUNTY.foot);
  }

  private setData() {
    const { goldReward, goldRewardProxy, props, scene } = Global.model;
    const ui = this._view;
    const bosses = goldReward.monsterListKill;
    if (!bosses.length) return this.hide();
    ui.list.renderHandler = (cell, index) => {
      cell.bossName.text = scene.monsterTemps[bosses[index].id].name;
      cell.goTxt.text = Lang.get(TEXT_GO);
    };
    ui.list.clickHandler = (_cell, index) => goldRewardProxy.sendGetYBRewardTaskXY(bosses[index].id);
    ui.list.height = Math.min(bosses.length, BOUNTY.rows) * (BOUNTY.row + gap.tight) - gap.tight;
    ui.list.array = bosses;
    const [{ id, rewards }] = bosses;
    const gains = rewards.map((goods) => `${goods.count}${props.getItemNameById(idOf(goods))}`);
    ui.lb_next.text = ['悬赏', scene.monsterTemps[id].name, ...gains].join(' ');
    const names = bosses.map(({ id }) => id).join();
    if (names !== this._names) {
      this._names = names;
      this.fold(names === this._read);
    }
    goldRewardProxy.setOrCancelTanHao();
  }
}
