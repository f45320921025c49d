// Who may write where, and how often. The client and the realm both ask here.
import { ChatEnum } from './ChatEnum';

/** A window that no other feature opens. */
export const CHAT = 'Chat';

const { ALL, WORLD, CROSS, SECRET, FAMILY, TEAM } = ChatEnum.CHANNEL;

/** Of a line, in characters; a token counts with all of its own. */
export const MAX_LENGTH = 60;
/** Lines that are kept of a channel. */
export const KEPT_LINES = 20;
/** A player's private lines, with all partners together. */
export const KEPT_WHISPERS = 100;

/** A value of the game's settings by its key. */
export type Settings = (key: string) => string | undefined;

const world = { level: 'WorldChatLv', interval: 'WorldChatCd' };
const keys: Record<number, typeof world | undefined> = {
  [ALL]: world,
  [WORLD]: world,
  [CROSS]: world,
  [SECRET]: { level: 'SecretChatLv', interval: 'SecretChatCd' },
  [FAMILY]: { level: 'FamilyChatLv', interval: 'TeamChatCd' },
  [TEAM]: { level: 'TeamChatLv', interval: 'TeamChatCd' },
};

/** The level that may write in a channel and, where there is one, the VIP level that may before that. */
export function levelsOf(channel: number, settings: Settings): [lv: number, vipLv?: number] {
  const key = keys[channel]?.level;
  const [lv, vipLv] = ((key && settings(key)) ?? '').split(';');
  return vipLv ? [Number(lv), Number(vipLv)] : [Number(lv)];
}

export function isHighEnough(writer: { lv: number; vipLv: number }, channel: number, settings: Settings) {
  const [lv, vipLv = Infinity] = levelsOf(channel, settings);
  return writer.lv >= lv || writer.vipLv >= vipLv;
}

/** Seconds between two lines. */
export function intervalOf(channel: number, settings: Settings): number {
  const key = keys[channel]?.interval;
  return Number(key && settings(key)) || 0;
}

/** Why nobody may write just now; nothing outside such periods. */
export function closedBecause(now: number, settings: Settings): string | undefined {
  for (const period of settings('chatForceClose')?.split(';') ?? []) {
    const [start, end, ...text] = period.split(',');
    if (now >= Number(start) && now <= Number(end)) return text.join(',');
  }
  return undefined;
}
