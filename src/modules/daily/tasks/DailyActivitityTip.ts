import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { box, dialog, image, label } from '../../../kit/display/layout';
import { CloseHandle } from '../../../ui/CloseHandle';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { color, gap, text } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { UiModel } from '../../../ui/UiModel';
import { rewardRow } from '../../../ui/widgets/RewardRow';
import { UNCOUNTED } from '../tables';

const Text = { POINTS: 3872, UNLIMITED: 3873 };
const { top, side } = dialogInset;
const WIDTH = 520;
const INNER = WIDTH - 2 * side;
const HEIGHT = { withRewards: 500, without: 392 };

const heading = (words: string, y: number) =>
  box({ x: side, y }, [
    image({ skin: 'Common/band.png', width: INNER, height: 32 }),
    label({ ...text.value, color: color.gold, text: words, y: 6, width: INNER, align: 'center' }),
  ]);

const line = <const N extends string>(caption: string, name: N, x: number, y: number, value = '') =>
  box({ x, y }, [
    label({ ...text.caption, text: caption }),
    label({ name, ...text.value, text: value, x: 100 }),
  ]);

const DailyActivitityTipUI = dialog(
  'ui.modules.Daily.DailyActivitityTipUI',
  box({ width: WIDTH, height: HEIGHT.withRewards }, [
    dialogFrame('Daily/tipTitle.png'),
    image({ skin: 'Common/panel.png', x: side, y: top, width: INNER, height: 104 }),
    image({ name: 'img_icon', x: 44, y: top + 10, width: 84, height: 84 }),
    label({ name: 'lb_title', ...text.title, x: 144, y: top + 34 }),
    heading('活动内容', 168),
    line('计分次数：', 'lb_num', 52, 208),
    line('活跃度：', 'lb_hyd', 276, 208),
    line('活动形式：', 'lb_kind', 52, 238, '日常活动'),
    line('等级限制：', 'lb_lv', 276, 238),
    heading('玩法介绍', 270),
    label({
      name: 'lb_explain',
      ...text.body,
      x: 52,
      y: 310,
      width: 416,
      wordWrap: true,
      leading: gap.tight,
    }),
    box({ name: 'rewardSp', y: 364 }, [
      heading('活动奖励', 0),
      rewardRow({ name: 'list_award', x: side, y: 40, width: INNER }),
    ]),
  ]),
);

/** All about a daily task, given by its id. */
export class DailyActivitityTip extends UIBase<InstanceType<typeof DailyActivitityTipUI>, number> {
  protected override _loadAssets = [`${UiModel.UI_PATH}Daily.atlas`];

  override get mdrName() {
    return 'DailyActivitityTip';
  }

  protected override initMdr() {
    const ui = (this._view = new DailyActivitityTipUI());
    this.mobileScaleShow(ui);
    new CloseHandle(this, ui.btn_close);
  }

  protected override opened(id: number) {
    const ui = this._view;
    const { daily, user } = Global.model;
    const row = daily.huoyueduTaskVos[id];
    if (!row) return;
    ui.img_icon.skin = row.iconUrl;
    ui.lb_title.text = row.name;
    ui.lb_num.text =
      row.count === UNCOUNTED ? Lang.get(Text.UNLIMITED) : `${daily.getTaskCount(id)}/${row.count}`;
    ui.lb_lv.text = row.level ? user.getRoleLvStrByLv(row.level) : Lang.get(Text.UNLIMITED);
    ui.lb_hyd.text = row.add + Lang.get(Text.POINTS);
    ui.lb_explain.text = row.describe;
    ui.list_award.showItems(row.rewardPar);
    ui.rewardSp.visible = !!row.rewardPar;
    ui.height = row.rewardPar ? HEIGHT.withRewards : HEIGHT.without;
  }
}
