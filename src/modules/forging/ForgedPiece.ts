import type { ItemInfo } from '#proto/item';
import { build, image } from '../../kit/display/layout';
import { Showpiece } from '../../ui/cells/Showpiece';
import { color, gap } from '../../ui/theme';
import type { SlotMarks } from './SlotCell';

/** The piece that a page is about. Its name has a ground of its own: the pictures behind it are bright. */
export class ForgedPiece extends Showpiece {
  constructor() {
    super();
    const { lb_name: name } = this;
    const band = image({ skin: 'Common/band.png', x: -gap.wide, y: name.y - gap.tight, height: 32 });
    this.addChildAt(build(band), 1).width = this.width + 2 * gap.wide;
    Object.assign(name, { stroke: 3, strokeColor: color.outline });
  }

  /** The note stands behind the name. */
  showWorn(piece: ItemInfo | undefined, { note, star = 0, superStar = false }: SlotMarks = {}) {
    this.show(piece?.id ?? '');
    Object.assign(this.prop, { dataSource: piece, star, superStar });
    if (note) this.lb_name.text += ` ${note}`;
  }
}
