import { CS304_EquipPutOnSchema, ItemContainerTypeEnum, type ItemInfo } from '#proto/item';
import { PickBy } from '../../core/choosingEquipment';
import { Global } from '../../core/Global';
import { lackFor } from '../../core/helpers/wearing';
import { EquipVo } from '../../core/tables/EquipVo';
import { Image } from '../../kit/display/Image';
import { ClientSocket } from '../../net/ClientSocket';
import { flight } from '../flightTargets';
import type { ItemSource } from './itemSource';
import { PropsView } from './PropsView';

/** A stronger piece that the server would refuse must not hide one that can be worn. */
const canWear = (piece: EquipVo) => !lackFor(piece, Global.model.user.userData);

/**
 * A slot of the equipment page. Made with a kind of equipment, it shows an add mark while it is empty and the bag
 * holds a piece for it, or a finer one that no prompt offers; a click then wears that piece. It fires "change" when it is
 * filled or emptied.
 */
export class PropsViewWithToBetter extends PropsView {
  /** Told of each click that wears nothing; false keeps the tooltip closed. */
  onPick: (() => boolean) | undefined;
  private _zsLv = 0;
  private _better: ItemInfo | undefined;
  private _add: Image | undefined;

  constructor(
    public slot: number,
    public kind?: string,
  ) {
    super();
    this.hasName = false;
    this.hitArea = { x: 0, y: 0, width: 60, height: 60 };
  }

  /** The rebirth level that the slot belongs to. */
  get zsLv() {
    return this._zsLv;
  }
  set zsLv(value: number) {
    if (value === this._zsLv) return;
    this._zsLv = value;
    this.redraw();
  }

  /** True while there is no add mark. */
  get isadd(): boolean {
    return !this._better;
  }

  override get dataSource(): ItemSource | undefined {
    return super.dataSource;
  }
  override set dataSource(source: ItemSource | null | undefined) {
    // A new piece is flying here: the old one stays until it lands.
    if (this.kind && flight.targetAutoUsePos === this.slot) return;
    super.dataSource = source;
    this.event('change');
  }

  override tipHandler() {
    const better = this._better;
    if (!better) {
      if (this.onPick?.() ?? true) super.tipHandler();
      return;
    }
    this.findBetter(false);
    ClientSocket.send(CS304_EquipPutOnSchema, {
      heroIndex: this._zsLv
        ? ItemContainerTypeEnum.Zhuansheng1 + this._zsLv - 1
        : ItemContainerTypeEnum.HeroEquip1,
      position: this.slot,
      realId: better.realId,
    });
  }

  protected override redraw() {
    super.redraw();
    this.findBetter(!!this.kind);
  }

  private isWanted({ id }: ItemInfo): boolean {
    const { template: worn } = this;
    if (!(worn instanceof EquipVo)) return true;
    const piece = Global.model.props.equipVos[id];
    return !piece.autoUseTip && piece.fight > worn.fight;
  }

  private findBetter(look: boolean) {
    const best = look
      ? Global.model.props.getEquipByPos(this.slot, this.kind!, PickBy.POWER, this._zsLv, canWear)
      : undefined;
    this._better = best && this.isWanted(best) ? best : undefined;
    if (this._better)
      this._add ??= this.addChild(Object.assign(new Image(), { skin: 'Common/Add.png', x: 11, y: 11 }));
    if (this._add) this._add.visible = !!this._better;
  }
}
