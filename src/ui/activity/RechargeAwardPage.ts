import { Global } from '../../core/Global';
import { NumberUtils } from '../../core/helpers/NumberUtils';
import { box, embed, image, label, list, view } from '../../kit/display/layout';
import { Showpiece } from '../cells/Showpiece';
import { pageSize } from '../frame/CommonModuleUI';
import { gap, text } from '../theme';
import { claimButton } from '../widgets/ClaimButton';
import { activityBody, activityHead, rowList } from './activityLayout';
import { ActivityPage } from './ActivityPage';
import { claimOf, isClaimable, isClaimed, type SubState, toTopUp } from './claims';
import { progressOf, reachedColor, SubRow, type SubText } from './SubRow';

const SIDE = 320;

/** Where the rows of days stand, beside the grand reward. */
export const besideGrandReward = {
  ...activityBody,
  ...rowList,
  x: SIDE + gap.item,
  width: pageSize.width - SIDE - gap.item,
} as const;

/** The panel of the reward that crowns a row of days. */
export const grandReward = () =>
  box({ y: activityBody.y, width: SIDE, height: activityBody.height }, [
    image({ skin: 'Common/panel.png', left: 0, right: 0, top: 0, bottom: 0 }),
    image({ skin: 'Common/band.png', centerX: 0, y: 18 }),
    label({ ...text.heading, text: '终极大奖', centerX: 0, y: 22 }),
    embed(Showpiece, { name: 'box_icon', x: 55, y: 62, scale: 1.4 }),
    label({ name: 'lb_num', ...text.value, centerX: 0, y: 274 }),
    claimButton({ name: 'btn_get', centerX: 0, y: 312, width: 156, height: 52 }),
  ]);

/** Each day counts once: who has topped up enough today waits for the next. */
export function toDaysTopUp(sub: SubState | undefined) {
  const needed = Number(sub?.subData.consumePars[0][0]);
  return Global.model.user.todayTopUp >= needed ? {} : toTopUp();
}

/** A day on which so much must be topped up. */
export class RechargeDayRow extends SubRow {
  constructor() {
    super();
    this.width = besideGrandReward.width;
  }

  protected describe(sub: SubState): SubText {
    const { subData } = sub;
    const money = NumberUtils.getRmbByGold(Number(subData.clientParam));
    return { title: `累计充值 ${subData.otherparam} 天`, note: `每日充值满 ${money}`, ...toDaysTopUp(sub) };
  }
}

export const rechargeAwardView = (name: string, banner: string) =>
  view(
    name,
    box(pageSize, [
      ...activityHead(banner),
      grandReward(),
      list({ name: 'list_award', cell: RechargeDayRow, ...besideGrandReward }),
    ]),
  );

/** Rewards for days of topping up. The last of them is the grand reward. */
export abstract class RechargeAwardPage extends ActivityPage<
  InstanceType<ReturnType<typeof rechargeAwardView>>
> {
  protected onUpDateInfo() {
    const { _view: ui, subs } = this;
    const grand = subs.at(-1);
    const prize = grand?.subData.awardItems[0];
    ui.list_award.array = subs.slice(0, -1);
    ui.box_icon.show(prize?.id ?? '', prize?.count);
    const progress = grand && progressOf(grand);
    ui.lb_num.text = progress ? `达标次数：${progress.count}/${progress.target}` : '';
    ui.lb_num.color = reachedColor(isClaimable(grand) || isClaimed(grand));
    ui.btn_get.show(claimOf(grand, toDaysTopUp(grand)));
  }
}
