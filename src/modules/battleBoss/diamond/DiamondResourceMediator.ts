/*
 * Shows the exchange window: two rows of trade cells, filled from the model's
 * bossDiamondRecoverArr. It keeps no data itself; opening it and a change of the bag both run
 * opened, which hands the rows to the cells again. The trade itself is sent by the cell.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { box, button, dialog, image, list } from '../../../kit/display/layout';
import { CloseHandle } from '../../../ui/CloseHandle';
import { dialogFrame } from '../../../ui/frame/dialogFrame';
import { UIBase } from '../../../ui/UIBase';
import { DiamondResourceRender, tradeCell } from './DiamondResourceRender';

const TIP_RULES = 752;
const UPPER = 4;
const LOWER = 6;
const SPACE = 16;

/**
 * There is one gap fewer than there are cells: four take 4 * (170 + 16) - 16 = 728, six take 1100.
 * Both lines share the right margin and so end at the same edge.
 */
const line = (cells: number) =>
  ({
    cell: DiamondResourceRender,
    right: 32,
    width: cells * (tradeCell.width + SPACE) - SPACE,
    height: tradeCell.height,
    repeatX: cells,
    spaceX: SPACE,
    selectEnable: false,
  }) as const;

export const DiamondResourceUI = dialog(
  'ui.modules.BattleBoss.DiamondResourceUI',
  box({ width: 1165, height: 655 }, [
    dialogFrame('DiamondResoure/title.png'),
    image({ skin: 'DiamondResoure/hoard.png', x: 33, y: 70 }),
    button({ name: 'box_help', skin: 'Common/btn_help.png', x: 49, y: 86 }),
    list({ name: 'list_icon0', ...line(UPPER), y: 70 }),
    list({ name: 'list_icon1', ...line(LOWER), y: 70 + tradeCell.height + SPACE }),
  ]),
);

/** Trades what bosses leave for gold. */
export class DiamondResourceMediator extends UIBase<InstanceType<typeof DiamondResourceUI>> {
  override get mdrName() {
    return 'DiamondResourceMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new DiamondResourceUI());
    new CloseHandle(this, ui.btn_close);
    ui.box_help.on('click', this, () => Global.model.tips.showModuleFuncHtmlTip(TIP_RULES));
  }

  protected override registerN() {
    // A trade uses up materials, so the counts have to be drawn anew.
    this.subscribe(EventEnum.BAG_CHANGE, this.opened);
  }

  protected override opened() {
    // Rows 0 to 3 go above and 4 to 9 below, so the window has room for ten; with fewer the lists
    // are just shorter.
    const rows = Global.model.battleBoss.bossDiamondRecoverArr;
    this._view.list_icon0.array = rows.slice(0, UPPER);
    this._view.list_icon1.array = rows.slice(UPPER, UPPER + LOWER);
  }
}
