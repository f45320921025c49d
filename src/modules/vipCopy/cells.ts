// The cells of the page's three lists.
import { Global } from '../../core/Global';
import { readRewards } from '../../core/helpers/goods';
import { goodsInfo } from '../../core/helpers/itemInfo';
import { Lang } from '../../core/Lang';
import { box, embed, image, label, view } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { color, gap, text } from '../../ui/theme';
import { UIHelper } from '../../ui/UIHelper';
import { ClaimStatus } from '../../ui/widgets/ClaimButton';
import { mainButton } from '../../ui/widgets/controls';
import { rewardRow } from '../../ui/widgets/RewardRow';
import type { Floor } from './Floor';
import type { TbVipCopyGuanqiaVo } from './tables';

const TEXT_STAGE = 3820;
const TEXT_THRESHOLD = 3821;
const TEXT_FLOOR = 3887;
/** From a cell's right edge to its red dot. */
const DOT = 22;

export const floorCell = { width: 176, height: 64 } as const;
export const stageCard = { width: 246, height: 416 } as const;
export const rewardCell = { width: 96, height: 92 } as const;

const FloorCellUI = view(
  'ui.modules.CopyHall.VipCopyFloorUI',
  box(floorCell, [
    image({ name: 'img_bg', skin: 'Common/row.png', ...floorCell }),
    label({ name: 'lb_name', ...text.heading, ...floorCell, align: 'center', valign: 'middle' }),
  ]),
);

export class FloorCell extends FloorCellUI {
  /**
   * An undefined floor changes nothing, so the cell keeps what it drew before.
   */
  set dataSource(floor: Floor | undefined) {
    if (!floor) return;
    // The name shows the floor's place, since the id in the row is no number a player would
    // recognise.
    this.lb_name.text = Lang.get(TEXT_FLOOR, Global.model.vipCopy.placeOf(floor.row.id));
    this.lb_name.color = floor.isOpen ? color.bright : color.faint;
    // With the cell's width of 176 the dot starts at x 154.
    UIHelper.showBtnRedPoint(this, floor.hasReward, this.width - DOT, gap.tight);
  }

  /**
   * Being chosen touches the background alone, so the selection can move without drawing the
   * floors again.
   */
  set isChosen(value: boolean) {
    this.img_bg.skin = value ? 'Common/rowLight.png' : 'Common/row.png';
  }
}

const StageCardUI = view(
  'ui.modules.CopyHall.VipCopyStageUI',
  box(stageCard, [
    image({ skin: 'Common/panel.png', ...stageCard }),
    image({ name: 'img_boss', skin: 'VipCopy/stage0.png', x: 6, y: 6, width: 234, height: 234 }),
    label({ name: 'lb_name', ...text.title, y: 196, width: stageCard.width, align: 'center' }),
    rewardRow({ name: 'list_award', y: 262, width: stageCard.width, columns: 3, height: 62 }),
    mainButton({ name: 'btn_go', label: '前往挑战', centerX: 0, y: 346 }),
    image({ name: 'img_status', skin: 'VipCopy/tgz.png', centerX: 0, y: 344 }),
  ]),
);

/**
 * The boss pictures run from stage0 to stage2 and then repeat.
 */
const STAGE_PICTURES = 3;

export class StageCard extends StageCardUI {
  private _stage: TbVipCopyGuanqiaVo | undefined;

  constructor() {
    super();
    // Bound once here and not in `dataSource`, because a card can be given another stage many
    // times and each binding there could add to the last. The handler reads the stage at the
    // moment of the click.
    this.btn_go.on('click', this, this.enter);
  }

  set dataSource(stage: TbVipCopyGuanqiaVo | undefined) {
    // Stored before the check, so that an emptied card forgets its stage and a click on it enters
    // nothing.
    this._stage = stage;
    if (!stage) return;
    // The one stage that can be entered is the one after the last cleared. A floor without
    // information counts as 0 cleared, which makes stage 1 the next. With 7 cleared, next is 8:
    // stages 1 to 7 show ytg, 8 shows the button, and 9 onwards show tgz.
    const next = (Global.model.vipCopy.getVipTrialInfo(stage.ceng)?.guanka ?? 0) + 1;
    this.lb_name.text = Lang.get(TEXT_STAGE) + stage.id;
    // Ids count from 1 and the pictures from 0: ids 1, 2 and 3 give stage0, stage1 and stage2, and
    // id 4 gives stage0 again.
    this.img_boss.skin = `VipCopy/stage${(stage.id - 1) % STAGE_PICTURES}.png`;
    this.list_award.show(stage.rewardMagic, stage.rewardParam);
    // The button and the status picture lie over nearly the same spot, so these two conditions
    // must stay exact opposites.
    this.btn_go.visible = stage.id === next;
    this.img_status.visible = stage.id !== next;
    this.img_status.skin = stage.id > next ? 'VipCopy/tgz.png' : 'VipCopy/ytg.png';
  }

  private enter() {
    if (this._stage) Global.model.copyProxy.sendInCopyMap(this._stage.mapId, String(this._stage.ceng), true);
  }
}

const ProgressCellUI = view(
  'ui.modules.CopyHall.VipCopyRewardUI',
  box(rewardCell, [
    embed(PropsView, { name: 'propsView', x: 17 }),
    image({ name: 'img_awardStatus', skin: 'VipCopy/klq.png', centerX: 0, y: 4, mouseEnabled: false }),
    label({ name: 'lb_award', ...text.body, y: 70, width: rewardCell.width, align: 'center' }),
  ]),
);

/** A threshold of a floor, by its place. One that can be claimed opens no tooltip: the click claims it. */
export class ProgressCell extends ProgressCellUI {
  set dataSource(data: { floor: Floor; place: number } | undefined) {
    if (!data) return;
    const { floor, place } = data;
    // `place` indexes the thresholds and both reward lists alike, so the three "#" lists of a
    // floor must have the same order and length.
    const threshold = floor.thresholds[place];
    const status = floor.statusOf(threshold);
    const isClaimable = status === ClaimStatus.CLAIMABLE;
    // Just the first reward of the threshold is pictured. If there is none, `first` is undefined
    // and is handed on as an empty data source.
    const [first] = readRewards(floor.row.awardMagics[place], floor.row.awardParams[place]);
    this.lb_award.text = threshold + Lang.get(TEXT_THRESHOLD);
    this.propsView.hasName = false;
    this.propsView.dataSource = first && goodsInfo(first);
    this.propsView.mouseEnabled = !isClaimable;
    // A threshold still being worked towards has no status picture. Of the others, klq marks one
    // that can be claimed and ylq one that cannot.
    this.img_awardStatus.visible = status !== ClaimStatus.RUNNING;
    this.img_awardStatus.skin = isClaimable ? 'VipCopy/klq.png' : 'VipCopy/ylq.png';
    UIHelper.showBtnRedPoint(this, isClaimable, this.width - DOT - gap.item, -gap.tight);
  }
}
