/*
 * Shows a greeting for a gold body that has just opened. The popup receives a system id, looks up
 * the set that belongs to it and fills in the pictures and three lines of text. The set's type is
 * remembered, because the button that leads on to the gold body's page needs the type and not the
 * system id.
 */
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { CloseHandle } from '../../ui/CloseHandle';
import { SerialPopup } from '../../ui/SerialPopup';
import { UIManager } from '../../ui/UIManager';
import { GoldEquipmentActivationUI } from './GoldEquipmentActivationUI';
import { GOLD_EQUIPMENT } from './terms';

const TEXT_GRADES = 3573;
const TEXT_LEVELS = 3574;
const TEXT_MATERIAL = 3575;

/** Greets the gold body that has just opened, by the id of its system; those that open with it come after it. */
export class GoldEquipmentActivationMediator extends SerialPopup<
  InstanceType<typeof GoldEquipmentActivationUI>,
  number
> {
  private _type = 0;

  override get mdrName() {
    return 'GoldEquipmentActivationMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new GoldEquipmentActivationUI());
    new CloseHandle(this, ui.btn_close);
    ui.btn_go.on('click', this, this.go);
  }

  protected override opened(sysID: number) {
    const { goldEquipment, props } = Global.model;
    const ui = this._view;
    const set = goldEquipment.goldEquipmentArr.find((one) => one.sysID === sysID);
    // An id that belongs to no set, or a set without a level row, closes the popup before anything
    // is drawn.
    if (!set?.levelData) return this.hide();
    const { type, typeName, levelData, maxLevel } = set;
    this._type = type;
    ui.img_gold.skin = `bigImage/GoldEquipmentActivation/Font${type}.png`;
    ui.btn_gold.skin = `GameMain/GoldBodyBtn${type}.png`;
    // Names the grades the set can take, from the lowest of its present level to the highest of
    // its top one.
    ui.lb_text01.text = Lang.get(TEXT_GRADES, typeName, levelData.gradeArr[0], maxLevel?.gradeArr[1]);
    ui.lb_text02.text = Lang.get(TEXT_LEVELS);
    // The first cost value is the id of the item used for raising; an unknown item leaves its name
    // empty.
    ui.lb_text03.text = Lang.get(TEXT_MATERIAL, props.getPropVoByID(levelData.costValues[0])?.name ?? '');
  }

  private go() {
    // The popup is closed before the window it leads to is opened.
    this.hide();
    UIManager.show(GOLD_EQUIPMENT, this._type);
  }
}
