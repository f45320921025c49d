/*
 * Draws a page for one gold body out of a list of sets, chosen by the type the page is shown with.
 * Subclasses supply the sets, the look of each type button and what a click on it does. Opening
 * stores the type in the model and calls redraw, which subclasses can call again whenever the data
 * changes, since it writes everything anew from the current set.
 */
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { powerOf } from '../../core/tables/derived';
import type { Button } from '../../kit/display/Button';
import type { Label } from '../../kit/display/Label';
import { AppModule } from '../../ui/AppModule';
import { UIBase } from '../../ui/UIBase';
import { GoldEquipmentAttributeMediator } from './GoldEquipmentAttributeMediator';
import { GoldEquipmentUI } from './GoldEquipmentUI';
import type { GoldEquipmentVo } from './GoldEquipmentVo';
import { GoldSlot } from './GoldSlot';

const TEXT_GRADE_NOW = 3434;
const TEXT_GRADE_NEXT = 3435;
const TIP_RULES = 576;

/** What the player's own gold bodies and another's have in common. It is shown with a type. */
export abstract class GoldBodyPage extends UIBase<InstanceType<typeof GoldEquipmentUI>, number> {
  /**
   * Switches off what just the owner may do: the marks for better pieces and the cost row.
   */
  protected abstract readonly isOther: boolean;
  protected slots: GoldSlot[] = [];
  private _types: { button: Button; label: Label }[] = [];

  protected abstract get sets(): readonly GoldEquipmentVo[];
  protected abstract drawType(set: GoldEquipmentVo, button: Button, label: Label): void;
  protected abstract pickType(type: number): void;

  /**
   * The type serves as the index into sets, so the list must be ordered by type; without a
   * parameter the first set is taken.
   */
  protected get set(): GoldEquipmentVo | undefined {
    return this.sets[this._params ?? 0];
  }

  protected override initMdr() {
    const ui = (this._view = new GoldEquipmentUI());
    // The slots are picked out of the list box by class, so each brings its own slot number along.
    this.slots = ui.list_item.children.filter((child) => child instanceof GoldSlot);
    this._types = ([0, 1, 2, 3] as const).map((type) => ({
      button: ui[`btnGold${type}`],
      label: ui[`lb_Gold${type}`],
    }));
    this._types.forEach(({ button }, type) => button.on('click', this, () => this.pickType(type)));
    ui.box_help.on('click', this, this.showRules);
    ui.btn_details.on('click', this, () =>
      AppModule.getInstance().toggleView(GoldEquipmentAttributeMediator, [ui.btn_details, this.isOther]),
    );
  }

  protected override opened(type: number) {
    // The attribute popup reads this type to know which set to describe, so it must be stored
    // before the details button can be used.
    Global.model.goldEquipment.curGoldEquipmentType = type;
    this.redraw();
  }

  protected redraw() {
    const { _view: ui, set, sets } = this;
    this._types.forEach(({ button, label }, type) => {
      button.selected = type === set?.type;
      // Set before drawType runs, because a subclass may hide the button there and must have the
      // last word.
      button.visible = label.visible = !!sets[type];
      if (sets[type]) this.drawType(sets[type], button, label);
    });
    // Without a row for its level there is nothing to show; the type buttons are already drawn by
    // then.
    if (!set?.levelData) return;
    const { props } = Global.model;
    const { levelData, nextLevel, equip } = set;
    for (const place of this.slots) {
      place.showPiece(equip[place.slot], !this.isOther && !!set.betterFor(place.slot));
    }
    // Empty slots and pieces unknown to the equipment table add no attributes.
    const pieces = Object.values(equip).flatMap(
      (piece) => (piece && props.getEquipVoById(piece.id)?.propertys) ?? [],
    );
    // Level and pieces go into one sum, unlike the details popup, which lists the level alone.
    ui.box_power.value = powerOf([...levelData.propertys, ...pieces]);
    ui.htm_text1.html = Lang.get(TEXT_GRADE_NOW, set.typeName, levelData.gradeArr[1]);
    ui.htm_text2.html = nextLevel ? Lang.get(TEXT_GRADE_NEXT, nextLevel.gradeArr[1]) : '';
    ui.img_max.visible = !nextLevel;
    // At the top level there is no next row, so the Maxed picture takes the place of the cost row.
    ui.cost.visible = !!nextLevel && !this.isOther;
    if (ui.cost.visible) ui.cost.show(levelData.costType, levelData.costValue);
  }

  private showRules() {
    const { set } = this;
    if (set)
      Global.model.tips.showModuleFuncTip(
        TIP_RULES,
        set.typeName,
        set.levelData?.gradeArr[0],
        set.maxLevel?.gradeArr[1],
      );
  }
}
