/*
 * Shows one piece of a stage as a list cell: its icon, and over the icon's foot either the mark
 * that it is collected or a link to where it is found. The list assigns `dataSource`, which
 * refills the same cell for another piece.
 */
import { Global } from '../../../core/Global';
import { box, embed, image, label, view } from '../../../kit/display/layout';
import { readReward } from '../../../ui/cells/itemSource';
import { PropsView } from '../../../ui/cells/PropsView';
import { followLinkFrom } from '../../../ui/followLinkFrom';
import { color, fontSize } from '../../../ui/theme';
import { fitText } from '../../../ui/widgets/fitText';
import { EQUIPMENT_COLLECTION } from '../terms';

/**
 * Ten cells with gaps of 3 take 847 of the 850 that the list in `EquipmentCollectionUI` offers.
 */
const WIDTH = 82;

/**
 * The mark and the link cover the same place, so one of them has to be hidden.
 */
const EquipmentCollectionItemUI = view(
  'ui.modules.Equipment.EquipmentCollectionItemUI',
  box({ width: WIDTH, height: 100 }, [
    embed(PropsView, { name: 'itembox', x: 7, scale: 1.1 }),
    image({ name: 'img_yihuode', skin: 'EquipmentCollection/get.png', x: 6, y: 72, mouseEnabled: false }),
    label({
      name: 'lb_link',
      fontSize: fontSize.small,
      color: color.enough,
      underline: true,
      y: 68,
      width: WIDTH,
      height: 32,
      align: 'center',
      valign: 'middle',
    }),
  ]),
);

export interface WantedPiece {
  readonly id: string;
  /** Leads to where it is found. */
  readonly link: string;
  readonly isCollected: boolean;
}

/** A piece that a stage wants. */
export class ECItem extends EquipmentCollectionItemUI {
  /**
   * The click reads it late, so a refilled cell follows its current piece.
   */
  private _link = '';

  constructor() {
    super();
    // The whole stage is of one grade.
    this.itembox.hasName = this.itembox.showNotSp = this.itembox.showPhase = false;
    // Bound once here and not in the setter, where each refill would add another listener.
    this.lb_link.on('click', this, () => followLinkFrom(EQUIPMENT_COLLECTION, this._link));
  }

  /**
   * Without a piece the cell keeps what it showed before.
   */
  set dataSource(piece: WantedPiece | undefined) {
    if (!piece) return;
    const { id, link, isCollected } = piece;
    this._link = link;
    this.itembox.dataSource = readReward(id);
    this.img_yihuode.visible = isCollected;
    this.lb_link.visible = !isCollected;
    // The link is a key into the table of links; an unknown one gives an empty caption.
    fitText(this.lb_link, Global.model.user.linkVos[Number(link)]?.name ?? '');
  }
}
