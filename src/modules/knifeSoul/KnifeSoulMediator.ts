/*
 * Draws the knife soul page for the player or, with `isOther`, for somebody whose souls come in
 * the parameters. `opened` draws what is known and asks for the player's souls; the replies arrive
 * as events that lead to `draw`, which fills the list and the power and then calls `drawChosen`.
 * An attempt goes from `btnUp` through the proxy and ends in `refreshdata`, where the state kept
 * in `_tried` is compared with the new one to tell success from failure.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { NumberUtils } from '../../core/helpers/NumberUtils';
import { powerOf } from '../../core/tables/derived';
import { AppModule } from '../../ui/AppModule';
import { LoopingEffect } from '../../ui/effects/LoopingEffect';
import { HelpNotesHandle } from '../../ui/HelpNotesHandle';
import { UIBase } from '../../ui/UIBase';
import { UIHelper } from '../../ui/UIHelper';
import type { Wearer } from '../../ui/Wearer';
import type { RepeatingRaise } from '../../ui/widgets/RepeatingRaise';
import type { Soul } from './KnifeSoulModel';
import type { SoulEntry } from './KnifeSoulRender';
import { KnifeSoulSuitMediator } from './KnifeSoulSuitMediator';
import { KnifeSoulUI } from './KnifeSoulUI';

const TIP_ITEM_SHORT = 223;
const TIP_RULES = 473;
const FIRST_EFFECT = 22_001;

/** Somebody's three souls: their sums, and the next step of the chosen one. */
export class KnifeSoulMediator extends UIBase<InstanceType<typeof KnifeSoulUI>, Wearer> {
  private _raise!: RepeatingRaise;
  private _effect!: LoopingEffect;
  /** As it was before the attempt: the reply does not tell whether that has succeeded. */
  private _tried: Soul | undefined;

  override get mdrName() {
    return this.isOther ? 'OtherKnifeSoulMediator' : 'KnifeSoulMediator';
  }

  private get isOther(): boolean {
    return !!this._params?.isOther;
  }

  private get souls(): readonly Soul[] {
    return (this.isOther ? this._params?.info?.shenBingBiHun : Global.model.knifeSoul.knifesoulInfo) ?? [];
  }

  private get chosen(): Soul | undefined {
    return this.souls[this._view.list_skill.selectedIndex];
  }

  protected override initMdr() {
    const ui = (this._view = new KnifeSoulUI());
    this._effect = new LoopingEffect(ui.box_player, Global.weaponcutPath);
    this._raise = ui.cost.repeating(
      () => this.btnUp(),
      () => this.tellShort(),
    );
    new HelpNotesHandle(ui.btn_help, TIP_RULES);
    ui.list_skill.selectHandler = () => this.drawChosen();
    ui.btn_suit.on('click', this, this.knifesoulsuit);
  }

  protected override registerN() {
    // Another's souls come with the parameters, so the player's events do not concern them.
    if (this.isOther) return;
    this.subscribe(EventEnum.KNIFESOUL_INFO, this.draw);
    this.subscribe(EventEnum.UP_KNIFESOUL_INFO, this.refreshdata);
    // The red dots depend on the bag, as `canRaise` looks for the price there.
    this.subscribe(EventEnum.BAG_CHANGE, this.draw);
  }

  protected override opened() {
    this.draw();
    if (!this.isOther) Global.model.knifeSoulProxy.requestInfo();
  }

  override hide() {
    // `draw` then picks the first soul when the window opens again.
    if (this._view) this._view.list_skill.selectedIndex = -1;
    this._tried = undefined;
    AppModule.getInstance().hideView(KnifeSoulSuitMediator);
    super.hide();
  }

  private draw() {
    const { _view: ui, souls } = this;
    const model = Global.model.knifeSoul;
    ui.list_skill.array = souls.map((soul): SoulEntry => ({
      id: soul.type,
      canRaise: !this.isOther && model.canRaise(soul),
    }));
    if (ui.list_skill.selectedIndex < 0) ui.list_skill.selectedIndex = 0;
    ui.power.value = powerOf(model.totalOf(souls));
    this.drawChosen();
  }

  private drawChosen() {
    const { _view: ui, souls, chosen } = this;
    const index = ui.list_skill.selectedIndex;
    if (index < 0) return;
    const model = Global.model.knifeSoul;
    const state = chosen && model.stateOf(chosen);
    const next = state && model.nextOf(chosen);
    this._effect.show(String(FIRST_EFFECT + index));
    ui.img_name.skin = `KnifeSoul/SoulTitle0${index + 1}.png`;
    // Price and chance need a next step and the player's own soul; a known state without a next
    // step shows `lb_full` instead.
    ui.cost.visible = ui.box_probability.visible = !!next && !this.isOther;
    ui.lb_full.visible = !!state && !next;
    ui.attributes.visible = ui.box_level.visible = !!state;
    if (!state) return;
    ui.fc_lvnum.value = chosen.level;
    ui.fc_lv.value = chosen.star;
    // `totalOf` finds the raised soul by identity, so `chosen` must be an element of `souls`
    // itself; at the maximum there is no second total.
    ui.attributes.show(model.totalOf(souls), next && model.totalOf(souls, chosen));
    if (this.isOther) return;
    ui.cost.show('consumItem', state.costvalue);
    ui.lb_probability.text = `${NumberUtils.cut(state.propbability * 100)}%`;
  }

  /**
   * False means that no request went out.
   */
  private btnUp(): boolean {
    const { knifeSoul, knifeSoulProxy } = Global.model;
    const { chosen } = this;
    if (!chosen || !knifeSoul.nextOf(chosen)) return false;
    // The proxy puts a new object into the list, so this one keeps the old level and star.
    this._tried = chosen;
    knifeSoulProxy.requestUp(chosen.type);
    return true;
  }

  private tellShort() {
    const { knifeSoul, tips, props } = Global.model;
    const state = this.chosen && knifeSoul.stateOf(this.chosen);
    if (!state) return;
    // The price is "id,count"; its first part names the item.
    tips.showTip(TIP_ITEM_SHORT, undefined, props.getItemNameById(state.costvalue.split(',')[0]));
    this._view.cost.check();
  }

  private refreshdata() {
    const { knifeSoul, tips } = Global.model;
    const { _tried: before } = this;
    const after = before && this.souls[before.type - 1];
    // Cleared before drawing, so that an attempt is matched with one reply at most.
    this._tried = undefined;
    this.draw();
    // True when nothing was tried or no step is left.
    this._raise.answered(!after || !knifeSoul.nextOf(after));
    if (!after) return;
    // Equal level and star find the same table row, so identity means failure. From level 1 to 2
    // the effect gets 1, for a star alone 0.
    if (knifeSoul.stateOf(after) === knifeSoul.stateOf(before)) tips.showCommonTip('刀魂升级失败');
    else UIHelper.showEffectStar(this._view.box_player, Number(after.level > before.level));
  }

  private knifesoulsuit() {
    if (this.souls.length) AppModule.getInstance().showView(KnifeSoulSuitMediator, this.souls);
  }
}
