import { u32, str } from './fieldTypes';
import { byKey } from './readLater';
import { record } from './record';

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
