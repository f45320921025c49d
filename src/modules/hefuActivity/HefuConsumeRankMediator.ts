/*
 * Fills a ranking page that sets the first place apart in a side column and lists the others
 * beside it. An update pairs each reward entry with the rank entry at the same index, works out
 * the player's own place and sends the pairs to the list and to the column. Both word a pair
 * through the same helper, so a taken and a free place read alike in either. Nothing is kept
 * between updates: each one rebuilds the pairs from the page's data.
 */
import type { ActivityPlayerRankInfo } from '#proto/activity';
import { TEXT_UNRANKED, TEXT_VACANT } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, image, label, list, view } from '../../kit/display/layout';
import { activityBody, activityHead } from '../../ui/activity/activityLayout';
import { ActivityPage } from '../../ui/activity/ActivityPage';
import type { SubState } from '../../ui/activity/claims';
import { contestTime } from '../../ui/activity/contestTime';
import { rankLooks } from '../../ui/activity/rankLooks';
import { besideGrandReward } from '../../ui/activity/RechargeAwardPage';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../../ui/theme';
import { figureBox } from '../../ui/widgets/FigureBox';
import { rewardRow } from '../../ui/widgets/RewardRow';

/** From here on a place's label is no single place. */
const FIRST_GROUP = 100;
/**
 * The side column ends one item gap before the list begins, so moving the list resizes the column
 * with it.
 */
const SIDE = besideGrandReward.x - gap.item;

export interface HefuConsumeItemVo {
  readonly subInfo: SubState;
  readonly rankInfo: ActivityPlayerRankInfo | undefined;
}

/** Which place it is, who holds it and what he has spent; or that it is free, and what it takes. */
function describePlace({ subInfo, rankInfo }: HefuConsumeItemVo) {
  // A clientParam of "3" is below 100 and becomes 第3名. "100" isn't below it, and "4-10" turns into
  // NaN, which fails the comparison as well, so both are shown just as the table has them.
  const { clientParam, completeConditionPar } = subInfo.subData;
  return {
    place: Number(clientParam) < FIRST_GROUP ? `第${clientParam}名` : clientParam,
    name: rankInfo?.name ?? Lang.get(TEXT_VACANT),
    amount: rankInfo ? `消费：${rankInfo.value}元宝` : `上榜条件：消费${completeConditionPar}元宝`,
  };
}

/**
 * The names given here are the fields that the item class fills, so renaming one means changing
 * both.
 */
const ConsumeRankItemUI = view(
  'ui.modules.HefuActivity.ConsumeRankItemUI',
  box({ width: besideGrandReward.width, height: 80 }, [
    image({ skin: 'Common/row.png', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ name: 'lb_num', ...text.heading, x: gap.wide, centerY: 0 }),
    label({ name: 'lb_name', ...text.value, x: 150, y: 14 }),
    label({ name: 'lb_rank', ...text.caption, x: 150, y: 44 }),
    rewardRow({ name: 'list_award', right: gap.edge, y: 9, width: 280, align: 'right' }),
  ]),
);

export class HefuConsumeRankItem extends ConsumeRankItemUI {
  /**
   * An undefined place returns early and leaves the former texts and rewards in the cell.
   */
  set dataSource(place: HefuConsumeItemVo | undefined) {
    if (!place) return;
    const { place: which, name, amount } = describePlace(place);
    this.lb_num.text = which;
    this.lb_name.text = name;
    this.lb_rank.text = amount;
    this.list_award.showItems(place.subInfo.subData.awardItems);
  }
}

/**
 * Shared by the three labels of the bottom line, which keeps them at one height.
 */
const foot = { ...text.value, y: 548 } as const;

/**
 * The column on the left is for the first place; list_rank holds the places from the second on,
 * drawn by the item class above.
 */
const ConsumeRankUI = view(
  'ui.modules.HefuActivity.ConsumeRankUI',
  box(pageSize, [
    ...activityHead('bigImage/HefuActivity/rank.jpg', '剩余时间：'),
    box({ y: activityBody.y, width: SIDE, height: activityBody.height }, [
      image({ skin: 'bigImage/HefuActivity/champion.jpg', width: SIDE, height: activityBody.height }),
      figureBox({ name: 'box_player', x: 40, y: 56, width: 240, height: 256 }),
      label({ name: 'lb_name', ...text.title, fontSize: fontSize.heading, centerX: 0, y: 12 }),
      label({ name: 'lb_num', ...text.overlay, centerX: 0, y: 42 }),
      rewardRow({ name: 'list_award', y: 312, width: SIDE }),
    ]),
    list({ name: 'list_rank', cell: HefuConsumeRankItem, ...besideGrandReward, height: 336 }),
    label({ name: 'lb_combatnum2', ...foot, x: 350 }),
    label({ name: 'lb_combatnum1', ...foot, x: 570 }),
    label({ name: 'lb_consume', ...foot, color: color.caption, right: gap.edge }),
  ]),
);

/** Who has spent most since the merge. The places are the event's rewards, in their order. */
export class HefuConsumeRankMediator extends ActivityPage<InstanceType<typeof ConsumeRankUI>> {
  override get mdrName() {
    return 'HefuConsumeRankMediator';
  }

  protected override initMdr() {
    this._view = new ConsumeRankUI();
  }

  /**
   * The remaining time is written after the base heading and is worked out from the event's main
   * data.
   */
  protected override showHeading() {
    super.showHeading();
    this._view.lb_time.text = contestTime(this._panelVo.mainData);
  }

  protected onUpDateInfo() {
    // Rewards set the number of places. Rank entries beyond the last reward are dropped, and a
    // reward without a rank entry still gets its place, as a free one.
    const { _view: ui, _panelVo: panel } = this;
    // A place that nobody has spent enough for comes as an entry without an id.
    const places = this.subs.map((subInfo, i) => ({
      subInfo,
      rankInfo: panel.rankInfo[i]?.id ? panel.rankInfo[i] : undefined,
    }));
    // findIndex counts from 0 and gives -1 for nobody, so adding 1 yields the place itself or 0. A
    // player at index 1 gets 2; one who isn't found gets 0, which the label below replaces with
    // the unranked text. A player ranked behind the last reward counts as unranked here too.
    const own = places.findIndex(({ rankInfo }) => rankInfo?.id === Global.model.user.id) + 1;
    // The first place is left out because the side column shows it. With no places at all this is
    // an empty list.
    ui.list_rank.array = places.slice(1);
    ui.lb_combatnum1.text = `我的消费：${panel.count}元宝`;
    ui.lb_combatnum2.text = `我的排名：${own || Lang.get(TEXT_UNRANKED)}`;
    // Without places there is nothing to describe, and the column keeps what it showed before.
    if (places.length) this.showFirst(places[0]);
  }

  private showFirst(place: HefuConsumeItemVo) {
    const { _view: ui } = this;
    const { rankInfo, subInfo } = place;
    const { place: which, name, amount } = describePlace(place);
    // For a free place this passes undefined, and rankLooks isn't called.
    ui.box_player.showPlayer(rankInfo && rankLooks(rankInfo));
    ui.lb_name.text = `${which} ${name}`;
    ui.lb_num.text = amount;
    ui.list_award.showItems(subInfo.subData.awardItems);
    // The price of the first place stays in view even when somebody holds it, while the amount
    // above then tells what the holder has spent.
    ui.lb_consume.text = `榜首需消费：${subInfo.subData.completeConditionPar}元宝`;
  }
}
