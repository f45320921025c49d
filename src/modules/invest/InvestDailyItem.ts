/*
 * Shows one line of an investment plan in two halves: the day's return on the left and the reward
 * listed beside it on the right. Assigning dataSource fills both halves through showSide, which
 * reads the invest model for the claim state and sends a claim through the invest proxy. Nothing
 * is watched here, so a changed state shows only when a line is assigned again.
 */
import { Global } from '../../core/Global';
import { box, image, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { claimButton, claimStatus } from '../../ui/widgets/ClaimButton';
import { rewardRow } from '../../ui/widgets/RewardRow';
import type { InvestBaseVo } from './InvestModel';
import type { TbInvest } from './tables';
import { InvestType } from './terms';

const half = { width: 521, height: 82 } as const;

/**
 * The const type parameter keeps the name literal, so the view's type has members such as
 * box_daily and btn_get_lv_award. showSide builds the same names from its argument, so the two
 * must change together.
 */
const side = <const N extends 'daily' | 'lv'>(name: N, x: number) =>
  box({ name: `box_${name}` as const, x, ...half }, [
    image({ skin: 'Common/row.png', ...half }),
    label({
      name: `lb_${name}_title` as const,
      ...text.value,
      bold: true,
      x: gap.wide,
      height: half.height,
      valign: 'middle',
      leading: gap.tight,
    }),
    rewardRow({ name: `list_${name}_award` as const, x: 200, y: 10, width: 160, align: 'left' }),
    claimButton({ name: `btn_get_${name}_award` as const, right: gap.edge, y: 17, width: 124, height: 48 }),
  ]);

const DailyItemUI = view(
  'ui.modules.Invest.DailyItemUI',
  box({ width: pageSize.width, height: half.height }, [
    side('daily', 0),
    side('lv', pageSize.width - half.width),
  ]),
);

/**
 * The last wording serves every kind but daily and VIP; of those, getAward lists only power
 * rewards.
 */
function titleOf({ type, conditionParam, vipDay }: TbInvest): string {
  const { DAILY_AWARD, VIP_AWARD } = InvestType.MAIN_TYPE;
  if (type === DAILY_AWARD) return `第${conditionParam}天返还`;
  return type === VIP_AWARD ? `侠名${conditionParam}级\n第${vipDay}天起可领` : `战力达到${conditionParam}`;
}

export class InvestDailyItem extends DailyItemUI {
  private _line: InvestBaseVo | undefined;

  get dataSource(): InvestBaseVo | undefined {
    return this._line;
  }
  set dataSource(line: InvestBaseVo | undefined) {
    this._line = line;
    this.showSide('daily', line?.investData1);
    this.showSide('lv', line?.investData2);
  }

  private showSide(name: 'daily' | 'lv', row: TbInvest | undefined) {
    // A day without a second reward keeps its left half and hides the right one. An undefined line
    // hides both.
    this[`box_${name}`].visible = !!row;
    if (!row) return;
    const { invest, investProxy } = Global.model;
    // A daily return counts as missed once its day has passed: on day 3 that is true of days 1 and
    // 2. Without the investment nothing is missed.
    const isMissed = name === 'daily' && invest.isInvest && row.conditionParam < invest.nowDay;
    this[`lb_${name}_title`].text = titleOf(row);
    this[`list_${name}_award`].showItems(row.rewardParam);
    // The received ids count only for a bought plan, so isInvest is tested beside isReceived,
    // which does not look at it. The claim sends the row's module as the plan type.
    this[`btn_get_${name}_award`].show({
      status: claimStatus(invest.canGetAward(row), invest.isInvest && invest.isReceived(row.id)),
      claim: () => investProxy.getReward(row.id, row.module),
      goLabel: isMissed ? '已错过' : '领 取',
    });
  }
}
