import type { ItemInfo } from '#proto/item';
import { build, image } from '../../kit/display/layout';
import { Showpiece } from '../../ui/cells/Showpiece';
import { color, gap } from '../../ui/theme';
import type { SlotMarks } from './SlotCell';

/** Plays on a piece with each step. */
export const STEP_EFFECT = 'QiangHua';

/** The piece that a page is about. Its name has a ground of its own: the pictures behind it are bright. */
export class ForgedPiece extends Showpiece {
  /** Where the effect of a step plays. */
  get heart(): [x: number, y: number] {
    const { prop } = this;
    return [prop.x + prop.displayWidth / 2, prop.y + prop.displayWidth / 2];
  }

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
