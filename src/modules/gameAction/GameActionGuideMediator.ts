/*
 * Shows the current advice beside a button that folds it away. Opening, new advice and clicks all
 * end in `showAdvice`, which sets every part of the view anew from the row in `gameAction.curObj`.
 * A fold by the button is remembered in storage, while following the advice folds it only until
 * the next update.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { storage } from '../../kit/host/Storage';
import { layers } from '../../ui/layers';
import { UIBase } from '../../ui/UIBase';
import { UIHelper } from '../../ui/UIHelper';
import { GameActionGuideUI } from './GameActionGuideUI';
import { poseOf } from './poseOf';
import type { StrategyGuideVo } from './tables';

/**
 * Only whether the key is there counts; unfolding removes it.
 */
const FOLDED = 'isAdviceFolded';
const PICTURES = 'assets/ui/module/Noble/';
/** Values of a row's `isMondel`. */
const [PICTURE, MODEL, EFFECT] = [0, 1, 2];

/** What the server advises the player to do next. Once he has folded it, new advice only lights its dot. */
export class GameActionGuideMediator extends UIBase<InstanceType<typeof GameActionGuideUI>> {
  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'GameActionGuideMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new GameActionGuideUI());
    ui.box_syspush.on('click', this, this.follow);
    ui.btn.on('click', this, () => {
      // Read before anything changes: advice that is visible now is folded by this click.
      const isFolded = ui.box_syspush.visible;
      if (isFolded) storage.set(FOLDED, '1');
      else storage.remove(FOLDED);
      this.showAdvice(!isFolded);
    });
  }

  protected override registerN() {
    // An update runs the same steps as an opening, so the stored choice decides again whether the
    // advice shows.
    this.subscribe(EventEnum.GameGuideUpdate, this.opened);
  }

  protected override opened() {
    this.showAdvice(!storage.get(FOLDED));
  }

  /** Folded, it lets go of its model and its effect. */
  private showAdvice(isUnfolded: boolean) {
    const ui = this._view;
    // Without a row each step below falls to its empty case, which clears text, picture, effect
    // and figure alike.
    const row = isUnfolded ? Global.model.gameAction.curObj : undefined;
    ui.box_syspush.visible = ui.btn.selected = isUnfolded;
    // The button sits at the right edge of the open box and moves to 0 when the box is folded.
    ui.btn.x = isUnfolded ? ui.box_syspush.width : 0;
    UIHelper.showBtnRedPoint(ui.btn, !isUnfolded);
    ui.html_lb.html = row?.beginShow ?? '';
    ui.img.skin = row?.isMondel === PICTURE ? `${PICTURES}${row.icon}.png` : '';
    // Has to come before the new effect, or each update would add one on top of the last.
    this.cleanAllEffect();
    if (row?.isMondel === EFFECT) this.showEffect(row);
    ui.figure.visible = row?.isMondel === MODEL;
    if (row?.isMondel === MODEL) this.showModel(row);
    else ui.figure.clear();
  }

  private showEffect({ icon, controlZoom, route }: StrategyGuideVo) {
    // '0.8' gives 0.8; an empty, zero or unreadable value gives 1.
    const scale = Number(controlZoom) || 1;
    this.playEffect(this._view.img_box, icon, 0, 0, {
      scaleX: scale,
      scaleY: scale,
      path: route || undefined,
    });
  }

  private showModel(row: StrategyGuideVo) {
    const { figure } = this._view;
    // `role` is taken out because the rest is copied straight onto the figure. Without a role the
    // figure shows the player himself.
    const { role, ...pose } = poseOf(row, Global.model.user.data.sex);
    Object.assign(figure, pose);
    if (role) figure.showRole(role);
    else figure.showMe();
  }

  /** Then it steps back until there is other advice. */
  private follow() {
    // Without advice this is NaN, which isn't above 0, so no link is followed.
    const link = Number(Global.model.gameAction.curObj?.linkId);
    if (link > 0) Global.model.assist.toLink(link);
    this.showAdvice(false);
    // `showAdvice(false)` has just lit the dot, but this advice has been seen, so it is put out
    // again. The order matters.
    UIHelper.showBtnRedPoint(this._view.btn, false);
  }
}
