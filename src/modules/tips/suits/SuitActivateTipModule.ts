import { AttributeModel } from '../../../core/attributes/AttributeModel';
import { ColorUtils } from '../../../core/ColorUtils';
import { Global } from '../../../core/Global';
import { StringUtils } from '../../../core/helpers/StringUtils';
import type { SuitVo } from '../../../core/tables/SuitVo';
import { CloseHandle } from '../../../ui/CloseHandle';
import { color } from '../../../ui/theme';
import { Turns } from '../../../ui/Turns';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';
import { SUIT_TEXT, SuitActivateTipUI } from './SuitActivateTipUI';

const SECONDS_SHOWN = 5;
/** Mere power is no attribute to tell of. */
const POWER = 'extraZhanDouLi';
/** With more special texts than these the lines move together. */
const FEW_SPECIALS = 3;
const LEADING = { wide: 10, narrow: 5 };

type Params = { readonly array: readonly (string | number)[] };

/** Announces the suits that a piece has completed, one after another. */
export class SuitActivateTipModule extends UIBase<InstanceType<typeof SuitActivateTipUI>, Params> {
  private _suitList: number[] = [];

  override show(params: Params) {
    // The next of several suits belongs to the same turn.
    if (this._suitList.length) super.show(params);
    else Turns.answer(this, () => super.show(params));
  }

  protected override initMdr() {
    const ui = (this._view = new SuitActivateTipUI());
    new CloseHandle(this, ui.btn_guanbi);
    ui.closeHandler = () => this.showNext();
    this.mobileScaleShow(ui);
  }

  protected override opened({ array }: Params) {
    const [suit, ...rest] = array.flatMap((id) => Global.model.props.getSuitvoById(id) ?? []);
    this._suitList = rest.map(({ id }) => id);
    if (!suit) return this.hide();
    const ui = this._view;
    const isPair = suit.equipIds.length === 2;
    ui.box_doublesuit.visible = isPair;
    ui.img_suit.visible = !isPair;
    if (isPair) [ui.box_icon1, ui.box_icon2].forEach((cell, i) => cell.show(suit.equipIds[i]));
    ui.lb_text.text = suit.suitInfo;
    ui.txtInfo.leading = suit.specialDescs.length > FEW_SPECIALS ? LEADING.narrow : LEADING.wide;
    ui.txtInfo.html = linesOf(suit).join('<br>');
    ui.txtInfo.scale = Math.min(SUIT_TEXT.height / ui.txtInfo.textHeight, 1);
    ui.lbl_time.start(SECONDS_SHOWN, () => this.hide());
  }

  private showNext() {
    if (this._suitList.length) UIManager.show(UIEnum.SUIT_ACTIVATE_TIP, { array: this._suitList });
  }
}

function linesOf({ propertys, specialDescs }: SuitVo): string[] {
  const model = AttributeModel.instance;
  const green = (words: string) => StringUtils.color(words, color.enough);
  const attributes = model
    .mergeMaxMinPropertys(propertys)
    .filter(({ key }) => key !== POWER)
    .map(({ key, value }) => {
      const name = StringUtils.color(model.getAttName(key), ColorUtils.WHITE_TEXT);
      return name + '&nbsp;'.repeat(4) + green(model.getAttValueByType(key, value));
    });
  return specialDescs[0] ? [...attributes, ...specialDescs.map(green)] : attributes;
}
