// The mailbox. Others write into it by `post` (rules/post.ts); what he has not read, or still holds something, stays.
import { ResultTypeEnum } from '#proto/base';
import * as msg from '#proto/mail';
import { DAY } from '../../../src/core/timeUnits';
import { MAIL_DOT } from '../../../src/modules/mail/tables';
import { userTables } from '../../../src/modules/user/tables';
import { type Feature, on, onQuestion } from '../feature';
import type { Player } from '../Player';
import { collect, describeMail, letterOf, type Mail, mailboxOf, post } from '../rules/post';
import { rowsOf } from '../tables';

const { SUCCESS, FAILURE } = ResultTypeEnum;
const LONGEST_PAGE = 300;

/**
 * A reward that is absent, empty or already received doesn't hold a mail back.
 */
const holdsReward = (mail: Mail) => !!mail.reward?.length && !mail.isReceive;

/** Answers the ids of those that went. */
function discard(player: Player, isOver: (mail: Mail) => boolean): string[] {
  const mailbox = mailboxOf(player);
  // An uncollected reward outweighs isOver, so neither a player's request nor old age removes such
  // a mail.
  const gone = mailbox.mails.filter((mail) => !holdsReward(mail) && isOver(mail));
  mailbox.mails = mailbox.mails.filter((mail) => !gone.includes(mail));
  return gone.map(({ id }) => id);
}

export const messages = [
  onQuestion(msg.CS803_GetPageMailSchema, (player, request) => {
    // The copy is reversed and the mailbox keeps its order, so page 1 begins with the mail that is
    // last in the list.
    const all = mailboxOf(player).mails.toReversed();
    const page = Math.max(1, request.page);
    // A count of 0 becomes 1 and one of 1000 becomes 300, so the division for pageCount never has
    // a zero below it.
    const count = Math.min(Math.max(1, request.count), LONGEST_PAGE);
    // With a count of 20, page 2 is slice(20, 40); a page beyond the end is empty.
    const mails = all.slice((page - 1) * count, page * count).map(describeMail);
    player.send(msg.SC803_GetPageMailSchema, { page, pageCount: Math.ceil(all.length / count), mails });
  }),

  on(msg.CS804_ReadMailSchema, (player, { id }) => {
    const mail = mailboxOf(player).mails.find((one) => one.id === id);
    if (mail) mail.isRead = true;
  }),

  on(msg.CS805_ReceiveMailSchema, (player, { id: wanted }) => {
    // Filtering the mailbox, not the request, drops unknown ids and takes a repeated one once.
    const waiting = mailboxOf(player).mails.filter((mail) => holdsReward(mail) && wanted.includes(mail.id));
    // Each mail is collected by itself, and the answer names those that worked: one out of three
    // still counts as SUCCESS.
    const id = waiting.map((mail) => mail.id).filter((one) => collect(player, one));
    player.send(msg.SC805_ReceiveMailSchema, { result: id.length ? SUCCESS : FAILURE, id });
  }),

  on(msg.CS806_DeleteMailSchema, (player, { id: wanted }) => {
    const id = discard(player, (mail) => wanted.includes(mail.id));
    player.send(msg.SC806_DeleteMailSchema, { result: id.length ? SUCCESS : FAILURE, id });
  }),
];

export const redDots = (player: Player) => ({
  [MAIL_DOT]: mailboxOf(player).mails.filter((mail) => !mail.isRead || holdsReward(mail)).length,
});

export function newDay(player: Player) {
  // Without the setting none goes.
  const days = Number(rowsOf(userTables.gameSet).MailDeleteTime?.value);
  // A missing setting makes days NaN, and no time is less than NaN. With 7 days, a read mail goes
  // once it is more than 7 * DAY old; an unread one stays.
  const id = discard(player, ({ isRead, time }) => isRead && time < player.game.now() - days * DAY);
  if (id.length) player.send(msg.SC806_DeleteMailSchema, { result: SUCCESS, id });
}

export const commands: Feature['commands'] = {
  /** "@mail 1" sends him that row of the table. */
  mail(player, id = '1') {
    const letter = letterOf(Number(id));
    if (letter) post(player, letter);
    return !!letter;
  },
};
