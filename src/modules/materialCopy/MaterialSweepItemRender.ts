/*
 * Draws a dungeon's row in the sweep window and starts the sweep. The row takes its entries, gate
 * and offer from challenges, and a click marks the dungeon as being swept in the shared model
 * before anything is sent.
 */
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { StringUtils } from '../../core/helpers/StringUtils';
import { Lang } from '../../core/Lang';
import { color } from '../../ui/theme';
import { gateOf, leftOf, maySweep, nameSkin, offerOf, sweep } from './challenges';
import { MaterialSweepListItemUI } from './MaterialSweepListItemUI';
import type { TbMaterialCopy } from './tables';

const TEXT_LEVEL = 3713;
const TEXT_LEFT = 3718;

/** A dungeon's row in the sweep window. */
export class MaterialSweepItemRender extends MaterialSweepListItemUI {
  private _level: TbMaterialCopy | undefined;

  constructor() {
    super();
    this.mcIcon.hasName = true;
    this.btn_sweep.on('click', this, this.onSweepHandler);
  }

  set dataSource(level: TbMaterialCopy | undefined) {
    this._level = level;
    if (!level) return;
    const left = leftOf(level.id);
    const gate = gateOf(level.id);
    // Only the first reward is shown; an entry without a count stands for 1.
    const [itemId, count = 1] = level.rewardArr[0];
    this.mcIcon.dataSource = itemInfo(itemId, Number(count));
    this.lb_name.skin = nameSkin(level.id);
    this.lal_level.text = Lang.get(TEXT_LEVEL, level.index);
    const line = StringUtils.color(Lang.get(TEXT_LEFT, left), left > 0 ? color.enough : color.short);
    this.lal_count.show(line, gate ? undefined : offerOf(level));
    this.btn_sweep.visible = !gate;
    this.lb_lv.visible = !!gate;
    this.lb_lv.text = gate;
  }

  private onSweepHandler() {
    if (!this._level || !maySweep()) return;
    const { materialCopy } = Global.model;
    const { id } = this._level;
    // With no entries left, the click first goes to the same handler that adds entries.
    if (leftOf(id) <= 0) this.lal_count.onAddHandler();
    materialCopy.curSweepID = id;
    materialCopy.isSweepIng = true;
    // Needs both fields set above, since isInSweep compares them with this dungeon. The count is
    // read again, so a click that still has no entries sends no sweep.
    if (leftOf(id) > 0 && materialCopy.getCopyUIDataByID(id).isInSweep) sweep(id);
  }
}
