/*
 * Shows a main screen button with a countdown to the moment when the gold blessing bag can be
 * claimed. The end time lives in the VIP model; the countdown starts anew from it when the button
 * is displayed or new bag information arrives. A click compares the same end time with the
 * server's clock and either claims or tells the player to wait.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { TbMainMenu } from '../../core/tables/TbMainMenu';
import { SECOND } from '../../core/timeUnits';
import { box, build, image } from '../../kit/display/layout';
import { getOpenServerTimeStr } from '../../ui/main/leftTime';
import { MainBtnBase } from '../../ui/main/MainBtnBase';
import { menuCell, menuTime } from '../../ui/main/mainPlaces';
import { color, fontSize, text } from '../../ui/theme';
import { countDown } from '../../ui/widgets/CountDown';

const TEXT_NOT_YET = 3867;
/**
 * Takes the cell's width in place of the band's own, so the centred time spans the whole cell.
 */
const band = { ...menuTime, width: menuCell.width } as const;

/** The gold blessing bag on the main screen: it counts down, and is claimed with a click. */
export class MainBtnYuanbaofudai extends MainBtnBase {
  private readonly _ui = this.addChild(
    build(
      box(band, [
        image({ skin: 'NewGameMain/timeBand.png', width: band.width, height: band.height }),
        countDown({
          name: 'lb_time',
          ...text.overlay,
          fontSize: fontSize.small,
          color: color.enough,
          // With a colon it would read as the clock.
          format: (seconds) => getOpenServerTimeStr(seconds * SECOND),
          endText: '可领取',
          width: band.width,
          height: band.height,
          align: 'center',
          valign: 'middle',
        }),
      ]),
    ),
  );

  constructor(row: TbMainMenu) {
    super(row);
    this.on('click', this, this.claim);
    // Makes up for news that came while the button was off the stage, which `updateTime` passes
    // over.
    this.on('display', this, this.updateTime);
    MessageManager.on(EventEnum.GetGoldBlessingBagInfo, this, this.updateTime);
  }

  updateTime() {
    if (this.onStage) this._ui.lb_time.until(Global.model.vip.blessingBag.endTime);
  }

  override remove() {
    // Names the same caller and method as in the constructor; otherwise the message manager would
    // go on calling a removed button.
    MessageManager.off(EventEnum.GetGoldBlessingBagInfo, this, this.updateTime);
    this._ui.lb_time.stop();
    super.remove();
  }

  private claim() {
    const { vip, vipProxy, tips } = Global.model;
    // Only an earlier time is refused: at exactly `endTime` the claim is sent.
    if (Global.serverTime < vip.blessingBag.endTime) tips.showCommonTips(TEXT_NOT_YET);
    else vipProxy.claimGoldBlessingBag();
  }
}
