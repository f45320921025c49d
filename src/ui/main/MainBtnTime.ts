import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { MessageManager } from '../../core/MessageManager';
import { TbMainMenu } from '../../core/tables/TbMainMenu';
import { Image } from '../../kit/display/Image';
import { timer } from '../../kit/time/Timer';
import { getLeftTimeStr, getOpenServerTimeStr } from './leftTime';
import { MainBtnBase, type MenuActivity, type MenuRecord } from './MainBtnBase';
import { menuCell, menuTime } from './mainPlaces';
import { TickingLabel } from './TickingLabel';

const flags = {
  coming: `${Global.uiModulesPath}daily/ActivityLabel01.png`,
  running: `${Global.uiModulesPath}daily/ActivityLabel02.png`,
};
/** Left of the icon, or right of it. */
const flagPlaces = [
  { x: -16, y: 0 },
  { x: 56, y: 0 },
] as const;

/** A button of the main screen with a count-down. It ticks until it is removed, also while it is not seen. */
export class MainBtnTime extends MainBtnBase {
  private readonly _bg = this.addChild(new Image());
  private readonly _txtRemainTime = this.addChild(new TickingLabel());
  private _flagBg: Image | undefined;

  constructor(
    record: MenuRecord,
    private readonly _flagLayout: 0 | 1 = 0,
  ) {
    super(record);
    this._bg.skin = 'NewGameMain/timeBand.png';
    this._bg.size(menuCell.width - 2, menuTime.height).pos(1, menuTime.y);
    this._txtRemainTime.name = 'lb_time';
    this._txtRemainTime.anchorX = this._txtRemainTime.anchorY = 0.5;
    this._txtRemainTime.pos(menuCell.width / 2, menuTime.y + menuTime.height / 2);
    this._txtRemainTime.onTick = () => this.showTime();
    this.updateTime(record);
  }

  get timeStr(): string {
    return this._txtRemainTime.text;
  }

  set hasBg(value: boolean) {
    this._bg.visible = value;
  }

  set hasTime(value: boolean) {
    this._txtRemainTime.visible = value;
  }

  /** Starts the source of time that fits the record. */
  updateTime(record: MenuRecord) {
    this.hasBg = this.hasTime = false;
    this._txtRemainTime.follow(() => {
      if (!(record instanceof TbMainMenu)) return this.readActivity(record);
      return this.kind?.endTime ? this.readOffer(record) : this.readOpenServer(record);
    });
  }

  hideTxtRemainTime() {
    this._txtRemainTime.stop();
    this.hasBg = this.hasTime = false;
  }

  override upDateData(record: MenuRecord, force = false) {
    const changes = force || record.id !== this.baseData.id;
    super.upDateData(record, force);
    if (changes) this.updateTime(record);
  }

  override remove() {
    timer.clearAll(this);
    this.hideTxtRemainTime();
    super.remove();
  }

  /** A long time is set narrower, so that it stays off its neighbour's. */
  private showTime() {
    const label = this._txtRemainTime;
    this.hasBg = this.hasTime = !!label.text;
    label.scaleX = Math.min((menuCell.width - 4) / label.width, 1);
  }

  private readOpenServer({ id }: TbMainMenu): string {
    const left = (Global.model.tabBase.tbSysOpenData[id]?.closeTime ?? 0) - Global.serverTime;
    return left > 0 ? getOpenServerTimeStr(left) : this.end();
  }

  private readOffer({ id }: TbMainMenu): string {
    if (this.kind?.isPaused?.()) return this.timeStr;
    const left = (this.kind?.endTime?.() ?? 0) - Global.serverTime;
    if (left > 0) return getLeftTimeStr(left);
    return this.end(() => Global.model.systemPrem.switchSysBtn(id, false));
  }

  private readActivity(activity: MenuActivity): string {
    const flag = (this._flagBg ??= this.addChild(new Image()));
    flag.visible = activity.showBtn;
    if (!flag.visible) {
      return this.end(() => MessageManager.event(EventEnum.ACTIVITY_PRE_ICON_HIDE, [activity.id]));
    }
    const isRunning = Global.serverTime > activity.openTime;
    const { x, y } = flagPlaces[this._flagLayout];
    flag.pos(x, y).skin = isRunning ? flags.running : flags.coming;
    const target = isRunning ? activity.closeTime : activity.openTime;
    const left = target - Global.serverTime;
    // Two digits of minutes cannot tell of an activity that lasts all day.
    return left > DateUtils.ONE_HOUR_MILLISECONDS
      ? getLeftTimeStr(left)
      : DateUtils.countDownFormat(left / 1000);
  }

  /** It tells a moment later: a button that is over when it is made is not yet known to its menu. */
  private end(tell?: () => void): string {
    this.hideTxtRemainTime();
    if (tell) timer.frameOnce(1, this, tell);
    return '';
  }
}
