/*
 * Shows a tooltip with a card's item and the attributes it gives. It looks up nothing in the
 * handbook: the caller picks the level and hands over item and attributes together, and fill()
 * passes each to its own part of the layout.
 */
import { box, dialog, embed, image } from '../../../kit/display/layout';
import { Showpiece } from '../../../ui/cells/Showpiece';
import { CloseHandle } from '../../../ui/CloseHandle';
import { dialogFrame, dialogInset } from '../../../ui/frame/dialogFrame';
import { gap } from '../../../ui/theme';
import { TipDialog } from '../../../ui/TipDialog';
import { attributeTable } from '../../../ui/widgets/AttributeTable';
import type { HandBookCard } from './cards';

const { top, side, bottom } = dialogInset;

const HandBookTipsUI = dialog(
  'ui.modules.HandBook.HandBookTipsUI',
  box({ width: 540, height: 270 }, [
    dialogFrame('Tipscommon/cardTitle.png'),
    image({ skin: 'Common/panel.png', left: side, right: side, top, bottom }),
    embed(Showpiece, { name: 'item', x: 44, y: top + gap.edge }),
    attributeTable({ name: 'attributes', x: 208, centerY: 14, width: 280 }),
  ]),
);

/** A card of the handbook, and what it gives. */
export class HandBookTipsMediator extends TipDialog<InstanceType<typeof HandBookTipsUI>, HandBookCard> {
  protected override initMdr() {
    this._view = new HandBookTipsUI();
    // The view has to be built first, since its close button is handed over here.
    new CloseHandle(this, this._view.btn_close);
  }

  protected fill({ itemId, propertys }: HandBookCard) {
    this._view.item.show(itemId);
    this._view.attributes.showOnly(propertys);
  }
}
