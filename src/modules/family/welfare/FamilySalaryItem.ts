import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { box, image, label, view } from '../../../kit/display/layout';
import { text } from '../../../ui/theme';
import { rewardRow } from '../../../ui/widgets/RewardRow';
import { whole } from '../look';
import type { FamilyLvVo } from '../tables';
import { TEXT_LEVEL_UNIT } from '../terms';

const MOST_CELLS = 4;

const FamilySalaryItemUI = view(
  'ui.modules.Family.FamilySalaryItemUI',
  box({ width: 423, height: 75 }, [
    image({ name: 'img_bg', skin: 'Common/row.png', ...whole }),
    label({ name: 'lb_lv', ...text.value, width: 56, align: 'right', centerY: 0 }),
    label({ text: '宗门可领：', ...text.caption, x: 58, centerY: 0 }),
    rewardRow({ name: 'list_award', x: 148, y: 6, width: 272, align: 'left' }),
  ]),
);

/** The salary of one level. */
export class FamilySalaryItem extends FamilySalaryItemUI {
  set dataSource(row: FamilyLvVo | undefined) {
    if (!row) return;
    this.img_bg.skin = row === Global.model.family.myLvVo ? 'Common/rowLight.png' : 'Common/row.png';
    this.lb_lv.text = row.lv + Lang.get(TEXT_LEVEL_UNIT);
    this.list_award.show(row.rewardPars.slice(0, MOST_CELLS), row.rewardValues);
  }
}
