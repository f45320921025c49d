/*
 * Fills one place of a grid from a PropGridVo: an item cell, an optional lock over it and a
 * highlight while the pointer is there. Setting dataSource does all the work, passing the record's
 * fields to an inner cell that is made on first use. A click on a locked bag place fires
 * BUY_BAG_CELLS, while the tooltip is left to the inner cell.
 */
import { ColorUtils } from '../../core/ColorUtils';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { StringUtils } from '../../core/helpers/StringUtils';
import { MessageManager } from '../../core/MessageManager';
import { Image } from '../../kit/display/Image';
import { View } from '../../kit/display/View';
import { BAG_CELL, type PropGridVo } from './PropGridVo';
import { PropsView } from './PropsView';
import { PropsViewHasBetter } from './PropsViewHasBetter';

/** The pictures of the first locked places tell what they cost. */
const pricedLocks = 5;

/** Marks the cell under the pointer, whichever it is. */
const highlight = Object.assign(new Image(), { skin: 'Common/xuanzhong.png', mouseEnabled: false });
highlight.pos(-1, -1).size(64, 64);

/** The cell of the bag, the warehouse and other grids. */
export class PropsViewWithBg extends View {
  private _cell: PropsView | undefined;
  private _lock: Image | undefined;
  private _record: PropGridVo | undefined;

  constructor() {
    super();
    this.size(62, 72);
    this.on('click', this, this.clicked);
    this.on('over', this, () => this.addChild(highlight));
    this.on('out', this, () => this.removeChild(highlight));
    this.on('undisplay', this, () => this.removeChild(highlight));
  }

  get dataSource(): PropGridVo | undefined {
    return this._record;
  }
  set dataSource(record: PropGridVo | null | undefined) {
    this._record = record ?? undefined;
    this.visible = !!record;
    // A hidden place keeps its old cell; the next record overwrites what it shows.
    if (!record) return;
    // The first record's propType fixes the class of the cell; later records reuse that cell
    // whatever their own type.
    const cell = (this._cell ??= this.makeCell(record.propType));
    cell.showTip = record.tip ?? true;
    cell.dataSource = record.data;
    // The guide points at items by their templates.
    this.name = cell.template?.id ?? '';
    // Stars come after the source, because PropsView stores 0 for them while it has none.
    cell.star = record.star ?? 0;
    cell.superStar = !!record.superStar;
    // Must follow the source too: setting that redraws the count and would wipe the coloured text.
    if (record.showBagNum) this.showHeld(cell);
    this.showLock(record);
  }

  private makeCell(propType?: number) {
    const cell = this.addChild(propType === BAG_CELL ? new PropsViewHasBetter() : new PropsView());
    cell.hasName = false;
    return cell;
  }

  private showHeld(cell: PropsView) {
    const id = cell.template?.id;
    if (!id) return;
    const enough = Global.model.props.getPropCount(id) >= cell.num;
    cell.showNumInfo(StringUtils.color(cell.num, enough ? ColorUtils.GREEN_TEXT : ColorUtils.RED_TEXT));
  }

  private showLock({ lock = false, pos = 0 }: PropGridVo) {
    if (lock) {
      this._lock ??= Object.assign(new Image(), { anchorX: 0.5, anchorY: 0.5, x: 31, y: 31 });
      // Place 3 gets Bag/ExpandFont03.png; places 0 and 6 get the plain lock.
      this._lock.skin =
        pos >= 1 && pos <= pricedLocks ? `Bag/ExpandFont0${pos}.png` : 'GameMain/img_lock.png';
      this.addChild(this._lock);
    } else this._lock?.removeSelf();
  }

  private clicked() {
    if (this._record?.lock && this._record.propType === BAG_CELL)
      MessageManager.event(EventEnum.BUY_BAG_CELLS);
  }
}
