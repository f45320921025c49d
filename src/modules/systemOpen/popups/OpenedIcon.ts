/*
 * Draws one cell in a list of opened systems: setting `dataSource` keeps the row and changes the
 * picture at once, and `openedIcon` gives the cell's size to whoever lays out the list.
 */
import type { TbSysOpen } from '../../../core/tables/TbSysOpen';
import { box, image, view } from '../../../kit/display/layout';
import { iconsOf } from './SysOpenPopup';

export const openedIcon = { width: 112, height: 112 } as const;
const PICTURE = 96;

/**
 * The picture is centred, so 96 in a cell of 112 leaves a margin of 8 on each side.
 */
const OpenedIconUI = view(
  'ui.modules.sysopen.OpenedIconUI',
  box(openedIcon, [image({ name: 'icon', centerX: 0, centerY: 0, width: PICTURE, height: PICTURE })]),
);

/** One of several systems that open together. Its picture bears its name. */
export class OpenedIcon extends OpenedIconUI {
  private _row: TbSysOpen | undefined;

  get dataSource(): TbSysOpen | undefined {
    return this._row;
  }
  set dataSource(row: TbSysOpen | undefined) {
    this._row = row;
    this.icon.skin = iconsOf(row).icon;
  }
}
