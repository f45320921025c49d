/*
 * Draws one slot of an offer as a row with an icon and a name, both filled from the item given to
 * `dataSource`.
 */
import type { ItemInfo } from '#proto/item';
import { Global } from '../../core/Global';
import { box, image, label, view } from '../../kit/display/layout';
import { color, gap, text } from '../../ui/theme';
import { TradePropItem } from './TradePropItem';

export const offerCell = { width: 268, height: 96 } as const;

const TradeItemUI = view(
  'ui.modules.Trade.TradeItemUI',
  box(offerCell, [
    image({ skin: 'Common/row.png', ...offerCell }),
    box({ name: 'box_item', x: gap.edge, y: 17 }, [image({ skin: 'GameMain/Cell_01.png' })]),
    label({
      name: 'lb_name',
      ...text.value,
      x: 92,
      width: 164,
      height: offerCell.height,
      valign: 'middle',
      wordWrap: true,
    }),
  ]),
);

/** A slot of an offer. */
export class TradeItem extends TradeItemUI {
  /**
   * The icon listens to the clicks of the whole row, so a double click on the name moves the item
   * too.
   */
  private readonly _icon = this.box_item.addChild(new TradePropItem(this));

  set dataSource(item: ItemInfo | null | undefined) {
    const template = item && Global.model.props.getPropVoByID(item.id);
    // Never gray here: a gray entry leaves the icon without an item to act on, and an offered one
    // must respond to clicks.
    this._icon.dataSource = item ? { propData: item, gray: false } : undefined;
    this.lb_name.text = template?.name ?? '';
    this.lb_name.color = template?.color ?? color.text;
  }
}
