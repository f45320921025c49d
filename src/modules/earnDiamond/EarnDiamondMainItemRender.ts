/*
 * Draws a level of the pass as a row, with its free and its paid rewards side by side. The row
 * hands one array to each list, whose cells show the item and its state. A tap on a cell sends a
 * claim or opens the item's tip; the cell doesn't change the state itself, but shows what the
 * entry says when it is next assigned.
 */
import { Global } from '../../core/Global';
import { readItems } from '../../core/helpers/goods';
import { goodsInfo } from '../../core/helpers/itemInfo';
import { box, embed, image, label, list, view } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { gap, text } from '../../ui/theme';
import { UIHelper } from '../../ui/UIHelper';
import { ClaimStatus } from '../../ui/widgets/ClaimButton';
import { passPage } from './EarnDiamondMainUI';
import type { EarnDiamondRewardStateVo, EarnDiamondRewardVo } from './records';

/**
 * The cells are 62 high, which leaves 16 for the space above and below them.
 */
export const LEVEL_ROW = 78;
const { width } = passPage;
const cell = { width: 62, height: 62 } as const;

/**
 * The item view takes no mouse input, so a click lands on the cell and reaches pressed.
 */
const EarnDiamondRewardItemUI = view(
  'ui.modules.EarnDiamond.EarnDiamondRewardItemUI',
  box(cell, [
    embed(PropsView, { name: 'box_prop', mouseEnabled: false }),
    image({ name: 'img_awarded', skin: 'Common/duigou.png', x: 9, y: 9, width: 44, height: 44 }),
    image({ name: 'img_lock', skin: 'GameMain/img_lock.png', x: 42, y: 1, width: 18, height: 20 }),
  ]),
);

/** One reward: a tap claims it, or else tells what it is. */
class EarnDiamondRewardItemRender extends EarnDiamondRewardItemUI {
  private _entry: EarnDiamondRewardStateVo | undefined;

  constructor() {
    super();
    this.box_prop.hasName = false;
    // One listener serves the cell for good: pressed reads the entry at the time of the tap, so a
    // new dataSource needs no new listener.
    this.on('click', this, this.pressed);
  }

  get dataSource(): EarnDiamondRewardStateVo | undefined {
    return this._entry;
  }
  set dataSource(entry: EarnDiamondRewardStateVo | undefined) {
    this._entry = entry;
    this.visible = !!entry;
    if (!entry) return;
    // bind comes after the spread, so it overrides whatever goodsInfo tells.
    this.box_prop.dataSource = { ...goodsInfo(readItems(entry.itemId, entry.itemCount)), bind: false };
    // Tick, lock and red dot are all set on each assignment, or a reused cell would keep the marks
    // of its last reward.
    this.img_awarded.visible = entry.state === ClaimStatus.CLAIMED;
    this.img_lock.visible = entry.state === ClaimStatus.RUNNING;
    UIHelper.showBtnRedPoint(this, entry.state === ClaimStatus.CLAIMABLE);
  }

  private pressed() {
    const { earnDiamondProxy, tips } = Global.model;
    if (!this._entry) return;
    const { lv, type, index, itemId, state } = this._entry;
    // Level, track and index together identify the reward, as they do in the model's applyAwards.
    if (state === ClaimStatus.CLAIMABLE) earnDiamondProxy.CertifyAwardRqst(lv, type, index);
    else void tips.propsTip(readItems(itemId).id);
  }
}

/**
 * Three cells take 186 of the 202, which leaves 16 for the gaps between them.
 */
const track = {
  cell: EarnDiamondRewardItemRender,
  y: gap.item,
  width: 202,
  height: cell.height,
  repeatX: 3,
  spaceX: gap.item,
} as const;

const EarnDiamondMainItemUI = view(
  'ui.modules.EarnDiamond.EarnDiamondMainItemUI',
  box({ width, height: LEVEL_ROW }, [
    image({ skin: 'Common/row.png', width: 376, height: LEVEL_ROW }),
    image({ name: 'img_bg', skin: 'Common/row.png', x: 380, width: width - 380, height: LEVEL_ROW }),
    label({ name: 'lb_lv', ...text.heading, y: 27, width: 150, align: 'center' }),
    list({ name: 'list_free', ...track, x: 166 }),
    list({ name: 'list_pay', ...track, x: 410 }),
  ]),
);

/** A level with its two tracks. */
export class EarnDiamondMainItemRender extends EarnDiamondMainItemUI {
  private _level: EarnDiamondRewardVo | undefined;

  get dataSource(): EarnDiamondRewardVo | undefined {
    return this._level;
  }
  set dataSource(level: EarnDiamondRewardVo | undefined) {
    this._level = level;
    this.visible = !!level;
    if (!level) return;
    this.lb_lv.text = `${level.lv}级`;
    this.list_free.array = level.freeRewards;
    this.list_pay.array = level.payRewards;
    // Only the paid half, from x 380 on, is lit after payment. isPay is read on assignment, so the
    // row has to be assigned again to show a change.
    this.img_bg.skin = Global.model.earnDiamond.baseInfo.isPay ? 'Common/rowLight.png' : 'Common/row.png';
  }
}
