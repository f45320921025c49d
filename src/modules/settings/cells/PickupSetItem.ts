/*
 * Fills one row of the pickup filter and stores its two ticks. The stored value is a pair such as
 * 1;0, picked up but without a name, so a click on either box writes both. The name and its colour
 * depend on the subtype of the row.
 */
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { SetType } from '../../../core/SetType';
import type { Button } from '../../../kit/display/Button';
import { color } from '../../../ui/theme';
import type { SetVo } from '../SetVo';
import { PickupSetItemUI } from './PickupSetItemUI';
import { fieldsOf, itemLook, setFields } from './values';

const TEXT_PHASES = 3102;
const { equip, item, equipQuality, itemQuality } = SetType.subType;

/** A row of the pickup filter: whether such a drop is picked up, and whether its name shows. */
export class PickupSetItem extends PickupSetItemUI {
  private _key = 0;

  constructor() {
    super();
    // Both boxes share one handler, which reads the two states after turning the clicked one.
    for (const box of [this.btn_check1, this.btn_check2]) box.on('click', this, () => this.flip(box));
  }

  set dataSource(row: SetVo | undefined) {
    // A cell without a row hides, or it would go on showing the row it had before.
    this.visible = !!row;
    if (!row) return;
    this._key = row.id;
    const name = nameOf(row);
    this.lb_name.text = name.text;
    this.lb_name.color = name.color || color.text;
    this.lb_type.text = row.typeDescribe;
    const [isPicked, isNamed] = fieldsOf(row.id);
    this.btn_check1.selected = isPicked > 0;
    this.btn_check2.selected = isNamed > 0;
  }

  private flip(box: Button) {
    box.selected = !box.selected;
    setFields(this._key, this.btn_check1.selected, this.btn_check2.selected);
  }
}

function nameOf({ subType, itemsSection, itemId, funDescribe }: SetVo): { text: string; color?: string } {
  const { settings, props } = Global.model;
  // For equipment, 3;8 gives the phases 3 to 8, and the colour is that of 8. For the qualities the
  // first number picks the colour.
  const [first, last] = itemsSection.split(';').map(Number);
  if (subType === equip)
    return { text: Lang.get(TEXT_PHASES, first, last), color: settings.getColorByRank(last) };
  if (subType === item) return itemLook(itemId);
  const isQuality = subType === equipQuality || subType === itemQuality;
  return { text: funDescribe, color: isQuality ? props.color[first] : undefined };
}
