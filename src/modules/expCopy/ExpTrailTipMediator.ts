import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { CloseHandle } from '../../ui/CloseHandle';
import { goWithMainScreen } from '../../ui/giveWay';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { UIBase } from '../../ui/UIBase';
import { ExpTrailTipsUI } from './ExpTrailTipsUI';

const BELOW_TOP = 120;
const BESIDE_ACTIVITIES = 80;
/** It stands before the fight: who has had so long has read it, and the button of the bonuses stays. */
const READING = 8 * SECOND;

/** A strip that names the next bonus that the player lacks. The function bar shows and hides it. */
export class ExpTrailTipMediator extends UIBase<InstanceType<typeof ExpTrailTipsUI>> {
  private _link = 0;
  /** The function bar shows it again with each window that closes. Who has closed or read it is not asked again until he loads the page. */
  private _isDismissed = false;

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'ExpTrailTipMediator';
  }

  override show() {
    if (!this._isDismissed) super.show();
  }

  protected override initMdr() {
    this._view = new ExpTrailTipsUI();
    new CloseHandle(this, this._view.btn_close, () => this.dismiss());
    this._view.btn_active.on('click', this, () => Global.model.assist.toLink(this._link));
  }

  protected override registerN() {
    LayoutManager.add(this._view, 1, 0, BESIDE_ACTIVITIES, BELOW_TOP);
    goWithMainScreen(this);
    timer.once(READING, this, this.dismiss);
    this.subscribe(EventEnum.UPDATE_MY_BUFF, this.opened);
    this.subscribe(EventEnum.PRIVILEGE_INFO, this.opened);
  }

  private dismiss() {
    this._isDismissed = true;
    this.hide();
  }

  override hide() {
    timer.clear(this, this.dismiss);
    super.hide();
  }

  protected override opened() {
    const { img_tip1, img_tip2, img_tip3 } = this._view;
    const { firstTopUp, weeklyGift, goldCard } = Global.model.expCopy.expBonuses;
    const bonuses = [firstTopUp, weeklyGift, goldCard];
    const hint = bonuses.findIndex((bonus) => !bonus.isActive());
    if (hint < 0) return this.hide();
    this._link = bonuses[hint].link;
    [img_tip1, img_tip2, img_tip3].forEach((picture, i) => (picture.visible = i === hint));
  }
}
