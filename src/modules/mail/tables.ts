import { str, u32 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A mail that the server sends again and again; windows of rankings show its reward. */
export class EmailVo extends record({
  id: u32,
  title: str,
  content: str,
  /** Kinds of rewards, and their parameters: "item,count". Both are joined by ";". */
  rewardType: str,
  reward: str,
}) {}

export const mailTables = { emailVo: byKey('email_1', EmailVo) };

/** Lit by the server while a mail is unread or holds something. */
export const MAIL_DOT = 'Email_New';
