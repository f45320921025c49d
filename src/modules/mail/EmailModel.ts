import type { MailData } from '#proto/mail';
import { single } from '../../core/single';
import { readLater } from '../../core/tables/readLater';
import { mailTables } from './tables';

export const holdsItems = ({ items, isReceive }: MailData) => items.length > 0 && !isReceive;

export class EmailModel extends readLater(mailTables) {
  static get instance(): EmailModel {
    return single(EmailModel);
  }

  /** The newest first. */
  list: readonly MailData[] = [];

  get withItems(): MailData[] {
    return this.list.filter(holdsItems);
  }

  /** Read, and with nothing left in them. */
  get done(): MailData[] {
    return this.list.filter((mail) => mail.isRead && !holdsItems(mail));
  }
}
