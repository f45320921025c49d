import { TIP_SHORT_OF_GOLD } from '../../../core/commonWords';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { dialogs } from '../../../kit/display/DialogManager';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import { type AlertParams, type Answer, TipManager } from '../TipManager';
import type { TipVo } from '../TipVo';
import { PopupUI } from './PopupUI';

const YES = 1;
const NO = 2;
const BOTH = 3;
/** The usual words on the buttons. Written out: only pictures that the code names are made. */
const [YES_LABEL, NO_LABEL] = ['Common/Btnlabel24.png', 'Common/Btnlabel25.png'];
/** The tip whose box stays open after "yes". */
const STAYS_OPEN = 688;
/** The tip whose caller gets an answer even when the box is closed without one. */
const ALWAYS_ANSWERS = 912;

/** Asks the player one question at a time. A newer one takes the place of the open one. */
export class AlertModule extends UIBase<InstanceType<typeof PopupUI>, AlertParams> {
  private _tipId = 0;
  private _price = 0;
  private _callback: Answer | null | undefined;
  private _yesLink = '';
  /** Its second button has words of its own and leads elsewhere: a click beside the window doesn't mean that. */
  private _offersTwo = false;
  private _guideId: number | undefined;

  protected override initMdr() {
    const ui = (this._view = new PopupUI());
    this.mobileScaleShow(ui, UIEnum.uiScale);
    ui.isShowEffect = false;
    ui.btn_y.on('click', this, this.yes);
    ui.btn_n.on('click', this, this.no);
    ui.btn_back.on('click', this, () => this.hide());
    ui.closeHandler = (type) => this.dialogClosed(type);
  }

  protected override registerN() {
    this.subscribe(EventEnum.HIDE_ALERT, ({ tipId }: { tipId: number }) => {
      if (this._tipId && tipId === this._tipId) this.hide();
    });
  }

  override show(params: AlertParams) {
    const { content, callback, tip, price = 0 } = params;
    if (this._tipId && tip?.id === this._tipId) return;
    // Another window may have opened over the question that this one replaces.
    if (this.isShow) this._view.popup();
    else super.show(params);
    if (!this.isShow) return;
    const ui = this._view;
    ui.html_txt.html = content;
    if (tip) this.dress(tip);
    else this.dressPlain();
    this.showButtons(tip?.btnFlag ?? BOTH);
    const room = ui.check_tip.visible ? ui.check_tip.y - ui.bg_con.y : ui.bg_con.height;
    ui.html_txt.y = ui.bg_con.y + Math.round((room - ui.html_txt.height) / 2);
    this._callback = callback;
    this._price = price;
    ui.check_tip.label = price ? '本次登录，此价以内不再提醒' : '本次登录不再提醒';
    this.showGuide();
  }

  /** A guide names its question where others count clicks. That of a question which was replaced goes. */
  private showGuide() {
    const { guide, guideManager } = Global.model;
    if (this._guideId) guideManager.onHideGuide(this._guideId);
    // Plain questions have none, and are also asked before the game's models are there.
    this._guideId = this._tipId ? guide.getGuideOfQuestion(this.mdrName, this._tipId) : undefined;
    if (this._guideId) guideManager.onTryShowGuide(this._guideId);
  }

  private dress({ id, yesLabel, noLabel, defaultTrue, yesLink }: TipVo) {
    const ui = this._view;
    this._tipId = id;
    this._yesLink = yesLink;
    for (const [image, label] of [[ui.img_y, yesLabel] as const, [ui.img_n, noLabel] as const]) {
      image.visible = !!label;
      if (label) image.skin = `Common/Btnlabel${label}.png`;
    }
    this._offersTwo = !!noLabel && ui.img_n.skin !== NO_LABEL;
    ui.check_tip.visible = defaultTrue > 0;
    ui.check_tip.selected = defaultTrue === 2;
  }

  private dressPlain() {
    const ui = this._view;
    this._tipId = 0;
    this._yesLink = '';
    this._offersTwo = false;
    ui.check_tip.visible = false;
    if (!Lang.get(1030)) return;
    ui.img_y.visible = ui.img_n.visible = true;
    ui.img_y.skin = YES_LABEL;
    ui.img_n.skin = NO_LABEL;
  }

  private showButtons(which: number) {
    const { box_y: yes, box_n: no, width } = this._view;
    yes.visible = which === YES || which === BOTH;
    no.visible = which === NO || which === BOTH;
    const apart = which === BOTH ? 96 : 0;
    yes.x = width / 2 + apart;
    no.x = width / 2 - apart;
  }

  // It closes first: what follows on an answer may be the next question, in this same window.

  private yes() {
    const id = this._tipId;
    const link = this._yesLink;
    if (id > 0 && this._view.check_tip.selected) TipManager.defaultTrueIDS.set(id, this._price);
    if (id !== STAYS_OPEN) this.hide();
    // Whatever was short of gold would cover the top-up.
    if (id === TIP_SHORT_OF_GOLD) dialogs.closeAll();
    const callback = this.takeCallback();
    if (link) Global.model.assist.toLink(Number(link));
    callback?.(true);
  }

  private no() {
    this.hide();
    this.takeCallback()?.(false);
  }

  private dialogClosed(type?: string) {
    const id = this._tipId;
    this._tipId = 0;
    if ((type === 'side' && !this._offersTwo) || id === ALWAYS_ANSWERS) this.takeCallback()?.(false);
  }

  /** Each is answered once. */
  private takeCallback() {
    const callback = this._callback;
    this._callback = undefined;
    return callback;
  }
}
