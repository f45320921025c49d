/*
 * Shows the small dialog for one opening system, or for a list when others can be taken along, and
 * leaves copies of the icons on the stage. `registerN` scales and places the dialog, `fill` sets
 * pictures and sentence, and `ended` copies the icons before it empties the view. `_others`
 * carries the companions from `fill` to `ended`, so it must stay as it is in between.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import type { TbSysOpen } from '../../../core/tables/TbSysOpen';
import { Image } from '../../../kit/display/Image';
import { stage } from '../../../kit/stage/Stage';
import { LayoutManager } from '../../../ui/LayoutManager';
import { mainPlaces } from '../../../ui/main/mainPlaces';
import { openedIcon } from './OpenedIcon';
import { middle, SEEN, SysOpen1UI } from './SysOpen1UI';
import { iconsOf, SysOpenPopup } from './SysOpenPopup';
import { turnRays } from './turnRays';

/** The icon fills at least this. */
const least = { width: 95, height: 98 };
const ABOVE_ALL = 1_000_001;
/** Icons that find room beside the first. */
const MOST_OTHERS = 4;
const MOST_IN_ROW = 3;

/**
 * The icon and name of a new system, together with those that wait behind it. At its end the icons stay on the stage, to
 * fly to their buttons.
 */
export class SysOpenIconMediator extends SysOpenPopup<InstanceType<typeof SysOpen1UI>> {
  /**
   * Given a positive `delay`, the dialog lets clicks through even outside a fight; without one it
   * is modal all the same, or nothing could close it.
   */
  protected override readonly isBrief = true;
  private _others: readonly TbSysOpen[] = [];

  override get mdrName() {
    return 'SysOpenIconMediator';
  }

  protected override initMdr() {
    // Centring is off because `registerN` gives the dialog its own place.
    this._view = Object.assign(new SysOpen1UI(), { isPopupCenter: false });
    this._view.mcImage.on('resize', this, this.fitIcon);
    turnRays(this._view.img_rays);
  }

  /** Beside the hero, whom it would hide for seconds. */
  protected override registerN() {
    const { centerX, top, height } = mainPlaces.opening;
    const scale = height / (SEEN.bottom - SEEN.top);
    this._view.scale = scale;
    // `SEEN` spans 338, so a height of 169 gives a scale of 0.5. The title starts at -14, hence
    // the dialog is put at `top` + 7 and the title's edge meets `top`.
    LayoutManager.add(this._view, 1, 0, centerX, top - SEEN.top * scale);
  }

  protected fill(row: TbSysOpen | undefined) {
    const { _view: ui } = this;
    const { icon, name } = iconsOf(row);
    this._others = row ? Global.model.openings.takeAlong(MOST_OTHERS) : [];
    const all = row && this._others.length ? [row, ...this._others] : [];
    ui.box_one.visible = !all.length;
    const rows = Math.ceil(all.length / MOST_IN_ROW);
    // Five systems make ceil(5 / 3) = 2 rows and ceil(5 / 2) = 3 columns; four make 2 by 2. With
    // none, `|| 1` keeps 0 / 0 from giving NaN.
    const columns = Math.ceil(all.length / (rows || 1));
    ui.list_all.size(columns * openedIcon.width, rows * openedIcon.height);
    ui.list_all.pos((ui.width - ui.list_all.width) / 2, middle.y - ui.list_all.height / 2);
    ui.list_all.array = all;
    ui.lb_name.text = all.length ? `${all.length}项` : (row?.name ?? '');
    // Set before the icon, since a resize that the new icon sets off runs `fitIcon`, which reads
    // `mcName.skin`.
    ui.mcName.skin = name;
    ui.mcImage.skin = icon;
    this.fitIcon();
    // Comes after the name is set, whose width counts here. The labels are centred as one line: if
    // they add up to 300, the first starts at (424 - 300) / 2 = 62.
    ui.lb_before.x = (ui.width - ui.lb_before.width - ui.lb_name.width - ui.lb_after.width) / 2;
    ui.lb_name.x = ui.lb_before.x + ui.lb_before.width;
    ui.lb_after.x = ui.lb_name.x + ui.lb_name.width;
  }

  private fitIcon() {
    const { mcImage: icon, mcName } = this._view;
    // An icon with a name picture keeps its natural size, and so does one whose size is still 0,
    // where the division would give Infinity. Others are scaled to cover `least`: 50 by 49 gives
    // max(1.9, 2) = 2.
    const isKept = mcName.skin || !icon.width || !icon.height;
    icon.scale = isKept ? 1 : Math.max(least.width / icon.width, least.height / icon.height);
  }

  protected ended(systemId: number) {
    const { list_all, mcImage, mcName } = this._view;
    const { openings, systemPrem } = Global.model;
    // The cells follow the order of `fill`: the first belongs to `systemId`, the rest match
    // `_others` by index. Where the list has no cell, the single picture takes the first place.
    const [first = mcImage, ...others] = list_all.cells.map(({ icon }) => icon);
    // One that never took off would stay for good.
    systemPrem.flyIcon?.destroy();
    systemPrem.flyIcon = this.leaveOnStage(first);
    this._others.forEach(({ id }, i) => openings.openBeside(id, this.leaveOnStage(others[i])));
    // Emptied only now, because the loop above needs `_others` and `leaveOnStage` reads the skins.
    this._others = list_all.array = [];
    mcImage.skin = mcName.skin = '';
    // Sent last, so that listeners find `flyIcon` and the companions in place.
    MessageManager.event(EventEnum.SYS_OPEN_PLAY_FLY_ICON, systemId);
  }

  private leaveOnStage(icon: Image): Image {
    // The dialog has left the stage; its own place and scale still count.
    const inDialog = icon.localToGlobal(0, 0);
    const { x, y } = this._view.toParent(inDialog.x, inDialog.y);
    const left = Object.assign(new Image(), { name: 'flyIcon', skin: icon.skin, zOrder: ABOVE_ALL, x, y });
    const { scale } = this._view;
    // The copy hangs outside the dialog, so the dialog's scale goes into its size. An icon without
    // a size takes `least`: at a scale of 0.5 that is 47.5 by 49.
    left.size((icon.displayWidth || least.width) * scale, (icon.displayHeight || least.height) * scale);
    return stage.addChild(left);
  }
}
