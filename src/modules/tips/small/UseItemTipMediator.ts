/*
 * Asks whether to use an item, and shows how many the player holds. What the click does is decided
 * only then, from the item id that fill has kept.
 */
import { Global } from '../../../core/Global';
import { StringUtils } from '../../../core/helpers/StringUtils';
import { CloseHandle } from '../../../ui/CloseHandle';
import { color } from '../../../ui/theme';
import { TipDialog } from '../../../ui/TipDialog';
import { UseItemTipUI } from './UseItemTipUI';

type Params = [itemId: string, text: string];

/** Offers to use an item, by the stack where it allows that. */
export class UseItemTipMediator extends TipDialog<InstanceType<typeof UseItemTipUI>, Params> {
  private _itemId = '';

  override get mdrName() {
    return 'UseItemTipMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new UseItemTipUI());
    new CloseHandle(this, ui.btn_close);
    new CloseHandle(this, ui.btn_cancel);
    ui.btn_buy.on('click', this, this.use);
  }

  protected fill([itemId, text]: Params) {
    const { html_desc, item } = this._view;
    const held = Global.model.props.getPropCount(itemId);
    this._itemId = itemId;
    html_desc.html = text;
    item.show(itemId);
    // Three held gives "3/1" in the colour of enough; none gives "0/1" in the colour of short.
    item.prop.showNumInfo(StringUtils.color(`${held}/1`, held ? color.enough : color.short));
  }

  private use() {
    const { props, propsProxy, tips } = Global.model;
    // Looked up at the click, as the last one may have gone while the window was open. Without a
    // record the quick purchase opens instead.
    const record = props.getItemByID(this._itemId);
    this.hide();
    if (record) propsProxy.useProp(record);
    else tips.showFastBuy(this._itemId);
  }
}
