/*
 * Holds the mails and derives from them, afresh at each call, which can be collected and which can
 * be cleared away.
 */
import type { MailData } from '#proto/mail';
import { single } from '../../core/single';

/**
 * Taken items stay in `items`, so the length alone would not do.
 */
export const holdsItems = ({ items, isReceive }: MailData) => items.length > 0 && !isReceive;

export class EmailModel {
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
