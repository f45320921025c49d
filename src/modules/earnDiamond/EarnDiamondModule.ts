/*
 * Runs the battle pass window: a header with level, experience bar, time left and a showcased
 * prize, and below it one of three pages. Opening blanks the header and asks the proxy for the
 * panel; the rest is filled when ZHANLING_INFO reports that the model is ready. Pages are views of
 * their own, parented into `box_ui` one at a time. Later events refresh the header or just the red
 * dots. Hiding clears the model's pass data, so the next opening depends on a new answer.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { AppModule } from '../../ui/AppModule';
import { CloseHandle } from '../../ui/CloseHandle';
import { fillAnew } from '../../ui/frame/fillAnew';
import { UIBase, type WindowClass } from '../../ui/UIBase';
import { UIHelper } from '../../ui/UIHelper';
import { EarnDiamondBuyLvMediator } from './EarnDiamondBuyLvMediator';
import { EarnDiamondIntegralMediator } from './EarnDiamondIntegralMediator';
import { EarnDiamondMainUI, EXP_BAR } from './EarnDiamondMainUI';
import { EarnDiamondShowMediator } from './EarnDiamondShowMediator';
import { EarnDiamondWarOrderMediator } from './EarnDiamondWarOrderMediator';
import { timeText } from './passTexts';
import { Track } from './terms';

const TEXT_SEASON_LEFT = 3596;
/**
 * The order is shared: the tabs item0 to item2, the red dots of the model and the jump index all
 * use these positions.
 */
const pages: readonly WindowClass[] = [
  EarnDiamondWarOrderMediator,
  EarnDiamondIntegralMediator,
  EarnDiamondBuyLvMediator,
];
/**
 * Position of EarnDiamondBuyLvMediator in `pages`; move both together.
 */
const BUY_TAB = 2;
/** The ends of the bar need this much. */
const LEAST_BAR = 18;

/** The battle pass. A jump counts its tabs from 0. */
export class EarnDiamondModule extends UIBase<InstanceType<typeof EarnDiamondMainUI>> {
  private _page: UIBase | undefined;
  private _showcased = 0;
  /**
   * A jump to a page that does not exist falls back to the first: with three pages, 5 finds
   * nothing in `pages` and gives 0.
   */
  private readonly _tab = this.choice(() => (pages[this._jumpPage] ? this._jumpPage : 0));

  override get mdrName() {
    return 'EarnDiamondModule';
  }

  private get tabs() {
    const { item0, item1, item2 } = this._view;
    return [item0, item1, item2];
  }

  protected override initMdr() {
    const ui = (this._view = new EarnDiamondMainUI());
    this.tabs.forEach((tab, index) => tab.on('click', this, () => this.turnTo(index)));
    ui.lb_buylv.on('click', this, () => this.turnTo(BUY_TAB));
    ui.img_left.on('click', this, () => this.showBestReward(this._showcased - 1));
    ui.img_right.on('click', this, () => this.showBestReward(this._showcased + 1));
    ui.btn_see.on('click', this, () => {
      // With no best rewards `at` gives undefined, and the click does nothing.
      const row = Global.model.earnDiamond.getBestRewards().at(this._showcased);
      if (row) void Global.model.tips.propsTip(row.id);
    });
    new CloseHandle(this, ui.btn_close);
  }

  protected override registerN() {
    this.subscribe(EventEnum.ZHANLING_INFO, this.informed);
    this.subscribe(EventEnum.ZHANLING_BASE_INFO, this.updateBaseInfo);
    // Claiming the experience of a task changes level and bar as well, so this event needs the
    // full header update and not just the dots.
    this.subscribe(EventEnum.ZHANLING_TASK, this.updateBaseInfo);
    this.subscribe(EventEnum.ZHANLING_REWARD, this.showDots);
  }

  protected override opened() {
    const ui = this._view;
    ui.lb_lv.text = ui.lb_bar.text = ui.lb_time.text = '';
    ui.img_bar.visible = false;
    // No selected tab is the mark of a window that still waits for its first answer; `informed`
    // reads it.
    for (const tab of this.tabs) tab.selected = false;
    this.inquire(() => Global.model.earnDiamondProxy.CertifyAwardPanelRqst());
  }

  /**
   * The unlock offer is a view of its own and would stay on screen if it were not hidden here too.
   */
  override hide() {
    this._page?.hide();
    Global.model.earnDiamond.clearZhanlingData();
    AppModule.getInstance().viewOf(EarnDiamondShowMediator).hide();
    super.hide();
  }

  /** The answer to an opening, and to each new connection: that leaves him where he is. */
  private informed() {
    const fill = () => this.turnTo(this._tab.value!);
    // A selected tab means that an earlier answer has already filled the window, so this one comes
    // from a new connection. The remembered tab is then filled again.
    if (this.tabs.some(({ selected }) => selected)) fillAnew(this._view.box_ui, fill);
    else fill();
    this.updateBaseInfo();
    this.showBestReward(0);
  }

  private turnTo(index: number) {
    // A click that comes before the answer is dropped, because the pages read lists that do not
    // exist yet.
    if (!Global.model.earnDiamond.hasLists) return;
    // Remembered so that `informed` can return to this tab.
    this._tab.pick(index);
    this.tabs.forEach((tab, i) => (tab.selected = i === index));
    // The old page goes before the new one is shown. Picking the current tab again therefore hides
    // and reopens its page.
    this._page?.hide();
    this._page = AppModule.getInstance().viewOf(pages[index]);
    this._page.parent = this._view.box_ui;
    this._page.show();
  }

  private updateBaseInfo() {
    const ui = this._view;
    const { earnDiamond } = Global.model;
    const { certifyGrade, certifyExp } = earnDiamond.baseInfo;
    const [needed] = earnDiamond.setting('upgradeConsume');
    const { isAtTop } = earnDiamond;
    // Capped at 1, so experience beyond the need cannot overrun the bar: 150 of 100 gives 1, 30 of
    // 100 gives 0.3. At the top level the bar is full whatever the experience.
    const share = isAtTop ? 1 : Math.min(certifyExp / needed, 1);
    ui.lb_lv.text = String(certifyGrade);
    ui.lb_bar.text = isAtTop ? '已满级' : `${certifyExp}/${needed}`;
    ui.lb_buylv.visible = !isAtTop;
    // At a share of 0 the bar has to be hidden, since the least width below would otherwise show
    // progress that is not there.
    ui.img_bar.visible = share > 0;
    ui.img_bar.width = Math.max(Math.floor(share * EXP_BAR), LEAST_BAR);
    ui.lb_time.text = Lang.get(TEXT_SEASON_LEFT) + timeText(earnDiamond.seasonLeftTime);
    this.showDots();
  }

  private showDots() {
    const dots = Global.model.earnDiamond.getTabHongdian();
    this.tabs.forEach((tab, i) => UIHelper.showBtnRedPoint(tab, dots[i]));
  }

  private showBestReward(index: number) {
    const ui = this._view;
    const rows = Global.model.earnDiamond.getBestRewards();
    if (!rows.length) return;
    // Wraps at both ends. With two rows, -1 becomes (-1 + 2) % 2 = 1 and 2 becomes (2 + 2) % 2 =
    // 0. Adding the length first matters because % keeps the sign of a negative number.
    this._showcased = (index + rows.length) % rows.length;
    const { imgRes, modelRes, offsetx, offsety, scalex, scaley } = rows[this._showcased];
    ui.img_text.skin = `${Global.uiModulesPath}zhanling/${imgRes}.png`;
    // The row's position doubles as its track: row 0 is titled as the free prize, a later one as
    // the paid prize.
    ui.lb_now.text = this._showcased === Track.FREE ? '免费大奖' : '进阶大奖';
    if (!modelRes) return;
    // The previous model is removed first, or the two would stand in the box together.
    this.cleanAllEffect();
    this.playEffect(ui.box_icon, modelRes, offsetx, offsety, {
      path: 'assets/',
      scaleX: scalex,
      scaleY: scaley,
    });
  }
}
