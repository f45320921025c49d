import { Lang } from '../../core/Lang';
import { box, embed, image, label, list, view } from '../../kit/display/layout';
import { Showpiece } from '../cells/Showpiece';
import { pageSize } from '../frame/CommonModuleUI';
import { fontSize, text } from '../theme';
import { UIHelper } from '../UIHelper';
import { claimButton } from '../widgets/ClaimButton';
import { rewardRow } from '../widgets/RewardRow';
import { activityBody, activityHead } from './activityLayout';
import { type ActivityChoice, ActivityPage } from './ActivityPage';
import { nthDay } from './activityTexts';
import { claimOf, isClaimable, isClaimed, type SubState } from './claims';

const TEXT_DAY = 3670;
const DAY = { width: 141, height: 190 } as const;

const DayUI = view(
  'ui.modules.GameActivity.NewActivityAwardItemUI',
  box(DAY, [
    image({ name: 'img_bg', skin: 'bigImage/Offer/card.png', ...DAY }),
    label({ name: 'lb_day', ...text.value, bold: true, y: 7, width: DAY.width, align: 'center' }),
    embed(Showpiece, { name: 'item', x: -4, y: 30 }),
    image({ name: 'img_has', skin: 'Common/HasReceived.png', centerX: 0, y: 72 }),
    image({ name: 'selectBox', skin: 'Common/xuanzhong.png', left: -3, right: -3, top: -3, bottom: -3 }),
  ]),
);

/** One day of a strip: its first reward, stamped when it is taken and with a red dot while it waits. */
class DayCell extends DayUI {
  constructor() {
    super();
    this.item.prop.showTip = false;
  }

  set dataSource(sub: SubState | undefined) {
    if (!sub) return;
    const { awardItems } = sub.subData;
    this.item.show(awardItems[0]?.id ?? '', awardItems[0]?.count);
    this.img_has.visible = isClaimed(sub);
    UIHelper.showBtnRedPoint(this, isClaimable(sub));
  }
}

const days = { x: 3, y: activityBody.y + 6, width: pageSize.width - 3, height: DAY.height + 3 } as const;

/** A strip of seven days, and below it all that the chosen one gives. */
export const loginDaysView = (name: string, banner?: string) =>
  view(
    name,
    box(pageSize, [
      ...activityHead(banner),
      list({ name: 'list_activity', cell: DayCell, ...days, sideways: true, repeatY: 1, spaceX: 9 }),
      image({ skin: 'Common/panel.png', y: 410, width: pageSize.width, height: 170 }),
      label({ name: 'lb_day', ...text.title, fontSize: fontSize.huge, x: 60, y: 452 }),
      label({ ...text.caption, text: '登录即可领取', x: 66, y: 508 }),
      rewardRow({ name: 'list_award', x: 260, y: 452, width: 530, names: true }),
      claimButton({ name: 'btn_award', right: 60, y: 468, width: 156, height: 52 }),
    ]),
  );

/** A page that pays one reward for each day of logging in. */
export abstract class LoginDaysPage extends ActivityPage<InstanceType<ReturnType<typeof loginDaysView>>> {
  protected abstract readonly View: ReturnType<typeof loginDaysView>;
  /** How the days stood when the strip was turned last. */
  private _turnedFor = '';

  protected override initMdr() {
    this._view = new this.View();
    const { list_activity: strip } = this._view;
    strip.renderHandler = (cell, index) => (cell.lb_day.text = Lang.get(TEXT_DAY, index + 1));
    strip.selectHandler = () => this.showDay();
  }

  protected override initData(choice: ActivityChoice) {
    this._turnedFor = '';
    super.initData(choice);
  }

  /** The place of the day to turn to. */
  protected get dayToShow(): number {
    return Math.max(
      this.subs.findIndex((sub) => !isClaimed(sub)),
      0,
    );
  }

  protected onUpDateInfo() {
    const { list_activity: strip } = this._view;
    const { subs } = this;
    const standing = subs.map(({ status }) => status).join();
    strip.array = subs;
    // News of other things leave the day that the player has picked; a claim leads on, whichever day it was.
    if (standing !== this._turnedFor) {
      this._turnedFor = standing;
      strip.selectedIndex = this.dayToShow;
      strip.scrollTo(strip.selectedIndex);
    }
    this.showDay();
  }

  private showDay() {
    const { _view: ui } = this;
    const { selectedIndex } = ui.list_activity;
    const day: SubState | undefined = this.subs[selectedIndex];
    ui.lb_day.text = day ? nthDay(selectedIndex + 1) : '';
    ui.list_award.showItems(day?.subData.awardItems ?? []);
    ui.list_award.received = isClaimed(day);
    ui.btn_award.show(claimOf(day));
  }
}

/** The open-server window's, which the operation window shows under another banner. */
export const NewActivityLoginAwardUI = loginDaysView(
  'ui.modules.GameActivity.NewActivityLoginAwardUI',
  'bigImage/GameActivity/login.jpg',
);
