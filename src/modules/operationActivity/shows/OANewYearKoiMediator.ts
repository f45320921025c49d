/*
 * Shows a daily draw in three columns: the last winner, today's prize pool with a countdown to
 * midnight, and the earlier winners. Each update of the event fills all three from `_panelVo` and
 * starts a timer that calls `tick` once a second. `tick` rewrites only the countdown and stops the
 * timer once the event no longer runs; `hide` stops it when the page goes. The class keeps no
 * state of its own beyond the view.
 */
import type { ActivityPlayerRankInfo } from '#proto/activity';
import { TEXT_PEOPLE } from '../../../core/commonWords';
import { Global } from '../../../core/Global';
import { DateUtils } from '../../../core/helpers/DateUtils';
import { midnightOf } from '../../../core/helpers/days';
import { Lang } from '../../../core/Lang';
import { box, image, label, list, view } from '../../../kit/display/layout';
import { timer } from '../../../kit/time/Timer';
import { activityBody, activityHead, rowList } from '../../../ui/activity/activityLayout';
import { ActivityPage } from '../../../ui/activity/ActivityPage';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../../../ui/theme';

const TEXT_TIME_LEFT = 3651;
const TEXT_NO_WINNER = 3652;
const NOBODY = 'bigImage/OperationActivity/Head03.png';

const NewYearKoiRecordUI = view(
  'ui.modules.OperationActivity.NewYearKoiRecordUI',
  box({ width: 360, height: 30 }, [
    label({ name: 'lb_day', ...text.caption }),
    label({ name: 'lb_name', ...text.value, x: 130 }),
    label({ name: 'lb_num', ...text.value, color: color.gold, right: 0 }),
  ]),
);

export class OANewYearKoiRender extends NewYearKoiRecordUI {
  set dataSource(record: ActivityPlayerRankInfo | undefined) {
    // A cell without a record keeps its old texts.
    if (!record) return;
    this.lb_day.text = DateUtils.dateFormat('Y-M-D', record.time);
    this.lb_name.text = record.name;
    this.lb_num.text = record.value;
  }
}

const column = (x: number, width: number) => ({ ...activityBody, x, width });
/**
 * The columns stand 8 pixels apart: 0 to 280, 288 to 635, 643 to 1051. A change to one width has
 * to move the columns after it.
 */
const [winner, pool, records] = [column(0, 280), column(288, 347), column(643, 408)];
const title = { ...text.heading, centerX: 0, y: 22 } as const;
const onPicture = { stroke: 3, strokeColor: color.outline } as const;

const NewYearKoiUI = view(
  'ui.modules.OperationActivity.NewYearKoiUI',
  box(pageSize, [
    ...activityHead('bigImage/OperationActivity/koi.jpg'),
    image({ skin: 'Common/panel.png', ...winner }),
    image({ skin: 'bigImage/OperationActivity/koiPool.jpg', ...pool }),
    image({ skin: 'Common/panel.png', ...records }),
    box(winner, [
      label({ ...title, text: '昨日锦鲤' }),
      image({
        skin: 'Common/halo.png',
        centerX: 0,
        y: 70,
        width: 220,
        height: 220,
        blend: 'add',
        alpha: 0.6,
      }),
      image({ name: 'img_head', centerX: 0, y: 115, width: 130, height: 130 }),
      label({ name: 'lb_name', ...text.heading, centerX: 0, y: 290 }),
    ]),
    box({ name: 'box_condition', ...pool }, [
      label({ ...title, ...onPicture, text: '今日奖池（元宝）' }),
      label({ name: 'lb_num', ...text.title, fontSize: 64, color: color.gold, centerX: 0, y: 96 }),
      label({ ...text.overlay, fontSize: fontSize.body, text: '今日参与', centerX: 0, y: 216 }),
      label({ name: 'lb_pople', ...text.heading, ...onPicture, centerX: 0, y: 244 }),
      image({ skin: 'Common/band.png', centerX: 0, y: 312, width: 300, height: 34 }),
      label({ name: 'lb_countdown', ...text.body, color: color.urgent, centerX: 0, y: 319 }),
    ]),
    label({
      name: 'lb_expire',
      ...text.heading,
      ...pool,
      text: '活动已结束',
      align: 'center',
      valign: 'middle',
    }),
    box(records, [
      label({ ...title, text: '历届锦鲤' }),
      list({
        name: 'list_record',
        cell: OANewYearKoiRender,
        ...rowList,
        x: gap.wide,
        y: 70,
        width: 360,
        height: 296,
      }),
    ]),
  ]),
);

/** The nightly draw of one lucky player. `count` is its prize, `totalConsume` the number of those who take part. */
export class OANewYearKoiMediator extends ActivityPage<InstanceType<typeof NewYearKoiUI>> {
  override get mdrName() {
    return 'OANewYearKoiMediator';
  }

  protected override initMdr() {
    this._view = new NewYearKoiUI();
  }

  protected onUpDateInfo() {
    const { _view: ui, isRunning } = this;
    const { rankInfo, count, totalConsume = 0 } = this._panelVo;
    // The first entry is taken as the newest, so the winner shown depends on the order in which
    // `rankInfo` arrives. An empty list gives undefined, and the page then shows that nobody has
    // won.
    const latest = rankInfo.at(0);
    // Counts full spans of 24 hours since the record: 30 hours give 1, 20 hours give 0, and 50
    // hours give 2.
    const daysAgo = latest && Math.floor((Global.serverTime - latest.time) / DateUtils.ONE_DAY_MILLISECONDS);
    // Only an age of exactly 1 counts; a newer or older record still stands in the list of winners
    // but not in the left column.
    const yesterdays = daysAgo === 1 ? latest : undefined;
    ui.list_record.array = rankInfo;
    // The portrait is picked by the winner's sex and vocation, which together form the file name.
    ui.img_head.skin = yesterdays
      ? `${Global.RoleIconPath}Head${yesterdays.sex}${yesterdays.vocation}.png`
      : NOBODY;
    ui.lb_name.text = yesterdays?.name ?? Lang.get(TEXT_NO_WINNER);
    ui.lb_num.text = String(count);
    ui.lb_pople.text = `${totalConsume}${Lang.get(TEXT_PEOPLE)}`;
    // The pool's box and the notice of the end cover the same column, so they take turns.
    ui.box_condition.visible = isRunning;
    ui.lb_expire.visible = !isRunning;
    // The loop starts before the direct call, because `tick` clears it again if the event is over.
    // The direct call fills the countdown at once instead of a second later.
    timer.loop(1000, this, this.tick);
    this.tick();
  }

  private tick() {
    const now = Global.serverTime;
    // Counts to the last millisecond before midnight, in whole seconds. With 7,200,000 ms to go,
    // 7,199,999 remain, which is 7199 seconds or 1 hour 59 minutes. A full day gives 86,399
    // seconds, so the hours stay below 24.
    const left = DateUtils.secondsFormat('h时m分', Math.floor((midnightOf(now, 1) - 1 - now) / 1000));
    this._view.lb_countdown.text = this.isRunning ? Lang.get(TEXT_TIME_LEFT, left) : '';
    // The event can end while the page is open; the text is emptied first and then the loop ends
    // itself.
    if (!this.isRunning) timer.clear(this, this.tick);
  }

  override hide() {
    // Without this the loop would go on writing to a page that is no longer shown.
    timer.clear(this, this.tick);
    super.hide();
  }
}
