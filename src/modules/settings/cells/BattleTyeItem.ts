import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import type { SetVo } from '../SetVo';
import { CommonSetItemUI } from './CommonSetItemUI';
import { fieldsOf, setFields } from './values';

const TEXT_PICK_KIND = 3675;

/** One switch for picking up all items of a kind. Whether their names show stays as it is. */
export class BattleTyeItem extends CommonSetItemUI {
  private _rows: readonly SetVo[] = [];

  constructor() {
    super();
    this.on('click', this, this.flip);
  }

  set dataSource(rows: readonly SetVo[] | undefined) {
    if (!rows?.length) return;
    this._rows = rows;
    this.lb_des.text = Lang.get(TEXT_PICK_KIND, rows[0].typeDescribe);
    this.btn_set.selected = Global.model.settings.totalSetValue(rows) === 1;
  }

  private flip() {
    const isOn = (this.btn_set.selected = !this.btn_set.selected);
    for (const { id } of this._rows) setFields(id, isOn, fieldsOf(id)[1] > 0);
  }
}
