import { AttributeModel } from '../../../core/attributes/AttributeModel';
import { ColorUtils } from '../../../core/ColorUtils';
import { Global } from '../../../core/Global';
import { StringUtils } from '../../../core/helpers/StringUtils';
import type { SuitVo } from '../../../core/tables/SuitVo';
import { timer } from '../../../kit/time/Timer';
import { CloseHandle } from '../../../ui/CloseHandle';
import { color } from '../../../ui/theme';
import { Turns } from '../../../ui/Turns';
import { UIBase } from '../../../ui/UIBase';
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
  /** Those that are still to be told of. */
  private _suitList: (string | number)[] = [];

  /** Pieces that are put on together may complete several, one after another: none takes the place of an earlier one. */
  override show(params: Params) {
    this._suitList.push(...params.array);
    if (!this.isShow) Turns.answer(this, () => super.show(params));
  }

  protected override initMdr() {
    const ui = (this._view = new SuitActivateTipUI());
    new CloseHandle(this, ui.btn_guanbi, this.goOn);
    ui.closeHandler = (how) => this.leftAt(how);
    this.mobileScaleShow(ui);
  }

  protected override opened() {
    const [suit, ...rest] = this._suitList.flatMap((id) => Global.model.props.getSuitvoById(id) ?? []);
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

  private goOn() {
    if (this._suitList.length) this.opened();
    else this.hide();
  }

  /** Who clicks beside it sees the next at once. Else that has a turn of its own: a talk or a fight may come between. */
  private leftAt(how?: string) {
    if (!this._suitList.length) return;
    if (how === 'side') super.show({ array: [] });
    else timer.callLater(this, this.show, [{ array: [] }]);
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
