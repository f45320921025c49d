/*
 * Keeps the list of mails in step with the server. Every change of the list ends in `store`, which
 * sets it and then fires `EMAIL_INIT`. Receiving and deleting change nothing until the server
 * confirms them; reading is marked at once.
 */
import { ResultTypeEnum } from '#proto/base';
import * as msg from '#proto/mail';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

const idsOf = (mails: readonly msg.MailData[]) => ({ id: mails.map(({ id }) => id) });

export class EmailProxy extends Single {
  static get instance(): EmailProxy {
    return single(EmailProxy);
  }

  init() {
    ClientSocket.listen(msg.SC803_GetPageMailSchema, this, this.onMails);
    ClientSocket.listen(msg.SC805_ReceiveMailSchema, this, this.onReceived);
    ClientSocket.listen(msg.SC806_DeleteMailSchema, this, this.onDeleted);
    ClientSocket.listen(msg.SC807_NewMailSchema, this, this.onNewMail);
  }

  /** Pages count from 1. */
  emailInit(page: number, count: number) {
    ClientSocket.send(msg.CS803_GetPageMailSchema, { page, count });
  }

  /** It has no answer. */
  read(mail: msg.MailData) {
    if (mail.isRead) return;
    // Marked before sending, so a second call for the same mail returns above and sends nothing.
    mail.isRead = true;
    ClientSocket.send(msg.CS804_ReadMailSchema, { id: mail.id });
  }

  receive(mails: readonly msg.MailData[]) {
    ClientSocket.send(msg.CS805_ReceiveMailSchema, idsOf(mails));
  }

  delete(mails: readonly msg.MailData[]) {
    ClientSocket.send(msg.CS806_DeleteMailSchema, idsOf(mails));
  }

  private onMails({ mails }: msg.SC803_GetPageMail) {
    this.store(mails);
  }

  private onNewMail({ mail }: msg.SC807_NewMail) {
    // A mail that is known already is replaced and moves to the front: with b, a in the list, a
    // new a gives a, b.
    if (mail) this.store([mail, ...Global.model.email.list.filter(({ id }) => id !== mail.id)]);
  }

  private onReceived({ result, id }: msg.SC805_ReceiveMail) {
    if (result !== ResultTypeEnum.SUCCESS) return;
    const { list } = Global.model.email;
    // Only the ids in the answer count, not those asked for. The mails are changed in place, and
    // taking the goods also counts as reading.
    for (const mail of list) if (id.includes(mail.id)) mail.isRead = mail.isReceive = true;
    // The same array is stored again for the sake of the event, without which the page would not
    // redraw.
    this.store(list);
  }

  private onDeleted({ result, id }: msg.SC806_DeleteMail) {
    // Any other result leaves the list as it is and fires no event.
    if (result === ResultTypeEnum.SUCCESS)
      this.store(Global.model.email.list.filter((mail) => !id.includes(mail.id)));
  }

  private store(list: readonly msg.MailData[]) {
    Global.model.email.list = list;
    MessageManager.event(EventEnum.EMAIL_INIT);
  }
}
