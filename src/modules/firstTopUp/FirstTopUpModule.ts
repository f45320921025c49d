import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { CloseHandle } from '../../ui/CloseHandle';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { UIBase } from '../../ui/UIBase';
import { UIHelper } from '../../ui/UIHelper';
import { ClaimStatus } from '../../ui/widgets/ClaimButton';
import { zoomOf } from '../../ui/widgets/modelScale';
import { FirstTopUpUI } from './FirstTopUpUI';
import { DayReward, FIRST_TOP_UP_ROW, type FirstTopUpVo, Preview } from './tables';

const IN_VIEW = 4;
/** A figure of the table faces the player at this angle. */
const FACING = 180;
/** Where an effect plays that the player's figure wears. */
const ABOVE_PLAYER = -150;
const { RUNNING, CLAIMABLE, CLAIMED } = ClaimStatus;

type PrizeLook = ReturnType<FirstTopUpVo['displaySet']>;
const previews: readonly number[] = Object.values(Preview);

const lettering = (folder: string, file: string) => (file ? `assets/ui/FirstTopUp/${folder}/${file}` : '');

/** The days of the first top-up's cycle, each with its prize. */
export class FirstTopUpModule extends UIBase<InstanceType<typeof FirstTopUpUI>> {
  protected override _needHideMain = true;
  /** The day shown, from 1: the first free reward that waits, else the first one paid for, else today. */
  private readonly _day = this.choice(() => {
    const { status, payStatus, curDay } = Global.model.firstTopUp;
    return status.indexOf(CLAIMABLE) + 1 || payStatus.indexOf(CLAIMABLE) + 1 || curDay;
  });
  private _isClaiming = false;
  private _rewards: readonly string[] = [];

  constructor() {
    super(layers.layUiContainer);
  }

  protected override initMdr() {
    const ui = (this._view = new FirstTopUpUI());
    const { firstTopUp, props } = Global.model;
    ui.listBtn.renderHandler = (cell) => cell.markShown(this.day);
    ui.listBtn.clickHandler = (cell) => this.pick(cell.dataSource);
    ui.btn_finally.on('click', this, () => this.pick(firstTopUp.lastVo));
    ui.freeBtn.on('click', this, () => this.claim(DayReward.FREE));
    ui.receiveBtn.on('click', this, () => this.claim(DayReward.EXTRA));
    ui.topUpBtn.isAllowed = () => props.checkBagCellNum(ui.itemList.items);
    new CloseHandle(this, ui.btn_close);
  }

  protected override registerN() {
    LayoutManager.center(this._view);
    this.subscribe(EventEnum.FIRST_TOPUP_INFO, this.update);
  }

  protected override opened() {
    this.inquire(() => Global.model.firstTopUpProxy.send_849());
  }

  /** A server may count on behind the cycle's last day. */
  private get day(): number {
    return Math.min(this._day.value ?? 1, Global.model.firstTopUp.lastVo?.days ?? 1);
  }

  private pick(row: FirstTopUpVo | undefined) {
    if (row) this._day.pick(row.days);
    this.showDay();
  }

  /** The answer leads on to the next day that waits. Without room in the bag there is none, and he may press again. */
  private claim(reward: number) {
    Global.model.firstTopUpProxy.send_850(this.day, reward);
    this._isClaiming = true;
  }

  private update() {
    if (this._isClaiming) this._day.forget();
    this._isClaiming = false;
    const { periodData } = Global.model.firstTopUp;
    const { listBtn } = this._view;
    listBtn.array = periodData;
    this.showDay();
    if (this.day <= periodData.length) listBtn.scrollTo(Math.max(this.day - IN_VIEW, 0));
  }

  private showDay() {
    const ui = this._view;
    const { periodData, lastVo, status } = Global.model.firstTopUp;
    const row = periodData[this.day - 1] ?? lastVo;
    if (!row) return;
    const isExtra = status[row.days - 1] === CLAIMED;
    this._rewards = isExtra ? row.exAwardPar : row.awardPar;
    ui.lb_kind.text = isExtra ? '当日充值即送' : '登录免费领取';
    ui.itemList.showItems(this._rewards.join(';'));
    ui.listBtn.refresh();
    ui.btn_finally.dataSource = lastVo;
    ui.btn_finally.markShown(row.days);
    this.showPrize(row.displaySet(isExtra && row.days > 1 ? 2 : 1));
    this.showButtons();
  }

  private showPrize(look: PrizeLook) {
    const { box_power, img_name, img_advert, showImg } = this._view;
    const prize = Global.model.props.getPropVoByID(this._rewards[0]?.split(',')[0]);
    box_power.visible = !!look.display;
    box_power.value = prize && 'fight' in prize ? prize.fight : 0;
    img_name.skin = lettering('font02', look.name);
    img_advert.skin = lettering('font01', look.adver);
    showImg.skin = previews.includes(look.kind) ? '' : `assets/${look.icon}.png`;
    this.showFigure(look);
    this.showEffect(look);
  }

  /** One of the table, or the player himself below an effect. */
  private showFigure({ kind, icon, zoom, angle }: PrizeLook) {
    const { model } = this._view;
    const isOfTable = kind === Preview.MODEL;
    const [tilt = 0, turn = FACING] = isOfTable && angle ? angle.split(';').map(Number) : [];
    model.visible = isOfTable || kind === Preview.EFFECT_ON_PLAYER;
    model.zoom = isOfTable ? zoomOf(zoom) : 1;
    model.tilt = tilt;
    model.turn = turn - FACING;
    const roles = icon.split(';');
    if (isOfTable) model.showRole(roles[Global.model.user.data.sex] ?? roles[0]);
    else if (model.visible) model.showMe();
    else model.clear();
  }

  private showEffect({ kind, icon, zoom }: PrizeLook) {
    this.cleanAllEffect();
    if (kind !== Preview.EFFECT && kind !== Preview.EFFECT_ON_PLAYER) return;
    const cut = icon.lastIndexOf('/') + 1;
    const look = { path: `assets/${icon.slice(0, cut)}`, scaleX: zoom || 1, scaleY: zoom || 1 };
    const y = kind === Preview.EFFECT ? 0 : ABOVE_PLAYER;
    this.playEffect(this._view.box_effect, icon.slice(cut), 0, y, look);
  }

  private showButtons() {
    const { _view: ui, day } = this;
    const { status, payStatus, curDay } = Global.model.firstTopUp;
    const [free, extra] = [status[day - 1], payStatus[day - 1]];
    const isUnpaid = free === CLAIMED && extra === RUNNING;
    ui.img_has.visible = extra === CLAIMED;
    ui.freeBtn.visible = day > 1 && (free === CLAIMABLE || day > curDay);
    ui.freeBtn.disabled = day > curDay;
    // The first day's offer never runs out.
    ui.isOverdue.visible = isUnpaid && day > 1 && day < curDay;
    ui.topUpBtn.visible = isUnpaid && !ui.isOverdue.visible;
    ui.topUpBtn.show(FIRST_TOP_UP_ROW, '立即充值');
    ui.receiveBtn.visible = extra === CLAIMABLE && !ui.freeBtn.visible;
    UIHelper.showBtnRedPoint(ui.receiveBtn, ui.receiveBtn.visible);
  }
}
