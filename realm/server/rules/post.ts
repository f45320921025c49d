import type { MessageInitShape } from '@bufbuild/protobuf';
import { type MailDataSchema, SC807_NewMailSchema } from '#proto/mail';
import { idOf, readEntries } from '../../../src/core/helpers/goods';
import { mailTables } from '../../../src/core/tables/EmailVo';
import { type EmailVo } from '../../../src/core/tables/EmailVo';
import { inventoryOf, itemTypeOf } from '../items/Inventory';
import type { Player } from '../Player';
import { rowsOf } from '../tables';
import { goodsOf } from './goodsOf';
import { type Terms, trade } from './trade';

export interface Letter {
  title: string;
  content: string;
  /** None for the system. */
  sender?: string;
  reward?: Terms;
}

export interface Mail extends Letter {
  id: string;
  time: number;
  isRead: boolean;
  /** The reward was taken. */
  isReceive: boolean;
}

/** A row of the table "email_1", to be sent by `post` or `award`. */
export function letterOf(id: number): Letter | undefined {
  const row: EmailVo | undefined = rowsOf(mailTables.emailVo)[id];
  return row && { title: row.title, content: row.content, reward: readEntries(row.rewardType, row.reward) };
}

const TEXT_IN_BAG = '你当时掉线了，奖励已放入背包。';

/** A player's mails, the oldest first. */
export const mailboxOf = (player: Player) =>
  player.keep('mailbox', () => ({ mails: [] as Mail[], lastId: 0 }));

/**
 * Sends a letter to any character, playing or away. Its reward comes to be only when he collects it, unless he has it
 * already.
 */
export function post(player: Player, letter: Letter, isReceive = false) {
  const { game } = player;
  game.turn.run(() => {
    const mailbox = mailboxOf(player);
    const id = String(++mailbox.lastId);
    const mail = { ...structuredClone(letter), id, time: game.now(), isRead: false, isReceive };
    mailbox.mails.push(mail);
    player.send(SC807_NewMailSchema, { mail: describeMail(mail) });
    player.changed();
    game.turn.mustSave();
  });
}

/**
 * Gives a reward that must not be lost: at once, or with the letter to who is away or has no room. Whose line was dead
 * by then learns by letter what is in his bag.
 */
export function award(player: Player, reward: Terms, letter: Omit<Letter, 'reward'>) {
  if (!player.isOnline || !trade(player, [], reward)) return post(player, { ...letter, reward });
  player.ifMissed(() => post(player, { title: letter.title, content: TEXT_IN_BAG, reward }, true));
}

/** Pays a mail's reward, once. */
export function collect(player: Player, mailId: string): boolean {
  const mail = mailboxOf(player).mails.find(({ id }) => id === mailId);
  if (!mail?.reward?.length || mail.isReceive) return false;
  return inventoryOf(player).transaction(() => {
    mail.isRead = mail.isReceive = true;
    return trade(player, [], mail.reward);
  });
}

export function describeMail({ reward = [], ...mail }: Mail): MessageInitShape<typeof MailDataSchema> {
  const items = reward
    .flatMap((term) => goodsOf(term) ?? [])
    .map((goods) => ({ ...goods, id: idOf(goods), type: itemTypeOf(idOf(goods)) }));
  return { ...mail, items };
}
