/*
 * Runs the dialog of one lucky box: `opened` asks for the box, and LUCKBOX_INFO brings the prizes
 * and cards on view. The box itself lives in the luckBox model, which the proxy fills; the dialog
 * keeps only whether all prizes are taken. That flag decides whether closing asks first, and
 * whether the box is ended when the dialog goes.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { CloseHandle } from '../../ui/CloseHandle';
import { color } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UiModel } from '../../ui/UiModel';
import { LuckBoxUI } from './LuckBoxUI';
import { CARDS, LUCKY_COIN, REPLY_TO_FLIP } from './tables';

const TIP_REALLY_END = 648;
const TIP_BROKEN = 678;
const TEXT_FREE = 3516;
const TEXT_ALL_FLIPPED = 3517;
const POSITIONS = Array.from({ length: CARDS }, (_, i) => i + 1);

/** Twelve cards with a box's prizes behind them; each flip costs more than the last. */
export class LuckBoxMediator extends UIBase<InstanceType<typeof LuckBoxUI>, number> {
  protected override _loadAssets = [`${UiModel.UI_PATH}LuckBox.atlas`];
  /** Of the box that it shows, as far as that is known. */
  private _isAllTaken = false;

  override get mdrName() {
    return 'LuckBoxMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new LuckBoxUI());
    new CloseHandle(this, ui.btn_close, this.askToClose);
    // `finish` hangs on the view's own event, so it does not depend on whether the button, the
    // countdown or a reply hid the dialog.
    ui.on('undisplay', this, this.finish);
  }

  protected override registerN() {
    this.subscribe(EventEnum.LUCKBOX_INFO, this.showBox);
    this.subscribe(EventEnum.BAG_CHANGE, this.showCost);
  }

  protected override opened(id: number) {
    const { luckBox, luckBoxProxy } = Global.model;
    const ui = this._view;
    // A box won meanwhile may take the place of the one before.
    this.finish();
    ui.list_show.array = [];
    ui.list_icon.array = [];
    ui.lb_time.stop();
    // Must come after `finish`, which closes by `curBoxId` and would otherwise end the new box. An
    // id of 0 keeps the box that the model already names.
    if (id > 0) luckBox.curBoxId = id;
    if (luckBox.curBoxId) this.inquire(() => luckBoxProxy.luckBoxInfo(luckBox.curBoxId));
  }

  private showBox(replyKind: number) {
    const { isTrue, boxItem, boxIndex, endTime } = Global.model.luckBox;
    if (isTrue && !boxItem.length) Global.model.tips.showTip(TIP_BROKEN);
    // The model holds no prizes when a reply was incomplete, so this hides the dialog for that as
    // well as for a failure; only the former gets the tip above.
    if (!isTrue || !boxItem.length) return this.hide();
    const ui = this._view;
    // A prize gets the number of its card once it is flipped. Cards count from 1, so 0 means that
    // it is still hidden.
    this._isAllTaken = boxItem.every(({ position }) => position);
    ui.list_show.array = boxItem;
    ui.list_icon.array = POSITIONS;
    // An end that has already passed gets no callback, so it does not hide the dialog.
    ui.lb_time.until(endTime, endTime > Global.serverTime ? () => this.hide() : undefined);
    this.showCost();
    // Cards count from 1 and cells from 0: card 5 is cell 4. The effect is for the answer to a
    // flip only, not for a box that was just opened.
    const card = replyKind === REPLY_TO_FLIP && boxIndex > 0 && ui.list_icon.getCell(boxIndex - 1);
    if (!card) return;
    const look = { loop: false, scaleX: 0.85, scaleY: 0.9, id: boxIndex };
    this.playEffect(ui.box_effect, 'TurnOver', card.x + card.width / 2, card.y + card.height / 2, look);
  }

  private showCost() {
    const { luckBox, props } = Global.model;
    const { img_icon, lb_xiaohao } = this._view;
    // A cost reads "id,count": "7,3" with 2 held ends in "2/3" in the colour for too few. Without
    // a cost the coin's icon stands beside a text that says either free or all flipped.
    const cost = luckBox.nextFlip?.consumPar;
    const [itemId, needed] = cost ? cost.split(',') : [LUCKY_COIN, 0];
    const [item, held] = [props.getItemVoById(itemId), props.getPropCount(itemId)];
    img_icon.skin = item ? Global.iconPath + item.icon : '';
    lb_xiaohao.color = held >= Number(needed) ? color.enough : color.short;
    if (cost) lb_xiaohao.text = `${item?.name ?? ''}${held}/${needed}`;
    else lb_xiaohao.text = Lang.get(luckBox.nextFlip ? TEXT_FREE : TEXT_ALL_FLIPPED);
  }

  private askToClose() {
    const { luckBox, luckBoxProxy, tips } = Global.model;
    // No question is needed here: hiding leads to `finish`, which ends the box.
    if (this._isAllTaken) return this.hide();
    tips.showTip(TIP_REALLY_END, (yes) => {
      if (yes) luckBoxProxy.closeLuckBox(luckBox.curBoxId);
      // Hides after either answer, but only a yes ends the box; after a no it can be opened again.
      this.hide();
    });
  }

  private finish() {
    const { luckBox, luckBoxProxy } = Global.model;
    if (this._isAllTaken) luckBoxProxy.closeLuckBox(luckBox.curBoxId);
    // `finish` runs at each opening and again when the view goes, so the flag is cleared to send
    // the close just once.
    this._isAllTaken = false;
    luckBox.boxIndex = -1;
  }
}
