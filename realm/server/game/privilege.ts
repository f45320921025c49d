import { CS3059_PrivilegeCardSchema, SC3059_PrivilegeCardSchema } from '#proto/activity';
import { VIPEnum } from '../../../src/modules/privilege/VIPEnum';
import { on } from '../feature';
import type { Player } from '../Player';

const DAY = 86_400_000;
/** Everybody may try the silver card, with its warehouse, for so many days. */
const TRIAL_DAYS = 7;

/** When the cards end, by their types. */
const endsOf = (player: Player) =>
  player.keep<Record<number, number>>('privileges', () => ({
    [VIPEnum.PRIVILEGE_TYPE.SILVER]: Date.now() + TRIAL_DAYS * DAY,
  }));

function sendCards(player: Player) {
  const privilegeCardData = Object.entries(endsOf(player)).map(([id, endTime]) => ({
    id: Number(id),
    isActive: true,
    endTime,
    lessDay: Math.max(0, Math.ceil((endTime - Date.now()) / DAY)),
  }));
  player.send(SC3059_PrivilegeCardSchema, { privilegeCardData });
}

export const messages = [on(CS3059_PrivilegeCardSchema, sendCards)];
