/*
 * Shows the mails as a list with the open one beside it. Nearly everything runs through `open`: a
 * click, a refresh and the opening of the page end there, and it redraws letter and list from the
 * model. Requests go out through the proxy, whose answers change the model and fire `EMAIL_INIT`,
 * which leads back here by `refresh`. `_mail` is the only state of its own.
 */
import type { MailData } from '#proto/mail';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { isFilledAnew } from '../../ui/frame/fillAnew';
import { color, fontSize } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UiModel } from '../../ui/UiModel';
import { fitText } from '../../ui/widgets/fitText';
import { holdsItems } from './EmailModel';
import { EmailUI } from './EmailUI';
import { EMAIL } from './terms';

const MAILS_ASKED = 300;

const timeOf = ({ time }: MailData) => DateUtils.dateFormat('Y-M-D h:m', time);
/**
 * Goods that wait outrank the read state: a read mail with an untaken item still shows the parcel,
 * and the opened letter only once the item is taken.
 */
const signOf = (mail: MailData) =>
  holdsItems(mail) ? 'Email/parcel.png' : mail.isRead ? 'Email/read.png' : 'Email/unread.png';

/** The mails, and beside them the one that is open. */
export class EmailMediator extends UIBase<InstanceType<typeof EmailUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}${EMAIL}.atlas`];
  private _mail: MailData | undefined;

  override get mdrName() {
    return 'EmailMediator';
  }

  protected override initMdr() {
    const { email, emailProxy, tips } = Global.model;
    const ui = (this._view = new EmailUI());
    ui.list_mail.renderHandler = (cell, index) => {
      const mail = email.list[index];
      // Compared by identity, so `_mail` has to be the very object that stands in the list;
      // `refresh` sees to that after each new list.
      cell.img_row.skin = mail === this._mail ? 'Common/rowLight.png' : 'Common/row.png';
      cell.img_state.skin = signOf(mail);
      cell.img_dot.visible = !mail.isRead || holdsItems(mail);
      fitText(cell.lb_title, mail.title);
      cell.lb_title.color = cell.img_dot.visible ? color.bright : color.caption;
      cell.lb_time.text = timeOf(mail);
    };
    ui.list_mail.clickHandler = (_, index) => this.open(email.list[index]);
    // The `!` holds because this button and the next lie in `box_letter`, which is visible only
    // while a mail is open.
    ui.btn_receive.on('click', this, () => emailProxy.receive([this._mail!]));
    ui.btn_delete.on('click', this, () => emailProxy.delete([this._mail!]));
    ui.btn_receiveAll.on('click', this, () =>
      email.withItems.length ? emailProxy.receive(email.withItems) : tips.showCommonTip('没有可以领取的附件'),
    );
    ui.btn_deleteAll.on('click', this, () =>
      email.done.length ? emailProxy.delete(email.done) : tips.showCommonTip('没有可以删除的已读邮件'),
    );
  }

  protected override registerN() {
    this.subscribe(EventEnum.EMAIL_INIT, this.refresh);
    this.subscribe(EventEnum.RECONNECTED, this.ask);
  }

  protected override opened() {
    // A page that is filled anew keeps its open mail; otherwise it starts with none. What the
    // model holds is shown at once, and the answer to `ask` redraws it.
    if (isFilledAnew()) this.refresh();
    else this.open(undefined);
    this.ask();
  }

  private ask() {
    Global.model.emailProxy.emailInit(1, MAILS_ASKED);
  }

  private refresh() {
    // Looked up by id, since a new list may bring new objects for the same mails. A deleted mail
    // is not found, which closes the letter.
    this.open(Global.model.email.list.find(({ id }) => id === this._mail?.id));
  }

  private open(mail: MailData | undefined) {
    const { email, emailProxy } = Global.model;
    const { _view: ui } = this;
    // Only another mail starts at the top; a refresh of the same one keeps the place where the
    // player was reading.
    if (mail?.id !== this._mail?.id) ui.panel_content.vScrollBar.value = 0;
    // Set before the list is assigned below, because the rows compare themselves with it.
    this._mail = mail;
    if (mail) {
      // Marks the mail as read on the spot, so the rows drawn below already show it without its
      // unread sign.
      emailProxy.read(mail);
      this.showLetter(mail);
    }
    ui.box_letter.visible = !!mail;
    ui.img_idle.visible = !mail;
    ui.list_mail.array = email.list;
    ui.note.showIf(!email.list.length);
  }

  private showLetter(mail: MailData) {
    const { _view: ui } = this;
    fitText(ui.lb_subject, mail.title, fontSize.heading);
    ui.lb_content.text = mail.content;
    ui.lb_sender.text = `${mail.sender || '系统'}　${timeOf(mail)}`;
    ui.box_items.visible = mail.items.length > 0;
    ui.items.received = mail.isReceive;
    ui.items.showItems(mail.items);
    // The two buttons share one place, so exactly one shows: goods have to be taken before the
    // mail can be deleted here.
    ui.btn_receive.visible = holdsItems(mail);
    ui.btn_delete.visible = !holdsItems(mail);
  }
}
