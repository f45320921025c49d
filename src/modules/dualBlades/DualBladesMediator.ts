/*
 * Shows the ladder of blades, a row to each level, with the stars, values and cost of the owner's
 * step. It serves the player's own blades and those of somebody he views: `isOther` chooses the
 * source of `position`, and for another nothing is subscribed to, asked for or raised. `position`
 * is where the owner stands and `_looked` the row that is looked at, and draw brings them
 * together. A raise runs from updual to the server, and its result comes back through refreshinfo,
 * which also reports to `_raise`.
 */
import { PropertyType } from '../../core/attributes/PropertyType';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import type { LadderPosition } from '../../core/helpers/ladderKeys';
import { LoopingEffect } from '../../ui/effects/LoopingEffect';
import { HelpNotesHandle } from '../../ui/HelpNotesHandle';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIHelper } from '../../ui/UIHelper';
import { UIManager } from '../../ui/UIManager';
import { UiModel } from '../../ui/UiModel';
import { OF_VIEWED_PLAYER, type Wearer } from '../../ui/Wearer';
import type { RepeatingRaise } from '../../ui/widgets/RepeatingRaise';
import type { BladeEntry } from './DualBladesRender';
import { DualBladesUI } from './DualBladesUI';
import type { DualBladesVo } from './tables';
import { DUAL_BLADES } from './terms';

const TIP_ITEM_SHORT = 223;
const TIP_RULES = 472;
const FIRST_ROLE = 1;
/** The list shows the levels up to here from its start. */
const LEVELS_AT_START = 3;
const STARS_OF_A_PASSED_LEVEL = 10;

const { ADD_RHAND_ATTRPER, ATTACKSPEED_ZL_P } = PropertyType;
/**
 * Values are shares, so 0.05 gives 5. A step without the attribute counts as 0.
 */
const percentOf = (step: DualBladesVo, key: string) =>
  (step.propertys.find((one) => one.key === key)?.value ?? 0) * 100;

/** By their names: the table of attributes need not have one for what the blades ignore. */
const values: Record<string, (step: DualBladesVo) => string> = {
  // Keeps its decimal, so 0.12 reads 12.0%. The two below pass through Number, which drops a
  // closing zero and gives 12%.
  武器属性提升: (step) => `${percentOf(step, ADD_RHAND_ATTRPER).toFixed(1)}%`,
  // Whole, unless the first stars would read as nothing.
  攻击速度: (step) => `${Number(percentOf(step, ATTACKSPEED_ZL_P).toFixed(1))}%`,
  无视防御: (step) => `${Number((step.specialEffectvalue * 100).toFixed(1))}%`,
};

/** Somebody's dual blades. The list only chooses what is looked at: the values are always those of his position. */
export class DualBladesMediator extends UIBase<InstanceType<typeof DualBladesUI>, Wearer> {
  protected override _loadAssets = [DUAL_BLADES, 'UpgradeCommon'].map(
    (name) => `${UiModel.UI_PATH}${name}.atlas`,
  );
  private _raise!: RepeatingRaise;
  private _arms!: LoopingEffect;
  /** The level that is looked at, from 0: his own, until he picks another. */
  private readonly _looked = this.choice(() => this.position && this.position.level - 1);

  override get mdrName() {
    return this.isOther ? 'OtherDualBladesMediator' : 'DualBladesMediator';
  }

  private get isOther(): boolean {
    return !!this._params?.isOther;
  }

  /**
   * May be undefined, so whatever reads it has to do without: the rows are still drawn, but with
   * no stars, values or cost.
   */
  private get position(): LadderPosition | undefined {
    return this.isOther ? this._params?.info?.shuangRen : Global.model.dualBlades.dualBlasdesInfo;
  }

  private get costItem(): string {
    const { position } = this;
    return (position && Global.model.dualBlades.stepAt(position)?.costitem[0]) ?? '';
  }

  /**
   * No position counts as the top too, which keeps updual from sending a raise before it is known
   * where the player stands.
   */
  private get isTop(): boolean {
    return !this.position || !Global.model.dualBlades.stepAfter(this.position);
  }

  protected override initMdr() {
    const ui = (this._view = new DualBladesUI());
    const { tips, props } = Global.model;
    this._arms = new LoopingEffect(ui.box_arms, Global.weaponcutPath);
    // updual tells by its result whether a request went out. The second function names the item
    // that has run short.
    this._raise = ui.cost.repeating(
      () => this.updual(),
      () => {
        tips.showTip(TIP_ITEM_SHORT, undefined, props.getItemNameById(this.costItem));
        ui.cost.check();
      },
    );
    new HelpNotesHandle(ui.box_help, TIP_RULES);
    // Only a click counts as his pick. Selection also changes when draw sets it, so its handler
    // merely shows the level and leaves `_looked` alone.
    ui.list_blade.clickHandler = (_cell, index) => this._looked.pick(index);
    ui.list_blade.selectHandler = (index) => this.selecthandler(index);
    ui.lb_getjmd.on('click', this, () => ui.cost.check() && tips.showFastBuy(this.costItem));
    ui.btn_soul.on('click', this, () =>
      UIManager.show(UIEnum.KNIFE_SOUL, this.isOther ? OF_VIEWED_PLAYER : undefined),
    );
  }

  protected override registerN() {
    // Another's position comes with the window's parameters, so these events about the player's
    // own blades have no bearing on it.
    if (this.isOther) return;
    this.subscribe(EventEnum.GET_DUALBLADES_INFO, this.updateInfo);
    this.subscribe(EventEnum.DUALBLADES_RESULT, this.refreshinfo);
  }

  protected override opened() {
    // Draws what the model holds already, then asks for the player's own position.
    this.updateInfo();
    if (!this.isOther) Global.model.dualBladesProxy.dualBladesRqst();
  }

  private updateInfo() {
    const { list_blade: list } = this._view;
    const level = this.position?.level ?? 1;
    this.draw();
    // Rows count from 0, so level 4 moves to row 3. Levels 1 to 3 are in view with the list at its
    // start.
    if (level > LEVELS_AT_START) list.tweenTo(level - 1);
    else list.scrollTo(0);
  }

  private refreshinfo() {
    const { list_blade: list, box_arms } = this._view;
    // Taken before the draw, which moves the selection. When level 2 turns into 3 at star 1, a
    // player who looks at row 1 has 1 = 3 − 2: his pick is dropped, and the draw goes on to row 2.
    // Had he looked at another row, his pick would stay.
    const looked = list.selectedIndex;
    const { level = 1, star } = this.position ?? {};
    // The first level alone begins at star 0.
    const isNewLevel = star === 1 && level > 1;
    // Who looks at his own blade goes on to the next.
    if (isNewLevel && looked === level - 2) this._looked.forget();
    this.draw();
    if (list.selectedIndex !== looked) list.tweenTo(list.selectedIndex);
    UIHelper.showEffectStar(box_arms, Number(isNewLevel));
    // Comes after the new position is in the model, so that it tells whether a further raise is
    // possible.
    this._raise.answered(this.isTop);
  }

  private updual(): boolean {
    if (!this.isTop) Global.model.dualBladesProxy.dualBladesUp(FIRST_ROLE);
    return !this.isTop;
  }

  private draw() {
    const { _view: ui, position } = this;
    const looked = this._looked.value ?? 0;
    const model = Global.model.dualBlades;
    ui.list_blade.array = Object.values(model.dualbladescontent).map((row): BladeEntry => ({
      row,
      position,
    }));
    ui.list_blade.selectedIndex = looked;
    // Called outright, so that the stars are right even where the selected row stays the same, as
    // after a star gained within a level.
    this.selecthandler(looked);

    const step = position && model.stepAt(position);
    const next = step && model.stepAfter(position);
    // With a next step the player sees the cost, at the last one the mark for full, and without
    // any step neither. Somebody else's blades show no cost at all.
    ui.cost.visible = ui.lb_getjmd.visible = !!next && !this.isOther;
    ui.lb_full.visible = !!step && !next;
    ui.attributes.visible = !!step;
    ui.power.value = step?.battle ?? 0;
    if (!step) return;
    const lines = Object.entries(values).map(([name, textOf]) => ({
      name,
      now: textOf(step),
      next: next ? textOf(next) : '',
    }));
    ui.attributes.showLines(lines, !next);
    if (!this.isOther) ui.cost.show('consumItem', [step.costitem]);
  }

  private selecthandler(index: number) {
    // With no selection the index is -1, which would ask for a level 0.
    if (index < 0) return;
    const { _view: ui, position } = this;
    const lv = index + 1;
    // Padded to two digits: index 0 is level 1 and takes BladeName01.png.
    ui.img_name.skin = `${Global.uiModulesPath}shenbing/BladeName${String(lv).padStart(2, '0')}.png`;
    ui.fc_lv.value = lv;
    this._arms.show(Global.model.dualBlades.dualbladescontent[lv]?.image);
    // Stars are shown only for levels that the owner has reached. At level 3 with 4 stars, levels
    // 1 and 2 show 10, level 3 shows 4, and level 4 shows none.
    ui.box_fcnum.visible = !!position && position.level >= lv;
    if (position) ui.fc_lvnum.value = position.level > lv ? STARS_OF_A_PASSED_LEVEL : position.star;
  }
}
