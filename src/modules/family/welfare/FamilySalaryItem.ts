/*
 * Fills one row of the salary list with a level and its rewards, and highlights the level of the
 * player's own guild.
 */
import { TEXT_LEVEL } from '../../../core/commonWords';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import type { FamilyLvVo } from '../tables';
import { FamilySalaryItemUI } from './FamilySalaryItemUI';

const MOST_CELLS = 4;

/** The salary of one level. */
export class FamilySalaryItem extends FamilySalaryItemUI {
  set dataSource(row: FamilyLvVo | undefined) {
    if (!row) return;
    // Compares objects, not levels: an equal copy of the row would not light up.
    this.img_bg.skin = row === Global.model.family.myLvVo ? 'Common/rowLight.png' : 'Common/row.png';
    this.lb_lv.text = row.lv + Lang.get(TEXT_LEVEL);
    // Rewards after the fourth are not shown.
    this.list_award.show(row.rewardPars.slice(0, MOST_CELLS), row.rewardValues);
  }
}
