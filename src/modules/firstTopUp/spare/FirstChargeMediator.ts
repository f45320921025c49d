/*
 * Shows the price tiers of the first top-up as a page inside a popup, together with the rewards
 * and two figures. Building the page also fills the price map that the tier cells depend on;
 * opening it reads the activity and fills the lists. The callback given to `show` travels through
 * `_params` to the cells, which call it after a payment starts.
 */
import { Global } from '../../../core/Global';
import { standIns } from '../../../core/helpers/goods';
import { single } from '../../../core/single';
import { box, image, list, view } from '../../../kit/display/layout';
import { fontSize, gap } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { sideButton } from '../../../ui/widgets/controls';
import { figureBox } from '../../../ui/widgets/FigureBox';
import { rewardRow } from '../../../ui/widgets/RewardRow';
import { DailyChargeModel } from './DailyChargeModel';
import { FirstChargeBtnRender } from './FirstChargeBtnRender';
import { chargePage } from './layouts';
import { VessmarProxy } from './VessmarProxy';

/**
 * Main id of the activity. It also picks the rows of the top-up table and, with `_1` added, names
 * the sub-activity whose rewards are shown.
 */
const ACTIVITY = 'kfhd19';
const ELF = 'qinglong';
const WEAPON = 'qiege6';

/** What the hosting page may offer its members. */
const host: object & { showDiamond?(kind: string): void; closeDiamond?(): void } = globalThis;

/**
 * Takes its size from `chargePage`, the same one that the popup is built around. Four tier cells
 * stand in a row at the bottom.
 */
const FirstRechargeUI = view(
  'ui.modules.OpenActivity.FirstRechargeUI',
  box(chargePage, [
    image({ name: 'img_bg', skin: 'bigImage/FirstCharge/tiers.png', width: chargePage.width, height: 240 }),
    box({ name: 'box_effect', x: 110, y: 120, scaleX: 2.4, scaleY: 2.4 }, []),
    figureBox({ name: 'box_moxing', x: 10, y: 10, width: 200, height: 220 }),
    figureBox({ name: 'box_weapon', right: 10, y: 10, width: 160, height: 220, pedestal: false }),
    rewardRow({ name: 'list_award', y: 258, width: chargePage.width }),
    sideButton({
      name: 'btn_qobrin',
      label: '会员特权',
      labelSize: fontSize.body,
      right: 0,
      y: 264,
      width: 130,
    }),
    list({
      name: 'list_charge',
      cell: FirstChargeBtnRender,
      x: 58,
      y: 332,
      width: 744,
      height: 104,
      repeatX: 4,
      spaceX: gap.item,
    }),
  ]),
);

/** The tiers of the first top-up, and what they bring. It is shown with what follows a payment. */
export class FirstChargeMediator extends UIBase<InstanceType<typeof FirstRechargeUI>, () => void> {
  override get mdrName() {
    return 'FirstChargeMediator';
  }

  /**
   * Runs before `opened`, which needs the view made here.
   */
  protected override initMdr() {
    const ui = (this._view = new FirstRechargeUI());
    const vessmarProxy = single(VessmarProxy);
    // The rows that name this activity in their parameter are its tiers; other rows of the table
    // stay out of the map.
    const tiers = Object.values(Global.model.user.topUpVo).filter((row) =>
      row.doSomethingMagicParam.includes(ACTIVITY),
    );
    // Maps the id, which doubles as the price, to the index: a row with id 6 and index 3 gives `{
    // 6: 3 }`. Should two rows share an id, the later one wins. This must be done before
    // `list_charge` gets its array, or the cells find no row and hide.
    single(DailyChargeModel).ChargeObj = Object.fromEntries(tiers.map(({ id, index }) => [id, index]));
    // Reads `_params` at each rendering, so a cell gets the callback of the latest `show` rather
    // than the one known when the page was built.
    ui.list_charge.renderHandler = (cell) => (cell.paid = this._params);
    ui.btn_qobrin.on('click', this, () => vessmarProxy.openVessmarDiamond('1'));
    ui.box_moxing.showRole(ELF);
    ui.box_weapon.showRole(WEAPON);
  }

  protected override opened() {
    const ui = this._view;
    const panel = Global.model.openActivity.getActivityPanelInfoByMainId(ACTIVITY);
    // The rewards come from the first tier alone; without that sub-activity the list is empty.
    const rewards = panel.getSubActivity(`${ACTIVITY}_1`)?.subData.awardItems ?? [];
    ui.list_award.showItems(rewards.filter(({ id }) => id !== standIns.gold));
    ui.list_charge.array = panel.subActivityInfo;
    this.playEffect(ui.box_effect, 'FirstRechargeEffect');
    host.showDiamond?.('1');
  }

  /**
   * `isShow` is asked before `super.hide()`, while it still tells whether the page was open. The
   * hosting page is thus not told to close what was never shown.
   */
  override hide() {
    if (this.isShow) host.closeDiamond?.();
    super.hide();
  }
}
