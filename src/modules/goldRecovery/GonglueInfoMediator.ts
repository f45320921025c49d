/*
 * Shows a side panel with two lists of ways to progress, each way with an icon and links to other
 * places. Opening takes a guide type, looks up its two lists in the model and fills the panel. The
 * event RED_PACK ties it to the gold recovery window, which moves aside on true and back to the
 * centre on false, so showing and hiding must each send their half.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { stage } from '../../kit/stage/Stage';
import { AppModule } from '../../ui/AppModule';
import { CloseHandle } from '../../ui/CloseHandle';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { gap } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import type { WayUI } from './GonglueInfoUI';
import { GonglueInfoUI, linkGrid } from './GonglueInfoUI';
import type { RecoveryGonglueVo } from './tables';

/**
 * One language text holds the titles of all types, parted by commas. Types count from 1: type 2
 * takes the second title, and one past the end gives an empty title.
 */
const TEXT_TITLES = 3888;
/** From the middle of the stage. */
const place = { x: 545, y: 4 } as const;

/** Ways to get on faster, beside the gold recovery window. */
export class GonglueInfoMediator extends UIBase<InstanceType<typeof GonglueInfoUI>, number> {
  /** While it shows, this changes nothing. */
  static open(type: number) {
    const app = AppModule.getInstance();
    if (!app.isShow(GonglueInfoMediator)) app.showView(GonglueInfoMediator, type);
  }

  constructor() {
    super(layers.layUiContainer);
  }

  override get mdrName() {
    return 'GonglueInfoMediator';
  }

  protected override initMdr() {
    this._view = new GonglueInfoUI();
    new CloseHandle(this, this._view.btn_close);
  }

  protected override opened(type: number) {
    const ui = this._view;
    const lists = Global.model.goldRecovery.gonglueInfo[type];
    MessageManager.event(EventEnum.RED_PACK, true);
    // On a narrow stage it covers the window's edge rather than leave the screen.
    LayoutManager.center(ui, Math.min(place.x, (stage.width - ui.width) / 2 - gap.item), place.y);
    ui.lb_name.text = Lang.get(TEXT_TITLES).split(',')[type - 1] ?? '';
    // The lists are keyed from 1 in the table, hence i + 1; a type without rows leaves its list
    // empty.
    for (const [i, ways] of [ui.list1, ui.list2].entries()) {
      const rows = lists?.[i + 1] ?? [];
      // Emptied before the handler changes. Otherwise, going from three rows to one, the new
      // handler could be called for index 2, and drawWay would fail on the undefined row.
      ways.array = [];
      ways.renderHandler = (cell, index) => this.drawWay(cell, rows[index]);
      ways.array = rows;
    }
  }

  override hide() {
    // Tested before super.hide, while the panel still counts as shown; hiding one that is not open
    // sends nothing.
    if (this.isShow) MessageManager.event(EventEnum.RED_PACK, false);
    super.hide();
  }

  private drawWay({ img_icon, list_link }: InstanceType<typeof WayUI>, { icon, linkIds }: RecoveryGonglueVo) {
    img_icon.skin = `${Global.sysIcon}${icon}.png`;
    // Set anew on each draw, as a reused cell must read the links of its present row. An unknown
    // link gives an empty text.
    list_link.renderHandler = (cell, index) =>
      (cell.lb_link.text = Global.model.user.linkVos[linkIds[index]]?.name ?? '');
    list_link.clickHandler = (_cell, index) => {
      Global.model.assist.toLink(parseInt(linkIds[index], 10));
      this.hide();
    };
    list_link.array = linkIds;
    // Up to two links make one row, set at 22 to stand in the middle; three or more start at 3.
    list_link.y = linkIds.length > linkGrid.columns ? linkGrid.y : linkGrid.yOfOne;
  }
}
