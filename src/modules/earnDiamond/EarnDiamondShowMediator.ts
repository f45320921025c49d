/*
 * Shows the dialog that offers the paid track, listing by level the paid rewards that unlocking
 * would bring. On opening it reads the current level and the preview rows from the model, so the
 * panel data has to be there already. Each row goes to a render cell through its `dataSource`, and
 * the pay button is given the top-up row to buy. The dialog does not follow the purchase itself.
 */
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, dialog, image, label, list, view } from '../../kit/display/layout';
import { CloseHandle } from '../../ui/CloseHandle';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { gap, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { payButton } from '../../ui/widgets/PayButton';
import { rewardRow } from '../../ui/widgets/RewardRow';
import { asItems } from './passTexts';
import type { EarnDiamondRewardVo } from './records';
import { DO_PAY_UNLOCK_ZHANLING } from './terms';

const TEXT_AT_LEVEL = 3599;
const { top, side, bottom } = dialogInset;
/**
 * Size of one level's row. The list takes its width from here, and the dialog adds the inset on
 * both sides, so a change here resizes all three.
 */
const row = { width: 460, height: 78 } as const;

const EarnDiamondShowIconUI = view(
  'ui.modules.EarnDiamond.EarnDiamondShowIconUI',
  box(row, [
    image({ skin: 'Common/rowLight.png', ...row }),
    label({ name: 'htm_lv', ...text.value, x: gap.wide, y: 29 }),
    rewardRow({ name: 'list1', right: gap.wide, y: gap.item, width: 202, align: 'right' }),
  ]),
);

/**
 * A list cell that redraws itself whenever `dataSource` is set.
 */
class EarnDiamondShowRender extends EarnDiamondShowIconUI {
  private _level: EarnDiamondRewardVo | undefined;

  get dataSource(): EarnDiamondRewardVo | undefined {
    return this._level;
  }
  /**
   * An undefined level hides the cell and leaves its old texts in place; setting a level makes it
   * visible again and overwrites them.
   */
  set dataSource(level: EarnDiamondRewardVo | undefined) {
    this._level = level;
    this.visible = !!level;
    if (!level) return;
    this.htm_lv.text = Lang.get(TEXT_AT_LEVEL, level.lv);
    // Just the paid rewards are shown, although the level carries its free ones too.
    this.list1.showItems(asItems(level.payRewards));
  }
}

const EarnDiamondShowUI = dialog(
  'ui.modules.EarnDiamond.EarnDiamondShowUI',
  box({ width: row.width + 2 * side, height: 510 }, [
    dialogFrame('EarnDiamond/unlock.png'),
    label({ name: 'lb_lv', ...text.body, x: side, y: top, width: row.width, align: 'center' }),
    list({
      name: 'list_icon',
      cell: EarnDiamondShowRender,
      x: side,
      y: 90,
      width: row.width,
      height: 324,
      spaceY: gap.tight,
    }),
    payButton({ name: 'btn_buy', centerX: 0, bottom, width: 200 }),
  ]),
);

/** Offers the paid track. */
export class EarnDiamondShowMediator extends UIBase<InstanceType<typeof EarnDiamondShowUI>> {
  override get mdrName() {
    return 'EarnDiamondShowMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new EarnDiamondShowUI());
    this.mobileScaleShow(ui);
    // Closes the dialog on the press, without waiting for the payment. The unlock is reported
    // later by message 3045, which the proxy turns into ZHANLING_BASE_INFO.
    ui.btn_buy.button.on('click', this, this.hide);
    new CloseHandle(this, ui.btn_close);
  }

  /**
   * Level, rows and button are set at each opening, because the level may have risen since the
   * last one.
   */
  protected override opened() {
    const ui = this._view;
    const { earnDiamond } = Global.model;
    ui.lb_lv.text = `当前战令${earnDiamond.baseInfo.certifyGrade}级，解锁即得此前的进阶奖励`;
    ui.list_icon.array = earnDiamond.getUnlockPreviewReward();
    ui.btn_buy.show(DO_PAY_UNLOCK_ZHANLING, '解锁');
  }
}
