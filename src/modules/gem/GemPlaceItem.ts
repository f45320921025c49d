/*
 * Draws one row of the kinds list: picture, name, a small socket for each hole and a red dot if
 * something can be done. The list hands a kind to dataSource, which repaints the whole row from
 * the holes' present state, so a refresh of the list is enough after the model changes.
 */
import { box, build, image, label, view } from '../../kit/display/layout';
import { gap, text } from '../../ui/theme';
import { UIHelper } from '../../ui/UIHelper';
import { gemIcon, kindPicture } from './gemTexts';
import type { GemVo } from './GemVo';

/**
 * The sockets that a row has; holes beyond this number are not drawn.
 */
export const HOLES = 4;
export const KIND_CELL = { width: 280, height: 69 } as const;
const DOT_FROM_RIGHT = 17;
const small = { width: 32, height: 32 } as const;

export const GemPlaceItemUI = view(
  'ui.modules.Gem.GemPlaceItemUI',
  box(KIND_CELL, [
    image({ skin: 'Common/row.png', ...KIND_CELL }),
    image({ name: 'selectBox', skin: 'Common/rowLight.png', ...KIND_CELL }),
    image({ name: 'equipIcon', x: gap.item, centerY: 0, width: 56, height: 56 }),
    label({ name: 'nameTxt', ...text.heading, x: 72, centerY: 0 }),
  ]),
);

/**
 * Sockets start at 128, 163, 198 and 233, so the last ends at 265, inside the row's 280.
 */
const socket = (index: number) =>
  box({ x: 128 + index * 35, centerY: 0, ...small }, [
    image({ skin: 'Gem/socket.png', ...small }),
    image({ name: 'suo', skin: 'GameMain/img_lock.png', x: 8, y: 7, width: 16, height: 18 }),
    image({ name: 'addImg', skin: 'Common/Add.png', x: 7, y: 7, width: 18, height: 18 }),
    image({ name: 'item', ...small }),
  ]);

/** A kind of equipment, with its holes in small. */
export class GemPlaceItem extends GemPlaceItemUI {
  /**
   * Built once for each row and reused for whatever kind it shows.
   */
  private readonly _sockets = Array.from({ length: HOLES }, (_, i) => this.addChild(build(socket(i))));

  set dataSource(kind: GemVo | undefined) {
    // Without a kind the row keeps what it showed before.
    if (!kind) return;
    const { holes } = kind;
    this.equipIcon.skin = kindPicture(kind);
    this.nameTxt.text = kind.name;
    this._sockets.forEach((one, i) => {
      const hole = holes.at(i);
      // A kind with fewer holes leaves the remaining sockets hidden.
      one.visible = !!hole;
      if (!hole) return;
      one.suo.visible = !hole.isOpen;
      one.addImg.visible = hole.isOpen && !hole.insetItem;
      one.item.skin = gemIcon(hole.insetItem);
    });
    UIHelper.showBtnRedPoint(this, kind.isRedPoint, this.width - DOT_FROM_RIGHT, 0);
  }
}
