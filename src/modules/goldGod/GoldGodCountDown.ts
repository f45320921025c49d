/*
 * Shows a bar on the HUD for one phase of the gold god's dungeon: a sentence together with either
 * a countdown or a button that leads to the boss. The state pair drives it. Its first part chooses
 * the sentence and what stands beside it; its second part is the end time for the countdown, or
 * the spawn id that the button looks up.
 */
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { goWithMainScreen } from '../../ui/giveWay';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { UIBase } from '../../ui/UIBase';
import { UiModel } from '../../ui/UiModel';
import { CountDownTimer } from '../../ui/widgets/CountDownTimer';
import { GoldGodCountDownUI } from './GoldGodCountDownUI';
import { Phase, type PhaseState } from './phases';

const BELOW_TOP = 200;
const BEFORE_BUTTON = 5;

/** The bar that counts through a pause, or leads to the boss. Only the tracker shows it. */
export class GoldGodCountDown extends UIBase<InstanceType<typeof GoldGodCountDownUI>, PhaseState> {
  protected override _loadAssets = [`${UiModel.UI_PATH}ActivityTrack.atlas`];
  private _state: PhaseState = [Phase.NONE];
  private _countDown!: CountDownTimer;

  constructor() {
    super(layers.layHudContainer);
  }

  protected override initMdr() {
    const ui = (this._view = new GoldGodCountDownUI());
    this._countDown = new CountDownTimer(ui, (seconds) => (ui.fc_time.value = String(seconds)));
    ui.btn_goBoss.on('click', this, this.goToBoss);
  }

  protected override registerN() {
    LayoutManager.add(this._view, 1, 0, 0, BELOW_TOP);
    goWithMainScreen(this);
  }

  /** A phase that shows keeps its value. */
  override flushData(state?: PhaseState) {
    if (state && state[0] !== this._state[0]) this.opened(state);
  }

  protected override opened(state: PhaseState) {
    const ui = this._view;
    const [phase, value] = (this._state = state);
    if (phase === Phase.NONE) return this.hide();
    const isBoss = phase === Phase.BOSS;
    const sentences = [ui.img_desc1, ui.img_desc2, ui.img_desc3, ui.img_desc4];
    // Phases with a picture count from 1 and the array from 0: PICKING_UP is 2 and shows
    // `img_desc2`, which has index 1.
    sentences.forEach((one, i) => (one.visible = i === phase - 1));
    ui.btn_goBoss.visible = isBoss;
    ui.box_time.visible = !isBoss;
    // The countdown of an earlier pause would otherwise run on, and its end would hide the bar
    // with the button.
    if (isBoss) this._countDown.stop();
    else this._countDown.until(Number(value), () => this.hide());

    // The sentence stands first, except while picking up, when the time stands before it. Both are
    // centred as one block: in a bar of 500, a sentence of 200 and a button of 130 with 5 between
    // them begin at (500 - 200 - 5 - 130) / 2 = 82.5, and the button at 287.5.
    const pair = [sentences[phase - 1], isBoss ? ui.btn_goBoss : ui.box_time];
    const [first, second] = phase === Phase.PICKING_UP ? pair.reverse() : pair;
    const space = isBoss ? BEFORE_BUTTON : 0;
    first.x = (ui.width - first.width - space - second.width) / 2;
    second.x = first.x + first.width + space;
  }

  private goToBoss() {
    const { autoPlay, scene } = Global.model;
    // With a boss the value is his spawn id. If the map has no such spawn, the press does nothing.
    const spawn = scene.mosterresPawn[this._state[1] ?? ''];
    if (!spawn) return;
    const [x, y] = spawn.pos.map(Number);
    autoPlay.moveToTarget(spawn.mapid, x, y, spawn.monstermodelid, GameEnum.AUTO_MOVE_KILL);
  }
}
