/*
 * Shows what the owner of the current map's boss receives, as one sideways row of cells above the
 * rule that decides who the owner is. The boss is looked up by map id when the window opens, and a
 * switch of map hides the window, since its awards would then be those of the map just left.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { box, dialog, image, label, list } from '../../kit/display/layout';
import { PropsViewWithAffiliation } from '../../ui/cells/PropsViewWithAffiliation';
import { CloseHandle } from '../../ui/CloseHandle';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { color, gap, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UiModel } from '../../ui/UiModel';
import type { TbFieldBoss } from '../battleBoss/TbFieldBoss';
import { OWNER_RULE } from './FieldBossTrackUI';

const WIDTH = 520;
const centred = { width: WIDTH, align: 'center' } as const;

export const FieldAwardViewUI = dialog(
  'ui.modules.FieldBoss.FieldAwardViewUI',
  box({ width: WIDTH, height: 270 }, [
    dialogFrame('FieldBossTrack/awardTitle.png'),
    image({
      skin: 'Common/panel.png',
      left: dialogInset.side,
      right: dialogInset.side,
      top: dialogInset.top,
      bottom: dialogInset.bottom,
    }),
    label({ ...text.heading, ...centred, text: '归属奖励', y: 76 }),
    list({
      name: 'list_award',
      cell: PropsViewWithAffiliation,
      centerX: 0,
      y: 118,
      height: 66,
      sideways: true,
      repeatY: 1,
      spaceX: gap.item,
      selectEnable: false,
    }),
    label({ ...text.hint, color: color.gold, ...centred, text: OWNER_RULE, y: 202 }),
  ]),
);

const CELL = 62;
/** Room for six. A seventh looks out at the edge, so that one sees that they scroll. */
const LONGEST = 440;

/** What the owner of this map's boss gets. */
export class FieldAwardViewMediator extends UIBase<InstanceType<typeof FieldAwardViewUI>> {
  /**
   * The title skin in the frame, `FieldBossTrack/awardTitle.png`, is named after this atlas.
   */
  protected override _loadAssets = [`${UiModel.UI_PATH}FieldBossTrack.atlas`];

  override get mdrName() {
    return 'FieldAwardViewMediator';
  }

  /** Of this map. */
  protected get boss(): TbFieldBoss | undefined {
    // Looked up afresh on each read, so the result follows the scene; it is undefined on a map
    // without such a boss.
    const { battleBoss, scene } = Global.model;
    return battleBoss.getFieldBossVo(scene.currentMapID);
  }

  protected override initMdr() {
    const ui = (this._view = new FieldAwardViewUI());
    ui.isShowEffect = false;
    new CloseHandle(this, ui.btn_close);
  }

  protected override registerN() {
    this.mobileScaleShow(this._view);
    this.subscribe(EventEnum.SWITCH_MAP, this.hide);
  }

  /**
   * The array has to be set first, because the width is worked out from the list's new length.
   * With a space of 8, three awards take 3 * 70 = 210, which `centerX` keeps in the middle, while
   * seven would take 490 and are cut to 440.
   */
  protected override opened() {
    const { list_award } = this._view;
    list_award.array = this.boss?.affiliateAwardArr;
    list_award.width = Math.min(list_award.length * (CELL + list_award.spaceX), LONGEST);
  }
}
